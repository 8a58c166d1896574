import { unclaimedAnswers } from '@/platform/host/host'
import { orderIn } from './order/sale-order'

/** The phone may have ended the module while the buyer was choosing tickets on the partner's page. */
export default function startLottery(): void {
  unclaimedAnswers.listen(async ({ method, answer }) => {
    const sale = method === 'actionGoToVietlot' && answer.ok ? orderIn(answer.value) : undefined
    if (sale) await (await import('./order/late-sale')).payLateSale(sale)
  })
}
