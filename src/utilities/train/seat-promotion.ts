import { maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** An offer for one passenger on one seat. Prices are in thousands of đồng. */
export const SeatPromotion = record({
  name: maybe.text('TenKhuyenMai'),
  /** It and the signature go back with the order. */
  verifyKey: strict.text('PromotionVerifyKey'),
  fare: strict.one(
    record({
      /** What the passenger's type takes off. */
      typeDiscount: strict.int('GiamGiaPT'),
      /** What the offer takes off. */
      discount: strict.int('GiamGiaTG'),
      insurance: strict.int('BaoHiem'),
      collected: strict.int('TienThu'),
      signature: strict.text('Signature'),
    }),
    'CalcKhuyenMai',
  ),
})
export type SeatPromotion = Of<typeof SeatPromotion>
