import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, expect, test, vi } from 'vitest'
import { paymentsOf } from '@/checkout/base/open-payments'
import { SavedOrder } from '@/checkout/base/saved-order'
import { fakeHost } from '@/platform/host/fake-host'
import { Route } from '@/platform/navigation/route'
import { handOff, type Payer } from './hand-off'
import { OrderPayment } from './order-payment'

afterEach(() => void vi.useRealTimers())

const never = Number.POSITIVE_INFINITY

test.each<[string, Payer, told: object | null, paidAt: number, asked: number, mayBePaid: boolean]>([
  ['the wallet says "paid", and the shop soon', 'tirsel', { error_code: '1' }, 2, 2, true],
  ['the wallet says "paid", the shop never', 'tirsel', { error_code: '1' }, never, 3, true],
  ['the wallet doesn’t know yet', 'tirsel', { error_code: '480' }, never, 3, true],
  ['the wallet tells nothing', 'tirsel', null, never, 3, true],
  ['the buyer has turned back in the wallet', 'tirsel', { error_code: '2' }, never, 1, false],
  ['only the shop hears of a card’s page', 'webPage', {}, never, 3, false],
])('%s: its "unpaid" counts when it stays', async (name, payer, told, paidAt, asked, mayBePaid) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  fakeHost({
    '/channel/router': { actionGoToTirsel: told },
    '/channel/checkout': { actionOpenWebViewCheckout: told },
  })
  const { requests } = answerWith(
    http.get('*/checkout/success/*', () => {
      const action = requests.length < paidAt ? 'is_repayment' : 'zorvo://orders'
      return HttpResponse.json({ increment_id: '77', actions: [{ label: '', action }] })
    }),
  )
  const order = SavedOrder.make({ orderNumber: name, paymentUrl: 'https://zorvo.example/pay' })
  void new OrderPayment(name, () => handOff(order, '1000', payer)).start(new Route(null))
  await vi.waitFor(() => expect(requests).toHaveLength(1))
  await vi.advanceTimersByTimeAsync(2000)
  expect(requests).toHaveLength(1)
  // The answers take their own time in between.
  for (const _ of Array(10)) await vi.advanceTimersByTimeAsync(1000)
  expect([requests.length, paymentsOf(name).length > 0]).toEqual([asked, mayBePaid])
})
