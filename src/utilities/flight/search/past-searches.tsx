/*
 * Shows earlier flight searches as a sideways strip of cards and hands the tapped one to the
 * parent. The history comes from the flight configuration; a card draws the two airports, the day
 * or days, and the number of passengers. Saved fields may be absent, so the defaults on the way
 * down keep a sparse search drawable.
 */
import { Icon } from '@/common/ui/media/icon'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { CalendarDay } from '@/platform/format/calendar-day'
import type { DateTime } from '@/platform/format/date-time'
import { useBloc } from '@/platform/state/use-bloc'
import { flightConfig, type PastSearch } from '../flight-config'
import { fareTotal } from '../flight-search'

/** What the buyer has searched for before; a tap searches for it again. */
export function PastSearches({ onTap }: { onTap: (search: PastSearch) => void }) {
  // The selected history can be undefined, for instance while there is no configuration; the empty
  // object and the empty list then lead to the return below.
  const { title, data = [] } = useBloc(flightConfig, { select: (config) => config?.searchHistory }) ?? {}
  // Without searches the heading goes too, so no title stands over an empty strip.
  if (data.length === 0) return null
  return (
    <section className="pt-24">
      {title && <h2 className="px-16 pb-14 font-bold text-16 text-ink">{title}</h2>}
      <ScrollStrip label={title ?? 'Tìm kiếm gần đây'} hasThumb={false} className="flex gap-12 px-16">
        {data.map((search, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same search may come twice
          <li key={place} className="shrink-0">
            <BouncingButton
              scaleFactor={0.9}
              onPressed={() => onTap(search)}
              className="flex min-w-150 items-center gap-8 rounded-8 bg-white py-16 pr-8 pl-16 text-left text-12"
            >
              <Trip search={search} />
              <Icon name="chevronDown" className="size-20 -rotate-90 text-muted" />
            </BouncingButton>
          </li>
        ))}
      </ScrollStrip>
    </section>
  )
}

function Trip({ search }: { search: PastSearch }) {
  // Absent counts become 0, so fareTotal gets three numbers.
  const { adult = 0, child = 0, infant = 0, departureDate, returnDate } = search
  // Draws one end of the trip with its dot; the dotted line between the two ends belongs to the
  // span around them.
  const end = (name = '', code = '') => (
    <b className="relative block pl-14 text-ink before:absolute before:top-5 before:left-0 before:size-6 before:rounded-full before:bg-line-strong">
      {name} ({code})
    </b>
  )
  return (
    <span className="grow whitespace-nowrap text-body">
      <span className="relative block before:absolute before:inset-y-10 before:left-2 before:border-line-strong before:border-l-2 before:border-dotted">
        {end(search.fromLocationName, search.fromLocation)}
        <span className="block h-10" />
        {end(search.toLocationName, search.toLocation)}
      </span>
      <span className="mt-8 block">
        {[departureDate, returnDate].map(dayText).filter(Boolean).join(' - ')}
      </span>
      <span className="mt-4 block">{fareTotal({ adult, child, infant })} hành khách</span>
    </span>
  )
}

/**
 * An undefined date passes through and is filtered out before the join, so a one-way search reads
 * "05/03/2027" with no dash after it. The day is the one in Vietnam, whatever the device's time
 * zone.
 */
const dayText = (date: DateTime | undefined) => date && CalendarDay.inVietnam(date).format('dd/MM/yyyy')
