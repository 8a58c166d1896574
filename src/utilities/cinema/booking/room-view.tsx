import { memo } from 'react'
import type { Place, SeatGroup } from './room-plan'
import { placeTypes } from './room-plan'
import { type SeatLook, SeatPicture } from './seat-picture'

interface RoomViewProps {
  plan: readonly (readonly Place[])[]
  chosen: readonly SeatGroup[]
  onTap: (group: SeatGroup) => void
}

/** All places of a room, the screen above them. */
export function RoomView({ plan, chosen, onTap }: RoomViewProps) {
  const columns = plan[0]?.length ?? 0
  return (
    <div
      className="grid"
      style={{
        gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))`,
        '--gap-x': `${30 / columns}px`,
        '--gap-y': `${30 / plan.length}px`,
        '--label': `${14 * Math.min(14 / columns, 1)}px`,
      }}
    >
      {plan.flatMap((places, row) =>
        places.map((place, column) => (
          <PlaceView
            // biome-ignore lint/suspicious/noArrayIndexKey: places stay where they are
            key={`${row} ${column}`}
            place={place}
            isChosen={place.group !== undefined && chosen.includes(place.group)}
            onTap={onTap}
          />
        )),
      )}
    </div>
  )
}

interface PlaceViewProps {
  place: Place
  isChosen: boolean
  onTap: (group: SeatGroup) => void
}

/** A tap draws only the seats that it changes. */
const PlaceView = memo(({ place: { seat, group }, isChosen, onTap }: PlaceViewProps) => {
  const { type = placeTypes.gap, code, data, status } = seat
  if (type === placeTypes.label) {
    return (
      <span className="flex aspect-square items-center justify-center text-(length:--label) text-utility-muted">
        {code}
      </span>
    )
  }
  if (type === placeTypes.entrance) return <Entrance />
  if (!group) return <span className="aspect-square" />

  const { clientMultipleSeatIndex: index = 1, clientMultipleSeatMax: size = 1 } = data ?? {}
  const look: SeatLook = isChosen ? 'chosen' : group.isFree ? 'free' : status === 1 ? 'taken' : 'closed'
  const picture = <SeatPicture {...{ type, look, index, size }} />
  // Without the grid, iOS counts the space around a seat twice.
  const room = `grid aspect-square min-h-0 grid-rows-1 py-(--gap-y) ${index === 1 ? 'pl-(--gap-x)' : ''} ${index === size ? 'pr-(--gap-x)' : ''}`
  if (!group.isFree) return <span className={room}>{picture}</span>
  return (
    <button
      type="button"
      aria-label={`Ghế ${code}`}
      aria-pressed={isChosen}
      onClick={() => onTap(group)}
      className={room}
    >
      {picture}
    </button>
  )
})

const Entrance = () => (
  <svg viewBox="0 0 20 20" className="aspect-square w-full p-2" role="img" aria-label="Lối vào">
    <path
      d="M8 3h8v14H8M3 10h8M8 7l3 3-3 3"
      fill="none"
      stroke="#9b9b9b"
      strokeWidth="1.5"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </svg>
)
