/*
 * Answers the request for the calendar on which a buyer picks the delivery days of a savings
 * package. The days already chosen come from the request or from a known order; the window and the
 * closed days are counted from today. Days are sent as text holding seconds since 1970.
 */
import { http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'
import { orderOf } from './order-store'

/** The service writes a day as its midnight in Vietnam, or sends back the moment that it got. */
const midnight = (day: CalendarDay) => String(day.valueOf() * 86_400 - 7 * 3600)

/**
 * `midnight` takes off seven hours because Vietnam is ahead of UTC: day 1 gives 86,400 - 25,200 =
 * 61,200, which is 17:00 UTC on 1 January 1970 and midnight of the 2nd in Vietnam.
 */
export default [
  http.get('*/api/v2/saving-packages/:id/delivery-date', ({ request }) => {
    const asked = new URL(request.url).searchParams
    const order = orderOf(asked.get('order_number'))
    // Days in the request win over those stored with the order, so a choice in progress isn't
    // lost. With neither, nothing is chosen yet.
    const chosen = asked.get('delivery_dates')?.split(',') ?? order?.pack?.days.map(String) ?? []
    const today = CalendarDay.today()
    // Tomorrow is the first of the 70 days and today + 70 the last, so `to_date`, at today + 71,
    // is the midnight on which the last one ends.
    const offered = Array.from({ length: 70 }, (_, index) => today.plus(index + 1))
    return ogAnswer({
      title: 'Chọn ngày nhận hàng',
      description: 'Chọn <b>4 ngày</b> nhận hàng, cách nhau ít nhất 3 ngày.',
      steps: order
        ? []
        : [
            { number: '1', text: 'Chọn gói', is_active: true },
            { number: '2', text: 'Ngày nhận', is_active: true },
            { number: '3', text: 'Thanh toán', is_active: false },
          ],
      is_show_delivery_info: true,
      from_date: midnight(today.plus(1)),
      to_date: midnight(today.plus(71)),
      total_number_deliveries: '4',
      total_number_deliveries_text: '4 lần nhận',
      duration: '3',
      delivery_dates: chosen.map((timestamp) => ({ timestamp, is_disable: false })),
      station_off_times: offered.filter(({ weekday }) => weekday === 7).map(midnight),
      station_off_warning_text: 'Điểm nhận hàng đóng cửa ngày này. Bạn chọn ngày khác nhé.',
      choose_today_text: 'Bạn chọn ngày nhận hàng từ ngày mai nhé.',
      less_than_duration_text: 'Hai lần nhận hàng cần cách nhau ít nhất 3 ngày.',
      exceed_times_receive_text: 'Bạn đã chọn đủ 4 ngày nhận hàng.',
      choose_missing_date_text: 'Bạn chưa chọn đủ 4 ngày nhận hàng.',
      additional_information: {
        title: 'Cách nhận hàng',
        descriptions: [
          { icon_url: emoji('package'), text: 'Mỗi lần nhận một phần của gói, <b>tươi trong ngày</b>.' },
          { icon_url: emoji('calendar'), text: 'Đổi ngày nhận trước 20 giờ của ngày hôm trước.' },
        ],
      },
    })
  }),
]
