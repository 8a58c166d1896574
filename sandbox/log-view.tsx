/*
 * Draws the shared log as lines that open to their payloads. `LogView` follows `log` and filters
 * it for display only, whereas Clear empties the log itself. An entry comes first without an
 * outcome and is replaced by one that has it; the key stays the same, so a line that is open stays
 * open when its answer arrives.
 */
import { memo, useState } from 'react'
import { useBloc } from '@/platform/state/use-bloc'
import { type LogEntry, log } from './log'

/** Host calls and requests in their order; a line opens to what was sent and answered. */
export function LogView() {
  const entries = useBloc(log)
  const [shown, setShown] = useState<'all' | 'calls' | 'requests'>('all')
  // Compares two booleans: under `requests` both must be true, under `calls` both false. Calls in
  // either direction therefore count as calls.
  const lines = entries.filter(
    ({ kind }) => shown === 'all' || (kind === 'request') === (shown === 'requests'),
  )

  return (
    <aside className="flex w-420 shrink-0 flex-col border-l border-line bg-white max-md:hidden">
      <header className="flex h-48 shrink-0 items-center gap-16 border-b border-line px-16">
        {(['all', 'calls', 'requests'] as const).map((kind) => (
          <button
            key={kind}
            type="button"
            aria-pressed={shown === kind}
            className="h-48 border-b-2 border-transparent text-muted capitalize aria-pressed:border-brand aria-pressed:font-medium aria-pressed:text-ink"
            onClick={() => setShown(kind)}
          >
            {kind}
          </button>
        ))}
        <button type="button" className="ml-auto text-muted hover:text-ink" onClick={() => log.update([])}>
          Clear
        </button>
      </header>
      {/* Laid out from below, the list stays at its newest line. */}
      <div className="flex min-h-0 grow flex-col-reverse overflow-auto">
        <ol aria-label="Log" className="mb-auto">
          {lines.map((entry) => (
            <Line key={entry.key} entry={entry} />
          ))}
        </ol>
      </div>
    </aside>
  )
}

/**
 * `memo` redraws a line only when its entry is another object. An entry changed in place would
 * keep showing `…`, so outcomes have to arrive in a new one. A line that the filter hides is
 * unmounted and comes back closed.
 */
const Line = memo(function Line({ entry }: { entry: LogEntry }) {
  const [isOpen, setIsOpen] = useState(false)
  const { kind, method, to, sent, outcome } = entry
  return (
    <li className="border-b border-line">
      <button
        type="button"
        aria-expanded={isOpen}
        className="flex w-full items-baseline gap-8 px-16 py-8 text-left hover:bg-surface"
        onClick={() => setIsOpen(!isOpen)}
      >
        <span title={kind} className="w-14 shrink-0 text-muted">
          {marks[kind]}
        </span>
        <span className="min-w-0 grow">
          <span className="font-medium text-ink">{method}</span>{' '}
          <span className="text-12 break-all text-muted">{to}</span>
        </span>
        <span className={`shrink-0 text-12 ${outcome?.isFault ? 'font-medium text-primary' : 'text-muted'}`}>
          {outcome ? `${outcome.label} · ${outcome.milliseconds} ms` : '…'}
        </span>
      </button>
      {isOpen && (
        <div className="flex flex-col gap-8 px-16 pb-12">
          <Content title="Sent" value={sent} />
          <Content title="Answered" value={outcome?.got} />
        </div>
      )}
    </li>
  )
})

/**
 * The record must cover every kind, so a new kind doesn't compile until it has a mark here.
 */
const marks: Record<LogEntry['kind'], string> = {
  'module calls host': '→',
  'host calls module': '←',
  request: '↗',
}

function Content({ title, value }: { title: string; value: unknown }) {
  // An answer of null looks the same as none at all; `false`, 0 and an empty string still get
  // their block.
  if (value === undefined || value === null) return null
  return (
    <div>
      <p className="text-12 text-muted">{title}</p>
      <pre className="max-h-400 overflow-auto rounded-4 bg-surface p-8 font-mono text-11 leading-16 break-all whitespace-pre-wrap">
        {typeof value === 'string' ? value : JSON.stringify(value, withWholeNumbers, 2)}
      </pre>
    </div>
  )
}

/**
 * `JSON.stringify` throws on a bigint, which would break the drawing of the line. As its replacer,
 * this turns 12n into the string "12".
 */
const withWholeNumbers = (_: string, value: unknown) => (typeof value === 'bigint' ? String(value) : value)
