/*
 * Decides which voucher an order gets, how much it takes off, and how the list of vouchers looks.
 * One inner function, `faultOf`, judges a code by the goods' total and the payment type; the typed
 * code, the applied voucher and the rows of the list all go through it, so they can't disagree.
 * The only state is the fixed list, and what was applied before has to come back in the request.
 */
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { costOf, type Lines } from './checkout-lines'

interface Voucher {
  code: string
  name: string
  /**
   * Money off the whole order, not a percentage.
   */
  value: number
  /** The goods must cost so much. */
  from: number
  /** The type of payment that it needs. */
  paidWith?: number
}

/**
 * Each value is lower than its own threshold, so an applied discount can't exceed the goods'
 * total. The points cap in the checkout relies on that; keep it when adding a voucher.
 */
const vouchers: readonly Voucher[] = [
  { code: 'TUOI20', name: 'Giảm 20.000đ cho đơn từ 100.000đ', value: 20_000, from: 100_000 },
  { code: 'VITIRSEL', name: 'Giảm 15.000đ khi trả bằng Ví Tirsel', value: 15_000, from: 50_000, paidWith: 3 },
  { code: 'DAIGIA', name: 'Giảm 150.000đ cho đơn từ 1.000.000đ', value: 150_000, from: 1_000_000 },
]

/** The vouchers for an order; what isn't among them is refused when it is typed, "HETHAN" as expired. */
export function vouchersFor(request: JsonObject, { subTotal, lines }: { subTotal: number; lines: Lines }) {
  const asked = readMap(request.current_voucher)
  const paidWith = readInt(readMap(request.current_payment_method).payment_type)
  // A code comes back with its error after it was refused.
  const typed = asked.error_message ? '' : readText(asked.voucher_code).toUpperCase()
  // The code that held before the new one was typed or picked. It is needed only to fall back on.
  const former = readText(asked.old_promotion_voucher_code)
  const picked = readText(readMap(asked.promotion_voucher).voucher_code)

  // Returns the reason for refusal, or empty text if the code can be used. The expired code is
  // tested before the unknown ones because it isn't in the list either. The total comes before the
  // payment type: with 40,000 of goods, VITIRSEL first asks for 10,000 more, whatever the method.
  const faultOf = (code: string): string => {
    const voucher = vouchers.find((one) => one.code === code)
    if (code === 'HETHAN') return 'Mã đã hết hạn sử dụng.'
    if (!voucher) return 'Mã không đúng. Vui lòng kiểm tra lại.'
    if (subTotal < voucher.from) return `Mua thêm ${formatCurrencyD(voucher.from - subTotal)} để dùng mã này.`
    if (voucher.paidWith && voucher.paidWith !== paidWith) return 'Mã chỉ dùng khi trả bằng Ví Tirsel.'
    return ''
  }

  // A typed code goes before a picked one.
  const tried = typed || picked
  const fault = tried ? faultOf(tried) : ''
  // A new voucher that is refused leaves the one before; a voucher that doesn't hold any more stays with its fault.
  const isNew = typed !== '' || former !== ''
  // With TUOI20 as the former code, typing an unknown one keeps TUOI20. With TUOI20 merely picked
  // and the goods down to 90,000, nothing is new, so it stays applied and shows that 10,000 is
  // missing.
  const applied = vouchers.find(({ code }) => code === (fault && isNew ? former : tried))
  // Judged again, because the applied voucher may be the former one, whose fault isn't the one
  // found above. Any fault here brings the discount to 0.
  const appliedFault = applied ? faultOf(applied.code) : ''

  // Comparing by identity works because `applied` was found in this same array.
  const rows = vouchers.map((voucher) => rowOf(voucher, faultOf(voucher.code), voucher === applied))
  // The request's typed code returns in capitals. Its fault is reported at the top only for a new
  // voucher; an older one carries its fault inside `promotion_voucher`.
  return {
    discount: applied && !appliedFault ? applied.value : 0,
    info: {
      voucher_code: typed,
      error_message: isNew ? fault : '',
      promotion_voucher: applied
        ? {
            voucher_code: applied.code,
            voucher_type: 'zorvo_og',
            voucher_text: `Giảm ${formatCurrencyD(applied.value)}`,
            voucher_text_color: '#EE2624',
            voucher_value: String(applied.value),
            error_message: appliedFault,
            voucher_apply_detail: applyDetail(applied, lines, subTotal),
          }
        : {},
      vouchers_available: rows.filter(({ is_unable_select }) => !is_unable_select),
      vouchers_unavailable: rows.filter(({ is_unable_select }) => is_unable_select),
    },
  }
}

/** A voucher is spread over the products by what they cost. */
const applyDetail = ({ value }: Voucher, lines: Lines, subTotal: number) => ({
  title: 'Chi tiết giảm giá',
  voucher_for_product: {
    title: 'Sản phẩm được giảm giá',
    voucher_products: lines.map(({ good, quantity }) => {
      // With 20,000 off goods of 120,000, a line of 90,000 shows 15,000 and one of 30,000 shows
      // 5,000. Shares are rounded one by one, so the total below shows the voucher's value and not
      // their sum.
      const cost = costOf(good, quantity)
      return {
        product_name: good.product_name,
        product_image: good.image,
        total_price_html: formatCurrencyD(cost),
        voucher_amount_html: `<b>-${formatCurrencyD(Math.round((value * cost) / subTotal))}</b>`,
        client_sourcing_info: { message_bottom_note: '(-) Sản phẩm không thỏa điều kiện của mã ưu đãi.' },
      }
    }),
    voucher_total_detail: [
      { label: 'Tổng tiền hàng', value: formatCurrencyD(subTotal) },
      { label: '<b>Tổng giảm giá</b>', value: `<b>-${formatCurrencyD(value)}</b>` },
    ],
  },
})

/**
 * Receives the fault already worked out and doesn't judge again. That text colours the row, fills
 * its message and decides on which side of the list it lands.
 */
function rowOf({ code, name, paidWith }: Voucher, fault: string, isSelected: boolean) {
  // Another payment method helps, so the buyer can still choose it.
  const isUnable = fault !== '' && paidWith === undefined
  return {
    voucher_code: code,
    voucher_type: 'zorvo_og',
    voucher_name: name,
    voucher_name_color: isUnable ? '#9FA5A9' : '#EE2624',
    is_selected: isSelected,
    is_unable_select: isUnable,
    label_best_voucher: code === 'TUOI20' ? 'Lựa chọn tốt nhất' : '',
    label_button: isSelected ? 'Để sau' : 'Dùng mã',
    label_end_date: 'HSD:',
    value_end_date: '<b>31/12</b>',
    voucher_message: fault,
    type_message: fault && 'warning',
    voucher_error_action:
      fault && !isUnable ? [{ label: 'Đổi phương thức', action: 'change-payment-method' }] : [],
    voucher_labels: [
      { type: 'icon', image_url: emoji('admission-tickets'), width: '40', height: '40' },
      { type: 'text', value: paidWith === undefined ? 'Mọi phương thức' : 'Ví Tirsel' },
    ],
    action:
      code === 'TUOI20' ? { text: 'Xem sản phẩm áp dụng', deeplink: '/grelby/uu-dai?from=checkout' } : {},
    voucher_used_time_label: 'Thời gian sử dụng',
    voucher_used_time_detail: 'Đến hết ngày <b>31/12</b>',
    voucher_condition_label: 'Điều kiện',
    voucher_condition_detail: `<p>${name}. Mỗi người dùng một lần.</p>`,
  }
}
