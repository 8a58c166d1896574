/*
 * Tries the date picker, the strip of days and the date wheels in a real browser. Before each test
 * the clock is set to the morning of 1 March 2024 and the root navigator is restarted and
 * rendered, so pages opened by a test appear in it. The picker and the wheels return a promise
 * that is fulfilled on confirming, which is why the tests start them first, act on the page and
 * await the result last.
 */
import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/utilities/calendar'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { pickDate } from '@/common/ui/dates/pick-date'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { CalendarDay } from '@/platform/format/calendar-day'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { openPage } from '../utility-pages'
import { DayStrip } from './day-strip'

beforeEach(async () => {
  fakeHost()
  // Only Date is replaced. Timers go on running, as polling for elements needs them. The offset
  // makes it 8 o'clock in Vietnam whatever the zone of the machine.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-03-01T08:00+07:00') })
  rootNavigator.restart(<p>Tìm vé</p>)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})
afterEach(() => vi.useRealTimers())

const day = (date: number, month = 3) => new CalendarDay(2024, month, date)
/**
 * A part of the name is enough, so "08/03/2024" finds the button whether a fare or a lunar date
 * follows in its label.
 */
const dayButton = (name: string) => page.getByRole('button', { name, exact: false })

test('on 1 March, trains of fifteen days ahead are to be had in March, up to the 16th', async () => {
  answerWith(...answers)
  const chosen = openPage('pickDates', { categoryId: 'train', dayLimit: async () => 15 })
  await expect.element(page.getByRole('heading', { name: 'Tháng 3/2024' })).toBeVisible()
  // The last day, the 16th, lies in March too, so no heading for April may appear.
  await expect.poll(() => page.getByRole('heading', { name: /Tháng/ }).elements().length).toBe(1)
  const confirm = page.getByRole('button', { name: 'Xác nhận' })
  // The note "1/2" marks the first day of the second lunar month.
  await expect.element(dayButton('10/03/2024 1/2')).toBeVisible()
  await expect.element(dayButton('17/03/2024')).toBeDisabled()
  await expect.element(confirm).toBeDisabled()
  await dayButton('16/03/2024').click()
  await confirm.click()
  expect(await chosen).toEqual({ departure: day(16) })
})

test('there and back by plane, below fares that give way to lunar dates', async () => {
  // Each GET gets this answer, whatever its address. The half đồng checks that the fare is cut to
  // 1000K.
  answerWith(
    http.get('*', () =>
      HttpResponse.json({ '08032024': { lowestPrice: 1_000_000.5, lunar: { day: 28, month: 1 } } }),
    ),
  )
  const chosen = openPage('pickDates', { categoryId: 'air-ticket', from: 'SGN', to: 'HAN' })
  await expect.element(dayButton('08/03/2024 1000K')).toBeVisible()
  await page.getByRole('switch', { name: 'Hiển thị âm lịch' }).click()
  await expect.element(dayButton('08/03/2024 28')).toBeVisible()
  await dayButton('08/03/2024').click()
  // Turning on the way back makes this a round trip, and the next tap then sets the return instead
  // of moving the departure.
  await page.getByRole('switch', { name: 'Ngày về' }).click()
  await expect.element(page.getByRole('heading', { name: 'Chọn ngày về' })).toBeVisible()
  await dayButton('10/03/2024').click()
  await page.getByRole('button', { name: 'Xác nhận' }).click()
  expect(await chosen).toEqual({ departure: day(8), return: day(10) })
})

test('the strip shows its day in the middle, also where no fares are to be had', async () => {
  // With all requests failing, the strip must still stop waiting and show its days.
  answerWith(http.all('*', () => HttpResponse.error()))
  const onSelect = vi.fn()
  const scroll = new ScrollController()
  rootNavigator.restart(
    <DayStrip
      categoryId="air-ticket"
      selected={day(1, 7)}
      last={day(20, 7)}
      onSelect={onSelect}
      page={scroll}
    />,
  )
  const chosen = page.getByRole('button', { name: 'Thứ hai 01/07' })
  await expect.element(chosen).toHaveAttribute('aria-pressed', 'true')
  const { left, right } = chosen.element().getBoundingClientRect()
  // The sum of both edges is twice the button's middle, so it equals the window's width when the
  // button is centred.
  expect(Math.round(left + right)).toBe(innerWidth)
  await page.getByRole('button', { name: 'Thứ ba 02/07' }).click()
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(day(2, 7))
})

test('wheels are turned by keys, and take each other along to a day that exists', async () => {
  const picked = pickDate(new CalendarDay(2023, 12, 31), {
    first: new CalendarDay(2023, 2, 10),
    last: day(1),
  })
  const wheel = (name: string) => page.getByRole('spinbutton', { name })
  const turn = async (name: string, keys: string) => {
    const element = wheel(name).element()
    // Keys go to the element that has the focus, so the wheel must get it before they are pressed.
    if (element instanceof HTMLElement) element.focus()
    await userEvent.keyboard(keys)
  }
  await expect.element(wheel('Ngày')).toHaveAttribute('aria-valuetext', '31')
  // One step up leads from December to November, which has no 31st, so the day falls back to 30.
  await turn('Tháng', '{ArrowUp}')
  await expect.element(wheel('Ngày')).toHaveAttribute('aria-valuetext', '30')
  // One step down leads to 2024, but 30 November 2024 is past the last day allowed, so month and
  // day move back to 1 March.
  await turn('Năm', '{ArrowDown}')
  await expect.element(wheel('Tháng')).toHaveAttribute('aria-valuetext', 'tháng 3')
  await expect.element(wheel('Ngày')).toHaveAttribute('aria-valuetext', '01')
  await page.getByRole('button', { name: 'Chọn', exact: true }).click()
  expect(await picked).toEqual(day(1))
})
