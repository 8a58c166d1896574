/*
 * Shows the rating form of one order and sends what the buyer tells. The page owns one cubit,
 * which holds the stars, ready comments and photos; only the written comment lives in the page and
 * is handed over on saving. The cards change the cubit's sections, and a general star together
 * with a loaded form brings up the area for comments and photos. What fails arrives through the
 * cubit's signal as a snack bar, and a rating that was accepted closes the page.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { Notice } from '@/grocery/core/notices'
import { genderTitle } from '@/grocery/core/og-shared'
import { trackOrderRatingView } from '@/grocery/core/tracking/order-rating-events'
import { OGAppBar } from '@/grocery/shared/kit/og-app-bar'
import { WidgetOGSpinner } from '@/grocery/shared/kit/og-spinner'
import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { OrderRatingArguments } from '../pages'
import { OrderRatingCubit } from './order-rating-cubit'
import { WidgetCommentAndImagesArea } from './widget-comment-and-images-area'
import { WidgetOrderInformation } from './widget-order-information'
import { WidgetOrderRatingCard } from './widget-order-rating-card'

/** Lets the buyer tell how an order was. */
export default function OrderRatingPageV2({ orderNumber, totalStars, source = '' }: OrderRatingArguments) {
  const close = useClose<'did_taped_close'>()
  const cubit = useOwnBloc(() => new OrderRatingCubit(orderNumber))
  const { isLoading, form, sections, photos } = useBloc(cubit)
  const [comment, setComment] = useState('')

  // An effect event sees the current props without being a dependency, so a new render neither
  // tracks another view nor loads the form again over what the buyer has entered.
  const start = useEffectEvent(() => {
    trackOrderRatingView({ orderNumber, ref: source })
    void cubit.load(totalStars)
  })
  useEffect(() => start(), [])
  useSignal(cubit.failures, showFailure)

  const send = async () => {
    // Only the general star is required; a station or product section without one is sent as null.
    if (sections.general.star === undefined)
      return showFailure({
        message: `Để gửi đánh giá, ${genderTitle()} vui lòng chọn mức độ hài lòng nhé.`,
      })
    // A failed save has already sent its notice through the cubit's failures, so nothing is added
    // here. The page may also have gone during the wait, and then it must neither thank nor close.
    if (!(await cubit.save(comment)) || cubit.isDisposed) return
    if (form?.ratingSuccessMessage) showSnackBar({ type: 'success', message: form.ratingSuccessMessage })
    close('did_taped_close')
  }
  // A photo gets its url only when its upload succeeds, and saving leaves out those without one,
  // so sending waits until no upload is pending.
  const isUploading = photos.some(({ status }) => status === 'loading')

  return (
    <main className="flex size-full flex-col bg-white">
      <OGAppBar title="Đánh giá" showBottomBorder />
      <div className="relative isolate flex min-h-0 grow flex-col">
        <Scroller className="grow">
          {form && <WidgetOrderInformation form={form} />}
          <header className="px-16 pt-32 pb-16 text-center">
            <h2 className="text-20 leading-28 font-bold text-balance">
              Trải nghiệm mua hàng Grelby của {genderTitle()} thế nào?
            </h2>
            <p className="mt-16 text-muted">Chạm vào biểu tượng để đánh giá</p>
          </header>
          <WidgetOrderRatingCard cubit={cubit} />
          {form && sections.general.star !== undefined && (
            <WidgetCommentAndImagesArea cubit={cubit} onChanged={setComment} />
          )}
        </Scroller>
        <footer className="border-t border-line px-16 pt-8 pb-[calc(env(safe-area-inset-bottom)+8px)]">
          <ZvdsBtnWide
            label="Gửi đánh giá"
            style={isUploading ? 'Disable' : 'Primary'}
            onTap={() => void send()}
          />
        </footer>
        {isLoading && (
          <div className="absolute inset-0 z-1">
            <WidgetOGSpinner />
          </div>
        )}
      </div>
    </main>
  )
}

/** Above the button that sends. */
const showFailure = (failure: Omit<Notice, 'type'>) =>
  showSnackBar({ ...failure, type: 'error', bottomPadding: 64 })
