import { HttpResponse, http } from 'msw'
import checkoutAnswers from 'sandbox/answers/checkout/checkout'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { CheckoutInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { checkout } from './checkout-session'
import { ordersOfGoods } from './open-orders'
import { saveOrder } from './save-order'

beforeEach(() => {
  rootNavigator.restart(null)
  for (const order of ordersOfGoods()) order.settle()
})

/** Those that are kept in mind. */
const orderNumbers = () => ordersOfGoods().map(({ what }) => what.orderNumber)

async function start(...answers: JsonObject[]) {
  const launch = CheckoutInfo.make({ shopId: '5001', productHashes: ['sandbox-product'] })
  session.checkout.update(launch)
  checkout.start(launch)
  const { requests, add } = answerWith(...checkoutAnswers)
  await checkout.reload()
  for (const answer of answers.reverse())
    add(http.post('*/checkout/save-order', () => HttpResponse.json(answer), { once: true }))
  return () => requests.filter(({ url }) => url.endsWith('/save-order')).length
}

/** Until a dialog or the payment lies above the page. */
const isAnswered = (above = 1) => expect.poll(() => rootNavigator.state).toHaveLength(1 + above)

test('an order is placed and paid once; who turns back before its payment begins finds it', async () => {
  const saved = await start()
  void saveOrder()
  await isAnswered()
  expect(orderNumbers()).toEqual([checkout.state.order?.orderNumber])
  await saveOrder()
  await isAnswered()
  rootNavigator.pop()
  await expect.poll(() => rootNavigator.state.map(({ name }) => name)).toEqual(['orderResult'])
  expect(saved()).toBe(1)
})

test('an answer without an order leaves it open, for the next module as well, though another one is placed', async () => {
  const saved = await start({}, { is_error: true, errors: [{ code: '410' }] })
  void saveOrder()
  await isAnswered()
  expect([checkout.state.mayHaveOrder, checkout.state.order, orderNumbers()]).toEqual([true, undefined, ['']])
  rootNavigator.pop('left')

  const refused = saveOrder()
  await isAnswered()
  rootNavigator.pop('left')
  expect(await refused).toMatchObject({ errors: [{ code: '410' }] })
  expect([checkout.state.mayHaveOrder, orderNumbers()]).toEqual([true, ['']])

  void saveOrder()
  await isAnswered()
  rootNavigator.pop('left')
  await expect.poll(() => checkout.state.order).toBeDefined()
  expect([saved(), checkout.state.mayHaveOrder]).toEqual([3, false])
  expect(orderNumbers()).toEqual([checkout.state.order?.orderNumber, ''])
})

test('a refused order is none', async () => {
  await start({ is_error: true })
  expect(await saveOrder()).toMatchObject({ isError: true })
  expect([checkout.state.mayHaveOrder, orderNumbers()]).toEqual([false, []])
})
