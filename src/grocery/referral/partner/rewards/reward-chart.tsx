/*
 * Turns up to five rewards into a bar chart with scale lines, period labels and a legend of
 * colours. The amounts are first cut to thousands, then chartScale finds the top and the lines for
 * them, and one function turns both lines and bars into percentages of that top.
 */
import { formatCurrency } from '@/platform/format/money'
import type { Reward } from '../partner-api'
import { rewardColourOf, rewardColours } from '../statuses'
import { chartScale } from './chart-scale'

/** The newest rewards as bars, in thousands of đồng. The service sends the newest first. */
export function RewardChart({ rewards }: { rewards: readonly Reward[] }) {
  // Cutting comes before reversing: that keeps the five newest and puts the oldest of them on the
  // left. An amount of 1,240,000 becomes 1240. A period without an id counts as 0 and has no
  // colour, but it keeps its place and its label.
  const bars = rewards
    .slice(0, 5)
    .reverse()
    .map((reward) => ({
      period: reward.period,
      colour: rewardColourOf(reward),
      value: reward.id === '' ? 0 : Math.round(reward.amount / 1000),
    }))
  // The top is never 0, even without bars, so the division below is always defined.
  const { top, steps } = chartScale(bars.map(({ value }) => value))
  // With 1240 as the highest value the top is 1550, so that bar takes 80% and the line at 500
  // stands at about 32%. Lines and bars agree because both are measured over the same 210 pixels:
  // the 250 of the chart less the 40 kept for the labels.
  const heightOf = (value: number) => `${(value / top) * 100}%`
  return (
    <figure className="bg-white px-16 pb-16">
      <p className="py-8 text-right text-12 text-muted">Đơn vị tính: 1,000đ</p>
      <div className="relative" style={{ height: 250 }}>
        <div className="absolute inset-x-0 top-0" style={{ bottom: 40 }} aria-hidden="true">
          {steps.map((step) => (
            <div
              key={step}
              className="absolute inset-x-0 flex h-0 items-center gap-8 text-12 text-muted"
              style={{ bottom: heightOf(step) }}
            >
              <span className="w-40 shrink-0 text-right">{formatCurrency(step)}</span>
              <span className="h-1 grow bg-line" />
            </div>
          ))}
        </div>
        <ol className="absolute inset-y-0 right-0 flex" style={{ left: 48 }}>
          {bars.map(({ period, colour, value }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a bar belongs to its place
            <li key={place} className="flex min-w-0 flex-1 flex-col">
              <span className="flex grow flex-col items-center justify-end">
                {value > 0 && <b className="text-muted">{formatCurrency(value)}</b>}
                <span
                  className="w-36 max-w-full shrink-0"
                  style={{
                    height: heightOf(value),
                    background: colour && `linear-gradient(${colour.color}, ${colour.fadesTo})`,
                  }}
                />
              </span>
              <span
                className="shrink-0 pt-4 text-center text-12 whitespace-pre-line text-muted max-[350px]:text-10"
                style={{ height: 40 }}
              >
                {`Tháng\n${period}`}
              </span>
            </li>
          ))}
        </ol>
      </div>
      <ul className="flex flex-wrap justify-center gap-12 py-12 text-12 text-body">
        {Object.values(rewardColours).map(({ title, color }) => (
          <li key={title} className="flex items-center gap-4">
            <span className="size-12" style={{ background: color }} />
            {title}
          </li>
        ))}
      </ul>
      <figcaption className="border-t border-line pt-12 text-center text-body">
        Thống kê lịch sử nhận thưởng
      </figcaption>
    </figure>
  )
}
