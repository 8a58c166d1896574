import { lateEnd } from '@/grocery/base/orders/awaited-payments'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { awaitedTopups, lostTopups } from './create-topup'

/** The module may have been loaded anew while the buyer put money into the wallet: they hear then what became of it. */
export default function startOnlineTopups(): void {
  const paid = awaitedTopups.leftOpen()
  for (const awaited of paid) {
    const { orderCode, paymentId } = awaited.what
    void answerOrSilence(lateEnd(paymentId), undefined, { mayBeBack: true }).then(async (end) => {
      if (!awaited.isOpen()) return
      awaited.settle()
      const { showTopupStatus } = await import('./topup-status-page')
      await showTopupStatus({ orderCode, told: end })
    })
  }
  void lostTopups.tellLeft(async ({ number: orderCode }) => {
    // What the e-wallet says of it is waited for.
    if (paid.some(({ what }) => what.orderCode === orderCode)) return
    if (orderCode) await (await import('./topup-status-page')).showTopupStatus({ orderCode })
    else await (await import('./pay-topup')).sayUnknown()
  })
}
