/*
 * Shows an operator's scores and, below them, its reviews with buttons to filter them by stars.
 * The scores are loaded first, and their counts label the buttons. The reviews live in a `Reviews`
 * that holds the choice on show and the one still loading, so a tapped button lights up at once
 * while the old list stays, dimmed, until the new one has come.
 */
import { useEffect, useRef } from 'react'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { Avatar } from '@/common/ui/kit/avatar'
import { FadeScaleIn } from '@/common/ui/kit/fade-scale-in'
import { RoundedLinearProgressIndicator } from '@/common/ui/kit/rounded-linear-progress-indicator'
import { StarRating } from '@/common/ui/kit/star-rating'
import { elasticOutBy } from '@/common/ui/motion/elastic-out'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { showToast } from '@/common/ui/toast/show-toast'
import { timeSince } from '@/platform/format/time-texts'
import { decimalText } from '@/platform/json/text-form'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { LoadedTab } from './loaded-tab'
import { fetchScores, type OperatorScores, type Review } from './operator-api'
import { Reviews, type Stars } from './reviews'

export const ReviewsTab = ({ companyId }: { companyId: number }) => (
  <LoadedTab fetch={() => fetchScores(companyId)}>
    {(scores) => (
      <>
        <Scores scores={scores} />
        <ReviewLists companyId={companyId} counts={scores.reviews} />
      </>
    )}
  </LoadedTab>
)

function Scores({ scores: { overall, criteria } }: { scores: OperatorScores }) {
  // Missing stars are drawn as 0. The time of the animation grows with the rating: 4 stars take
  // 1000 ms, 4.5 take 1125 ms and none take no time.
  const { stars = 0, count } = overall
  return (
    <section className="p-16">
      <div className="flex items-center justify-between">
        <StarRating
          rating={stars}
          maxRating={5}
          starSize={20}
          showMaxRating
          labelStyle="rounded-4 bg-[#14babd] font-bold text-14 text-white"
          duration={Math.trunc(250 * stars)}
        />
        {count} đánh giá
      </div>
      <dl className="mt-12 grid grid-cols-2 gap-x-24 gap-y-8 text-12">
        {criteria.map(({ label, stars }) => (
          <div key={label}>
            <dt className="mb-4">{label}</dt>
            <dd className="flex items-center gap-8">
              <ScoreBar share={Math.min((stars ?? 0) / 5, 1)} />
              {stars !== undefined && decimalText(stars)}
            </dd>
          </div>
        ))}
      </dl>
    </section>
  )
}

/** Springs up to its value. */
function ScoreBar({ share }: { share: number }) {
  const bar = useRef<HTMLDivElement>(null)
  // Runs again when the share changes: 4.5 of 5 stars is a share of 0.9 and springs from 0 to 90
  // %. The animation has no fill mode, so when it ends the element's own width holds again.
  useEffect(() => {
    const filled = bar.current?.querySelector('div > div')
    filled?.animate([{ width: 0 }, { width: `${share * 100}%` }], {
      duration: 1200,
      easing: elasticOutBy(0.9),
    })
  }, [share])
  return (
    <div ref={bar} className="grow">
      <RoundedLinearProgressIndicator value={share} />
    </div>
  )
}

/**
 * In the order of the buttons; undefined stands for reviews with any stars.
 */
const choices: readonly Stars[] = [undefined, 5, 4, 3, 2, 1]

function ReviewLists({ companyId, counts }: { companyId: number; counts: ReadonlyMap<string, number> }) {
  const reviews = useOwnBloc(() => new Reviews(companyId))
  const { list, stars, all, coming } = useBloc(reviews)
  // Listens to the unfiltered list too, whichever is on show, because the total on the first
  // button comes from it.
  const { answer } = useBloc(all)
  // The newest page of the unfiltered list knows better than the scores, which were loaded once
  // before: if that page says 12 and the scores said 10, the button shows 12.
  const total = answer?.total ?? counts.get('total') ?? 0
  // `coming` is an object because its stars may be undefined, the choice of all. With 5 on show
  // and all just chosen, this gives undefined and lights the first button; `coming?.stars ??
  // stars` would give 5.
  const chosen = (coming ?? { stars }).stars
  // False means that this choice was still the newest and its load failed, so only then is there a
  // toast. A choice overtaken by a later one answers true and stays silent.
  const choose = async (stars: Stars) => {
    if (!(await reviews.show(stars))) showToast('Không tải được dữ liệu.', { status: 'warning' })
  }
  // The list view is keyed by the stars on show, not by those chosen, so it is replaced when the
  // new reviews are there and not at the tap. 0 stands for all, which can't clash with 1 to 5.
  return (
    <>
      <ul
        aria-label="Lọc đánh giá"
        className="flex gap-8 overflow-x-auto overscroll-x-contain bg-surface px-16 py-8 [scrollbar-width:none]"
      >
        {choices.map((stars) => (
          <li key={stars ?? 0}>
            <button
              type="button"
              aria-pressed={chosen === stars}
              onClick={() => void choose(stars)}
              className="h-32 whitespace-nowrap rounded-full border border-line-strong bg-white px-12 text-12 text-muted aria-pressed:border-brand aria-pressed:bg-brand-tint aria-pressed:text-brand"
            >
              {stars === undefined ? `Tất cả (${total})` : `${stars} sao (${counts.get(String(stars)) ?? 0})`}
            </button>
          </li>
        ))}
      </ul>
      <div aria-busy={coming !== undefined} className={coming ? 'opacity-60' : ''}>
        <PagedListView
          key={stars ?? 0}
          list={list}
          onRefresh={null}
          label="Đánh giá"
          className="px-16"
          failed={(retry) => (
            <div className="h-300">
              <ErrorLoadingPage onRetry={retry} />
            </div>
          )}
          empty={<p className="p-32 text-center text-muted">Không có đánh giá</p>}
        >
          {(review) => <ReviewView review={review} />}
        </PagedListView>
      </div>
    </>
  )
}

/**
 * A review without a name gets "?" in its avatar and is signed as anonymous; one without stars is
 * drawn with 0.
 */
const ReviewView = ({ review: { name, comment, writtenAt, stars = 0 } }: { review: Review }) => (
  <FadeScaleIn>
    <article className="flex gap-12 border-line border-b py-12">
      <Avatar name={name || '?'} />
      <div className="min-w-0 grow">
        <h3 className="flex justify-between gap-8">
          <b className="truncate">{name || 'Ẩn danh'}</b>
          <span className="shrink-0 text-12 text-muted">{timeSince(writtenAt)}</span>
        </h3>
        <StarRating rating={stars} maxRating={5} starSize={12} showLabel={false} />
        <p className="mt-4 whitespace-pre-line wrap-anywhere">{comment}</p>
      </div>
    </article>
  </FadeScaleIn>
)
