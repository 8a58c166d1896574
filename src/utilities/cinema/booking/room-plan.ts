import { Seat } from '../room'

/** What is sold as one: a single seat, a double one or a sofa. */
export interface SeatGroup {
  areaId: number | undefined
  /** Counted from the screen, from 0. */
  row: number
  /** From left to right. */
  seats: readonly Seat[]
  /** Whether nobody has any part of it. */
  isFree: boolean
}

/** A place in the room. Labels, doors and gaps belong to no group. */
export interface Place {
  seat: Seat
  group?: SeatGroup
}

export const placeTypes = { label: 10, entrance: 11, gap: 12 } as const

/** The room's places, with rows of one length: short ones end with gaps. */
export function planOf(rows: readonly (readonly Seat[])[]): readonly (readonly Place[])[] {
  const width = Math.max(0, ...rows.map(({ length }) => length))
  return rows.map((seats, row) => {
    const gaps = Array.from({ length: width - seats.length }, () => Seat.make({ type: placeTypes.gap }))
    return placesIn([...seats, ...gaps], row)
  })
}

function placesIn(seats: readonly Seat[], row: number): readonly Place[] {
  const places: Place[] = []
  while (places.length < seats.length) {
    const start = places.length
    const type = seats[start]?.type ?? placeTypes.gap
    const size = sizes.get(type) ?? 1
    const found = seats.slice(start, start + size)
    const end = found.findIndex((seat) => seat.type !== type)
    const joined = (end < 0 ? found : found.slice(0, end)).map((seat, index) => ({
      ...seat,
      data: {
        ...seat.data,
        clientRow: row,
        clientCol: start + index,
        clientMultipleSeatIndex: index + 1,
        clientMultipleSeatMax: size,
      },
    }))
    const group: SeatGroup = {
      areaId: joined[0]?.data.areaId,
      row,
      seats: joined,
      // Nobody can sit on half of a double seat.
      isFree: joined.length === size && joined.every(({ status }) => status === 0),
    }
    places.push(...joined.map((seat) => (isSeat(type) ? { seat, group } : { seat })))
  }
  return places
}

const isSeat = (type: number) => type >= 0 && type <= 7

/** How many seats a double one and a sofa have. */
const sizes: ReadonlyMap<number, number> = new Map([
  [2, 2],
  [3, 2],
  [7, 3],
])
