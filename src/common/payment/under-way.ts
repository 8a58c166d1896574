import { buyerPreferences, thisBuyer } from '@/common/session/buyer'
import { readInt, readList, readMap, readText } from '@/platform/json/readers'
import type { Codec } from '@/platform/json/record'
import { appInFront } from '@/platform/navigation/use-route'

/** An order or money that was sent, and whose end the buyer hasn't seen. */
export interface Sent<T> {
  /** Tells it apart, over a reload too. */
  readonly id: string
  readonly what: T
  /** When it was sent, by `Date.now()`: a service that is asked at once may call it failed. */
  readonly at: number
  /** More is known of it now, such as its number. */
  add(more: Partial<T>): void
  /** It has ended and the buyer knows how, or it was never made. */
  settle(): void
  /** False once it is settled, and for another buyer: its end is none of their business. */
  isOpen(): boolean
}

/**
 * What the present buyer has under way with one service: several at once, each until it is settled, over a reload of the
 * module too. Note it before the request leaves; look here before the same is sent again, and as the wing opens.
 */
export function underWay<T extends object>(key: string, as: Codec<T>) {
  keys.add(key)
  const rows = () => readList(buyerPreferences.json(key)).map(readMap)
  // An empty list stays: where there is none, the storage was cleared.
  const save = (changed: readonly object[]) => buyerPreferences.set(key, changed)

  const sentOf = (id: string, at: number, what: T): Sent<T> => ({
    id,
    what,
    at,
    add: (more) =>
      save(
        rows().map((row) => (row.id === id ? { ...row, what: as.write({ ...read(row), ...more }) } : row)),
      ),
    settle: () => save(rows().filter((row) => row.id !== id)),
    isOpen: () => rows().some((row) => row.id === id),
  })
  const read = (row: Record<string, unknown>) => as.read(readMap(row.what))
  const open = (isMeant: (what: T) => boolean = () => true): readonly Sent<T>[] =>
    rows()
      .filter(isRecent)
      .map((row) => sentOf(readText(row.id), readInt(row.at), read(row)))
      .filter(({ what }) => isMeant(what))

  return {
    begin(what: T): Sent<T> {
      const [id, at] = [Math.random().toString(36).slice(2), Date.now()]
      save([{ id, at, what: as.write(what) }, ...rows().filter(isRecent)])
      return sentOf(id, at, what)
    },
    /** The newest first. */
    open,
    /** Those that were sent before the module was loaded anew: nobody here waits for their answers. */
    leftOpen: () => open().filter(({ at }) => at < performance.timeOrigin),
  }
}

/** Of all wings that are open. */
const keys = new Set<string>()

/**
 * Waits for the e-wallet, whose view shares the storage with the module and may clear it: what was under way before still
 * is when the buyer comes back.
 */
export async function keepUnderWay<T>(visit: Promise<T>): Promise<T> {
  const isSameBuyer = thisBuyer()
  const kept = new Map([...keys].map((key) => [key, buyerPreferences.json(key)]))
  const restore = () => {
    if (!isSameBuyer()) return
    for (const [key, rows] of kept)
      if (rows !== undefined && !buyerPreferences.has(key)) buyerPreferences.set(key, rows)
  }
  // They may be back long before it answers.
  const stop = appInFront.subscribe(restore)
  try {
    return await visit
  } finally {
    stop()
    restore()
  }
}

/** Later the service's own list tells the buyer. */
const isRecent = ({ at }: Record<string, unknown>) => Date.now() - readInt(at) < 3_600_000
