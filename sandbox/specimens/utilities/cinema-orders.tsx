/*
 * Draws a cinema room with its legend, and tickets in several states. The room is built from rows
 * of sample seats that are laid out as a plan, and the tickets come from one raw answer that each
 * specimen changes a little before it is read.
 */
import { icon } from 'sandbox/pictures'
import { planOf } from '@/utilities/cinema/booking/room-plan'
import { RoomView } from '@/utilities/cinema/booking/room-view'
import { SeatLegend } from '@/utilities/cinema/booking/seat-legend'
import { Seat } from '@/utilities/cinema/room'
import { CinemaTicket } from '@/utilities/cinema/tickets/cinema-ticket'
import { CinemaTicketCard, TicketFacts } from '@/utilities/cinema/tickets/cinema-ticket-card'

/** Every kind of seat, the free ones first, then what else there may be in a room. */
const rows = [0, 1, 3, 5, 6, 7].map((type, row) => [
  Seat.make({ type: 10, code: 'ABCDEF'[row] }),
  ...[0, 0, 0, 0, 0, 0, 1, 1, 1, 2, 2, 2].map((status, place) =>
    Seat.make({ type, status, code: `${row}${place}` }),
  ),
])
/**
 * The last row holds a single seat of type 11. It goes into the plan but not into rows, so the
 * legend below isn't given it.
 */
const plan = planOf([...rows, [Seat.make({ type: 11 })]])

const ticket = {
  filmName: 'Rồng lửa trên sông Hồng',
  filmAge: 13,
  cinemaName: 'Sao Đêm Nguyễn Trãi',
  cinemaAddress: '271 Nguyễn Trãi',
  sessionDate: '2027-03-05',
  sessionTime: '19:30:00',
  room: 'Phòng 2',
  stringSeats: 'C4, C5',
  stringTicketTypes: 'Thường',
  ticketCode: 'PHIM2041',
  qrCode: icon('qr-code', { width: 260 }),
  concessions: [{ name: 'Combo đôi', desc: '1 bắp lớn, 2 nước ngọt' }],
}
/**
 * The changes are spread last, so a status is added and an empty list of concessions replaces the
 * sample combo.
 */
const card = (more: object) => (
  <div className="bg-line p-12">
    <CinemaTicketCard ticket={CinemaTicket.read({ ...ticket, ...more })} />
  </div>
)

/**
 * The chosen seats are the groups found at the second place of each row; a row without that place
 * or without a group adds nothing.
 */
export default {
  'A room, half of it sold': (
    <div className="flex flex-col gap-16 bg-white p-12">
      <RoomView plan={plan} chosen={plan.flatMap((row) => row[1]?.group ?? [])} onTap={() => {}} />
      <SeatLegend rows={rows} />
    </div>
  ),
  'A ticket': card({ status: 'success' }),
  'A ticket that is being made': card({ status: 'inprocess', concessions: [] }),
  'An order that failed': card({ status: 'fail', concessions: [] }),
  'A ticket in the list': (
    <div className="bg-white">
      <TicketFacts ticket={CinemaTicket.read({ ...ticket, status: 'success' })} isCompact />
    </div>
  ),
}
