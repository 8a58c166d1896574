import { CalendarDay } from '@/platform/format/calendar-day'
import { Category } from '@/utilities/base/catalogue/category'
import { TrainStation } from '@/utilities/train/railway'
import type { TrainSearch } from '@/utilities/train/train-order'

const station = (code: string, name: string) => TrainStation.make({ code, name })

/** From Hà Nội to Đà Nẵng and back four days later, for three. */
export const roundTrip: TrainSearch = {
  category: Category.make({ id: 'train' }),
  from: station('HNO', 'Hà Nội'),
  to: station('DNA', 'Đà Nẵng'),
  departure: CalendarDay.today().plus(2),
  return: CalendarDay.today().plus(6),
  passengers: 3,
}
