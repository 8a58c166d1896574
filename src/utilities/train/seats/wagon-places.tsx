/*
 * Draws one deck of a wagon, line by line, as equally wide cells. Each cell goes through `draw`,
 * which leaves spaces empty, makes plain pieces of walls and tables, and hands seats and berths to
 * `Place`. A place looks up its seat by number, and its look decides whether it can be tapped.
 * Nothing is stored here: taps go out through `onTap`, and the choice comes back in `chosen`.
 */
import { Fragment } from 'react'
import { formatCurrencyK } from '@/platform/format/money'
import type { Seat } from '../seat'
import { lookOf, seatLooks } from './seat-looks'
import type { Cell, WagonMap } from './wagon-map'

interface WagonPlacesProps {
  kind: WagonMap['kind']
  lines: WagonMap['decks'][number]
  /** By their numbers; what isn't there counts as sold. */
  seats: ReadonlyMap<number | undefined, Seat>
  /** Their numbers. */
  chosen: readonly (number | undefined)[]
  onTap: (seat: Seat) => void
}

/** One deck of a wagon from above. */
export function WagonPlaces({ kind, lines, seats, chosen, onTap }: WagonPlacesProps) {
  // `next` is the cell to the right, undefined at the end of a line. A joined piece reaches over
  // the gap of 10 with a margin of -10, so two tables side by side look like one.
  const draw = (cell: Cell, next: Cell | undefined) => {
    // Neighbours of a kind are one piece.
    const isJoined = next?.kind === cell.kind
    switch (cell.kind) {
      case 'space':
        return null
      case 'wall':
        return <div className={`h-1 bg-line ${isJoined ? '-mr-10' : ''}`} />
      case 'table':
        return <div className={`h-21 bg-[#eaeaea] ${isJoined ? '-mr-10 rounded-l-5' : 'rounded-r-5'}`} />
      // Only seats and berths are left here, which gives `Place` a cell that has a number.
      default:
        return (
          <Place
            cell={cell}
            seat={seats.get(cell.number)}
            isChosen={chosen.includes(cell.number)}
            onTap={onTap}
          />
        )
    }
  }
  return lines.map((line, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the lines of a wagon never move
    <Fragment key={at}>
      <div className="mb-8 flex h-45 items-center gap-10">
        {line.map((cell, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: nor do its places
          <div key={place} className="min-w-0 grow basis-0">
            {draw(cell, line[place + 1])}
          </div>
        ))}
      </div>
      {kind === 'berths' && at % 2 === 1 && (
        <p className="mb-15 border-line border-b pt-10 pb-15 text-10 text-utility-muted">
          KHOANG {(at + 1) / 2}
        </p>
      )}
    </Fragment>
  ))
}

interface PlaceProps {
  cell: Extract<Cell, { number: number }>
  seat: Seat | undefined
  isChosen: boolean
  onTap: (seat: Seat) => void
}

function Place({ cell, seat, isChosen, onTap }: PlaceProps) {
  const look = lookOf(seat?.status, isChosen)
  // Kept as a constant, this check also tells TypeScript that `looksForward` exists in the other
  // branch.
  const isBerth = cell.kind === 'berth'
  // The thick edge is the back of the seat: below when it looks forward, above when it looks the
  // other way.
  const shape = isBerth
    ? 'rounded-6 border-l-10'
    : cell.looksForward
      ? 'rounded-t-10 rounded-b-4 border-b-6'
      : 'rounded-t-4 rounded-b-10 border-t-6'
  // The look is compared by identity, so `lookOf` has to return the very object in `seatLooks`. A
  // chosen place stays enabled although its look is another, so that a second tap still reaches
  // `onTap`.
  return (
    <button
      type="button"
      aria-label={`${isBerth ? 'Giường' : 'Ghế'} ${cell.number}, ${look.caption.replace('\n', ' ')}`}
      aria-pressed={isChosen}
      disabled={look !== seatLooks.free && !isChosen}
      onClick={() => seat && onTap(seat)}
      className={`flex h-45 w-full flex-col items-center justify-center border-2 transition-transform enabled:active:scale-90 ${shape} ${look.className}`}
    >
      <span className="font-bold text-14 text-utility-ink leading-16">{cell.number}</span>
      {seat && seat.price > 0 && (
        <span className="text-10 text-utility-muted leading-12">{formatCurrencyK(seat.price)}</span>
      )}
    </button>
  )
}
