import { useEffect, useRef } from 'react'
import { BrandSpinner } from '@/common/ui/kit/brand-spinner'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { usePaging } from '@/common/ui/scroll/use-paging'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { GameSource } from '../pages'
import { followStatus } from './follow-status'
import type { RFGameHistoryEntity } from './history-entity'
import { RFGameActivities, RFGameActivityShimmers } from './rf-game-activity-item'
import { RFGameEmptyHistory } from './rf-game-empty-history'
import { RFGameHistoryTabViewBloc } from './rf-game-history-tab-view-bloc'

/** The activities of one tab, in groups. */
export function RFGameHistoryTabView({ params, source }: { params: string; source: GameSource }) {
  const bloc = useOwnBloc(() => new RFGameHistoryTabViewBloc(source))
  const refresh = () => bloc.refresh(params)
  useEffect(() => void bloc.refresh(params), [bloc, params])
  const state = useBloc(bloc)

  if (state.kind === 'RFGameHistoryTabViewInitial') return <RFGameActivityShimmers count={10} />
  return (
    <Scroller className="pb-[env(safe-area-inset-bottom)]">
      <RefreshIndicator onRefresh={refresh} />
      {state.kind === 'RFGameHistoryTabViewLoadFailure' ? (
        <RFGameEmptyHistory emptyHistory={state.emptyHistory} onRetry={() => void refresh()} />
      ) : (
        <>
          {state.histories.map((history) => (
            <RFGameHistoryItem key={history.title} history={history} bloc={bloc} />
          ))}
          {!state.hasReachedMax && <NextPage onLoad={() => bloc.loadMore()} />}
        </>
      )}
    </Scroller>
  )
}

interface RFGameHistoryItemProps {
  history: RFGameHistoryEntity
  bloc: RFGameHistoryTabViewBloc
}

const RFGameHistoryItem = ({ history: { title, activities }, bloc }: RFGameHistoryItemProps) => (
  <section className="mb-24">
    <h2 className="bg-surface px-16 pt-12 pb-16 text-14 font-bold">{title}</h2>
    <RFGameActivities activities={activities} onStatusTap={(activity) => void followStatus(activity, bloc)} />
  </section>
)

function NextPage({ onLoad }: { onLoad: () => Promise<unknown> }) {
  const end = useRef<HTMLDivElement>(null)
  usePaging(end, onLoad)
  return (
    <div ref={end} className="flex justify-center p-16">
      <BrandSpinner />
    </div>
  )
}
