import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { Wagon } from './train'

/** What `status` tells; every other number means sold, too. */
export const seatStatus = { sold: 1, beingSold: 2, free: 3, longerWay: 5 } as const

/** A seat or berth of a wagon. Prices are in thousands of đồng. */
export const Seat = record({
  id: strict.int('Id'),
  /** The number that buyers read. */
  number: strict.int('ChoSo'),
  /** Its type's code. */
  type: strict.text('LoaiCho'),
  typeId: strict.int('DMLoaiChoId'),
  /** What is held, released and bought. */
  ticketId: strict.int('TicketId'),
  price: or(strict.int('GiaVe'), 0),
  priceBefore: strict.int('NguyenGia'),
  collected: strict.int('TienThu'),
  insurance: strict.int('BaoHiem'),
  status: {
    key: 'Status',
    read: (value) => Status.read(value)?.status ?? seatStatus.sold,
    write: (status: number) => ({ Status: status }),
  },
})
export type Seat = Of<typeof Seat>

const Status = strict.one(record({ status: strict.int('Status') }))

/** A seat in its wagon, as it is chosen, held and bought. */
export interface TakenSeat {
  wagon: Wagon
  seat: Seat
  /** What its type is called, "Ngồi mềm điều hoà". */
  description: string
}

/** "Ghế 12 - Toa 3" */
export const seatLabel = ({ wagon, seat }: TakenSeat) => `Ghế ${seat.number ?? ''} - Toa ${wagon.name ?? ''}`
