import { Domain } from '@/common/services/domain'
import { isGameCardSite } from '@/common/services/game-card-site'
import { showToast } from '@/common/ui/toast/show-toast'
import { launchUrl } from '@/platform/device/launch-url'
import { channel } from '@/platform/host/host'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Opens the site that sells cards for games in a browser. */
    '/channel/bilvo actionOpenBrowserGame'(argument: [{ params: { url: string } }]): void
  }
}

interface GameCards {
  provider: string
  price: number
  quantity: number
}

/** Where the buyer pays: the page of the firm's own site that they came by, or else its first one. */
export function siteFor(link: URL, { provider, price, quantity }: GameCards): string {
  const site = new URL(isGameCardSite(link.href) ? link : Domain.GAME_CARD_URL())
  const order = { ncc: provider, gia: price, sl: quantity, ref: 'android', source: 'android' }
  for (const [name, value] of Object.entries(order)) site.searchParams.set(name, String(value))
  return site.href
}

export async function openSite(url: string): Promise<void> {
  const answer = await channel('/channel/bilvo').call('actionOpenBrowserGame', [{ params: { url } }])
  if (!answer.ok && !(await launchUrl(url)))
    showToast('Đã có lỗi xảy ra. Bạn vui lòng thử lại!', { status: 'error' })
}
