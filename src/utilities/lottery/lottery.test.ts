/*
 * Tests the lottery from the partner's answer to the payment, and the checking of tickets. Network
 * answers are replaced through `answerWith` and the phone by `fakeHost`, so the real modules run
 * in between. The `sale` order and its query `whole` are shared: they describe the same order,
 * once as an object and once as the partner writes it. The longer tests judge success by the
 * confirmation page that ends up on top of the navigator.
 */
import { HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import catalogue from 'sandbox/answers/utilities/catalogue'
import lottery from 'sandbox/answers/utilities/lottery'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import type { PaymentMethod } from '@/common/payment/payment-method'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { appInFront } from '@/platform/navigation/use-route'
import { Category } from '../base/catalogue/category'
import { Draw, Station } from './lottery-api'
import { lotteryCheckout } from './order/lottery-checkout'
import { orderIn, type SaleOrder } from './order/sale-order'
import { sellTickets } from './order/sell-tickets'
import { numberFault, prizesOf, ticketToCheck } from './results/ticket-check'
import startLottery from './start'

// A fresh host for each test; those that need its calls or answers make another one themselves.
beforeEach(() => void fakeHost())

/**
 * The total is the ticket price and the fee together: 20,000 + 2,000 = 22,000. The slash, the
 * question mark and the space in the codes are there to show that escaping works.
 */
const sale: SaleOrder = {
  billCode: 'BC/1?',
  orderId: 'ML 1',
  checkSum: 'sum',
  total: 22_000,
  ticketPrice: 20_000,
  keepingFee: 2000,
}
/**
 * Written as a query, where the space of 'ML 1' is a plus. In a path the same space is `%20`, as
 * the checkout test expects.
 */
const whole = 'billcode=BC%2F1%3F&order_id=ML+1&check_sum=sum&trans_amount=22000&amount=20000&fee=2000'

// Three outcomes are told apart: an order, no order at all (undefined), and an order that is there
// but can't be read. A total of 'x' or a missing `order_id` falls into the last group, so a
// damaged order isn't mistaken for a buyer who simply left.
test.each([
  [{ result: `https://partner.example/done?${whole}` }, sale],
  [{ result: 'https://partner.example/history' }, undefined],
  [{ result: `https://partner.example/done?${whole.replace('22000', 'x')}` }, 'unreadable'],
  [{ result: `https://partner.example/done?${whole.replace('order_id', 'id')}` }, 'unreadable'],
  [{ result: 7 }, undefined],
  [null, undefined],
])('the answer %j hands over %j', (answer, order) => {
  expect(orderIn(answer)).toEqual(order)
})

// An undefined path stands for a refusal: the payment must fail and nothing may be sent.
test.each([
  ['v3', 'Tirsel', 'pay_process'],
  ['v2', 'Tirsel', 'wallet_account'],
  ['v2', 'Credit', 'bank_account'],
  ['v2', 'Momo', undefined],
] as const)('in checkout %s, %s pays at %s', async (checkoutVersion, type, path) => {
  const user = { userStatus: 'Linked', tirselUserToken: 'wallet' } as const
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  const asked: string[] = []
  const sent: unknown[] = []
  answerWith(
    ...buyer,
    http.get('*/lotte/v1/reservations/ticket/*', ({ request }) => {
      // Keeps only what follows 'ticket', which leaves the two escaped codes.
      asked.push(new URL(request.url).pathname.replace(/.*ticket/, ''))
      return HttpResponse.json({ error: { status: 0 } })
    }),
    http.post('*/lotte/v1/reservations/:path', async ({ request, params }) => {
      sent.push([params.path, await request.json()])
      return HttpResponse.json({ error: { status: 1 }, data: { order_id: 'DG1' } })
    }),
  )
  const checkout = lotteryCheckout(sale, Category.make({ id: 'lottery', checkoutVersion }))
  const answer = await checkout.pay({ method: { type } as PaymentMethod })
  expect(answer.ok).toBe(path !== undefined)
  const body = { billcode: 'BC/1?', partnerOrderId: 'ML 1', checkSum: 'sum', totalAmount: 22_000 }
  // Comparing the whole list proves that exactly one payment was sent, or none at all when the
  // method is refused.
  expect(sent).toEqual(path ? [[path, expect.objectContaining(body)]] : [])
  // The held tickets are requested in the background when the checkout is made, so the request may
  // arrive after `pay` has finished. Polling waits for it.
  await expect.poll(() => asked).toEqual(['/BC%2F1%3F/ML%201'])
})

const handedOver = { result: `https://partner.example/done?${whole}` }
const checkout = { category: { id: 'lottery' }, price: { total: 22_000, supplierFee: 2000 } }
/**
 * Waits up to 5 seconds for the confirmation page and compares only the fields listed. `more`
 * replaces top-level fields of the expected checkout or adds to them.
 */
const isConfirmed = (more = {}) =>
  vi.waitFor(
    () =>
      expect(rootNavigator.top?.content).toMatchObject({
        props: { args: { checkout: { ...checkout, ...more } } },
      }),
    5000,
  )

test('tickets chosen while the phone had ended the module can still be paid, with their codes', async () => {
  const host = fakeHost()
  answerWith(...buyer, ...catalogue, ...lottery)
  rootNavigator.restart('Tiện ích', { address: 'https://zorvo.example/tien-ich/' })
  startLottery()
  // The host delivers the answer with no `sellTickets` waiting for it, as after a restart of the
  // module.
  host.answerLate('/channel/bilvo', 'actionGoToVietlot', handedOver)
  // 'CB7' differs from the default 'lottery', so it shows that the buyer's configuration was read
  // on this path too.
  await isConfirmed({ product: { id: 'CB7' } })
})

test('tickets are paid although their page has gone meanwhile, and the app was slow to tell', async () => {
  // Only these two timers are faked, so the 5 seconds below can be skipped while other clocks run
  // as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  // A placeholder until the promise is made. The promise's executor runs at once, so `handOver` is
  // the real resolver before it is used.
  let handOver = (_: unknown) => {}
  const partner = new Promise((resolve) => {
    handOver = resolve
  })
  const host = fakeHost({ '/channel/bilvo': { actionGoToVietlot: () => partner } })
  answerWith(...buyer, ...catalogue)
  rootNavigator.restart('Xổ số')
  const selling = sellTickets('https://partner.example/', {
    category: Category.make({ id: 'lottery' }),
    page: rootNavigator.top as Route,
  })
  // The partner's page must have been asked for before the app is sent to the back, or the return
  // wouldn't belong to this sale.
  await vi.waitFor(() => expect(host.calls).toHaveLength(1))
  // The buyer is back and may tap again: the app might never answer.
  appInFront.update(false)
  // Coming back to the front starts the wait. After it, `selling` ends although the partner's
  // promise is still open, and the answer handed over below must still lead to the payment.
  appInFront.update(true)
  await vi.advanceTimersByTimeAsync(5000)
  await selling

  // Replaces the page that started the sale, so the payment can't rely on it.
  rootNavigator.restart('Tiện ích')
  handOver(handedOver)
  await isConfirmed()
})

const north = Station.make({ code: 'MB', type: 10 })
const south = Station.make({ code: 'CT', type: 1 })

// The same '12345' passes in the north and fails in the south, where six digits are expected.
// Without a station, '1234' gets the general message, as no exact length can be named.
test.each([
  ['12345', north, undefined],
  ['123456', north, 'Dãy gồm 5 số'],
  ['12345', south, 'Dãy gồm 6 số'],
  ['1234', undefined, 'Dãy số không hợp lệ'],
])('the number %s is checked by its station', (number, station, fault) => {
  expect(numberFault(number, station)).toBe(fault)
})

// For the southern station the symbol is blanked, not refused, so one left over in the form does
// no harm.
test('a symbol goes along with northern tickets only', () => {
  const ticket = { date: '05/03/2026', number: '123456', symbol: '12XL' }
  expect(ticketToCheck({ ...ticket, station: north }).symbol).toBe('12XL')
  expect(ticketToCheck({ ...ticket, station: south }).symbol).toBe('')
})

// The draw has a first and an eighth prize only. Titles must follow the prize and not its place in
// the list, or the eighth would be called second.
test('prizes keep their titles when others are missing', () => {
  const draw = Draw.read({ firstPrize: ['60417'], eighthPrize: ['46'] })
  expect(prizesOf(draw)).toEqual([
    { title: 'Nhất', numbers: ['60417'] },
    { title: 'Tám', numbers: ['46'] },
  ])
})
