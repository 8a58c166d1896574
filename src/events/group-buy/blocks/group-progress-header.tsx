/*
 * Shows the numbers, the time left and a bar for the group that the page is about.
 */
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import type { BlockProps } from '../block-view'
import { FillBar } from './fill-bar'
import { GroupClock } from './group-clock'

/** How full the page's group is, and how much time it has. */
export function GroupProgressHeader({ data }: BlockProps<'gb_attr_group'>) {
  const { joined, wanted, endsAt, totalTime } = data
  // A hook must run on every render, so a missing end becomes 0 here; the clock itself is then
  // left out below.
  const left = useCountdown(endsAt ?? 0)
  return (
    <section className="px-16 py-12">
      <div className="flex items-center justify-between">
        <p className="font-bold text-24">
          {joined}/{wanted}
        </p>
        {endsAt !== undefined && <GroupClock left={left} total={totalTime} isLarge />}
      </div>
      <FillBar joined={joined} wanted={wanted} className="mt-8 h-12" />
    </section>
  )
}
