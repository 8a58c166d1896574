/*
 * Answers the requests that take money out of the wallet, in two flows over one map of
 * withdrawals. One goes through init-withdraw and finish-withdraw, the other through withdraw/set
 * and withdraw/confirm. In both, start() notes the amount and finish() moves the money and writes
 * the transaction down, so the balance stays as it is until the confirmation. The rest lists banks
 * and links accounts, which are kept by linked-banks and not here.
 */
import { HttpResponse, http } from 'msw'
import { bankNames, logoOf } from './bank-catalogue'
import { walletAnswer, walletRefusal } from './core'
import { addTransaction } from './history'
import { addLink, linkedBanks } from './linked-banks'
import { moveMoney } from './session'
import { bodyOf, refuseCode, wrongCode } from './sign-in'

/**
 * By id as text. A missing sentAt means that the withdrawal was set up but not confirmed.
 */
const withdrawals = new Map<string, { amount: number; sentAt?: number }>()

/**
 * Returns the id as a number though the map holds it as text; init-withdraw sends it on as text,
 * withdraw/set as a number. The lookup in finish() converts it, so both forms are found.
 */
function start(amount: unknown): number {
  const id = Date.now()
  withdrawals.set(String(id), { amount: Number(amount) })
  return id
}

/**
 * The wrong code is refused first, then an unknown or finished withdrawal, then one that moveMoney
 * turns down. sentAt is set after the money has moved, so a refused withdrawal can be confirmed
 * later, and a finished one cannot take the money twice.
 */
function finish(id: unknown, proof: unknown) {
  const withdrawal = withdrawals.get(String(id))
  if (proof === wrongCode) return refuseCode()
  if (!withdrawal || withdrawal.sentAt) return walletRefusal(30, 'Giao dịch không tồn tại')
  if (!moveMoney(-withdrawal.amount)) return walletRefusal(31, 'Số dư không đủ')
  withdrawal.sentAt = Date.now()
  addTransaction(String(id), { transType: 'withdraw', flowType: 'debit', amount: withdrawal.amount })
  return walletAnswer({})
}

/**
 * The flows have different numbers for the middle range, hence `pin`. With 4, 199.999đ give 1,
 * 200.000đ and 999.999đ give 4, and 1.000.000đ give 2. An amount that is no number fails both
 * comparisons and gives 2.
 */
const waysToConfirm = (amount: unknown, pin: number) =>
  Number(amount) < 200_000 ? 1 : Number(amount) < 1_000_000 ? pin : 2

/**
 * Takes money out of the wallet, to linked accounts. Below 200.000đ a code confirms that, from 1.000.000đ on the password
 * for transactions, in between the one to sign in with. A bank that is linked directly pays 444.000đ, but its answer is
 * lost on the way.
 */
export default [
  http.post('*/api/mobile/banklink/get-banklink', () =>
    walletAnswer(
      linkedBanks
        .filter(({ card }) => card === 0 || card === 1)
        .map((bank) => ({
          ...bank,
          userMessage: bank.card === 1 ? 'Nhận tiền ngay' : 'Nhận tiền trong ngày làm việc',
        })),
    ),
  ),
  http.get('*/bankLink/free-withdraws', () => walletAnswer({ count: 3 })),
  http.post('*/api/mobile/withdraw/get-withdraw-fee', async ({ request }) => {
    const { Amount, CardType } = await bodyOf(request)
    // The number 1 is free, any other CardType costs 3300: 300.000đ then make a total of 303.300đ.
    const amountFee = CardType === 1 ? 0 : 3300
    return walletAnswer({ amountFee, amountTotal: Number(Amount) + amountFee, isFreeCharge: amountFee === 0 })
  }),

  http.post('*/bankLink/init-withdraw', async ({ request }) => {
    const { amount } = await bodyOf(request)
    // Both values go out as text here, while withdraw/set sends numbers.
    return walletAnswer({
      transactionId: String(start(amount)),
      confirmationType: String(waysToConfirm(amount, 4)),
    })
  }),
  http.post('*/bankLink/finish-withdraw', async ({ request }) => {
    const { payWithdrawID, otp, password, amount } = await bodyOf(request)
    // Has to run before the answer is dropped, so that the money is gone although the client sees
    // a network error; transactions/show then tells "finish". With 444.000đ a refusal is lost in
    // the same way. The password counts if no otp was sent.
    const answer = finish(payWithdrawID, otp ?? password)
    return amount === 444_000 ? HttpResponse.error() : answer
  }),
  http.get('*/transactions/show', ({ request }) => {
    const withdrawal = withdrawals.get(new URL(request.url).searchParams.get('transId') ?? '')
    // An id that is not in this map gives undefined, which lets msw try the next handler for this
    // address, such as the one for transfers. createdDate is null until the withdrawal is
    // confirmed.
    return (
      withdrawal &&
      walletAnswer({
        createdDate: withdrawal.sentAt ?? null,
        clearStatusList: [{ statusType: 'pending' }, { statusType: withdrawal.sentAt ? 'finish' : 'fail' }],
      })
    )
  }),

  http.post('*/api/mobile/withdraw/set', async ({ request }) => {
    const { Amount } = await bodyOf(request)
    return walletAnswer({ payWithdrawID: start(Amount), confirmationType: waysToConfirm(Amount, 12) })
  }),
  http.post('*/api/mobile/withdraw/confirm', async ({ request }) => {
    const { PayWithdrawID, VerifyCode } = await bodyOf(request)
    // The inquiry below does not look at the outcome: it answers "pending" for any withdrawal.
    return finish(PayWithdrawID, VerifyCode)
  }),
  http.post('*/api/mobile/withdraw/inquiry', () =>
    walletAnswer({
      errorCode: 1,
      errorMessage: 'Ngân hàng đang xử lý yêu cầu của bạn.',
      isUNC: false,
      statusType: 'pending',
      createdDate: new Date().toISOString(),
      paymentSource: 1,
    }),
  ),

  http.post('*/api/mobile/banklink/get-banks', () =>
    walletAnswer({
      AtmBank: [17, 15, 21, 8].map((bankId) => ({
        ...{ bankId, bankName: bankNames.get(bankId), imageUrl: logoOf(bankId) },
        bankKeyWord: bankId === 17 ? 'a chau' : null,
      })),
      bankLinks: [1, 4, 8, 9, 11, 13, 15, 17, 21].map((bankId) => ({
        ...{ bankId, name: bankNames.get(bankId), imageUrl: logoOf(bankId) },
        code: bankId === 1 ? 'VCB' : null,
      })),
    }),
  ),
  // ACB knows its customers by their full names only.
  http.post('*/api/mobile/banklink/add-link-bank', async ({ request }) => {
    const { BankID, AcctNo, AcctName } = await bodyOf(request)
    // The name has to match letter by letter, capitals without accents. This refusal comes as an
    // ordinary answer, so a client has to read the statusCode: 10001 here, 200 when linked.
    if (BankID === 17 && AcctName !== 'NGUYEN THI MAI')
      return walletAnswer({ statusCode: 10001, errorMessage: 'Tên chủ tài khoản không khớp' })
    addLink(Number(BankID), 0, String(AcctNo))
    return walletAnswer({ statusCode: 200, errorMessage: 'Liên kết thành công' })
  }),
  http.post('*/api/mobile/banklink/update-name', () =>
    walletAnswer({ statusCode: 200, fullName: 'NGUYEN THI MAI' }),
  ),
]
