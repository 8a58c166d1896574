/*
 * Plays the device check and the bank's check for international cards. A top-up takes two
 * requests: setup stores its id and amount, and check-enroll, which reads nothing from its
 * request, pays whatever was stored last. So setup has to come first, and only one top-up runs at
 * a time. The path of the last handler also matches the top-up's check-enroll, which therefore has
 * to be listed before it.
 */
import { http } from 'msw'
import { toBase64 } from '@/platform/format/base64'
import type { JsonObject } from '@/platform/json/json-object'
import { bankForm, deviceForm } from './card-gateway'
import { walletAnswer, walletRefusal } from './core'
import { addTransaction } from './history'
import { moveMoney } from './session'

/**
 * The status by transaction id: 0 after setup, 1 after check-enroll.
 */
const topups = new Map<unknown, number>()
let last = { id: '', amount: 0 }

const resultPage = (result: string) => `https://services.tirsel.example/cybersource/${last.id}/${result}`

/** Tops up from international cards, and links them. The code 111 is wrong. */
export default [
  http.post('*/topup/cybersource/setup', async ({ request }) => {
    const { CardCvn, Amount } = (await request.json()) as JsonObject
    // Refused before anything is stored, so an earlier top-up stays the last one.
    if (CardCvn === '111') return walletRefusal(211, 'Mã CCV không đúng')
    last = { id: `C${Date.now()}`, amount: Number(Amount) }
    topups.set(last.id, 0)
    return walletAnswer({ TransactionId: last.id, FormData: toBase64(deviceForm()), HashData: last.id })
  }),
  http.post('*/topup/cybersource/check-enroll', () => {
    // The money comes while the buyer is on the bank's page.
    topups.set(last.id, 1)
    moveMoney(last.amount)
    addTransaction(last.id, {
      ...{ transType: 'topup', flowType: 'credit', paymentType: 3 },
      ...{ amount: last.amount, bankName: 'Visa' },
    })
    const page = bankForm(resultPage('success/topup/result'), resultPage('fail/topup/result?message=Từ chối'))
    // The status 475 isn't the end of the top-up: its data carries the bank's page, on which it
    // goes on.
    return walletRefusal(475, '', { TransactionId: last.id, FormData: toBase64(page) })
  }),
  http.post('*/v4/checkout/get-payment-transaction', async ({ request }) => {
    const { TransactionID } = (await request.json()) as JsonObject
    // An unknown id gives -1. The ?? keeps a stored 0, which || would turn into -1 as well.
    return walletAnswer({ Status: topups.get(TransactionID) ?? -1 })
  }),
  http.post('*/cbs-payer/setup', () => walletAnswer({ FormData: deviceForm(), HashData: 'link' })),
  http.post('*/cbs-payer/check-enroll', () =>
    walletRefusal(475, '', {
      FormData: bankForm(
        resultPage('success/tokenization/result'),
        resultPage('fail/tokenization/result?message=Thẻ bị từ chối'),
      ),
      IsDebitCard: false,
    }),
  ),
  http.post('*/cybersource/check-enroll', async ({ request }) =>
    ((await request.json()) as JsonObject).cardCvn === '111'
      ? walletRefusal(211, 'Mã CCV không đúng')
      : walletAnswer({ isRedirect: false, isDebitCard: false }),
  ),
]
