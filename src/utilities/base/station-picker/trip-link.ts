import { CalendarDay } from '@/platform/format/calendar-day'
import { fromddMMyyyy } from '@/platform/format/read-date'

/** The trip that a link to a booking's home tells: ids of stations, and days. */
export const tripIn = ({ searchParams }: URL) => ({
  from: stationId(searchParams.get('diemdi')),
  to: stationId(searchParams.get('diemden')),
  departure: dayOf(searchParams.get('ngaydi')),
  return: dayOf(searchParams.get('ngayve')),
})

/** A name may follow the id: "HAN_;_Hà Nội". */
const stationId = (text: string | null) => text?.split('_;_')[0] || undefined

function dayOf(text: string | null): CalendarDay | undefined {
  const date = fromddMMyyyy(text)
  return date && new CalendarDay(date.year, date.month, date.day)
}
