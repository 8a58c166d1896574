import { http } from 'msw'
import { formatCurrencyD } from '@/platform/format/money'
import { ogAnswer } from './core'
import { type Order, orders } from './order-store'

export default [
  http.get('*/api/v1/order/list/tab', () =>
    ogAnswer({
      data: [
        { label: 'Đang xử lý', value: 'inprogress', total: String(orders.length), is_selected: true },
        { label: 'Nhận hôm nay', value: 'today', total: '0' },
        { label: 'Lịch sử', value: 'history', total: '0' },
      ],
    }),
  ),

  http.get('*/api/v1/order/list', ({ request }) => {
    const isInProgress = new URL(request.url).searchParams.get('tab') === 'inprogress'
    const shown = isInProgress ? orders : []
    return ogAnswer({ total: String(shown.length), skip: '0', start_at: '0', list_order: shown.map(rowOf) })
  }),
]

const rowOf = ({
  number,
  lines,
  grandTotal,
  isPaid,
  payableUntil,
  paymentMethod,
  station,
  deliveryText,
}: Order) => ({
  order_number: number,
  badge_order_status: isPaid
    ? { text: 'Đang chuẩn bị hàng', text_color: '#1C8717', background_color: '#EAF6EE' }
    : { text: 'Chờ thanh toán', text_color: '#EE6C0E', background_color: '#FEF6F1' },
  group_info: { group_id: station.code, group_name: station.name },
  repayment_timestamp: {
    label_remain: isPaid ? '' : 'Thanh toán trong',
    timestamp_remain: String(isPaid ? 0 : Math.max(0, Math.round((payableUntil - Date.now()) / 1000))),
  },
  delivery_duration_note: deliveryText,
  name_grelby: 'Grelby',
  name_payment_method: paymentMethod.payment_title,
  logo_payment_method: paymentMethod.logo,
  str_total_amount: formatCurrencyD(grandTotal),
  message_total_items: `${lines.length} sản phẩm`,
  display_product_number: '2',
  products: lines.map(({ good, quantity }) => ({
    product_name: good.product_name,
    product_image: good.image,
    product_price: good.final_price,
    product_quantity: String(quantity),
  })),
  order_button: isPaid
    ? {}
    : {
        button_repayment: {
          label: 'Thanh toán',
          value: '/grelby/thanh-toan-lai',
          is_primary: true,
          position: '1',
        },
      },
})
