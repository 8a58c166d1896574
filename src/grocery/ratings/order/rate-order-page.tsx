/*
 * Takes the buyer's rating of an order from the first star to the thanks. The cubit made here
 * loads the form and holds stars, comments and photos, while the written comment stays in the page
 * until it is sent. If the form can't be loaded, the stars remain usable and a line offers another
 * try. Failures of sending and uploading come through the cubit's signal, and success closes the
 * page or, where nothing lies beneath, leads to the home.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { genderTitle } from '@/grocery/base/core/grocery-shared'
import type { Notice } from '@/grocery/base/core/notices'
import { useCloseOrHome } from '@/grocery/base/core/use-way-home'
import { trackOrderRatingView } from '@/grocery/base/tracking/order-rating-events'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { OrderRatingArguments } from '../pages'
import { CommentAndImagesArea } from './comment-and-images-area'
import { OrderInformation } from './order-information'
import { OrderRatingCard } from './order-rating-card'
import { OrderRatingCubit } from './order-rating-cubit'

/** Lets the buyer tell how an order was. */
export default function RateOrderPage({ orderNumber, totalStars, source = '' }: OrderRatingArguments) {
  const close = useCloseOrHome<'did_taped_close'>()
  const cubit = useOwnBloc(() => new OrderRatingCubit(orderNumber))
  const { isLoading, form, sections, photos } = useBloc(cubit)
  const [comment, setComment] = useState('')

  // Reads the current props without making the effect depend on them. Loading builds the sections
  // anew, so running it on later renders would drop chosen comments.
  const start = useEffectEvent(() => {
    trackOrderRatingView({ orderNumber, ref: source })
    // Without stars from before, load falls back to 0, which matches no level and leaves the
    // general section unrated.
    void cubit.load(totalStars)
  })
  useEffect(() => start(), [])
  useSignal(cubit.failures, showFailure)

  const send = async () => {
    // Checked before saving, so a missing general star costs no request and the spinner never
    // appears.
    if (sections.general.star === undefined)
      return showFailure({
        message: `Để gửi đánh giá, ${genderTitle()} vui lòng chọn mức độ hài lòng nhé.`,
      })
    // False means that the cubit has already reported the failure; the page stays open with
    // everything entered, ready for another try. After the wait the page may be gone, and then
    // nothing more is shown or closed.
    if (!(await cubit.save(comment)) || cubit.isDisposed) return
    // The thanks are words of the service that came with the form; without a form or a message the
    // page closes silently.
    if (form?.ratingSuccessMessage)
      showSnackBar({ type: 'success', message: form.ratingSuccessMessage, bottomPadding: 64 })
    close('did_taped_close')
  }
  // Failed uploads don't hold up the rating, only running ones do, as their photos have no url to
  // send yet.
  const isUploading = photos.some(({ status }) => status === 'loading')

  // The retry hands the present general star to load, because a new form replaces the sections and
  // would otherwise lose it. The spinner lies over the content but not over the bar, so the buyer
  // can still leave while waiting.
  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar title="Đánh giá" showBottomBorder />
      <div className="relative isolate flex min-h-0 grow flex-col">
        <Scroller className="grow">
          {form && <OrderInformation form={form} />}
          {!form && !isLoading && (
            <p role="alert" className="flex items-center justify-center gap-8 pt-16 text-muted">
              Không tải được dữ liệu
              <button
                type="button"
                onClick={() => void cubit.load(sections.general.star)}
                className="-my-12 py-12 font-medium text-info"
              >
                Thử lại
              </button>
            </p>
          )}
          <header className="px-16 pt-32 pb-16 text-center">
            <h2 className="text-20 leading-28 font-bold text-balance">
              Trải nghiệm mua hàng Grelby của {genderTitle()} thế nào?
            </h2>
            <p className="mt-16 text-muted">Chạm vào biểu tượng để đánh giá</p>
          </header>
          <OrderRatingCard cubit={cubit} />
          {form && sections.general.star !== undefined && (
            <CommentAndImagesArea cubit={cubit} onChanged={setComment} />
          )}
        </Scroller>
        <footer className="border-t border-line px-16 pt-8 pb-[calc(env(safe-area-inset-bottom)+8px)]">
          <WideButton
            label="Gửi đánh giá"
            style={isUploading ? 'Disable' : 'Primary'}
            onTap={() => void send()}
          />
        </footer>
        {isLoading && (
          <div className="absolute inset-0 z-1">
            <CentredSpinner />
          </div>
        )}
      </div>
    </main>
  )
}

/** Above the button that sends. */
const showFailure = (failure: Omit<Notice, 'type'>) =>
  showSnackBar({ ...failure, type: 'error', bottomPadding: 64 })
