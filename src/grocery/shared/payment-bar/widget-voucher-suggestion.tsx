/*
 * Shows the suggested vouchers as a band, turning through them one by one, with a button to put
 * them aside. All state lives in the shared `voucherSuggestion`, so every place that draws the
 * band agrees. A tap on the band follows the suggestion's one link, whichever voucher is in view.
 */
import { Icon } from '@/common/ui/media/icon'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { useBloc } from '@/platform/state/use-bloc'
import { VerticalCarousel } from '../effects/vertical-carousel'
import { OGExpandableContainer } from '../kit/og-expandable-container'
import { OGImage } from '../kit/og-image'
import { OGLiteHtml } from '../kit/og-lite-html'
import { showSnackBar } from '../kit/show-snack-bar'
import {
  isDrawn,
  isShowing,
  type VoucherAvailableEntity,
  voucherSuggestion,
} from './voucher-suggestion-cubit'

/** Vouchers that the buyer could use, 40 high; folds away when they are put aside. */
export function WidgetVoucherSuggestion() {
  const state = useBloc(voucherSuggestion)
  const { vouchers, deeplink, hiddenMessage } = state.suggestion
  // Being drawn and being shown are two questions: a state that is drawn but not showing keeps its
  // content in a folded container, and only one that isn't drawn leaves nothing.
  if (!isDrawn(state)) return null

  // The message was read from the state at the time of drawing, so it is still at hand after the
  // suggestion has been hidden. Without a message the band folds away silently.
  const hide = () => {
    voucherSuggestion.hiddenSuggestion()
    if (hiddenMessage) showSnackBar({ type: 'info', message: hiddenMessage, bottomPadding: 64 })
  }
  return (
    <OGExpandableContainer isExpanded={isShowing(state)}>
      <aside aria-label="Ưu đãi của bạn" className="flex h-40 bg-surface pl-12">
        <button
          type="button"
          onClick={() => deeplink !== '' && void goToUrl(deeplink)}
          className="min-w-0 grow text-left"
        >
          <VerticalCarousel items={vouchers} interval={3000} className="h-40">
            {(voucher) => <VoucherContent voucher={voucher} />}
          </VerticalCarousel>
        </button>
        <button type="button" aria-label="Ẩn ưu đãi" onClick={hide} className="shrink-0 p-12 text-body">
          <Icon name="close" className="size-16" />
        </button>
      </aside>
    </OGExpandableContainer>
  )
}

/**
 * Name and end time are HTML and are cut to one line each, which keeps a voucher within the height
 * of the band.
 */
const VoucherContent = ({ voucher }: { voucher: VoucherAvailableEntity }) => (
  <div className="flex h-full items-center gap-12">
    <OGImage url={voucher.voucherIcon} width={24} height={24} />
    <div className="min-w-0 grow">
      <div className="flex items-center gap-4">
        <OGLiteHtml html={voucher.voucherName} className="line-clamp-1 text-12 leading-16 font-bold" />
        <OGImage url={voucher.actionIcon} placeholder={null} width={12} height={12} />
      </div>
      <OGLiteHtml html={voucher.endTime} className="line-clamp-1 text-11 leading-14" />
    </div>
  </div>
)
