/*
 * Builds the claims that are shown with an order, as one JSON string. `claimInfo` makes a claim
 * for each settlement it is given, all with the same goods, and spreads the settlement last so
 * that its fields override the defaults. One product also gets the contents of a combo.
 */
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { icon } from '../../pictures'
import type { Good } from '../grocery/goods'

/**
 * Has no `ClaimType`, so the default '1' of `claimInfo` remains, whereas 'made up for' replaces it
 * with '8'.
 */
const refunded = {
  BuyerRefundAmount: '129000.0',
  ClaimStatus: '11',
  ClaimStatusValue: 'Hoàn tất',
  JudgementType: '5',
  JudgementTypeValue: 'Hoàn tiền',
  RefundStatus: 'Đã hoàn tiền',
  RefundTime: '14:30 02/06/2024',
  RefundPaymentInfo: { Logo: icon('wallet', { color: '#EE2624', width: 48 }), Title: 'Ví của bạn' },
}

/** What became of a claim, by its sample's name. */
export const settlements = {
  refunded,
  'made up for': {
    ClaimType: '8',
    ClaimStatus: '13',
    ClaimStatusValue: 'Đã xử lý',
    JudgementTypeValue: 'Giao bù sản phẩm',
    SupplementalOrder: '240601999',
    SupplementDate: '09:00 05/06/2024',
  },
  'turned down': {
    ClaimStatus: '13',
    ClaimStatusValue: 'Từ chối',
    JudgementTypeValue: 'Không hỗ trợ',
    DenyReason: 'Sản phẩm đã được dùng hết trước khi bạn gửi khiếu nại.',
  },
  waiting: { ClaimStatus: '1', ClaimStatusValue: 'Đang xử lý' },
} satisfies Record<string, JsonObject>

/** An order's claims as the claim service writes them. */
export const claimInfo = (goods: readonly Good[], ...ends: readonly JsonObject[]): string =>
  JSON.stringify({
    Message: 'Grelby đã hoàn tiền cho <strong>1 sản phẩm</strong>.',
    CompactClaims: ends.map((end, place) => ({
      ClaimId: String(7001 + place),
      ClaimNo: `KN24060${1 + place}`,
      ClaimType: '1',
      Products: goods.map((good, index) => ({
        ProductId: good.product_id,
        ProductName: good.product_name,
        ProductImage: good.image,
        Quantity: '1',
        ...(index === 0 && place === 1 && { client_sourcing_info: combo(goods) }),
      })),
      ...end,
    })),
  })

/**
 * Used for the first product of the second claim only, so it takes at least two settlements to see
 * it. The first item is labelled as missing and the second grayed out; with a single good, nothing
 * is gray.
 */
const combo = (goods: readonly Good[]) => ({
  title: `Gồm <b>${goods.length} sản phẩm</b>`,
  products: goods.map(({ product_name, final_price }, place) => ({
    product_name,
    quantity: 2,
    price: formatCurrencyD(Number(final_price)),
    is_gray_out: place === 1,
    ...(place === 0 && {
      list_label: [{ text: 'Thiếu hàng', background_color: '#FEF2F2', text_color: '#EE2624' }],
    }),
  })),
})
