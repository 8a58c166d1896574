import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

export const ServiceFee = record({
  productId: maybe.text(),
  name: maybe.text(),
  serviceFee: maybe.int(),
})
export type ServiceFee = Of<typeof ServiceFee>

/** A line of the fee's details. */
export const Fee = record({
  name: strict.text(),
  value: strict.int(),
  type: strict.text(),
  spFeeTxt: strict.text(),
})
export type Fee = Of<typeof Fee>

export const DetailFee = record(
  { infoMessage: strict.text(), fee: strict.list(Fee) },
  { omitAbsent: ['fee'] },
)
export type DetailFee = Of<typeof DetailFee>

/** What a payment costs beside its product, in đồng. */
export const ProductFee = record({
  spFee: maybe.real(),
  serviceFees: strict.list(ServiceFee),
  /** The buyer reads it as "Phí dịch vụ". */
  totalMarkup: maybe.real(),
  totalAmount: maybe.real(),
  /** Goes back to the server with the transaction. */
  feeHash: maybe.text(),
  serviceFee: maybe.real(),
  voucherValue: maybe.real(),
  /** Explains the payments that are free of charge. */
  freeTurnText: maybe.text(),
  /** Stands in the place of a fee of zero. */
  spFeeTxt: maybe.text(),
  detailFee: strict.one(DetailFee),
})
export type ProductFee = Of<typeof ProductFee>

/** What a bill's supplier asks for, in the server's own words. */
export const SupplierFee = record({
  addFee: strict.text(),
  amount: strict.text(),
  totalBillAmount: strict.text(),
  isReturn: strict.bool(),
})
export type SupplierFee = Of<typeof SupplierFee>

export const SupplierFeesData = record({ response: strict.one(SupplierFee) }, { omitAbsent: true })
export type SupplierFeesData = Of<typeof SupplierFeesData>
