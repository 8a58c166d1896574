import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { openPage } from '@/grocery/base/grocery-pages'
import { useBloc } from '@/platform/state/use-bloc'
import { followStatus } from '../history/follow-status'
import type { GameHistory } from '../history/game-history'
import { RFGameActivityItem, RFGameActivityShimmers } from '../history/rf-game-activity-item'
import { RFGameEmptyHistory } from '../history/rf-game-empty-history'
import type { GameSource } from '../pages'

interface RFGameLandingPageActivitiesProps {
  history: GameHistory
  source: GameSource
}

/** The latest activities, and the way to all of them. */
export function RFGameLandingPageActivities({ history, source }: RFGameLandingPageActivitiesProps) {
  const { status, items, answer } = useBloc(history)
  const showAll = () => {
    history.track('view_history_all')
    void openPage('ogReferralGameHistoryPage', source)
  }
  if (status === 'loading') return <RFGameActivityShimmers count={4} />
  if (items.length === 0) {
    const emptyHistory = answer?.emptyHistory
    return (
      <>
        <RFGameEmptyHistory emptyHistory={emptyHistory} onRetry={() => void history.load()} />
        {emptyHistory?.title && emptyHistory.action.label && (
          <ViewMoreButton label={emptyHistory.action.label} onTap={showAll} />
        )}
      </>
    )
  }
  return (
    <>
      <ul>
        {items
          .filter(({ heading }) => heading === items[0]?.heading)
          .map(({ activity }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a friend may come twice
            <li key={place}>
              <RFGameActivityItem
                {...{ activity, place }}
                onStatusTap={() => void followStatus(activity, history)}
              />
            </li>
          ))}
      </ul>
      <ViewMoreButton label="Xem tất cả" onTap={showAll} />
    </>
  )
}

const ViewMoreButton = ({ label, onTap }: { label: string; onTap: () => void }) => (
  <button
    type="button"
    onClick={onTap}
    className="mx-auto my-8 flex items-center gap-6 p-8 text-12 font-bold text-info"
  >
    {label}
    <ZVResourceImage image="icon24_chevron_right" width={12} height={12} iconColor="currentColor" />
  </button>
)
