import { bool, maybe, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { momentOf, vietnamText } from './vietnam-time'

/** One time at which a film is shown. */
export const Showing = record({
  id: strict.int('sessionId'),
  /** As the service writes it, and wants it back. */
  time: strict.text('sessionTime'),
  /** 1 is IMAX, 2 2D, 3 3D, 4 4D, 41 4DX. */
  versionId: strict.int(),
  isDubbed: bool('isDub'),
  filmId: strict.int(),
  chainId: strict.int('pCinemaId'),
  cinemaId: strict.int(),
  roomName: maybe.text(),
  locationId: strict.int(),
})
export type Showing = Of<typeof Showing>

/** When it begins, on Vietnam's clocks: `timeText(showing, 'HH:mm - dd/MM/yyyy')`. */
export const timeText = ({ time }: Pick<Showing, 'time'>, pattern = 'HH:mm') => vietnamText(time, pattern)

/** Whether it is too late for tickets. Without a readable time it isn't: the service decides. */
export const hasBegun = ({ time }: Pick<Showing, 'time'>) => (momentOf(time)?.epoch ?? Infinity) < Date.now()

export interface Version {
  id?: number | undefined
  isDubbed: boolean
  showings: readonly Showing[]
}

/** The showings of each version, in the order in which the versions first come. */
export function versionsOf(showings: readonly Showing[]): readonly Version[] {
  const versions = new Map<string, Version>()
  for (const showing of showings) {
    const { versionId: id, isDubbed } = showing
    const key = `${id} ${isDubbed}`
    versions.set(key, { id, isDubbed, showings: [...(versions.get(key)?.showings ?? []), showing] })
  }
  return [...versions.values()]
}
