/*
 * Plays the service that tops up the grocery's wallet from the e-wallet. The buyer looks up a
 * phone, gets the ways to pay, and tirsel-transaction then records a top-up under a new OrderCode.
 * The status request finds it by that code, checks paidTransactions for the payment and, for the
 * buyer's own phone, adds the money through addToWallet.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readMap, readText } from '@/platform/json/readers'
import { buyer } from '../../host-state'
import { icon } from '../../pictures'
import { paidTransactions } from '../wallet/payment'
import { transactionData } from '../wallet/sample-order'
import { ogAnswer, ogRefusal } from './core'
import { addToWallet } from './wallet'

const results = (content: JsonObject) => ogAnswer({ results: content })
const logo = (name: string, color: string) => icon(name, { color, width: 48 })

const account = (id: string, name: string, phone: string): JsonObject => ({
  buyer_zorvo_id: id,
  buyer_name: name,
  buyer_phone: phone,
})

/**
 * The first entry also serves as last_success_payment, so its place matters.
 */
const methods: readonly JsonObject[] = [
  { payment_type: '3', payment_method: '15', payment_title: 'Ví Tirsel', logo: logo('wallet', '#EE2624') },
  {
    ...{ payment_type: '4', payment_method: '12', card_id: '4242', payment_title: 'Thẻ •••• 4242' },
    logo: logo('credit-card', '#0F62FE'),
  },
  {
    ...{ payment_type: '5', payment_method: '13', payment_title: 'Ngân hàng Sen', is_disable: '1' },
    ...{ logo: logo('bank', '#6F787E'), error_message: 'Ngân hàng đang bảo trì đến 20:00.' },
  },
]

interface TopUp {
  amount: number
  phone: string
  /** How often the buyer's phone has asked for it. */
  times: number
  /** What the e-wallet had against it. */
  error: string
}

/**
 * Entries are never removed. That keeps the codes NV1, NV2 and so on free of duplicates and gaps,
 * and allTopUps in wallet-partner counts through them until one is missing.
 */
const topUps = new Map<string, TopUp>()

/** Topping up the grocery's wallet with the e-wallet. */
export default [
  http.post('*/grelby-wallet/list-zorvo-info-by-phone', async ({ request }) => {
    const phone = readText(readMap(await request.json()).phone)
    // Comes before the test on the last digit, so the buyer's own number is found even if it ends
    // in 0.
    if (phone === buyer.phone)
      return results({ buyers: [account('100200', buyer.full_name, phone)], is_phone_book: '1' })
    if (phone.endsWith('0')) return ogRefusal('Số điện thoại này chưa có Ví Grelby.')
    // Two accounts for one phone, so that there is something to choose from.
    const buyers = [account('200300', 'Trần Văn Nam', phone), account('200301', 'Cửa hàng Nam Trần', phone)]
    return results({ buyers, is_phone_book: '0' })
  }),

  http.post('*/grelby-wallet/payment-info', async ({ request }) => {
    const { amount, buyer_phone } = readMap(await request.json())
    return results({
      buyer_phone: readText(buyer_phone),
      buyer_name: buyer_phone === buyer.phone ? buyer.full_name : 'Trần Văn Nam',
      topup_amount: readText(amount),
      transaction_fee: '0',
      total_amount: readText(amount),
      m_token: 'sandbox-merchant-token',
      last_success_payment: methods[0],
      payment_methods: methods,
      icon_payment_methods: ['credit-card', 'bank', 'device-mobile'].map((name) => logo(name, '#0F62FE')),
    })
  }),

  http.post('*/grelby-wallet/tirsel-transaction', async ({ request }) => {
    const { top_up_amount, buyer_phone_number } = readMap(await request.json())
    const OrderCode = `NV${topUps.size + 1}`
    topUps.set(OrderCode, {
      amount: readInt(top_up_amount),
      phone: readText(buyer_phone_number),
      times: 0,
      error: '',
    })
    // The details handed over for payment carry the same code and amount as the recorded top-up.
    const TransactionData = transactionData({ OrderCode, TotalAmount: readInt(top_up_amount) })
    return results({ TransactionID: `T-${OrderCode}`, TransactionData, OrderCode })
  }),

  http.get('*/grelby-wallet/transaction-detail-status', ({ request }) => {
    const asked = new URL(request.url).searchParams
    const code = asked.get('order_code') ?? ''
    const topUp = topUps.get(code)
    if (!topUp) return ogRefusal('Không tìm thấy giao dịch.')
    // The first error that is reported stays; later requests can't replace or clear it.
    topUp.error ||= asked.get('error_message') ?? ''
    topUp.times++
    const { amount, phone, error, times } = topUp
    // The key has to have the same form as the TransactionID given out above, "T-" and the code.
    const isPaid = !error && paidTransactions.has(`T-${code}`)
    // Exactly the second request adds the money, so asking again doesn't add it twice. A top-up
    // for another phone leaves the buyer's balance alone.
    if (isPaid && times === 2 && phone === buyer.phone) addToWallet(amount, 'Nạp tiền trực tuyến')
    // Without an error the first request gets '2', whatever has been paid; later ones get '3' if
    // it is paid and '1' if not. An error gives '1' at once. The commission is one percent, and
    // only for others: 50000 brings 500.
    return results({
      status: times < 2 && !error ? '2' : isPaid ? '3' : '1',
      error_description: error,
      top_up_amount: String(amount),
      phone_number: phone,
      buyer_name: phone === buyer.phone ? buyer.full_name : 'Trần Văn Nam',
      commission_amount: phone === buyer.phone ? '0' : String(amount / 100),
    })
  }),
]
