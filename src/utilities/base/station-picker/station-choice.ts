import type { StationKind } from './station-kind'

export type TripEnd = 'start' | 'end'

/** Where a trip begins and ends. */
export interface TripStations<S> {
  start?: S | undefined
  end?: S | undefined
}

/** Both stations while they are being chosen. */
export interface StationChoice<S> extends TripStations<S> {
  /** The end that the next tap on a station fills. */
  picking: TripEnd
}

const otherEnd = { start: 'end', end: 'start' } as const

/** The choice after a tap on a station: the other end is next while it is empty. */
export function withStation<S>(choice: StationChoice<S>, station: S): StationChoice<S> {
  const { picking } = choice
  const other = otherEnd[picking]
  return { ...choice, [picking]: station, picking: choice[other] === undefined ? other : picking }
}

/** The choice with its ends exchanged; the empty one is picked next. */
export function exchanged<S>({ start, end, picking }: StationChoice<S>): StationChoice<S> {
  const next = { start: end, end: start }
  if (next.start !== undefined && next.end !== undefined) return { ...next, picking }
  return { ...next, picking: next.start === undefined ? 'start' : 'end' }
}

export const isWholeTrip = <S>({ start, end }: TripStations<S>): boolean =>
  start !== undefined && end !== undefined

/** The stations to offer: all that match what was typed, without the other end's. */
export function offeredStations<S>(
  stations: readonly S[],
  choice: StationChoice<S>,
  typed: string,
  { isMatch, isSame }: StationKind<S>,
): readonly S[] {
  const other = choice[otherEnd[choice.picking]]
  return stations.filter(
    (station) =>
      (other === undefined || !isSame(station, other)) && (!typed.trim() || isMatch(station, typed)),
  )
}
