import { Cubit } from '@/platform/state/cubit'
import { withoutCodes } from './without-codes'

/** One call or request, and what became of it. */
export interface LogEntry {
  key: number
  kind: 'module calls host' | 'host calls module' | 'request'
  /** The method of a call, or of a request. */
  method: string
  /** The channel or the address. */
  to: string
  sent: unknown
  outcome?: Outcome & { milliseconds: number }
}

interface Outcome {
  label: string
  isFault?: boolean
  got?: unknown
}

export const log = new Cubit<readonly LogEntry[]>([])

/** Adds a line; call the answer when the outcome is known. */
export function logEntry(entry: Omit<LogEntry, 'key' | 'outcome'>): (outcome: Outcome) => void {
  const key = ++count
  const start = performance.now()
  log.update((entries) => [...entries.slice(-499), { ...entry, sent: withoutCodes(entry.sent), key }])
  return (outcome) => {
    const milliseconds = Math.round(performance.now() - start)
    log.update((entries) =>
      entries.map((other) =>
        other.key === key ? { ...other, outcome: { ...outcome, milliseconds } } : other,
      ),
    )
  }
}

let count = 0
