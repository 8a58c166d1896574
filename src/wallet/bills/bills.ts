import { maybe, or, real, strict } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'

/** The bills that can be paid, by the services' names for them. */
export const billKinds = {
  'electric-bill': { path: 'electric', name: 'Điện', words: 'hóa đơn điện', sample: 'bill_electricity' },
  'water-bill': { path: 'water', name: 'Nước', words: 'hóa đơn nước', sample: 'bill_water' },
  'internet-bill': { path: 'internet', name: 'Internet', words: 'hóa đơn Internet', sample: 'bill_internet' },
} as const
export type BillKind = keyof typeof billKinds

/** Who sends the bills. */
export const Provider = record({
  id: strict.text('providerId'),
  productId: strict.text(),
  name: maybe.text('providerName'),
  category: strict.text(),
})
export type Provider = Of<typeof Provider>

/** A bill that doesn't tell it can't be paid, and it isn't 0đ. */
const amount: Field<number> = {
  ...real(),
  read(value) {
    const amount = maybe.real().read(value)
    if (amount === undefined) throw new TypeError('a bill tells no amount')
    return amount
  },
}

const Bill = record({
  id: strict.text('billId'),
  month: maybe.text(),
  /** Sent as a text, as is the fee. */
  amount,
  fee: real('paymentFee'),
  customerId: strict.text(),
  customerName: maybe.text(),
  address: maybe.text(),
})

export const FoundBills = record({
  list: or(strict.list(Bill, 'bills'), []),
  feeType: strict.int('paymentFeeType'),
  percentFee: or(strict.real(), 0),
  constantFee: or(strict.real(), 0),
})

/** A customer's unpaid bills, which are paid together. */
export interface Bills extends Of<typeof FoundBills> {
  kind: BillKind
  provider: Provider
}

/** What its result tells of a payment. */
export interface BillsSlip {
  kind: BillKind
  ids: string
  price: number
  fee: number
  /** What paid: "Ví Tirsel". */
  source: string
}

type Charged = Pick<Bills, 'list' | 'feeType' | 'percentFee' | 'constantFee'>

const priceOf = ({ list }: Pick<Bills, 'list'>): number => list.reduce((sum, { amount }) => sum + amount, 0)

export function feeOf(bills: Charged): number {
  if (bills.feeType === 1) return bills.list.reduce((sum, { fee }) => sum + fee, 0)
  if (bills.feeType === 2 && bills.list.length > 0)
    return priceOf(bills) * bills.percentFee + bills.constantFee
  return 0
}

export const billsTotal = (bills: Charged): number => priceOf(bills) + feeOf(bills)

export const slipOf = (bills: Bills, source: string): BillsSlip => ({
  kind: bills.kind,
  ids: bills.list.map(({ id }) => id).join(', '),
  price: priceOf(bills),
  fee: feeOf(bills),
  source,
})
