import { showToast } from '@/common/ui/toast/show-toast'
import { addCalendarEvent, hasCalendarEvent } from '@/platform/device/add-calendar-event'
import { showNotification } from '@/platform/device/notifications'
import { maybe, text } from '@/platform/json/fields'
import { readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { linkTo } from '../../base/frame/addresses'
import type { OrderDetail } from '../../base/orders/order-detail'
import type { PaidShowing } from '../last-paid'
import { dayOf, momentOf, vietnamText } from '../vietnam-time'
import { askPermission } from './ask-permission'

/** What orders tell of their film. */
const PaidFilm = record({
  title: text('filmNameVn'),
  name: maybe.text('filmName'),
  duration: maybe.int('filmDuration'),
})
type PaidFilm = Of<typeof PaidFilm>

/** Puts the showing of a paid order into the calendar, and lets the phone tell when it begins. */
export function remindOfShowing({ metadata }: OrderDetail, paid: PaidShowing | undefined): void {
  const film = paid?.order.film ?? PaidFilm.read(metadata?.film)
  const cinema = paid?.order.cinema.name ?? readText(metadata?.cinema?.cinemaName)
  const time = paid?.order.showing.time ?? `${dayOf(metadata?.sessionDate)}T${metadata?.sessionTime}`
  const start = momentOf(time)?.epoch
  if (start === undefined) return
  void addToCalendar(film, start)
  if (!film.title) return
  void showNotification({
    title: film.title,
    body: `${vietnamText(time, 'HH:mm - dd/MM/yyyy')} ${cinema}`,
    payload: linkTo('tien-ich/ve-xem-phim'),
    delay: start - Date.now(),
    // One for each showing, however many the buyer has tickets for.
    id: Math.floor(start / 60_000),
  })
}

async function addToCalendar({ name, duration }: PaidFilm, start: number): Promise<void> {
  if (!name || duration === undefined) return
  const isAllowed = await askPermission('calendar', {
    title: 'Tự động nhắc nhở suất chiếu',
    content: 'Ứng dụng yêu cầu quyền truy cập lịch để nhắc nhở bạn khi suất chiếu sắp bắt đầu.',
    topImage: 'assets/payment/cinema/icon_calendar.png',
  })
  const startAt = start / 1000
  const event = { title: name, description: '', startAt, endAt: startAt + duration * 60, alarm: 60 }
  // The result may be opened again after the module was loaded anew.
  if (!isAllowed || (await hasCalendarEvent(event))) return
  if (await addCalendarEvent('event', event)) showToast('Đã thêm suất chiếu vào lịch')
}
