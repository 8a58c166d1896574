/*
 * Shows where a trip's passengers get on and off, as two lists behind a small tab bar. Both come
 * from the trip's seat map, which is loaded once, so switching between them asks for nothing.
 */
import { TabBar } from '@/common/ui/frame/tab-bar'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { FadeScaleIn } from '@/common/ui/kit/fade-scale-in'
import { hoursAndMinutes } from '@/platform/format/time-texts'
import { useBloc } from '@/platform/state/use-bloc'
import { fetchSeatMap } from '../buses-api'
import type { SeatMap } from '../seat-map'
import { LoadedTab } from './loaded-tab'
import { Waiting } from './waiting'

/** Where the coach and its shuttles stop. */
export const Points = ({ tripCode }: { tripCode: string }) => (
  <LoadedTab
    fetch={() => fetchSeatMap(tripCode)}
    isEmpty={(map) => pointsOf(map).every((points) => points.length === 0)}
  >
    {(map) => <PointLists map={map} />}
  </LoadedTab>
)

/**
 * Place 0 is for getting on and place 1 for getting off, the order of the tab labels below. The
 * coach's own stops come before those of its shuttles.
 */
const pointsOf = ({ pickupPoints, pickupTransfers, dropOffPoints, dropOffTransfers }: SeatMap) => [
  [...pickupPoints, ...pickupTransfers],
  [...dropOffPoints, ...dropOffTransfers],
]

/**
 * A component of its own, because its hooks can't be called in the function given to `LoadedTab`,
 * which runs only once there is a good answer.
 */
function PointLists({ map }: { map: SeatMap }) {
  const tabs = useTabs(2)
  const { index } = useBloc(tabs)
  const points = pointsOf(map)[index] ?? []
  // One list may be empty while the other isn't, hence a second waiting note here; both being
  // empty was caught before. The key on the list makes it anew at a switch, so its lines fade in
  // again.
  return (
    <>
      {map.note && <p className="whitespace-pre-line px-16 pt-12 text-12 italic">{map.note}</p>}
      <TabBar
        controller={tabs}
        className="h-44 border-line border-b"
        tabClassName="text-muted aria-selected:font-medium aria-selected:text-utility-ink"
        indicator={<span className="absolute inset-x-0 bottom-0 h-1 bg-brand" />}
      >
        {['Điểm đón', 'Điểm trả']}
      </TabBar>
      {points.length === 0 && <Waiting />}
      <ul key={index} className="px-16 py-8">
        {points.map(({ time, name }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: points of both kinds may share their ids
          <li key={place} className="py-6">
            <FadeScaleIn>
              {time && <b>{hoursAndMinutes(time)}</b>} • {name}
            </FadeScaleIn>
          </li>
        ))}
      </ul>
    </>
  )
}
