/*
 * Plays the search for bills, their history, the ways to pay and the payment itself. A start
 * request stores the payment under a new id, and a verify request with that id settles it: the
 * wallet's balance is charged if it pays, and the transaction goes into the history. Payments from
 * bank 9 skip the second step and are recorded at the start. The constants below the handlers are
 * read only when a request comes, so they may stand after them.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { bankNames, logoOf } from './bank-catalogue'
import { walletAnswer, walletRefusal } from './core'
import { addTransaction } from './history'
import { moveMoney } from './session'
import { bodyOf, wrongCode } from './sign-in'

/**
 * What the start request knows and verify doesn't send again.
 */
interface Payment {
  amount: number
  category: string
  isFromWallet: boolean
}
const payments = new Map<unknown, Payment>()
/**
 * The history's order request knows these orders by their beginning: payment B17 gets O-B17, and
 * "O-B" is what it looks for.
 */
const orderOf = (id: string) => `O-${id}`

/**
 * Finds bills and pays them. The customer code "0" has none, "SAI" is unknown. A code confirms a payment, 000000 is
 * wrong and 999999 the last that may be; VietinBank's accounts and cards pay on a page of their own.
 */
export default [
  http.get('*/bill/product', () => walletAnswer(providers)),
  http.post('*/bill/:kind/query_bill', async ({ request }) => {
    const { customerId } = await bodyOf(request)
    if (customerId === 'SAI') return walletRefusal(7, 'Mã khách hàng không tồn tại')
    // Any other customer gets the same two bills, 150.000 together, under the number that was
    // asked for.
    return walletAnswer({
      ...{ paymentFee: 0, paymentFeeType: 2, percentFee: 0.01, constantFee: 1000, returnCode: '00' },
      bills: customerId === '0' ? [] : bills.map((bill) => ({ ...bill, customerId })),
    })
  }),
  http.get('*/bill/bills/history', ({ request }) => {
    const category = new URL(request.url).searchParams.get('category')
    // Two of the three payments are by the same customer, so the list holds a duplicate. The
    // provider is the first one of the category, "evn" for electric-bill; an unknown category has
    // none.
    const paid = ['PD13000123456', 'PD13000123456', 'PD13000777001'].map((customerId, place) => ({
      ...{
        _id: `H${place}`,
        category,
        customerId,
        customerName: place < 2 ? 'Nguyễn Thị Mai' : 'Trần Gia Bảo',
      },
      ...{ providerId: providers.find((one) => one.category === category)?.providerId, isFinished: true },
    }))
    return walletAnswer({ total: paid.length, totalPage: 1, data: paid })
  }),
  http.get('*/payment/checkouts/methods', () =>
    walletAnswer({
      online_payment: {
        token: { type: 'token', title: 'Thẻ đã lưu', cards: [card('71', 70, '4111 **** **** 1111')] },
        atm_linked: {
          ...{ type: 'atm_linked', title: 'Tài khoản liên kết' },
          cards: [card('72', 9, '**** 1009'), card('73', 15, '**** 1015'), card('0', 1, '')],
        },
      },
    }),
  ),
  http.post('*/cashback/actions/1.2/redeem', async ({ request }) => {
    const { voucherCode } = await bodyOf(request)
    const isValid = voucherCode === 'DIENNUOC'
    const message = isValid ? 'Bạn được hoàn 5% hóa đơn' : 'Mã không dùng được cho hóa đơn này'
    // A voucher that doesn't fit is no refusal: the envelope reports success, isValid is false and
    // cid is left out.
    return walletAnswer({ voucherCode, isValid, message, ...(isValid && { cid: 'CB1' }) })
  }),
  http.post('*/bill/:kind/:way', async ({ request, params }) => {
    const way = String(params.way)
    // The path is broad, so it takes only "verify", "bank_verify" and names that end in
    // "_account"; the rest is left to other handlers.
    if (!/^(bank_)?verify$|_account$/.test(way)) return undefined
    const body = await bodyOf(request)
    if (way.endsWith('verify')) return confirm(body)
    const isFromWallet = way === 'wallet_account'
    const id = `B${Date.now()}`
    // The total is taken as the request gives it; it isn't compared with the bills.
    const payment = { amount: Number(body.totalAmount), category: String(body.category), isFromWallet }
    const start = { transaction_id: id, order_id: orderOf(id), verify_type: '1' }
    // The money goes while the buyer is on the bank's page.
    if (body.bankId === 9) record(id, payment)
    else payments.set(id, payment)
    if (isFromWallet) return walletAnswer(start)
    // For bank 9 the transaction_id carries the address of the page instead of the id. It stands
    // after the spread, so that it replaces the one in start.
    return body.bankId === 9
      ? walletAnswer({ ...start, type: '2', transaction_id: pageFor(id) })
      : walletAnswer({ ...start, type: '1' })
  }),
]

