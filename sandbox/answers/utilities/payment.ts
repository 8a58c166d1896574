/*
 * Answers the checkout requests of the sandbox: methods, fees, placing an order, asking for its
 * state and listing the history. Placing an order stores it in a map in memory, filled out with
 * what the service that owns the request URL tells of its goods. The order and history handlers
 * read that map, so an order must be placed here before it can be found. Orders and the set of
 * those already asked for last as long as the module stays loaded.
 */
import { HttpResponse, http } from 'msw'
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readList, readMap, readReal, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import linking from '../wallet/linking'
import { transactionData } from '../wallet/sample-order'
import { balance, logo, methodsFor } from './payment-methods'
import { telcoOrders } from './telco-orders'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
/**
 * A refusal still goes out with HTTP 200, so the caller has to read error.status: 1 is success and
 * 0 is refused.
 */
const refused = (message: string, error_code: string) =>
  HttpResponse.json({ error: { status: 0, message, error_code } })

/** What a paid order tells of its goods: each service's answers export it as `goods`, which has nothing for others' orders. */
function goodsOf(url: string, body: JsonObject): JsonObject {
  // Some of them import this file: in a built sandbox they are there only when all have been read.
  const services = import.meta.glob<{ goods?: (url: string, body: JsonObject) => JsonObject }>(
    ['./*.ts', '!./payment.ts'],
    { eager: true },
  )
  // A module without goods yields undefined, which Object.assign skips, and a service that does
  // not know the URL yields an empty object. Each goods function runs for each order placed, and
  // the one for trains also records a booking, so call this once per order.
  return Object.assign({}, ...Object.values(services).map(({ goods }) => goods?.(url, body)))
}

export const orders = new Map<string, JsonObject>()

/** An order is first asked for while it is still under way. */
const asked = new Set<string>()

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

  // The older checkout has a path for each kind of money.
  http.post(/\/(pay_process|reservations\/(bank|wallet)_account)$/, async ({ request }) => {
    const body = readMap(await request.json())
    const { totalAmount, oneclickId, productName, category } = body
    // Only the number 0 as oneclickId brings in the balance check; a missing id or the string '0'
    // passes by it. A total equal to the balance is accepted.
    if (oneclickId === 0 && readReal(totalAmount) > balance) return refused('Số dư ví không đủ.', '51')
    const id = `DG${1001 + orders.size}`
    // The arguments are worked out before the entry is added, so orders.size is still the value
    // that gave the id: the first order gets DG1001 and paymentId 700001001. goodsOf is spread
    // last, which lets a service's category, names and metadata win over the general ones above
    // it.
    orders.set(id, {
      _id: id,
      productName: readText(productName) || 'Đơn hàng tiện ích',
      amount: formatCurrencyD(readReal(totalAmount)),
      paymentId: String(700_001_001 + orders.size),
      status: 'success',
      createdAt: new Date().toISOString(),
      title: 'Thanh toán thành công',
      category: readText(category),
      categoryName: readText(productName) || 'Tiện ích',
      totalAmount: readReal(totalAmount),
      phoneSupport: '19000000',
      deeplinkOrderDetail: `https://profile.zorvo.example/don-hang-tien-ich/${id}`,
      background: { wap: emoji('party-popper', { background: '#E3F6E9', width: 375, height: 120 }) },
      messages: steps(true),
      maxReloadCount: 0,
      showBottomSheet: true,
      ...goodsOf(request.url, body),
    })
    return good({
      transaction_id: `T-${id}`,
      order_id: id,
      trans_token: `Z-${id}`,
      appId: 12,
      url: `https://momo.example/pay?orderId=${id}`,
      transferData: {
        TransactionId: `T-${id}`,
        TransactionData: transactionData({ OrderCode: id, TotalAmount: readReal(totalAmount) }),
        FormData: '',
      },
    })
  }),

  http.post('*/payment/v3/checkouts/order', async ({ request }) => {
    const id = readText(readMap(await request.json()).orderId)
    const order = orders.get(id)
    if (!order) return refused('Không tìm thấy đơn hàng.', '404')
    // From the second request on, the stored order is returned with its status of success. The
    // first one falls through to a copy that says inprogress, so the stored order itself is never
    // changed.
    if (asked.has(id)) return good(order)
    asked.add(id)
    return good({
      ...order,
      status: 'inprogress',
      messages: steps(false),
      reloadInterval: 3,
      maxReloadCount: 3,
      showBottomSheet: false,
    })
  }),

  http.post('*/sales/v1/orders/get_history', async ({ request }) => {
    const categories = readList(readMap(await request.json()).categories)
    // Lists have a colour where the order's own page has pictures.
    const paid = [...orders.values()].map((order) => ({ ...order, background: '#EAF6EE' }))
    // The reversal works on a fresh array and leaves the map in order of insertion. New orders
    // come first, then the fixed telco ones. An order with an empty category is kept whatever
    // categories were asked for.
    const records = [...paid.reverse(), ...telcoOrders].filter(
      ({ category }: JsonObject) => !category || categories.includes(category),
    )
    return good({ records, number_of_pages: 1, number_of_records: records.length })
  }),

  http.post('*/product/v2/product/get_fees', async ({ request }) => {
    const { totalAmount, voucherValue, paymentMethod, supplierFee } = readMap(await request.json())
    const fee = paymentMethod === 'wallet' ? 0 : 2200
    // For a total of 100,000 and a voucher of 10,000, the wallet pays 90,000 and any other method
    // 92,200.
    return good({
      spFee: fee,
      serviceFee: fee,
      totalMarkup: fee + readReal(supplierFee),
      voucherValue,
      totalAmount: readReal(totalAmount) + fee - readReal(voucherValue),
      spFeeTxt: 'Miễn phí',
      feeHash: 'hash',
      detailFee: {
        infoMessage: 'Thanh toán bằng Ví Tirsel để được miễn phí.',
        fee: [{ name: 'Phí thanh toán', value: fee, spFeeTxt: 'Miễn phí' }],
      },
      ...(fee === 0 && { freeTurnText: 'Bạn còn 2 lượt miễn phí' }),
    })
  }),

  http.post('*/rqm/v5/request/invoice', () => good(null)),

  http.get('*/api/checkout/check-kyc', () => HttpResponse.json({ ErrorCode: 0, ErrorDescription: '' })),
  ...linking,
]

/**
 * Declared below the handlers that use it, which works because they run only on a request, after
 * the whole module has been evaluated.
 */
const steps = (isDone: boolean) => [
  { title: 'Đã nhận thanh toán', color: '#55BA78', status: 'success' },
  isDone
    ? { title: 'Đã giao hàng', color: '#55BA78', status: 'success' }
    : { title: 'Đang xử lý đơn hàng', color: '#EE6C0E', status: 'inprogress' },
]
