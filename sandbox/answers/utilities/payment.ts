import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap, readReal, readText } from '@/platform/json/readers'
import linking from '../wallet/linking'
import { balance, logo, methodsFor } from './payment-methods'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
const refused = (message: string, error_code: string) =>
  HttpResponse.json({ error: { status: 0, message, error_code } })

const orders = new Map<string, JsonObject>()

export default [
  http.get('*/payment/v3/checkouts/methods', ({ request }) => {
    const amount = readReal(new URL(request.url).searchParams.get('amount'))
    return good({
      common: {
        titleMsg: 'Hoàn tiền mỗi ngày',
        message: 'Thanh toán bằng Ví Tirsel để được hoàn đến 5%.',
        titleBtn: 'Thêm nguồn tiền',
        methodsLogo: [logo('bank'), logo('credit-card'), logo('wallet')],
      },
      listMethods: methodsFor(amount),
    })
  }),

  http.post('*/pay_process', async ({ request }) => {
    const { totalAmount, oneclickId, productName } = readMap(await request.json())
    if (oneclickId === 0 && readReal(totalAmount) > balance) return refused('Số dư ví không đủ.', '51')
    const id = `DG${1001 + orders.size}`
    orders.set(id, {
      _id: id,
      productName: readText(productName) || 'Đơn hàng tiện ích',
      amount: readText(totalAmount),
      status: 'success',
      createdAt: new Date().toISOString(),
    })
    return good({ transaction_id: `T-${id}`, order_id: id, order_status: 1 })
  }),

  http.post('*/payment/v3/checkouts/order', async ({ request }) => {
    const order = orders.get(readText(readMap(await request.json()).orderId))
    return order ? good(order) : refused('Không tìm thấy đơn hàng.', '404')
  }),

  http.post('*/sales/v1/orders/get_history', () =>
    good({ records: [...orders.values()].reverse(), number_of_pages: 1, number_of_records: orders.size }),
  ),

  http.post('*/product/v2/product/get_fees', async ({ request }) => {
    const { totalAmount } = readMap(await request.json())
    return good({ spFee: 0, serviceFee: 0, totalAmount, spFeeTxt: 'Miễn phí' })
  }),

  http.get('*/api/checkout/check-kyc', () => HttpResponse.json({ ErrorCode: 0, ErrorDescription: '' })),
  ...linking,
]
