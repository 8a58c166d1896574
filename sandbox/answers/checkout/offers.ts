/*
 * Holds the fixed tables from which the checkout's answers are put together, built once when the
 * module loads. The checkout looks up the carrier by its code, vouchers by code and type, and
 * payments by method and card type, so these texts are keys as well as data. The payment handlers
 * read the same methods and banks, and add newly entered cards to copies. Fees are digits in text,
 * while voucher values are numbers that are subtracted from the total.
 */
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'

/* What the sample shop's orders can be sent, paid and reduced with. */

export const carriers: readonly JsonObject[] = [
  {
    carrier_id: 1,
    carrier_code: 'ecom_shipping_standard',
    carrier_name: 'Giao hàng tiêu chuẩn',
    delivery_fee: '30000',
    delivery_fee_discount: '15000',
    delivery_duration_note: 'Nhận hàng từ thứ Năm đến thứ Bảy',
    message_carrier_detail: 'Phí được tính theo khối lượng của đơn hàng.',
    shipping_carrier_details: [
      { label_name: 'Phí giao hàng', label_value: '30.000đ' },
      { label_name: 'Shop hỗ trợ', label_value: '-15.000đ' },
      { label_name: '', label_value: '-' },
      { label_name: '<b>Bạn trả</b>', label_value: '<b>15.000đ</b>' },
    ],
  },
  {
    carrier_id: 2,
    carrier_code: 'ecom_shipping_evening',
    carrier_name: 'Giao ngày mai',
    delivery_fee: '42000',
    delivery_duration_note: 'Nhận hàng trong ngày mai',
    delivery_time_options: [
      { id: 1, title: 'Cả ngày', short_name: 'Cả ngày', sub_title: 'Từ 8h đến 21h', is_selected: true },
      { id: 2, title: 'Buổi tối', short_name: 'Sau 18h', sub_title: 'Từ <b>18h đến 21h</b>' },
    ],
  },
  {
    carrier_id: 3,
    carrier_code: 'ecom_shipping_dispatch_instant',
    carrier_name: 'Hoả tốc 3 giờ',
    delivery_fee: '55000',
    delivery_duration: '3h',
    carrier_note: ['Shop giao ngay khi có tài xế'],
  },
  {
    carrier_id: 4,
    carrier_code: 'ecom_shipping_bulky',
    carrier_name: 'Hàng cồng kềnh',
    delivery_fee: '120000',
    carrier_note: ['Chỉ nhận đơn từ 20 kg: đơn này bị từ chối'],
  },
  {
    carrier_id: 5,
    carrier_code: 'ecom_shipping_down',
    carrier_name: 'Bưu điện',
    delivery_fee: '22000',
    carrier_note: ['Không trả lời: chọn để thử lỗi 502'],
  },
]

/** What the buyer can't choose: the order is too light. */
export const bulkyRefusal = {
  code: '507',
  type: 'error_popup',
  title: 'Không giao được bằng cách này',
  message: 'Đơn hàng của bạn nhẹ hơn <b>20 kg</b>.',
  error_actions: [
    { label: 'Chọn lại', action: 'select_previous_shipping_method' },
    { label: 'Đổi thanh toán', action: 'select_payment_method' },
  ],
}

/**
 * Makes a voucher with shared texts; the last argument is spread at the end, so it can add fields
 * or replace any above. The name is made from the value in thousands, 15000 giving "Giảm 15K", so
 * values should be whole thousands to read well. The condition and the end date are only shown:
 * the checkout compares neither with the order.
 */
const voucher = (code: string, type: string, value: number, more: JsonObject = {}) => ({
  voucher_code: code,
  voucher_type: type,
  value,
  voucher_name: `Giảm ${value / 1000}K`,
  end_date_value: '31/12/2030',
  voucher_used_time_label: 'Hạn sử dụng',
  voucher_used_time_detail: 'Đến hết 31/12/2030',
  voucher_condition_label: 'Điều kiện',
  voucher_condition_detail: 'Cho đơn hàng từ <b>100.000đ</b>',
  ...more,
})

/**
 * The type decides the slot: "shipping" and "voucher_shop" have their own, and the other two share
 * the promotion slot, so one of them counts at a time. At most 15000 + 30000 + 20000 = 65000 comes
 * off. Codes must differ, since a lookup takes the first match. The order matters too: the
 * checkout copies the second entry to make its example of an unavailable voucher.
 */
export const vouchers = [
  voucher('FREESHIP15', 'shipping', 15_000, { label_best_voucher: 'Lựa chọn tốt nhất' }),
  voucher('GIAM30K', 'promotion', 30_000, { label_best_voucher: 'Lựa chọn tốt nhất' }),
  voucher('HOANXU10K', 'cashback_zorvo', 10_000),
  voucher('SHOP20K', 'voucher_shop', 20_000, {
    product_name: 'Gốm Bát Tràng',
    product_image: emoji('pot-of-food', { background: '#FDEBE3' }),
  }),
]

