import { CalendarDay } from '@/platform/format/calendar-day'
import { fromddMMyyyy } from '@/platform/format/read-date'

/** The trip that a link to a booking's home tells: ids of stations, and days. */
export const tripIn = ({ searchParams }: URL) => ({
  from: stationId(searchParams.get('diemdi')),
  to: stationId(searchParams.get('diemden')),
  departure: dayOf(searchParams.get('ngaydi')),
  return: dayOf(searchParams.get('ngayve')),
})

interface Trip {
  from?: string | undefined
  to?: string | undefined
  departure?: CalendarDay | undefined
  return?: CalendarDay | undefined
}

/** The other way round. What isn't known stands there empty: nothing of an earlier link takes its place. */
export const tripQuery = ({ from = '', to = '', departure, return: wayBack }: Trip) => ({
  diemdi: from,
  diemden: to,
  ngaydi: departure?.format('dd/MM/yyyy') ?? '',
  ngayve: wayBack?.format('dd/MM/yyyy') ?? '',
})

/** A name may follow the id: "HAN_;_Hà Nội". */
const stationId = (text: string | null) => text?.split('_;_')[0] || undefined

function dayOf(text: string | null): CalendarDay | undefined {
  const date = fromddMMyyyy(text)
  return date && new CalendarDay(date.year, date.month, date.day)
}
