/*
 * Checks in a real browser how an order card behaves while its time to pay runs, runs out or was
 * never there. The clock is faked, so seconds pass only when a test moves them, either tick by
 * tick or in one leap as on a sleeping phone. Cards are built from an unpaid sample order whose
 * raw fields a test can override before they are read.
 */
import { act } from 'react'
import { rowOf } from 'sandbox/answers/grocery/orders'
import { addUnpaidOrder } from 'sandbox/answers/grocery/sample-orders'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { JsonObject } from '@/platform/json/json-object'
import { OrderStatus } from '../status/order-status'
import { OrderStep } from '../status/order-step'
import { OrderItem } from './order-item'
import { ListOrder } from './order-list'

beforeEach(() => {
  // Only the date and timeouts are faked; setInterval and the like keep running on real time.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
})

const card = (changes: JsonObject = {}) => (
  <OrderItem
    order={ListOrder.read({ ...rowOf(addUnpaidOrder()), ...changes })}
    tabId="inprogress"
    onRepurchase={() => {}}
    onRating={() => {}}
  />
)

/**
 * Wrapped in act so that React has rendered the ticks before the next expectation.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000))

/** The phone sleeps: time passes without a tick. */
async function sleep(seconds: number) {
  // Moving the date fires no timer. The one real tick afterwards lets the clocks notice the leap,
  // so sleep(20) costs 21 seconds in all.
  vi.setSystemTime(Date.now() + seconds * 1000)
  await pass(1)
}

test('every clock loses exactly the time that the module was hidden', async () => {
  const onTimeOut = vi.fn()
  const steps = [
    OrderStep.read({
      step_id: 1,
      message_order_status: { message: 'Còn {time}', timestamp_remain: 90 },
    }),
  ]
  await render(
    <>
      {card()}
      <OrderStatus steps={steps} onTimeOut={onTimeOut} />
    </>,
  )
  const clocks = () => [
    page.getByRole('timer').element().textContent,
    page.getByText(/^Còn/).element().textContent,
  ]
  expect(clocks()).toEqual(['00 : 01 : 30', 'Còn 00 : 01 : 30'])
  // From 90 seconds, 9 ticks leave 81 and the sleep takes 21 more, which gives 60. A clock that
  // counted ticks instead of reading the date would show 80.
  await pass(9)
  await sleep(20)
  expect(clocks()).toEqual(['00 : 01 : 00', 'Còn 00 : 01 : 00'])
  await pass(9)
  await sleep(20)
  expect(clocks()).toEqual(['00 : 00 : 30', 'Còn 00 : 00 : 30'])
  // 61 seconds pass with 30 left, so the end is overshot, and still onTimeOut may run only once.
  await sleep(60)
  await expect.element(page.getByText('Đã hết thời gian thanh toán.')).toBeVisible()
  expect(onTimeOut).toHaveBeenCalledOnce()
})

const buttons = {
  button_invoice: { label: 'Xuất hoá đơn' },
  button_repayment: { label: 'Thanh toán' },
  button_repurchase: { label: 'Mua lại' },
  button_feedback: { label: 'Khiếu nại' },
}
const offered = () =>
  page
    .getByRole('button', { name: /^(Xuất|Thanh|Mua|Khiếu)/ })
    .elements()
    .map((button) => `${button.textContent}${button.matches(':disabled') ? ' (off)' : ''}`)

test('when the time to pay has run out, what is left can be seen but not tapped', async () => {
  await render(card({ order_button: buttons, order_payment_info_meta_data: { description: 'Chuyển khoản' } }))
  expect(offered()).toEqual(['Xuất hoá đơn', 'Thanh toán', 'Mua lại'])
  await expect.element(page.getByText('Chuyển khoản')).toBeVisible()
  await pass(90)
  // Repayment has left the row, which lets feedback in as the third button.
  expect(offered()).toEqual(['Xuất hoá đơn (off)', 'Mua lại (off)', 'Khiếu nại (off)'])
  expect(page.getByText('Chuyển khoản').query()).toBeNull()
  await expect.element(page.getByText('Nhận hàng ngày mai')).toBeVisible()
})

test.each(['0', '-300', 'x'])(
  'with %s seconds left from the beginning, nothing is disabled',
  async (left) => {
    // The label is set in each case, so it is the unusable number of seconds that must keep the
    // card from counting. Repayment is missing, yet the rest stays tappable.
    await render(
      card({
        order_button: buttons,
        repayment_timestamp: { label_remain: 'Thanh toán trong', timestamp_remain: left },
      }),
    )
    await pass(2)
    expect(offered()).toEqual(['Xuất hoá đơn', 'Mua lại', 'Khiếu nại'])
  },
)
