/*
 * Shows one tab's activities as a paged list over a `GameHistory` of its own, made from the tab's
 * parameters. A heading is drawn only where it differs from that of the item above, so a group
 * running on over two pages gets a single one. A tap on a status goes to `followStatus` together
 * with the history.
 */
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { GameSource } from '../pages'
import { followStatus } from './follow-status'
import { GameHistory } from './game-history'
import { RFGameActivityItem, RFGameActivityShimmers } from './rf-game-activity-item'
import { RFGameEmptyHistory } from './rf-game-empty-history'

/** The activities of one tab, in groups. */
export function RFGameHistoryTabView({ params, source }: { params: string; source: GameSource }) {
  const history = useOwnBloc(() => new GameHistory(source, params))
  // Undefined while there is no answer. `RFGameEmptyHistory` takes that, or an empty title, as a
  // failed load and offers a retry.
  const emptyHistory = useBloc(history, { select: ({ answer }) => answer?.emptyHistory })
  return (
    <PagedListView
      list={history}
      className="pb-[env(safe-area-inset-bottom)]"
      loading={<RFGameActivityShimmers count={10} />}
      failed={(retry) => <LoadingFailed image="img_chi1" onRetry={retry} />}
      empty={<RFGameEmptyHistory emptyHistory={emptyHistory} onRetry={() => void history.load()} />}
    >
      {({ heading, activity }, place, above) => (
        <>
          {heading !== above?.heading && (
            <h2 className={`bg-surface px-16 pt-12 pb-16 text-14 font-bold ${above ? 'mt-24' : ''}`}>
              {heading}
            </h2>
          )}
          <RFGameActivityItem
            {...{ activity, place }}
            onStatusTap={() => void followStatus(activity, history)}
          />
        </>
      )}
    </PagedListView>
  )
}
