import { expect, onTestFinished, test, vi } from 'vitest'
import { CheckoutInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { beginOrder, noteResult, openOrder, ordersOfGoods, renewOrder } from './open-orders'

test('an order is kept in mind for an hour: another look at it adds nothing to that, another payment does', () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  session.checkout.update(CheckoutInfo.make({ productHashes: ['a'], shopVoucher: 'SHOP20K' }))
  for (const orderNumber of ['1', '2']) beginOrder().add({ orderNumber })
  vi.advanceTimersByTime(3_000_000)
  noteResult('1', 'shown')
  // The app opens the order, to be paid.
  session.checkout.update(CheckoutInfo.make({ isRepayment: true, incrementId: '2' }))
  renewOrder('2')
  vi.advanceTimersByTime(3_000_000)
  expect([openOrder('1'), openOrder('2')?.what.result]).toEqual([undefined, 'unseen'])
  session.checkout.update(CheckoutInfo.make({ productHashes: ['a'] }))
  expect(ordersOfGoods().map(({ what }) => what.orderNumber)).toEqual(['2'])
})
