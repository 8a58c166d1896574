import { useEffect, useState } from 'react'
import { SelectedTabShape } from '@/grocery/base/ui/selected-tab-shape'
import { useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { type RFGameRule, TabType } from '../game-records'
import { GameHistory } from '../history/game-history'
import type { GameSource } from '../pages'
import type { RFGameLandingPageData } from './landing-page-data'
import { RFGameGuideLine } from './rf-game-guide-line'
import { RFGameLandingPageActivities } from './rf-game-landing-page-activities'

interface RFGameLandingPageGuidelineProps {
  data: Pick<RFGameLandingPageData, 'tabs' | 'guidelines'>
  /** Changes with every answer. */
  load: number
  source: GameSource
  onShowRule: (rule: RFGameRule) => void
}

/** How the game goes, and what has come of it: the latter comes to the front as soon as there is something. */
export function RFGameLandingPageGuideline({
  data: { tabs, guidelines },
  load,
  source,
  onShowRule,
}: RFGameLandingPageGuidelineProps) {
  const history = useOwnBloc(() => new GameHistory(source))
  const [selected, setSelected] = useState(0)
  const activitiesTab = tabs.findIndex(({ type }) => type === TabType.activities)
  const params = tabs[activitiesTab]?.params
  const select = (tab: number) => {
    if (tab === selected) return
    setSelected(tab)
    if (tab === activitiesTab) history.track('view_history')
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: every answer may bring others
  useEffect(() => {
    if (params === undefined) return
    void (params === history.state.filter ? history.refresh() : history.load(params))
  }, [history, params, load])
  useBlocListener(history, ({ items }) => {
    if (items.length > 0) select(activitiesTab)
  })

  if (tabs.length === 0) return null
  const type = tabs[selected]?.type
  return (
    <section className="relative mx-12 mt-54">
      <div className="absolute inset-x-0 top-9 bottom-0 rounded-8 border border-white/50 bg-linear-to-b from-[#ffefcd] to-[#fdfbf0]" />
      <div role="tablist" className="relative flex h-47">
        {tabs.map(({ label }, place) => (
          <button
            // biome-ignore lint/suspicious/noArrayIndexKey: tabs are known by their place
            key={place}
            type="button"
            role="tab"
            aria-selected={place === selected}
            onClick={() => select(place)}
            className="relative min-w-0 flex-1 px-4 pt-9 text-muted aria-selected:text-16 aria-selected:font-bold aria-selected:text-ink"
          >
            {place === selected && (
              <SelectedTabShape
                isFirst={place === 0}
                className={`absolute top-0 -bottom-8 ${place === 0 ? 'left-0' : '-left-16'} ${place === tabs.length - 1 ? 'right-0' : '-right-16'}`}
              />
            )}
            <span className="relative block truncate">{label}</span>
          </button>
        ))}
      </div>
      <div
        role="tabpanel"
        className="relative min-h-[calc((100vw-24px)*331/351)] overflow-hidden rounded-8 bg-white py-4"
      >
        {type === TabType.guide && <RFGameGuideLine steps={guidelines} onShowRule={onShowRule} />}
        {type === TabType.activities && <RFGameLandingPageActivities {...{ history, source }} />}
      </div>
    </section>
  )
}
