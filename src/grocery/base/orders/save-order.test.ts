import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { fakeHost } from '@/platform/host/fake-host'
import { CheckoutInfoEntity } from './checkout-info-entity'
import { rememberOrders } from './order-lookup'
import { saveOrder } from './save-order'

// No pauses between the questions for a lost order.
vi.mock('@/platform/time/timer', () => ({ after: (_: number, action: () => void) => queueMicrotask(action) }))

beforeEach(() => {
  fakeHost()
})

const shown = CheckoutInfoEntity.read({
  total_info: { grand_total: '118000' },
  voucher_info: { promotion_voucher: { voucher_code: 'AUTO', is_hidden: '1' } },
  glimro_info: { glimro_discount: '12000', use_glimro_amount: '9000' },
})

/** Answers the save, and tells of the buyer's orders: "1" is there from the beginning. */
function serve(save: () => Response, ordersSince: readonly string[] = []) {
  let orders = ['1']
  const { requests } = answerWith(
    http.post('*/api/v2/checkout/save-order', () => {
      orders = [...ordersSince, ...orders]
      return save()
    }),
    http.get('*/api/v1/order/list/tab', () =>
      ogAnswer({ data: [{ value: 'inprogress' }, { value: 'today' }] }),
    ),
    http.get('*/api/v1/order/list', () =>
      ogAnswer({ list_order: orders.map((order_number) => ({ order_number })) }),
    ),
  )
  return () => requests.filter(({ method }) => method === 'POST')
}

const lost = () => HttpResponse.error()
const badGateway = () => HttpResponse.text('<html>', { status: 502 })
const found = { ok: true, value: { orderNumber: '2', isError: true, isPaymentFailed: true } }
const unknown = { ok: false, failure: { kind: 'unknown' } }

test.each<[string, () => Response, readonly string[], object]>([
  [
    'an order',
    () => ogAnswer({ order_number: 2, payment_type: '6' }),
    ['2'],
    { ok: true, value: { orderNumber: '2', isError: false, paymentType: 6 } },
  ],
  [
    'an order that the server has something against',
    () => ogRefusal('', { is_error: '1', errors: [{ type: 'popup', message: 'Hết hàng' }] }),
    [],
    { ok: true, value: { orderNumber: '', isError: true, errors: [{ type: 'popup' }] } },
  ],
  ['a refusal', () => ogRefusal('Phiên đã hết hạn'), [], { ok: false, failure: { kind: 'refused' } }],
  [
    'a bad request',
    () => HttpResponse.json({}, { status: 400 }),
    [],
    { ok: false, failure: { kind: 'status' } },
  ],
  ['no answer, and no order', lost, [], unknown],
  ['no answer, but an order', lost, ['2'], found],
  ['a bad gateway, but an order', badGateway, ['2'], found],
  ['a bad gateway, and no order', badGateway, [], unknown],
  ['a success that names no order', () => ogAnswer({}), [], unknown],
  ['data that name no order', () => ogAnswer({ deep_link: 'zorvo://wallet' }), ['2'], found],
])('%s is sent once and answered as what it is', async (_, save, ordersSince, expected) => {
  const saves = serve(save, ordersSince)
  rememberOrders()
  expect(await saveOrder({ checkoutInfo: shown })).toMatchObject(expected)
  expect(saves()).toHaveLength(1)
})

test('an order that was answered isn’t taken for the next one, which got lost', async () => {
  const answers = [() => ogAnswer({ order_number: '2' }), lost]
  serve(() => answers.shift()?.() ?? lost(), ['2'])
  rememberOrders()
  await saveOrder({ checkoutInfo: shown })
  expect(await saveOrder({ checkoutInfo: shown })).toMatchObject(unknown)
})

test('the order is for what the checkout shows, without a voucher that applies by itself', async () => {
  setLatitude(21.03)
  setLongitude(105.82)
  const saves = serve(() => ogAnswer({ order_number: '2' }))
  await saveOrder({ checkoutInfo: shown, listRewardSelected: [5] })
  const [save] = saves()
  expect(save?.body).toMatchObject({
    current_voucher: {},
    req_glimro_amount: 12_000,
    list_reward_selected: [5],
    is_first_load_checkout: false,
    lat: 21.03,
    lng: 105.82,
  })
  expect(save?.body).not.toHaveProperty('configs')
})
