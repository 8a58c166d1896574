import { HttpResponse, http } from 'msw'
import receivingDates from 'sandbox/answers/grocery/receiving-dates'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { CalendarDay } from '@/platform/format/calendar-day'
import { weekdayAndDate } from '@/platform/format/date-texts'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'

// Pages load when they are opened; here they are loaded before the test's time runs.
import './pick-receiving-date-page'

test('the page closes with the chosen days, once there are enough', async () => {
  const failing = () => http.get('*/delivery-date', () => HttpResponse.error(), { once: true })
  answerWith(failing(), failing(), ...receivingDates)
  rootNavigator.restart(<p>Thanh toán</p>)
  await render(
    <div className="h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const choice = openPage('ogPickReceivingDate', { packageId: '9', leadTimeList: [] })
  const button = (name: string) => page.getByRole('button', { name })
  for (const _ of [1, 2]) await button('Thử lại').click()

  // Four days at least three days apart, none of them a Sunday.
  const days = [2, 6, 10, 14].map((ahead) => {
    const day = CalendarDay.today().plus(ahead)
    return day.weekday === 7 ? day.plus(1) : day
  })
  const [first, ...others] = days
  if (first) await button(weekdayAndDate(first, ', ')).click()
  await button('Đã chọn 1/4').click()
  await expect.element(page.getByText('Bạn chưa chọn đủ 4 ngày nhận hàng.')).toBeVisible()
  for (const day of others) await button(weekdayAndDate(day, ', ')).click()
  await button('Xác nhận').click()
  const leadTimeList = days.map(({ year, month, day }) => Date.UTC(year, month - 1, day) / 1000)
  expect(await choice).toEqual({ packageId: '9', orderNumber: '', leadTimeList })
})
