import { CalendarDay } from '@/platform/format/calendar-day'
import { discountText, type PassengerType } from '../railway'
import type { TrainPassenger } from '../train-order'

export const isChild = (type: PassengerType | undefined): boolean => type?.name === 'Trẻ em'
const isElderly = (type: PassengerType | undefined): boolean => type?.name === 'Người cao tuổi'

/** What a passenger of a type has to tell beside the name. */
export const asksFor = (type: PassengerType | undefined) => ({
  idNumber: type !== undefined && !isChild(type),
  birthday: isChild(type) || isElderly(type),
})

/** "Trẻ em (Giảm 25% áp dụng từ 6-10 tuổi)" */
export function typeText(type: PassengerType | undefined): string {
  if (!type) return 'Chọn đối tượng'
  const discount = discountText(type)
  return discount ? `${type.name ?? ''} (${discount})` : (type.name ?? '')
}

/** Children don't travel alone. */
export const mayBeChild = (passengers: readonly TrainPassenger[], place: number): boolean =>
  passengers.some(({ type }, other) => other !== place && !isChild(type))

/** The birthdays that a type allows on the day of departure, and the one to begin with. */
export function birthdaysOf(type: PassengerType | undefined, departure: CalendarDay) {
  const today = CalendarDay.today()
  const { from = 0, to = 120 } = type?.ages ?? {}
  return isElderly(type)
    ? { first: yearsBefore(today, to), last: yearsBefore(departure, from), initial: yearsBefore(today, from) }
    : { first: yearsBefore(departure, to), last: today, initial: today }
}

const yearsBefore = ({ year, month, day }: CalendarDay, years: number) =>
  new CalendarDay(year - years, month, day)
