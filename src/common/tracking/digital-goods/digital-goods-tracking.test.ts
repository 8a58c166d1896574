/*
 * Runs the tracking functions of this folder against a fake host and compares what arrives there.
 * The helper `sentBy` performs one act and hands back the argument of the call it caused, so most
 * expectations cover the whole way from a tracker through the cleaning of values to the channel.
 * The wallet account is state that the trackers share, so it is emptied after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { logOnClickButtonPayBill, trackingDigitalOrder } from './digital-tracking'
import { getProductUrl, trackingProductPurchase } from './net-core-tracking'
import { getCouponType, paymentMethodTracking } from './payment-names'
import { tolmiTracking } from './tolmi-tracking'
import { logEvent, walletAccountId } from './tracking-delegate'

// Otherwise the 77 from the first test would turn up as `tirselid` where later tests expect
// 'none'.
afterEach(() => walletAccountId.update(undefined))

async function sentBy(act: () => void): Promise<unknown> {
  // A new host for each act starts the count at zero, so the first call is the one that `act`
  // caused.
  const host = fakeHost()
  act()
  await vi.waitFor(() => expect(host.calls).toHaveLength(1))
  return host.calls[0]?.argument
}

test('events carry the wallet account, no absent value and no long text', async () => {
  // Only texts longer than 100 are cut, and then to 99: 150 becomes 99, while 100 stays whole.
  // Zero is not absent, so it stays too.
  const params = { a: null, b: 'x'.repeat(150), c: 'y'.repeat(100), d: 0 }
  const cleaned = { a: 'none', b: 'x'.repeat(99), c: 'y'.repeat(100), d: 0 }
  expect(await sentBy(() => logEvent('view', params))).toEqual([
    { sourceName: 'view', customTrackingData: { ...cleaned, tirselid: 'none' } },
  ])
  walletAccountId.update(77)
  expect(await sentBy(() => logEvent('view', params))).toMatchObject([
    { customTrackingData: { tirselid: 77 } },
  ])
})

test('an order tells where the buyer came from and what became of it', async () => {
  const order = {
    category: 'train',
    service: 'train',
    value: 100_000.5,
    price: 90_000.4,
    autoSubscription: 'no',
    entryAddress: 'https://zorvo.example/tien-ich/ve-tau?ref=home&source_block_id=7',
  }
  const redeemCode = { couponCode: 'CB_TET', isFromConfirmCheckout: true }
  const payment = { redeemCode, orderDetail: { status: 'inprogress' } }
  expect(await sentBy(() => trackingDigitalOrder({ ...order, payment }))).toMatchObject([
    {
      sourceName: 'digital_order',
      customTrackingData: {
        value: 100_001,
        price: 90_000,
        coupon_type: 'cashback',
        cashbackblock: 'manualfill',
        source: 'home',
        source_block_id: '7',
        transaction_id: 'none',
        orderstatus: 'pending',
      },
    },
  ])
  // An empty payment still sends an event: without a status the order counts as 'refund', and the
  // missing code becomes 'none'.
  expect(await sentBy(() => trackingDigitalOrder({ ...order, payment: {} }))).toMatchObject([
    { customTrackingData: { coupon_code: 'none', cashbackblock: 'none', orderstatus: 'refund' } },
  ])
})

test('a bill of which only the category is known', async () => {
  // `toEqual` shows that unknown parts are missing altogether; only `tirselid`, added after they
  // are filtered out, appears as 'none'.
  expect(await sentBy(() => logOnClickButtonPayBill(undefined, 'water-bill', undefined))).toEqual([
    {
      sourceName: 'digital_bill_paybill',
      customTrackingData: { action: 'click', category: 'water-bill', flow: 'main', tirselid: 'none' },
    },
  ])
})

test('a purchase is dated by day, and without a code has no coupon value', async () => {
  // There is no `cashbackCode` here, so the '5000' passed below is ignored and 0 is sent.
  const orderDetail = { id: 5, createdTime: '2024-02-09T10:00:00' }
  expect(await sentBy(() => trackingProductPurchase({ orderDetail }, '5000', { seats: 2 }))).toMatchObject([
    {
      eventName: 'Product Purchase',
      customTrackingData: { order_date: '09-02-2024', bank_id: '0', coupon_value: 0, seats: 2, dept: 'VEXO' },
    },
  ])
})

test('the tracker tells how the buyer came, as far as the host knows', async () => {
  const host = fakeHost({ '/channel/tracking': { actionGetSourceInfo: { source_info: 'home-1' } } })
  tolmiTracking.countActionPage = 3
  expect(await tolmiTracking.getSourceInfo('https://zorvo.example')).toBe('home-1')
  expect(host.calls[0]?.argument).toEqual([{ count_action_page: '3', url: 'https://zorvo.example' }])
  // This host has no answer prepared for the call, which leads to the fallback 'none'.
  fakeHost()
  expect(await tolmiTracking.getLatestSourceInfo()).toBe('none')
})

test('names of coupons, methods and pages', () => {
  expect([undefined, '', 'none', 'CB_1', 'cb_1'].map(getCouponType)).toEqual([
    'none',
    'none',
    'none',
    'cashback',
    'discount',
  ])
  // The second is a name used in events, not a code, so the lookup misses and gives the text
  // 'null'.
  expect(['momo_wallet', 'momo'].map(paymentMethodTracking)).toEqual(['momo', 'null'])
  expect(getProductUrl('/tien-ich/ve-xe', { from: 'Hà Nội' })).toBe(
    'zorvo.example/tien-ich/ve-xe?from=H%C3%A0+N%E1%BB%99i',
  )
})
