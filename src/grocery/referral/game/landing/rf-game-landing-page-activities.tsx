import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { openPage } from '@/grocery/base/grocery-pages'
import { useBloc } from '@/platform/state/use-bloc'
import { followStatus } from '../history/follow-status'
import { RFGameActivities, RFGameActivityShimmers } from '../history/rf-game-activity-item'
import { RFGameEmptyHistory } from '../history/rf-game-empty-history'
import type { RFGameHistoryTabViewBloc } from '../history/rf-game-history-tab-view-bloc'
import type { GameSource } from '../pages'

interface RFGameLandingPageActivitiesProps {
  bloc: RFGameHistoryTabViewBloc
  source: GameSource
  onRetry: () => void
}

/** The latest activities, and the way to all of them. */
export function RFGameLandingPageActivities({ bloc, source, onRetry }: RFGameLandingPageActivitiesProps) {
  const state = useBloc(bloc)
  const showAll = () => {
    bloc.track('view_history_all')
    void openPage('ogReferralGameHistoryPage', source)
  }
  if (state.kind === 'RFGameHistoryTabViewInitial') return <RFGameActivityShimmers count={4} />
  if (state.kind === 'RFGameHistoryTabViewLoadFailure') {
    const { emptyHistory } = state
    return (
      <>
        <RFGameEmptyHistory emptyHistory={emptyHistory} onRetry={onRetry} />
        {emptyHistory?.title && emptyHistory.action.label && (
          <ViewMoreButton label={emptyHistory.action.label} onTap={showAll} />
        )}
      </>
    )
  }
  return (
    <>
      <RFGameActivities
        activities={state.histories[0]?.activities ?? []}
        onStatusTap={(activity) => void followStatus(activity, bloc)}
      />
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
