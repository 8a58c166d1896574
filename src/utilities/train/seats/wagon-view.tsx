/*
 * Shows the picker's current wagon: its description, a heading for tiers or decks, and its places.
 * The state holds the seats by wagon id, either as a map or as the word for loading or failure,
 * and the view settles these cases before it draws. The drawing joins two sources, the map from
 * the wagon's layout and the seats from the picker. Changes of deck and retries go back to the
 * picker, while a tapped seat goes to `onChoose`.
 */
import { useMemo } from 'react'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc } from '@/platform/state/use-bloc'
import type { Seat } from '../seat'
import type { SeatPicker } from './seat-picker'
import { wagonMap } from './wagon-map'
import { WagonPlaces } from './wagon-places'

interface WagonViewProps {
  picker: SeatPicker
  onChoose: (seat: Seat) => void
}

/** The wagon on show from above, with what can be had of it. */
export function WagonView({ picker, onChoose }: WagonViewProps) {
  const { wagon, deck, seats: known, chosen } = useBloc(picker)
  // Hooks have to run in the same order at each render, so this stands before the early returns
  // and accepts a missing wagon. The layout is parsed again only when the wagon changes.
  const map = useMemo(() => wagonMap(wagon?.layout), [wagon])
  const seats = known.get(wagon?.id)
  // Has to come first: without a wagon there are no seats either, and the page would show the
  // loading indicator for good.
  if (!wagon) return <p className="p-24 text-center text-14 text-muted">Tàu này không còn toa nào để chọn</p>
  // No entry yet counts as loading, so no empty wagon flashes up before the request is noted.
  if (seats === undefined || seats === 'loading') return <LoadingIndicator height={500} />
  // The retry is the same call that a tap in the wagon list makes.
  if (seats === 'failed') {
    return (
      <div className="flex h-500 flex-col justify-center">
        <ErrorLoadingPage onRetry={() => picker.showWagon(wagon)} />
      </div>
    )
  }

  // Without a map, or without such a deck, there are no lines; the description is still shown.
  const lines = map?.decks[deck] ?? []
  // In a berth wagon the columns are the tiers, so a first line of three cells gives the headings
  // 1 to 3.
  const isSleeper = map?.kind === 'berths'
  // The chosen places are narrowed to this wagon before only their numbers are passed on, because
  // the same number may stand in another wagon.
  return (
    <div>
      <h2 className="py-15 text-center font-bold text-14 text-utility-ink">{wagon.description}</h2>
      <hr className="h-1 border-0 bg-line" />
      {isSleeper && (
        <div className="mx-16 flex gap-10 border-line border-b py-8 text-14 text-utility-muted">
          {lines[0]?.map((_, tier) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: tiers have no other name
            <span key={tier} className="grow basis-0 text-center">
              Tầng {tier + 1}
            </span>
          ))}
        </div>
      )}
      {!isSleeper && map && map.decks.length > 1 && (
        <Decks count={map.decks.length} current={deck} onShow={(deck) => picker.showDeck(deck)} />
      )}
      <div className="p-16">
        {map && (
          <WagonPlaces
            kind={map.kind}
            lines={lines}
            seats={seats}
            chosen={chosen.filter((taken) => taken.wagon.id === wagon.id).map(({ seat }) => seat.number)}
            onTap={onChoose}
          />
        )}
      </div>
    </div>
  )
}

interface DecksProps {
  count: number
  current: number
  onShow: (deck: number) => void
}

/** The deck on show stands in the middle, its neighbours beside it. */
function Decks({ count, current, onShow }: DecksProps) {
  // Decks count from 0 and are shown from 1. With two decks and the first on show, the left side
  // gets an empty span, which keeps the middle column in place, and the right side offers deck 2.
  const neighbour = (deck: number) =>
    deck >= 0 && deck < count ? (
      <button
        type="button"
        onClick={() => onShow(deck)}
        className={`flex items-center gap-2 py-8 text-utility-muted ${deck < current ? 'flex-row-reverse' : ''}`}
      >
        Tầng {deck + 1}
        <span className={deck < current ? '-scale-x-100' : ''}>
          <ActionArrow size={14} />
        </span>
      </button>
    ) : (
      <span />
    )
  return (
    <div className="grid grid-cols-[70px_1fr_70px] items-center border-line border-b px-10 text-14">
      {neighbour(current - 1)}
      <span aria-current="true" className="text-center font-bold text-utility-ink">
        Tầng {current + 1}
      </span>
      {neighbour(current + 1)}
    </div>
  )
}