/**
 * The first entry is the current payment when a request names none. Two entries share the method
 * "ecom_payment", so card_type must tell them apart, and placeOrder uses it as the order's type.
 * Disabled entries are only marked for the page; placing an order doesn't look at the mark. The
 * combined payment's grand_total is written by hand and equals the goods' 349000 + 59000, so it
 * doesn't follow the carrier or vouchers.
 */
export const payments: readonly JsonObject[] = [
  {
    method: 'cod_payment',
    title_payment: 'Thanh toán khi nhận hàng',
    sub_title: 'Trả tiền mặt cho người giao',
    logo: emoji('money-bag', { width: 48 }),
  },
  {
    method: 'ecom_payment',
    card_type: 'wallet',
    title_payment: 'Ví Tirsel',
    sub_title: 'Số dư: 500.000đ',
    logo: emoji('purse', { width: 48 }),
  },
  {
    method: 'zalopay_payment',
    title_payment: 'ZaloPay',
    logo: emoji('mobile-phone', { width: 48 }),
  },
  {
    method: 'momo_wallet',
    title_payment: 'MoMo',
    logo: emoji('mobile-phone', { width: 48 }),
    is_disable: true,
    error_message: 'Ứng dụng MoMo đang bảo trì',
  },
  {
    method: 'combined_payment',
    code: 'combined',
    title_payment: 'Thanh toán kết hợp',
    sub_title: 'Trả trước một phần bằng ví',
    logo: emoji('handshake', { width: 48 }),
    pre_purchase_amount: '50000',
    grand_total: '408000',
    popup_message: 'Phần trả trước được <b>hoàn lại</b> nếu đơn bị huỷ.',
    popup_message_type: 'info',
  },
  {
    method: 'paylater_payment',
    title_payment: 'Mua trước trả sau',
    logo: emoji('money-with-wings', { width: 48 }),
    list_card_partner: [{ code: 'fundi', title: 'Fundi', sub_title: 'Hạn mức: 5.000.000đ' }],
  },
  {
    method: 'ecom_payment',
    card_type: 'bank_transfer',
    title_payment: 'Chuyển khoản ngân hàng',
    logo: emoji('bank', { width: 48 }),
  },
  {
    method: 'installment_payment',
    title_payment: 'Trả góp 0%',
    sub_title: 'Bằng thẻ tín dụng',
    logo: emoji('credit-card', { width: 48 }),
    list_card_partner: [
      {
        id: '31',
        card_id: 31,
        bank_id: 7,
        bank_name: 'Ngân hàng Sao Mai',
        title: 'Sao Mai •••• 1111',
        sub_title: 'Thẻ tín dụng',
        type: 'credit_card',
        card_mask_info: '411111******1111',
        expire_date: '1230',
        bank_installment_terms: [
          { period: 3, label: '3 tháng, <b>không phí</b>' },
          { period: 6, label: '6 tháng, phí 1%' },
        ],
      },
    ],
  },
]

/** Whose instalments have no terms, who has some, and who is closed to this buyer. */
export const payLater = {
  is_show: true,
  is_active: true,
  label: 'Mua trước trả sau',
  payment_code: 'paylater_payment',
  payment_type: 'paylater',
  paylater_partners: [
    {
      id: '1',
      code: 'fundi',
      title: 'Fundi',
      logo: emoji('money-with-wings', { width: 48 }),
      paylater_installment_terms: [
        { period: 1, title: '1 tháng', label: 'Không phí' },
        { period: 3, title: '3 tháng', label: 'Mỗi tháng <b>136.000đ</b>' },
        { period: 6, title: '6 tháng', label: 'Cho đơn từ 1.000.000đ', is_disabled: true },
      ],
    },
    { id: '2', code: 'homi', title: 'Homi', logo: emoji('purse', { width: 48 }) },
    {
      id: '3',
      code: 'kredo',
      title: 'Kredo',
      logo: emoji('bank', { width: 48 }),
      is_disabled: true,
      message_paylater_invalid: 'Bạn đã dùng hết hạn mức',
    },
  ],
}

/**
 * The position gives each bank its id, its card prefix and its terms. The first gets id 7, prefix
 * 411111 and 3, 6 and 12 months; the second id 8 and 6 and 12 months; the third id 9 and 12 months
 * only. The label divides 300 thousand by the months, so 3 months show 100.000đ and 12 show
 * 25.000đ, whatever the order costs. Id 7 must stay the bank of the card that is already saved
 * among the payments.
 */
export const installmentBanks = ['Sao Mai', 'Hồng Hà', 'Cửu Long'].map((name, index) => ({
  bank_id: 7 + index,
  bank_name: `Ngân hàng ${name}`,
  logo: emoji('bank', { width: 48 }),
  installment_card_bins: [['411111', '545454', '356600'][index]],
  bank_installment_terms: [3, 6, 12].slice(index).map((period) => ({
    period,
    label: `Mỗi tháng từ <b>${Math.round(300 / period)}.000đ</b>`,
  })),
}))
