import { bool, int, list, maybe, one, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { ClientSourcingInfo } from '../cart/client-sourcing-info'
import { nested, rows } from '../goods/product-fields'
import { Voucher } from '../vouchers/voucher'

/** The products to which the applied voucher belongs. Prices and amounts are HTML. */
export const VoucherApplyDetail = record({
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
            clientSourcingInfo: one(ClientSourcingInfo, 'client_sourcing_info'),
          }),
        ),
        'voucher_products',
      ),
      voucherTotalDetails: list(nested(record({ label: text(), value: text() })), 'voucher_total_detail'),
    }),
    'voucher_for_product',
  ),
})
export type VoucherApplyDetail = Of<typeof VoucherApplyDetail>

/** The voucher on the order. One that the buyer has just chosen consists of its code. */
export const PromotionVoucher = record({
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
  voucherApplyDetail: one(VoucherApplyDetail, 'voucher_apply_detail'),
})
export type PromotionVoucher = Partial<Of<typeof PromotionVoucher>>

const promotionVoucher: Field<PromotionVoucher> = nested(PromotionVoucher, 'promotion_voucher')

export const VoucherInfo = record({
  promotionVoucher,
  /** The code that the buyer typed, and why it was refused. */
  voucherCode: text('voucher_code'),
  errorMessage: text('error_message'),
  vouchersAvailable: rows(Voucher, 'vouchers_available'),
  vouchersUnavailable: rows(Voucher, 'vouchers_unavailable'),
  /** Only in requests: the voucher that another one is to replace. */
  oldPromotionVoucherCode: { read: () => '', write: () => undefined } satisfies Field<string>,
})
export type VoucherInfo = Of<typeof VoucherInfo>

/** The applied voucher as the list of vouchers shows it. */
export const selectedVoucherInfo = ({
  promotionVoucher,
  vouchersAvailable,
}: VoucherInfo): Voucher | undefined => find(vouchersAvailable, promotionVoucher)

/** The same, also for one that can't be used any more. */
export const voucherInfoCanRedeem = (info: VoucherInfo): Voucher | undefined =>
  selectedVoucherInfo(info) ?? find(info.vouchersUnavailable, info.promotionVoucher)

const find = (vouchers: readonly Voucher[], { voucherCode }: PromotionVoucher) =>
  vouchers.find((voucher) => voucher.voucherCode === voucherCode)
