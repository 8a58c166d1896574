import { maybe, raw, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const prices = { priceAfterPromo: strict.int(), priceBeforePromo: strict.int() }
const voucher = { voucherInfoCode: strict.text(), voucherInfoCid: strict.text(), voucherInfoV: strict.text() }
const progress = { orderStatus: strict.text(), paymentStatus: strict.text() }
const method = {
  cashOutAmount: strict.int(),
  paymentType: strict.text(),
  confirmationTypeId: strict.text(),
  oneClickCheckout: strict.bool(),
}

/** How a course, or a product of the sale for a thousand đồng, was paid. */
export const CoursePayment = record({
  id: strict.int(),
  totalAmount: strict.int(),
  promoRate: strict.text(),
  ...progress,
  totalNETAmount: strict.int(),
})
export type CoursePayment = Of<typeof CoursePayment>

export const LotteryPayment = record({
  id: strict.int(),
  totalAmount: strict.int(),
  paymentFee: strict.int(),
  serviceFee: strict.int(),
  supplierFee: strict.int(),
  ...prices,
  ...voucher,
  ...progress,
  transactionId: strict.text(),
  deliverTime: strict.date(),
  orderId: strict.text(),
  paymentTime: strict.date(),
  cashInAmount: raw(),
  ...method,
  bankId: strict.int(),
  createdAt: strict.date(),
  updatedAt: strict.date(),
  cashbackCoreId: raw(),
  subPaymentType: raw(),
})
export type LotteryPayment = Of<typeof LotteryPayment>

/** Its times are texts for people, not dates. */
export const FlowerPayment = record({
  id: strict.int(),
  totalAmount: strict.int(),
  paymentFee: strict.int(),
  serviceFee: strict.int(),
  supplierFee: strict.int(),
  ...prices,
  discount: strict.int(),
  ...voucher,
  voucherValue: strict.text(),
  ...progress,
  transactionId: strict.text(),
  deliverTime: strict.text(),
  orderId: strict.text(),
  paymentTime: strict.text(),
  cashInAmount: strict.int(),
  ...method,
  bankId: strict.int(),
  createdAt: strict.text(),
  updatedAt: strict.text(),
  cashbackCoreId: raw(),
  subPaymentType: raw(),
})
export type FlowerPayment = Of<typeof FlowerPayment>

/** Whom to call about flowers that were bought: the marketplace, or the shop itself. */
export const SupportDetail = record({ zorvoPhone: strict.text(), partnerPhone: strict.text() })
export type SupportDetail = Of<typeof SupportDetail>

/** What a course is about, or a product of the sale for a thousand đồng. */
export const CourseSubject = record({
  blockTitle: maybe.text(),
  title: maybe.text(),
  name: maybe.text(),
  image: maybe.text(),
  description: maybe.text(),
})
export type CourseSubject = Of<typeof CourseSubject>

export const CourseSupplier = record({ name: maybe.text() })
export type CourseSupplier = Of<typeof CourseSupplier>
