import { DateTime } from '@/platform/format/date-time'
import { formatCurrency } from '@/platform/format/money'
import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { walletClient } from '../base/client/wallet-client'
import { shownId } from '../base/kit/result-page'
import { type Entry, type EntryPage, type EntryStatus, money, type Period, signed } from './entry'

/** A movement of the wallet's main balance, or a payment by other means through the wallet. */
const Transaction = record({
  id: maybe.text('_id'),
  /** "debit" when money left the wallet. */
  flowType: strict.text(),
  transType: strict.text(),
  transId: strict.text(),
  orderId: strict.text(),
  amount: strict.real(),
  fee: maybe.real(),
  /** What was paid with. */
  paymentType: maybe.int(),
  bankName: maybe.text(),
  description: maybe.text(),
  /** In milliseconds. */
  createdDate: strict.int(),
  /** All that it went through; the last one holds. */
  statuses: strict.list(record({ statusType: maybe.text() }), 'clearStatusList'),
  /** The digital goods that were paid. */
  goods: maybe.one(
    record({ category: maybe.text(), providerName: maybe.text(), pricePerItem: maybe.real() }),
    'orderDetail',
  ),
})
type Transaction = Of<typeof Transaction>

/** The newest come first. */
export async function fetchTransactions(page: number, { from, to }: Period, perPage = 20) {
  const answer = await walletClient('transactions', { mayBeEmpty: true }).get('/transactions', {
    query: { page, perPage, flowType: '', fromDate: from, toDate: to },
    as: record({ records: strict.rows(Transaction), totalPages: strict.int() }),
  })
  return mapResult(
    answer,
    ({ records = [], totalPages = 0 }): EntryPage => ({
      entries: records.map(entryOf),
      isLast: page >= totalPages,
    }),
  )
}

export async function fetchTransaction(transType: string, transId: string) {
  const answer = await walletClient('transactions').get('/transactions/show', {
    // Money for the grocery's wallets stands among the payments.
    query: { transType: transType === 'transfer_grelby' ? 'checkout' : transType, transId },
    as: Transaction,
  })
  return mapResult(answer, entryOf)
}

export function entryOf(transaction: Transaction): Entry {
  const { flowType = '', transType = '', transId = '', orderId = '' } = transaction
  const isIncome = flowType !== 'debit'
  return {
    id: transaction.id || (transId && `${flowType} ${transType} ${transId}`),
    title: titleOf(transaction),
    time: new DateTime(transaction.createdDate ?? 0),
    amount: signed(transaction.amount, isIncome),
    isIncome,
    status: statuses.get(transaction.statuses?.at(-1)?.statusType) ?? underway,
    reference: { orderId, transType, transId, paymentSourceType: '1', flowType },
    rows: [
      { label: 'Mã giao dịch', value: shownId(transId) },
      { label: 'Nguồn tiền', value: sourceOf(transaction) },
      { label: 'Phí giao dịch', value: feeOf(transaction.fee) },
    ],
  }
}

const underway: EntryStatus = { label: 'Đang xử lý', color: '#f1b600' }
const statuses = new Map<string | undefined, EntryStatus>([
  ['finish', { label: 'Hoàn tất', color: '#05c571' }],
  ['fail', { label: 'Thất bại', color: '#d0021b' }],
  ['refund', { label: 'Đã hoàn tiền', color: '#4a90e2' }],
  ['holding', { label: 'Đang tạm giữ', color: '#9e9e9e' }],
  ['frozen', { label: 'Đang đóng băng', color: '#9e9e9e' }],
  ['unfinish', { label: 'Chưa hoàn tất', color: '#9e9e9e' }],
])

/** What the service didn't tell isn't free. */
export function feeOf(fee: number | undefined): string {
  if (fee === undefined) return ''
  return fee === 0 ? 'Miễn phí' : money(fee)
}

function titleOf(transaction: Transaction): string {
  const { transType, flowType, bankName, goods, description = '' } = transaction
  switch (transType) {
    case 'topup':
      return bankName ? `Nạp tiền vào ví từ ${bankName}` : 'Nạp tiền vào ví'
    case 'transfer':
      return flowType === 'debit' ? 'Chuyển tiền trên Tirsel' : 'Nhận tiền trên Tirsel'
    case 'withdraw':
      return bankName ? `Rút tiền về NH ${bankName}` : 'Rút tiền từ ví'
    case 'refund':
      return 'Hoàn tiền trên Tirsel'
    case 'reject':
      return 'Từ chối'
    default:
      return goods?.category
        ? goodsTitle(goods.category, transaction)
        : (descriptions.get(description.toLowerCase()) ?? description)
  }
}

const descriptions = new Map([
  ['hoan tien tren tirsel', 'Hoàn tiền trên TirSel'],
  ['chuyen tien tren tirsel', 'Chuyển tiền trên TirSel'],
  ['thanh toan tren tirsel', 'Thanh toán trên TirSel'],
  ['thanh toan tirsel', 'Thanh toán trên TirSel'],
])

function goodsTitle(category: string, { goods, createdDate = 0 }: Transaction): string {
  const { providerName = '', pricePerItem = 0 } = goods ?? {}
  const month = new DateTime(createdDate).format('MM/yyyy')
  const titles: Readonly<Record<string, string>> = {
    category: 'Thanh toán trên TirSel',
    topup: `Nạp tiền trực tiếp ${providerName}`,
    'scratch-card': `Mua thẻ điện thoại ${providerName}`,
    'data-card': `Mua thẻ 3G/4G ${providerName}`,
    'game-card': `Mua thẻ game ${providerName} ${formatCurrency(pricePerItem)}`,
    'air-ticket': 'Mua vé máy bay',
    donation: `Quyên góp từ thiện ${providerName}`,
    'cable-tv-bill': `Thanh toán cho ${providerName}`,
    'home-phone-bill': `Thanh toán cho ${providerName}`,
    'internet-bill': `Thanh toán hóa đơn tiền Internet tháng ${month}`,
    'electric-bill': `Thanh toán hóa đơn tiền điện tháng ${month}`,
    'water-bill': `Thanh toán hóa đơn tiền nước tháng ${month}`,
    'hotel-booking': `Thanh toán đặt phòng khách sạn ${providerName}`,
    cinema: 'Thanh toán vé xem phim',
  }
  return (Object.hasOwn(titles, category) ? titles[category] : undefined) ?? 'Thanh toán khóa học'
}

/** What was paid with; a refund has none. */
function sourceOf({ transType, paymentType, bankName = '' }: Transaction): string {
  if (transType === 'refund') return ''
  if (transType === 'withdraw') return wallet
  switch (paymentType) {
    case undefined:
      return bankName
    case 0:
    case 1:
      return bankName ? `Thẻ ${bankName}` : wallet
    case 2:
      return transType === 'transfer' || transType === 'reject'
        ? 'Chuyển khoản ngân hàng'
        : `Thẻ ${bankName}`.trim()
    case 2641:
      return bankName || 'Chuyển khoản'
    default:
      return sources.get(paymentType) ?? wallet
  }
}

const wallet = 'Ví Tirsel'
const sources = new Map([
  [3, 'Thẻ quốc tế'],
  [13, 'Ví MoMo'],
  [14, 'SmartPay'],
  [15, 'Viettel Money'],
  [16, 'ZaloPay'],
  [17, 'Quilo'],
  [18, 'Ví Wendle'],
  [23, 'Grelby Paylater'],
  [24, 'VNPT Money'],
  [26, 'Chuyển khoản'],
  [28, 'Apple Pay'],
  [29, 'Viettel mini'],
  [30, 'Google Pay'],
])
