import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { setLatitude, setLongitude } from '@/common/session/local-location-manager'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { preferences } from '@/platform/storage/preferences'
import { CheckoutInfoEntity } from './checkout-info-entity'
import { lostOrders } from './lost-orders'
import { type SaveOrderInfoParams, saveOrder } from './save-order'

beforeEach(() => {
  vi.useFakeTimers()
  fakeHost()
  // No order is missed any more.
  preferences.clear()
  return () => vi.useRealTimers()
})

const checkout = (...products: readonly object[]) => CheckoutInfoEntity.read({ products_info: { products } })
const rice = { product_id: '7', qty: '2' }
const meat = { product_id: '8', qty: '1' }
const shown = CheckoutInfoEntity.read({
  products_info: { products: [rice, meat] },
  total_info: { grand_total: '118000' },
  voucher_info: { promotion_voucher: { voucher_code: 'AUTO', is_hidden: '1' } },
  glimro_info: { glimro_discount: '12000', use_glimro_amount: '9000' },
})

/** Answers the save, and tells of the buyer's orders: "1" is there from the beginning. */
function serve(save: () => Response, ordersSince: readonly string[] = []) {
  let orders = ['1']
  const network = { isDown: false }
  const { requests } = answerWith(
    http.all('*', () => (network.isDown ? HttpResponse.error() : undefined)),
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
  return {
    saves: () => requests.filter(({ url }) => url.endsWith('/save-order')),
    appear: (number: string) => {
      orders = [number, ...orders]
    },
    network,
  }
}

/** The answer, and after how many seconds it came. */
async function order(params: Partial<SaveOrderInfoParams> = {}) {
  const answer = saveOrder({ checkoutInfo: shown, ...params })
  let isOver = false
  void answer.then(() => {
    isOver = true
  })
  let seconds = 0
  for (; !isOver && seconds < 60; seconds++) await vi.advanceTimersByTimeAsync(1000)
  return { answer: await answer, seconds }
}

const lost = () => HttpResponse.error()
const badGateway = () => HttpResponse.text('<html>', { status: 502 })
const lostAs = (number: string) => ({ ok: false, failure: { kind: 'lost', number } })
const found = lostAs('2')
const unknown = lostAs('')
/** The buyer is asked first. */
const earlier = (number: string) => ({ ok: false, failure: { kind: 'earlier', number } })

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
  const { saves } = serve(save, ordersSince)
  lostOrders.takeStock()
  expect((await order()).answer).toMatchObject(expected)
  expect(saves()).toHaveLength(1)
})

test('an order that was answered isn’t taken for the next one, which got lost', async () => {
  const answers = [() => ogAnswer({ order_number: '2' }), lost]
  serve(() => answers.shift()?.() ?? lost(), ['2'])
  lostOrders.takeStock()
  await order()
  await lostOrders.show(['2'])
  expect((await order()).answer).toMatchObject(unknown)
})

test('an order that appears after the buyer was told to look isn’t made a second time', async () => {
  const { saves, appear, network } = serve(lost)
  lostOrders.takeStock()
  expect((await order()).answer).toMatchObject(unknown)
  // As long as nobody knows, nothing is ordered again without a question.
  network.isDown = true
  const blind = await order()
  expect([blind.answer, blind.seconds]).toMatchObject([
    earlier(''),
    expect.toSatisfy((seconds) => seconds < 10),
  ])
  network.isDown = false
  appear('2')
  // The checkout was opened once more.
  lostOrders.takeStock()
  expect((await order()).answer).toMatchObject(found)
  expect(saves()).toHaveLength(1)
})

test('after the module was loaded anew, the buyer hears once that an order may exist, and when it turns up', async () => {
  const { appear } = serve(() => HttpResponse.error())
  lostOrders.takeStock()
  vi.setSystemTime(performance.timeOrigin - 60_000)
  // The module ends before anything more is known.
  void saveOrder({ checkoutInfo: shown })
  await vi.advanceTimersByTimeAsync(500)
  const hear = async () => {
    const told: string[] = []
    void lostOrders.tellLeft(({ number }) => void told.push(number))
    await vi.advanceTimersByTimeAsync(9000)
    return told
  }
  expect([await hear(), await hear()]).toEqual([[''], []])
  appear('2')
  expect(await hear()).toEqual(['2'])
  await lostOrders.show(['2'])
  expect(await hear()).toEqual([])
})

test('an order isn’t sent for another buyer, who has come while the app was asked for what it needs', async () => {
  session.user.update(UserInfo.make({ userId: '1', accessToken: 'one' }))
  fakeHost({ '/channel/main': { actionDetectAppInstalled: () => new Promise(() => {}) } })
  const { saves } = serve(() => ogAnswer({ order_number: '2' }))
  lostOrders.takeStock()
  const answer = saveOrder({ checkoutInfo: shown })
  await vi.advanceTimersByTimeAsync(1000)
  session.user.update(UserInfo.make({ userId: '2', accessToken: 'two' }))
  await vi.advanceTimersByTimeAsync(9000)
  expect(await answer).toMatchObject({ ok: false, failure: { kind: 'cancelled' } })
  expect(saves()).toEqual([])
  session.user.update(undefined)
})

test('who opened the checkout without a connection is protected all the same', async () => {
  const { saves, network } = serve(lost, ['2'])
  network.isDown = true
  lostOrders.takeStock()
  await vi.advanceTimersByTimeAsync(1000)
  network.isDown = false
  expect((await order()).answer).toMatchObject(found)
  expect(saves()).toHaveLength(1)
})

test('who has seen the order may order the same again, in another checkout', async () => {
  const answers = [lost, () => ogAnswer({ order_number: '3' })]
  const { saves, appear } = serve(() => answers.shift()?.() ?? lost())
  lostOrders.takeStock()
  await order()
  appear('2')
  await lostOrders.show(['2', '1'])
  lostOrders.takeStock()
  expect((await order()).answer).toMatchObject({ ok: true, value: { orderNumber: '3' } })
  expect(saves()).toHaveLength(2)
})

test.each([
  ['other units of the same goods', [{ ...rice, qty: '1' }, meat]],
  ['a part of the same goods', [rice]],
])('after a missed order, %s are another order', async (_, products) => {
  const answers = [lost, () => ogAnswer({ order_number: '3' })]
  const { saves, appear } = serve(() => answers.shift()?.() ?? lost())
  const another = () => order({ checkoutInfo: checkout(...products) })
  lostOrders.takeStock()
  await order()
  appear('2')
  // The buyer hears that the first one has turned up, and decides.
  const { answer } = await another()
  expect(answer).toMatchObject(earlier('2'))
  if (!answer.ok && answer.failure.kind === 'earlier') answer.failure.settle()
  expect((await another()).answer).toMatchObject({ ok: true, value: { orderNumber: '3' } })
  expect(saves()).toHaveLength(2)
})

test('an order in between, which was answered, isn’t taken for the missed one', async () => {
  const answers = [lost, () => ogAnswer({ order_number: '3' })]
  const { saves, appear } = serve(() => answers.shift()?.() ?? lost())
  lostOrders.takeStock()
  await order()
  await order({ checkoutInfo: checkout(meat) })
  appear('3')
  await lostOrders.show(['3'])
  expect((await order()).answer).toMatchObject(earlier(''))
  expect(saves()).toHaveLength(2)
})

test('the order is for what the checkout shows, without a voucher that applies by itself', async () => {
  setLatitude(21.03)
  setLongitude(105.82)
  const { saves } = serve(() => ogAnswer({ order_number: '2' }))
  await order({ listRewardSelected: [5] })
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
