import { buyerChanged } from '@/common/session/buyer'
import { showToast } from '@/common/ui/toast/show-toast'
import { channel } from '@/platform/host/host'
import { mayOpen } from '@/platform/navigation/address'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import type { Route } from '@/platform/navigation/route'
import type { Category } from '../../base/catalogue/category'
import { paySale } from './pay-sale'
import { orderIn } from './sale-order'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** Shows a page of the partner's and answers, once it is done, `{ result }`: the page's last address. */
    '/channel/bilvo actionGoToVietlot'(argument: [{ params: { url: string } }]): { result: string }
  }
}

interface Sale {
  category: Category | undefined
  codeProduct?: string | undefined
  /** The buyer comes from there. */
  page: Route
}

/**
 * Lets the buyer choose tickets on the partner's page and pay for them. Completes when they are back, whether the app
 * says so or not; tickets that it hands over later are paid all the same.
 */
export async function sellTickets(url: string, { page, ...sold }: Sale): Promise<void> {
  let isSameBuyer = true
  const stop = buyerChanged.listen(() => {
    isSameBuyer = false
  })
  const selling = chooseTickets(url).then(async (sale) => {
    stop()
    if (sale && isSameBuyer) await paySale(sale, { ...sold, page })
  })
  await answerOrSilence(selling, page)
}

/** Nothing when the buyer comes back without an order. */
async function chooseTickets(url: string): Promise<ReturnType<typeof orderIn>> {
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
