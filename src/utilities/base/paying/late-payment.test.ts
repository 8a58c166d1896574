import { expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { awaitLateEnd } from './late-payment'
import { openOrders } from './open-orders'

test('an order paid while the phone had ended the module is shown by the next one', async () => {
  const host = fakeHost()
  rootNavigator.restart('Tiện ích', { address: 'https://zorvo.example/tien-ich/' })
  const ids = { orderId: 'DG1', categoryId: 'bus-ticket' }
  openOrders.begin(ids)
  const [order] = openOrders.open()
  expect(order?.what).toMatchObject(ids)
  if (order) awaitLateEnd(order)

  host.answerLate('/channel/og', 'actionCheckAppInstalled', true)
  host.answerLate('/channel/zalopay', 'paymentZaloPay', { zpTranstoken: 'Z1' })
  // The result's files are loaded meanwhile.
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(2), { timeout: 10_000 })
  expect(rootNavigator.top?.content).toMatchObject({ props: { args: { order: { ...ids, zToken: 'Z1' } } } })
})
