/*
 * Shows the newest rewards as a chart with up to three rows below it, and a button for the rest.
 * The rows lead: if their list fails or is empty, the chart isn't drawn either. A failed chart, in
 * turn, only puts a retry in its own place and leaves the rows alone.
 */
import { FailedPage } from '@/common/ui/frame/awesome-list-view'
import { Divider } from '@/common/ui/kit/divider'
import { useBloc } from '@/platform/state/use-bloc'
import { ListHeading } from '../list-heading'
import type { NewestRewards } from '../partner-lists'
import { RewardChart } from './reward-chart'
import { RewardRow } from './reward-row'

interface NewestRewardsBlockProps {
  recent: NewestRewards
  chart: NewestRewards
  /** There is nothing else on the page that the heading could stand for. */
  isAlone: boolean
  onOpen: (id: string) => void
  onShowAll: () => void
}

/** The last periods, as a chart and by themselves. */
export function NewestRewardsBlock({ recent, chart, isAlone, onOpen, onShowAll }: NewestRewardsBlockProps) {
  const { status, items } = useBloc(recent)
  const inChart = useBloc(chart)
  const heading = <ListHeading title="Lịch sử nhận thưởng" />
  if (status === 'failed')
    return (
      <>
        {heading}
        <FailedPage onRetry={() => void recent.load()} />
      </>
    )
  // Also holds while the first load is still running, when there is nothing to draw yet. The
  // heading then appears only if the caller says that the block is alone; otherwise false renders
  // nothing.
  if (items.length === 0) return isAlone && heading
  // With exactly three rewards all are in sight and the button is left out; from the fourth on it
  // appears.
  return (
    <section>
      {heading}
      {inChart.status === 'failed' && <FailedPage onRetry={() => void chart.load()} />}
      {inChart.items.length > 0 && <RewardChart rewards={inChart.items} />}
      <ul className="divide-y divide-line border-t border-line">
        {items.slice(0, 3).map((reward, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: periods without a reward have no id
          <li key={place}>
            <RewardRow reward={reward} onTap={onOpen} />
          </li>
        ))}
      </ul>
      {items.length > 3 && (
        <button
          type="button"
          onClick={onShowAll}
          className="h-44 w-full border-t border-line bg-white text-info"
        >
          Xem tất cả
        </button>
      )}
      <Divider size="HorizontalFilled" />
    </section>
  )
}
