import { bool, int, list, maybe, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { ClientSourcingInfoEntity } from '../cart/client-sourcing-info-entity'
import { nested } from '../goods/product-fields'
import { VoucherEntity } from '../vouchers/voucher-entity'

/** The products to which the applied voucher belongs. Prices and amounts are HTML. */
export const VoucherApplyDetailEntity = record({
  title: text(),
  voucherForProduct: nested(
    record({
      title: text(),
      voucherProducts: list(
        nested(
          record({
            productName: text('product_name'),
            productImage: text('product_image'),
            totalPriceHtml: text('total_price_html'),
            voucherAmountHtml: text('voucher_amount_html'),
            clientSourcingInfo: nested(ClientSourcingInfoEntity, 'client_sourcing_info'),
          }),
        ),
        'voucher_products',
      ),
      voucherTotalDetails: list(nested(record({ label: text(), value: text() })), 'voucher_total_detail'),
    }),
    'voucher_for_product',
  ),
})
export type VoucherApplyDetailEntity = Of<typeof VoucherApplyDetailEntity>

/** The voucher on the order. One that the buyer has just chosen consists of its code. */
export const PromotionVoucherEntity = record({
  voucherCode: text('voucher_code'),
  voucherCampaignCode: text('voucher_campaign_code'),
  voucherType: text('voucher_type'),
  voucherText: text('voucher_text'),
  voucherTextColor: text('voucher_text_color'),
  voucherValue: int('voucher_value'),
  expiredAt: maybe.int('expired_at'),
  suggestedMessage: text('suggested_message'),
  /** Why it doesn't hold any more. */
  errorMessage: text('error_message'),
  infoMessage: text('info_message'),
  /** The server applies it by itself: the order is saved without its code. */
  isHidden: bool('is_hidden'),
  voucherApplyDetail: nested(VoucherApplyDetailEntity, 'voucher_apply_detail'),
})
export type PromotionVoucherEntity = Partial<Of<typeof PromotionVoucherEntity>>

const promotionVoucher: Field<PromotionVoucherEntity> = nested(PromotionVoucherEntity, 'promotion_voucher')

export const VoucherInfoEntity = record({
  promotionVoucher,
  /** The code that the buyer typed, and why it was refused. */
  voucherCode: text('voucher_code'),
  errorMessage: text('error_message'),
  vouchersAvailable: list(nested(VoucherEntity), 'vouchers_available'),
  vouchersUnavailable: list(nested(VoucherEntity), 'vouchers_unavailable'),
  /** Only in requests: the voucher that another one is to replace. */
  oldPromotionVoucherCode: { read: () => '', write: () => undefined } satisfies Field<string>,
})
export type VoucherInfoEntity = Of<typeof VoucherInfoEntity>

/** The applied voucher as the list of vouchers shows it. */
export const selectedVoucherInfo = ({
  promotionVoucher,
  vouchersAvailable,
}: VoucherInfoEntity): VoucherEntity | undefined => find(vouchersAvailable, promotionVoucher)

/** The same, also for one that can't be used any more. */
export const voucherInfoCanRedeem = (info: VoucherInfoEntity): VoucherEntity | undefined =>
  selectedVoucherInfo(info) ?? find(info.vouchersUnavailable, info.promotionVoucher)

const find = (vouchers: readonly VoucherEntity[], { voucherCode }: PromotionVoucherEntity) =>
  vouchers.find((voucher) => voucher.voucherCode === voucherCode)
