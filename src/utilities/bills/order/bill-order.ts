import type { ProductFee, SupplierFee } from '@/common/payment/fees'
import { formatAmountText, formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { decimalText } from '@/platform/json/text-form'
import type { Category } from '../../base/catalogue/category'
import { Bill } from '../../base/orders/bill'
import type { BillingInfo } from '../../base/orders/billing-info'
import { isLoan } from '../bill-kind'
import type { FoundBills } from '../found-bills'
import type { BillProvider } from '../providers/bill-providers'

/** Bills that the buyer is about to pay: exactly those in `found`. */
export interface BillOrder {
  category: Category
  provider: Pick<BillProvider, 'providerId' | 'productId' | 'providerName'>
  customerId: string
  found: FoundBills
  /** What a loan's company asks for the part that is paid. */
  supplierFee?: SupplierFee
  /** The buyer found the bill among their saved ones. */
  isSaved?: boolean
  /** The buyer came by a link to pay at once. */
  isQuick?: boolean
}

/** A loan is paid by the amount that the buyer has chosen. */
export function withAmount(found: FoundBills, amount: number): FoundBills {
  const [first, ...others] = found.bills
  if (!first) return found
  const bills = [{ ...first, amount: decimalText(amount) }, ...others]
  return { ...found, bills, totalBillAmount: Math.round(amount) }
}

/** Of a provider's packages the buyer pays one, known by its place: others may have the same price. */
export function withPackage(found: FoundBills, place: number): FoundBills {
  const chosen = found.bills[place]
  return chosen
    ? { ...found, bills: [chosen], totalBillAmount: Math.round(Number(chosen.amount) || 0) }
    : { ...found, bills: [], totalBillAmount: 0 }
}

/** In đồng. `total` is to be paid, apart from what the payment costs. */
export function pricesOf({ found, supplierFee }: Pick<BillOrder, 'found' | 'supplierFee'>) {
  if (supplierFee) {
    const [total, original, fee] = [supplierFee.totalBillAmount, supplierFee.amount, supplierFee.addFee].map(
      (text) => Number(text) || 0,
    )
    return { total: total ?? 0, original: original ?? 0, supplierFee: fee ?? 0, discount: 0 }
  }
  const total = found.totalBillAmount ?? 0
  return { total, original: total - feeWithin(found), supplierFee: found.paymentFee ?? 0, discount: 0 }
}

/** What the provider adds, where that isn't a discount. */
export const feeWithin = ({ paymentFee = 0 }: FoundBills): number => Math.max(paymentFee, 0)

/** A section for each bill: two may be for the same month. */
export function linesOf(order: BillOrder): readonly BillingInfo[] {
  const { found } = order
  const { original } = pricesOf(order)
  const kind = order.category.id
  return found.bills.map((bill) => {
    const isWhole = isLoan(kind) || isPackage(order)
    const amount = isWhole ? formatCurrencyD(original) : formatAmountText(bill.amount ?? '')
    return { type: 'NoneTitle', title: '', details: new Map([[labelOf(bill, order), amount]]) }
  })
}

const isPackage = ({ category, found }: BillOrder) => category.id === 'cabletv-bill' && found.isPrepaid

function labelOf({ month = '', serviceName = '', package: name = '' }: Bill, order: BillOrder): string {
  if (isPackage(order)) return name
  if (order.category.id === 'cabletv-bill') return `Kỳ hoá đơn ${month}`
  return `${isLoan(order.category.id) ? 'Kỳ hóa đơn' : `Tiền ${serviceName.toLowerCase()}`} ${month}`
}

/** What the server makes an order of. */
export function bodyOf(order: BillOrder, quote: ProductFee | undefined): JsonObject {
  const { provider, customerId, found, supplierFee } = order
  return {
    providerId: provider.providerId,
    productId: provider.productId,
    customerId,
    paymentFee: pricesOf(order).supplierFee,
    bills: found.bills.map((bill) =>
      Bill.write(
        supplierFee
          ? { ...bill, amount: wholeText(supplierFee.amount), paymentFee: wholeText(supplierFee.addFee) }
          : bill,
      ),
    ),
    source: 'zorvo-buyer-android-app',
    session_profilling: '',
    version: '102',
    totalMarkup: Math.trunc(quote ? (quote.totalMarkup ?? 0) : feeWithin(found)),
    feeHash: quote?.feeHash ?? null,
  }
}

const wholeText = (amount = '') => String(Math.trunc(Number(amount) || 0))
