/*
 * Plays top-ups of the wallet from banks and cards. A request that starts one stores it under a
 * new transaction id, and the money is received either at once, where a page takes over, or when
 * finish-topup brings the code. Receiving changes the balance and the history together. The status
 * request reads the same stored top-ups, so a screen can ask whether the money has come.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { bankNames } from './bank-catalogue'
import { bankForm } from './card-gateway'
import { walletAnswer } from './core'
import { addTransaction } from './history'
import { moveMoney } from './session'
import { bodyOf, refuseCode, wrongCode } from './sign-in'

interface Topup {
  amount: number
  /**
   * 0 while the top-up waits, 1 once the money is in the wallet.
   */
  status: number
  bankName: string
}
/**
 * Top-ups stay here after they are paid, so that their status can still be asked for.
 */
const started = new Map<unknown, Topup>()

/**
 * Ids and amounts come untyped from request bodies and are converted here. Without a bank's id the
 * lookup finds nothing, and the name stays empty.
 */
function begin(id: string, amount: unknown, bankID?: unknown): Topup {
  const topup = { amount: Number(amount), status: 0, bankName: bankNames.get(Number(bankID)) ?? '' }
  started.set(id, topup)
  return topup
}

function receive(id: unknown, topup: Topup): void {
  // A second call for the same top-up, as when the code is sent twice, must not add the money or
  // the history entry again.
  if (topup.status === 1) return
  topup.status = 1
  moveMoney(topup.amount)
  const { amount, bankName } = topup
  addTransaction(String(id), { transType: 'topup', flowType: 'credit', paymentType: 2, amount, bankName })
}

/** The bank's page. The money comes while the user is there. */
function payOnPage(id: string, topup: Topup): string {
  receive(id, topup)
  return `https://bank.example/confirm?${new URLSearchParams({ next: 'tirsel://topup' })}`
}

/**
 * Tops up from banks. Techcombank and cards of banks in the country ask on a page of their own, and so do international
 * cards that aren't linked; the others want a code, of which 000000 is wrong. It costs something from 5.000.000đ on.
 */
export default [
  http.get('*/payment/topup/fee', ({ request }) => {
    // 4.999.999 costs nothing and 5.000.000 costs 1.100. A missing amount counts as 0 and is free.
    const amount = Number(new URL(request.url).searchParams.get('amount'))
    return walletAnswer({ records: { fee_TIRSEL: 0, fee_USER: amount < 5_000_000 ? 0 : 1_100 } })
  }),
  http.post('*/bankLink/init-topup', async ({ request }) => {
    const { amount, bankID } = await bodyOf(request)
    const transactionId = `TUD${Date.now()}`
    const topup = begin(transactionId, amount, bankID)
    const answer: JsonObject = { confirmationType: '1', transactionId, bankTransactionId: '77' }
    // Only bank 4 is paid here, through its page; for the others the status stays 0 until
    // finish-topup.
    if (bankID !== 4) return walletAnswer(answer)
    return walletAnswer({ ...answer, redirectURL: payOnPage(transactionId, topup) })
  }),
  // Linked cards have a path of their own.
  http.post('*/topup/napas/:way', async ({ request }) => {
    const TransactionId = `TUI${Date.now()}`
    const topup = begin(TransactionId, (await bodyOf(request)).Amount)
    return walletAnswer({
      TransactionId,
      FormData: `<form method="post" action="${payOnPage(TransactionId, topup)}"></form>`,
    })
  }),
  http.post('*/payment/topup/cybersource', async ({ request }) => {
    const transactionId = `TUI${Date.now()}`
    receive(transactionId, begin(transactionId, (await bodyOf(request)).amount))
    // The same address is built for both ends; only the word in the path tells success from
    // failure.
    const result = (end: string) =>
      `https://services.tirsel.example/cybersource/${transactionId}/${end}/topup/result`
    return walletAnswer({ transactionId, html: bankForm(result('success'), result('fail')) })
  }),
  http.post('*/bankLink/finish-topup', async ({ request }) => {
    const { otp, transactionId } = await bodyOf(request)
    if (otp === wrongCode) return refuseCode()
    // An id that was never started moves no money, but is answered in the same way.
    const topup = started.get(transactionId)
    if (topup) receive(transactionId, topup)
    return walletAnswer()
  }),
  http.post('*/v4/checkout/get-payment-transaction', async ({ request }) => {
    // The card top-ups answer this path too. For an unknown id the result is undefined, which
    // leaves the request to the next handler, and the clone leaves it a body to read.
    const topup = started.get((await bodyOf(request.clone())).TransactionID)
    return topup && walletAnswer({ Status: topup.status })
  }),
]
