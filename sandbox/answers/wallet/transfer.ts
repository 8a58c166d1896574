/*
 * Answers the requests that send money from the wallet to other people, in two flows that share
 * one map of transfers. Both begin with start(), which notes the amount under a new id, and end in
 * confirm(), which moves the money and writes the transaction down. Looking up receivers and fees
 * changes nothing. An id has to come from start() before it can be confirmed, and it can be
 * confirmed with success once.
 */
import { http } from 'msw'
import { toBase64 } from '@/platform/format/base64'
import type { JsonObject } from '@/platform/json/json-object'
import { readList } from '@/platform/json/readers'
import { buyer } from '../../host-state'
import { walletAnswer, walletRefusal } from './core'
import { addTransaction } from './history'
import { limitRow } from './limits'
import { moveMoney } from './session'
import { bodyOf, otherUser, refuseCode, wrongCode } from './sign-in'

/**
 * By phone number, as text. A status or accountType left out is answered as 1 by tranfer/user.
 */
const receivers: Readonly<Record<string, { name: string; status?: number; accountType?: number }>> = {
  [otherUser.phone]: { name: otherUser.name },
  '0987654321': { name: 'Lê Thị Hoa' },
  '0903111222': { name: 'Phạm Quốc Bảo', status: 2 },
  '0903111333': { name: 'Võ Minh Anh', accountType: 1 },
  '0903111444': { name: 'Đỗ Gia Huy', accountType: 2 },
}

/**
 * By the ids of start(), which are text. A Map does not convert its keys, so the same id as a
 * number is not found.
 */
const transfers = new Map<unknown, { amount: number; isSent: boolean }>()

/**
 * Notes the amount without touching the balance; the id is the present time in milliseconds.
 */
function start(amount: unknown): string {
  const id = `${Date.now()}`
  transfers.set(id, { amount: Number(amount), isSent: false })
  return id
}

/**
 * Refuses in a fixed order: wrong code, unknown or already sent transfer, too little money. Each
 * refusal returns before isSent is set, so a transfer that was not sent yet can be tried again.
 * There is no await between the check of isSent and its setting, so two requests for one id cannot
 * both pass.
 */
function confirm(id: unknown, proof: unknown) {
  const transfer = transfers.get(id)
  if (proof === wrongCode) return refuseCode()
  if (!transfer || transfer.isSent) return walletRefusal(30, 'Giao dịch không tồn tại')
  if (!moveMoney(-transfer.amount)) return walletRefusal(31, 'Số dư không đủ')
  transfer.isSent = true
  addTransaction(String(id), { transType: 'transfer', flowType: 'debit', amount: transfer.amount })
  return walletAnswer({ data: 'OK' })
}

/**
 * Sends money to other wallets. A code confirms it, from 500.000đ on the password for transactions; the code 000000 is
 * wrong. It costs something from 1.000.000đ on.
 */
