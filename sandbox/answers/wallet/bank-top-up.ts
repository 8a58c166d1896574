import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { walletAnswer } from './core'
import { moveMoney } from './session'
import { bodyOf, refuseCode, wrongCode } from './sign-in'

const started = new Map<unknown, { amount: number; status: number }>()

/** The bank's page. The money comes while the user is there. */
function payOnPage(topup: { amount: number; status: number }): string {
  topup.status = 1
  moveMoney(topup.amount)
  return `https://bank.example/confirm?${new URLSearchParams({ next: 'tirsel://topup' })}`
}

/**
 * Tops up from banks. Techcombank and cards that aren't linked ask on a page of their own, the others want a code; 000000 is wrong. It costs
 * something from 5.000.000đ on.
 */
export default [
  http.get('*/payment/topup/fee', ({ request }) => {
    const amount = Number(new URL(request.url).searchParams.get('amount'))
    return walletAnswer({ records: { fee_TIRSEL: 0, fee_USER: amount < 5_000_000 ? 0 : 1_100 } })
  }),
  http.post('*/bankLink/init-topup', async ({ request }) => {
    const { amount, bankID } = await bodyOf(request)
    const transactionId = `TUD${Date.now()}`
    const topup = { amount: Number(amount), status: 0 }
    started.set(transactionId, topup)
    const answer: JsonObject = { confirmationType: '1', transactionId, bankTransactionId: '77' }
    if (bankID !== 4) return walletAnswer(answer)
    return walletAnswer({ ...answer, redirectURL: payOnPage(topup) })
  }),
  http.post('*/topup/napas/set-transaction', async ({ request }) => {
    const topup = { amount: Number((await bodyOf(request)).Amount), status: 0 }
    const TransactionId = `TUI${Date.now()}`
    started.set(TransactionId, topup)
    return walletAnswer({
      TransactionId,
      FormData: `<form method="post" action="${payOnPage(topup)}"></form>`,
    })
  }),
  http.post('*/bankLink/finish-topup', async ({ request }) => {
    const { otp, transactionId } = await bodyOf(request)
    if (otp === wrongCode) return refuseCode()
    const topup = started.get(transactionId)
    if (topup?.status === 0) {
      topup.status = 1
      moveMoney(topup.amount)
    }
    return walletAnswer()
  }),
  http.post('*/v4/checkout/get-payment-transaction', async ({ request }) => {
    const topup = started.get((await bodyOf(request.clone())).TransactionID)
    return topup && walletAnswer({ Status: topup.status })
  }),
]
