/*
 * Plays the ways to pay an order: by code, by card, through other payment services and by bank
 * transfer. A confirmed payment is noted in `paidTransactions`, and the later request for that
 * transaction succeeds only if it is found there. The card steps hand back a page as Base64, and
 * where the buyer must go on elsewhere, the answer is a refusal with code 475 that carries the
 * form or the address.
 */
import { http } from 'msw'
import { toBase64 } from '@/platform/format/base64'
import type { JsonObject } from '@/platform/json/json-object'
import { buyer } from '../../host-state'
import { icon } from '../../pictures'
import { bankForm, deviceForm } from './card-gateway'
import { walletAnswer, walletRefusal } from './core'

/** The payments that the wallet has the money for. */
export const paidTransactions = new Set<unknown>()

/**
 * Where outside pages send the buyer back, with the outcome in the query.
 */
const shopPage = (query: string) => `https://services.tirsel.example/result?${query}`

/** Pays orders. A code of nothing but zeros is wrong, and 111 is refused by the card's bank. */
export default [
  http.post('*/v4/checkout/send-otp', () => walletAnswer()),
  http.post('*/v4/checkout/verify-passwordlevel2-checkout', async ({ request }) =>
    isWrong(await request.json()) ? walletRefusal(97, 'Mật khẩu không đúng') : walletAnswer(),
  ),
  http.post('*/v4/checkout/confirm-payment', async ({ request }) => {
    // Kept in a variable because a request's body can be read only once, and both the code and the
    // id are needed.
    const body = (await request.json()) as JsonObject
    if (isWrong(body)) return walletRefusal(95, 'Mã xác thực không đúng')
    // Reached only with an accepted code. The set compares without converting, so the id must
    // later be asked for with the same type: 7 and '7' are different.
    paidTransactions.add(body.TransactionId)
    return walletAnswer()
  }),
  http.post('*/v4/checkout/get-payment-transaction/checkout', async ({ request }) => {
    const { TransactionId } = (await request.json()) as JsonObject
    return paidTransactions.has(TransactionId) ? walletAnswer() : walletRefusal(0, 'Đơn hàng chưa thanh toán')
  }),
  http.post('*/cbs-payer/confirm-transaction-setup', async ({ request }) => {
    const { ConfirmCode } = (await request.json()) as JsonObject
    // Compared as text, so the number 111 would pass.
    if (ConfirmCode === '111') return walletRefusal(211, 'Mã CVV không đúng')
    return walletAnswer({ FormData: toBase64(deviceForm()), TransactionData: 'card', TransactionId: 'C1' })
  }),
  http.post('*/cbs-payer/confirm-transaction-check-enroll', () => {
    // The form gets two ways back: error_code=1 with the text of success, and error_code=5 with
    // the bank's refusal.
    const page = bankForm(
      shopPage('error_code=1&error_text=Thành công'),
      shopPage('error_code=5&error_text=Ngân hàng từ chối giao dịch&error_subcode=201'),
    )
    return walletRefusal(475, '', { FormData: toBase64(page) })
  }),
  http.post('*/qeltpay/pay', () =>
    walletRefusal(475, '', {
      RedirectUrl: `https://qelt.example/pay?${new URLSearchParams({ next: shopPage('error_code=1') })}`,
    }),
  ),
  http.post('*/applegooglepay/confirm-payment', () => walletAnswer()),
  http.post('*/vpbank/get-van-by-payment', () =>
    walletAnswer({
      textRenderQR:
        '00020101021238540010A00000072701240006970432011096820901230208QRIBFTTA53037045802VN6304ABCD',
      virtualAccount: '968209012345',
      amount: 259_000,
      fullname: buyer.full_name.toUpperCase(),
      bankname: 'VPBank',
      bankImage: icon('bank', { color: '#1C8717', width: 100 }),
      isVNPay: 0,
    }),
  ),
  http.post('*/vpbank/get-van-transaction-info', () =>
    walletAnswer({ status: 0, timeRemain: 900, message: 'Chưa nhận được chuyển khoản', returnURL: '' }),
  ),
]

/**
 * True for '0' or '000000', and for the number 0, as the value is turned into text first. A
 * missing code becomes 'undefined' and isn't wrong.
 */
const isWrong = (body: unknown): boolean => /^0+$/.test(String((body as JsonObject).ConfirmCode))
