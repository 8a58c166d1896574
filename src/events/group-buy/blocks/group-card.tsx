/*
 * Draws one group as a single large button that opens the group's link. The countdown decides
 * between a running clock and a line that the time is up, and the bar shows how many of the wanted
 * people have joined: 3 of 5 fill 60% of it.
 */
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { router } from '@/platform/navigation/router'
import type { Group } from '../group-records'
import { FillBar } from './fill-bar'
import { GroupClock } from './group-clock'
import { Portrait, person } from './portrait'

/** A group that can be looked at or joined. */
export function GroupCard({ group }: { group: Group }) {
  // Without an invitation the badge is made invisible, not left out. It keeps its room, so the bar
  // is no wider than on an invited card.
  const { name, ownerAvatar, isOwner, isInvited, joined, wanted, totalTime } = group
  // A group without an end counts down to 0, a moment long past, and so is shown as out of time.
  const left = useCountdown(group.endsAt ?? 0)
  return (
    <button
      type="button"
      className="flex w-full items-center gap-12 rounded-8 bg-white p-12 text-left shadow-[0_1px_8px_#0000001f] active:bg-surface"
      onClick={() => router.showDelay(group.link)}
    >
      <Portrait url={ownerAvatar} size={54} mark={isOwner ? 'owner' : undefined} />
      <span className="min-w-0 grow">
        <span className="flex flex-wrap items-center justify-between gap-x-8">
          <span className="truncate font-bold">{name}</span>
          {left > 0 ? (
            <GroupClock left={left} total={totalTime} />
          ) : (
            <span className="shrink-0 text-12 text-warning">Nhóm đã hết giờ</span>
          )}
        </span>
        <span className="mt-8 flex items-end justify-between gap-28">
          <span className="grow">
            {joined}/{wanted} người
            <FillBar joined={joined} wanted={wanted} className="mt-4 h-4" />
          </span>
          <span
            className={`flex h-24 shrink-0 items-center gap-4 rounded-12 bg-[#ecebf7] px-8 font-medium text-12 text-[#6258bc] ${isInvited ? '' : 'invisible'}`}
          >
            <svg viewBox="0 0 24 24" className="size-12" fill="currentColor" aria-hidden="true">
              <path d={person} />
            </svg>
            Được mời
          </span>
        </span>
      </span>
    </button>
  )
}
