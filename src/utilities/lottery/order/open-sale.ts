import { showToast } from '@/common/ui/toast/show-toast'
import { channel } from '@/platform/host/host'
import { mayOpen } from '@/platform/navigation/address'
import { orderIn, type SaleOrder } from './sale-order'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Shows a page of the partner's and answers, once it is done, `{ result }`: the page's last address. */
    '/channel/bilvo actionGoToVietlot'(argument: [{ params: { url: string } }]): { result: string }
  }
}

/** Lets the buyer choose tickets on the partner's page; nothing when they come back without an order. */
export async function openSale(url: string): Promise<SaleOrder | undefined> {
  const answer =
    url !== '' && mayOpen(url)
      ? await channel('/channel/bilvo').call('actionGoToVietlot', [{ params: { url } }])
      : undefined
  if (answer?.ok) return orderIn(answer.value)
  // An error is also how some versions of the app tell that the buyer turned back.
  if (answer?.failure.kind !== 'hostError')
    showToast('Đã có lỗi xảy ra. Bạn vui lòng thử lại!', { status: 'error' })
  return undefined
}
