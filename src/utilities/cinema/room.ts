import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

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

export const Room = record({
  name: strict.text('roomName'),
  /** Row by row, from left to right; rows may differ in length. */
  rows: or(strict.list(strict.list(Seat), 'seats'), []),
})
export type Room = Of<typeof Room>
