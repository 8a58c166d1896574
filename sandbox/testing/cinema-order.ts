import { CalendarDay } from '@/platform/format/calendar-day'
import { Route } from '@/platform/navigation/route'
import { Cinema } from '@/utilities/cinema/cinema'
import type { CinemaOrder } from '@/utilities/cinema/cinema-order'
import { Film } from '@/utilities/cinema/film'
import { Showing } from '@/utilities/cinema/showing'
import { films } from '../answers/utilities/cinemas'

/** A film of 125 minutes, tomorrow at half past seven in the evening. */
export const showingTomorrow: CinemaOrder = {
  film: Film.read(films[0]),
  cinema: Cinema.make({ id: 100, name: 'Sao Đêm Nguyễn Trãi', address: '271 Nguyễn Trãi', chainId: 1 }),
  showing: Showing.make({
    id: 7,
    time: `${CalendarDay.today().plus(1)}T19:30:00`,
    filmId: 300,
    cinemaId: 100,
    chainId: 1,
    roomName: 'Phòng 2',
  }),
  showingsPage: new Route('Suất chiếu'),
}