export default [
  http.get('*/tranfer/recent', () =>
    walletAnswer({
      records: [
        { fullName: otherUser.name, receiverMobile: otherUser.phone, amount: '200000', status: 1 },
        { fullName: 'Lê Thị Hoa', receiverMobile: '0987654321', amount: '50000', status: 1 },
      ],
    }),
  ),
  http.post('*/tranfer/phones', async ({ request }) =>
    walletAnswer({
      records: readList((await bodyOf(request)).phones).map((mobile) => ({
        mobile,
        isExists: String(mobile) in receivers,
      })),
    }),
  ),
  http.get('*/tranfer/user', ({ request }) => {
    // Without a key the phone is empty and the answer is the refusal below.
    const phone = new URL(request.url).searchParams.get('key') ?? ''
    const found = receivers[phone]
    if (!found) return walletRefusal(9, 'Không tìm thấy tài khoản')
    const { name, status = 1, accountType } = found
    // The accountID is the last six digits: 0987654321 gives 654321. A receiver with an
    // accountType of its own gets trans_limit 0 over the row's limit, even if that type is 1; for
    // the others the spread of undefined adds nothing.
    return walletAnswer({
      records: { accountID: Number(phone.slice(-6)), name, status, mobile: phone },
      limitation: {
        account_type: accountType ?? 1,
        kyc_level: 2,
        current_wallet_total_amount: 1_000_000,
        kyc_results: [{ ...limitRow(7), ...(accountType && { trans_limit: 0 }) }],
      },
    })
  }),
  http.get('*/tranfer/fee', ({ request }) => {
    const amount = Number(new URL(request.url).searchParams.get('amount'))
    // 999.999đ cost nothing, 1.000.000đ cost the sender 2.200đ.
    return walletAnswer({ record: { feeReceiver: 0, feeSender: amount < 1_000_000 ? 0 : 2_200 } })
  }),
  http.post('*/payment/tranfer', async ({ request }) => {
    const { amount } = await bodyOf(request)
    const transferRequestID = start(amount)
    // The type is text here: '1' for 499.999đ, '2' for 500.000đ. confirm() does not look at it and
    // takes either proof in verify_code.
    return walletAnswer({ transferRequestID, confirmation_type: Number(amount) < 500_000 ? '1' : '2' })
  }),
  http.post('*/tranfer/confirm', async ({ request }) => {
    const { cash_transfer_id, verify_code } = await bodyOf(request)
    return confirm(cash_transfer_id, verify_code)
  }),
  http.post('*/otps/send', () => walletAnswer()),
  http.get('*/transactions/show', ({ request }) => {
    const transfer = transfers.get(new URL(request.url).searchParams.get('transId'))
    // For an id that is not in this map the handler returns undefined, and msw goes on to the next
    // one that matches. withdraw.ts has a handler for the same address, which finds withdrawals
    // that way.
    return (
      transfer && walletAnswer({ clearStatusList: [{ statusType: transfer.isSent ? 'finish' : 'fail' }] })
    )
  }),

  http.post('*/walletgrelby/get-Infoaccount-active-walletgrelby', async ({ request }) => {
    const { KeyWord } = await bodyOf(request)
    // Buyers may fill their own, too.
    const found = KeyWord === buyer.phone ? { name: buyer.full_name } : receivers[String(KeyWord)]
    return found
      ? walletAnswer({ AccountId: 1001, Mobile: KeyWord, FullName: found.name })
      : walletRefusal(7, 'Không tìm thấy ví Grelby')
  }),
  http.post('*/walletgrelby/get-paywallet-grelby-fee', async ({ request }) => {
    const amount = Number((await bodyOf(request)).Amount)
    // The receiver gets the full amount and the sender pays 1% less: for 200.000đ the discount is
    // 2.000đ and the sender pays 198.000đ.
    return walletAnswer({
      ...{ AmountReceiver: amount, AmountDiscount: amount / 100, AmountSender: amount * 0.99 },
      FeeSender: 0,
    })
  }),
  http.post('*/walletgrelby/set-transaction', async ({ request }) => {
    const { TotalAmount } = await bodyOf(request)
    // Travels to the client and comes back with the confirmation. ByPassOTP 0 means that no code
    // is checked: 99.999đ get 0, 100.000đ get 1.
    const data: JsonObject = { ByPassOTP: Number(TotalAmount) < 100_000 ? 0 : 1, note: 'Chuyển tiền' }
    return walletAnswer({
      TransactionId: start(TotalAmount),
      TransactionData: toBase64(JSON.stringify(data)),
      ConfirmationType: 1,
    })
  }),
  http.post('*/walletgrelby/confirm-transaction', async ({ request }) => {
    const { TransactionId, confirmCode, TransactionData } = await bodyOf(request)
    // TransactionData has to come back as set-transaction gave it, or the parsing throws. atob
    // yields one character per byte, which is enough for ByPassOTP; the note is not read. When
    // free, the typed code is dropped, so even the wrong one does not refuse.
    const isFree = JSON.parse(atob(String(TransactionData))).ByPassOTP === 0
    return confirm(TransactionId, isFree ? '' : confirmCode)
  }),
]
