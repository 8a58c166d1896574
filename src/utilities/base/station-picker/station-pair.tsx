import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { exchanged, type TripEnd, type TripStations } from './station-choice'
import { StationField } from './station-field'
import type { StationKind } from './station-kind'

/** "Điểm đi" and "Chọn điểm đi": how an end is called, and what stands there while it is empty. */
export type StationWords = Readonly<Record<TripEnd, { title: string; hint: string }>>

interface StationPairProps<S> extends TripStations<S> {
  kind: StationKind<S>
  words: StationWords
  onTap: (end: TripEnd) => void
  /** Without it the ends can't be exchanged. */
  onSwap?: ((stations: TripStations<S>) => void) | undefined
  isEnabled?: boolean
  /** The end that is being picked, with what is typed there. */
  search?: { picking: TripEnd; typed: string; onType: (text: string) => void }
  nameClassName?: string
  subNameClassName?: string
  /** More space above the second line. */
  nameAndSubnameMargin?: number
  hasPadding?: boolean
}

/** Where a trip begins and ends, side by side, with a button that exchanges the two. */
export function StationPair<S>({
  kind,
  words,
  start,
  end,
  onTap,
  onSwap,
  isEnabled = true,
  search,
  hasPadding,
  ...look
}: StationPairProps<S>) {
  const field = (at: TripEnd, station: S | undefined) => {
    const isPicked = search?.picking === at
    const shown = (
      <StationField
        {...look}
        {...words[at]}
        side={at === 'start' ? 'left' : 'right'}
        station={station && { name: kind.pickerName(station), subName: kind.pickerSubName(station) }}
        hasPadding={hasPadding}
        search={isPicked ? search : undefined}
      />
    )
    if (isPicked) return <div>{shown}</div>
    return (
      <button
        type="button"
        disabled={!isEnabled}
        onClick={() => onTap(at)}
        className="min-w-0 disabled:opacity-40"
      >
        {shown}
      </button>
    )
  }
  return (
    <div className="relative grid grid-cols-2 [&>:nth-child(2)]:border-l [&>:nth-child(2)]:border-line">
      {field('start', start)}
      {field('end', end)}
      {isEnabled && onSwap && (
        <BouncingButton
          label="Đổi chiều"
          scaleFactor={0.9}
          onPressed={() => {
            const swapped = exchanged({ start, end, picking: 'start' })
            onSwap({ start: swapped.start, end: swapped.end })
          }}
          className="absolute inset-0 m-auto size-32 rounded-full border border-line bg-white"
        >
          <SwapSign />
        </BouncingButton>
      )}
    </div>
  )
}

const SwapSign = () => (
  <svg
    viewBox="0 0 24 24"
    className="m-auto size-16 text-utility-red"
    fill="none"
    stroke="currentColor"
    strokeWidth="2"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M4 8.5h15M15 4.5l4 4-4 4M20 15.5H5M9 11.5l-4 4 4 4" />
  </svg>
)