/**
 * The order of the checks matters. A wrong code leaves the payment stored, so the buyer can try
 * again; an id that isn't stored gets the same answer as too many attempts. The reasons are told
 * by error_code in the data, as the status is 0 for all three refusals.
 */
function confirm({ transaction_id, authen_data }: JsonObject) {
  const payment = payments.get(transaction_id)
  if (authen_data === wrongCode)
    return walletRefusal(0, '', { error_code: '05', message: 'Mã OTP không đúng' })
  if (authen_data === '999999' || !payment)
    return walletRefusal(0, '', { error_code: '96', message: 'Bạn đã nhập sai quá số lần cho phép' })
  // Only the wallet's own payments touch the balance: a bill of 100.000 moves -100.000. If that
  // fails, the payment stays stored and nothing is recorded.
  if (payment.isFromWallet && !moveMoney(-payment.amount))
    return walletRefusal(0, '', { error_code: '51', message: 'Số dư không đủ' })
  // Once it is removed, a repeated verify finds no payment and is refused with 96, so a bill can't
  // be charged twice.
  payments.delete(transaction_id)
  record(String(transaction_id), payment)
  return walletAnswer({ error_code: '00', message: 'Thành công' })
}

/**
 * The order id is made again from the transaction's id, so it equals the one that the start
 * request gave out.
 */
const record = (id: string, { amount, category, isFromWallet }: Payment) =>
  addTransaction(id, {
    ...{ transType: 'checkout', flowType: 'debit', paymentType: isFromWallet ? 1 : 2 },
    ...{ orderId: orderOf(id), amount },
    orderDetail: { category, providerName: 'EVN Hà Nội', pricePerItem: amount },
  })

const provider = (category: string, providerId: string, providerName: string) => ({
  ...{ category, providerId, providerName, productId: `P-${providerId}`, providers: [] },
})
// In the sandbox, the utilities' providers stand in their place, by the same numbers.
const providers = [
  provider('electric-bill', 'evn', 'EVN Hà Nội'),
  provider('electric-bill', 'EVNHCM', 'EVN TP Hồ Chí Minh'),
  provider('water-bill', 'hn0', 'Nước sạch Hà Nội'),
  provider('internet-bill', 'fpt', 'FPT Telecom'),
  provider('internet-bill', 'VNPT', 'VNPT'),
]

const bill = (billId: string, month: string, amount: string) => ({
  ...{ billId, month, amount, paymentFee: '0', serviceName: 'Hóa đơn' },
  ...{ customerName: 'Nguyễn Thị Mai', address: '214 Kim Mã, Ba Đình, Hà Nội' },
})
/**
 * Amounts are text here, as in the answer. The list is built when the module loads, so it has to
 * stand below the function that makes a bill.
 */
const bills = [bill('A1', '11/2025', '100000'), bill('B2', '12/2025', '50000')]

const card = (id: string, bankId: number, cardNumber: string) => ({
  ...{ id, bankId, cardNumber, bankName: bankNames.get(bankId) ?? '', logo: logoOf(bankId), isLinked: 1 },
})

/**
 * The page gets two ways on under the same key, success first and going back second, so append is
 * needed where set would keep only the last. The JSON is encoded within the first address and once
 * more as part of the page's query.
 */
function pageFor(paymentId: string): string {
  const data = JSON.stringify({ data: { paymentId }, error: { status: 1 } })
  const query = new URLSearchParams()
  for (const next of [`tirsel://bill?${new URLSearchParams({ data })}`, 'tirsel://bill?navigate=back'])
    query.append('next', next)
  return `https://bank.example/pay?${query}`
}
