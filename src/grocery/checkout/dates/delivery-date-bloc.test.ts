import receivingDates from 'sandbox/answers/grocery/receiving-dates'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { CalendarDay } from '@/platform/format/calendar-day'
import { DeliveryDate } from './delivery-date'
import { confirmBtnText, DeliveryDateBloc } from './delivery-date-bloc'
import { monthsOf, receivingDay } from './receiving-days'

// A Wednesday: already in Vietnam, not yet in California.
beforeEach(() => {
  vi.useFakeTimers({ now: Date.UTC(2024, 0, 9, 18), toFake: ['Date'] })
  return () => vi.useRealTimers()
})

async function open(leadTimeList: readonly number[] = []) {
  const params = { packageId: 'a/b', orderNumber: '', sourcePageId: 'og_check_out' }
  const bloc = new DeliveryDateBloc({ ...params, leadTimeList })
  const refusals: string[] = []
  bloc.refused.listen((text) => refusals.push(text))
  await bloc.load()
  const dates = () => {
    if (bloc.state.kind !== 'DeliveryDateLoadDataSuccess') throw new Error(bloc.state.kind)
    return bloc.state.dates
  }
  const look = (day: number, month = 1) => receivingDay(new CalendarDay(2024, month, day), dates())
  return { bloc, refusals, dates, look, press: (day: number) => bloc.press(look(day)) }
}

test.each(['Asia/Ho_Chi_Minh', 'America/Los_Angeles'])(
  'days are those of Vietnam for a phone in %s',
  async (zone) => {
    vi.stubEnv('TZ', zone)
    const { requests } = answerWith(...receivingDates)
    const { bloc, refusals, dates, look, press } = await open()
    expect(requests[0]?.url).toContain('/v2/saving-packages/a%2Fb/delivery-date?')

    // Yesterday, today, too few, a Sunday, two days apart, a day taken back, one too many.
    press(9)
    press(10)
    expect(bloc.confirm()).toBeUndefined()
    for (const day of [14, 17, 15, 19, 20, 20, 23, 26, 29, 31]) press(day)
    expect(refusals).toEqual([
      'Bạn chọn ngày nhận hàng từ ngày mai nhé.',
      'Bạn chưa chọn đủ 4 ngày nhận hàng.',
      'Điểm nhận hàng đóng cửa ngày này. Bạn chọn ngày khác nhé.',
      'Hai lần nhận hàng cần cách nhau ít nhất 3 ngày.',
      'Hai lần nhận hàng cần cách nhau ít nhất 3 ngày.',
      'Bạn đã chọn đủ 4 ngày nhận hàng.',
    ])
    expect(confirmBtnText(dates())).toBe('Xác nhận')
    const chosen = [17, 23, 26, 29].map((day) => Date.UTC(2024, 0, day) / 1000)
    expect(bloc.confirm()).toEqual(chosen)

    // Sent back by the service, they are the same days.
    const again = await open(chosen)
    expect(requests.at(-1)?.url).toContain(`delivery_dates=${chosen.join('%2C')}`)
    expect([16, 17, 23, 30].map((day) => again.look(day).type)).toEqual([
      'normal',
      'selected',
      'selected',
      'normal',
    ])
    expect([look(9), look(10), look(20, 3), look(21, 3)].map(({ isDisabled }) => isDisabled)).toEqual([
      true,
      false,
      false,
      true,
    ])
  },
)

test.each([
  ['2024-01-15', '2024-03-01', [1, 2]],
  ['2024-11-30', '2025-01-02', [11, 12, 1]],
])('from %s to the midnight of %s', (from, to, months) => {
  const seconds = (day: string) => Date.parse(`${day}T00:00+07:00`) / 1000
  const dates = DeliveryDate.read({ from_date: String(seconds(from)), to_date: String(seconds(to)) })
  expect(monthsOf(dates).map(({ month }) => month)).toEqual(months)
})

test('a day that the service has fixed stays, and without days to choose the buyer can go on', async () => {
  const { bloc } = await open()
  expect(bloc.state.kind).toBe('DeliveryDateLoadDataFailure')
  const fixed = { timestamp: String(Date.UTC(2024, 0, 20) / 1000), is_disable: true }
  const dates = DeliveryDate.read({ delivery_dates: [fixed] })
  expect(receivingDay(new CalendarDay(2024, 1, 20), dates)).toMatchObject({
    type: 'selected',
    isDisabled: true,
  })
  expect(confirmBtnText(dates)).toBe('Xác nhận')
})
