import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { reportError } from '@/platform/report/report-error'

/** A place in a room's grid. It needn't be a seat. */
export const Seat = record({
  /** "C7", or what else stands there. */
  code: or(strict.text(), ''),
  type: strict.int(),
  status: strict.int(),
  group: or(strict.text(), ''),
  data: strict.one(
    record({
      areaId: strict.int(),
      areaIndex: strict.int(),
      rowIndex: strict.int(),
      colIndex: strict.int(),
      /** The client's own, sent with the seats that are bought: the place in the grid, and among joined seats. */
      clientRow: strict.int(),
      clientCol: strict.int(),
      clientMultipleSeatIndex: strict.int(),
      clientMultipleSeatMax: strict.int(),
    }),
  ),
})
export type Seat = Of<typeof Seat>

const Type = record({ type: maybe.int() })

/** One that can't be read stays in its row, for nobody to take: else the next seats would move up to other neighbours. */
const Place = {
  ...Seat,
  read(value: unknown): Seat {
    try {
      return Seat.read(value)
    } catch (error) {
      reportError(error)
      return Seat.make({ type: Type.read(value).type })
    }
  },
}

export const Room = record({
  /** Row by row, from left to right; rows may differ in length. */
  rows: or(strict.list(strict.list(Place), 'seats'), []),
})
export type Room = Of<typeof Room>
