/*
 * Answers the quick payment request with three payments to repeat, or with an empty list when the
 * authorization header is absent. The header's presence decides, not its value. `payments` is
 * declared below the handler, which works because it is read only when a request comes in, after
 * the module has loaded.
 */
import { HttpResponse, http } from 'msw'
import { icon } from '../../pictures'

const link = 'https://zorvo.example/tien-ich/'

/** What the buyer may pay again from the utilities' home. */
export default [
  http.get('*/product/v2/quick-payment', ({ request }) =>
    HttpResponse.json({
      error: { status: 1, message: '' },
      // Of a guest it knows nothing.
      data: request.headers.has('zorvo-authorization') ? payments : [],
    }),
  ),
]

/**
 * `discount` is the price after the reduction: 3% off 100,000 leaves 97,000, and the deep link
 * repeats both sums. The card has equal sums, so nothing is taken off, and the bill has no
 * `discount`.
 */
const payments = [
  {
    title: 'Nạp tiền 100.000đ',
    category: 'topup',
    total: 100_000,
    discount: 97_000,
    promotion: 'Giảm 3%',
    phoneNumber: '0901234567',
    supplierIcon: icon('cell-signal-full', { color: '#009EE0', width: 36 }),
    deepLink: `${link}nap-tien?ttn=true&ncc=mobifone&sdt=0901234567&gia=100000&giagiam=97000&product=mobifone-100`,
    btnLabel: 'Nạp ngay',
  },
  {
    title: 'Hóa đơn điện',
    category: 'electric-bill',
    total: 486_000,
    customerId: 'PD0500012345',
    customerName: 'NGUYEN VAN MAI',
    deepLink: `${link}thanh-toan-hoa-don?lhd=electric-bill&mkh=PD0500012345`,
    btnLabel: 'Thanh toán',
  },
  {
    title: 'Thẻ cào 50.000đ',
    category: 'scratch-card',
    total: 50_000,
    discount: 50_000,
    supplierIcon: icon('cell-signal-full', { color: '#EE0033', width: 36 }),
    deepLink: `${link}the-cao`,
    btnLabel: 'Mua ngay',
  },
]
