/*
 * Draws a strip of vouchers from the state of a shared cubit, which decides both whether the strip
 * exists and whether it is unfolded. A tap on the vouchers follows the one link of the suggestion,
 * whichever voucher the carousel has reached. The cross reports back to the cubit, and the folding
 * follows from the state that comes out of it, as the component keeps none of its own.
 */
import { ExpandableContainer } from '@/common/ui/kit/expandable-container'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { VerticalCarousel } from '../effects/vertical-carousel'
import { goToUrl } from '../links/go-to-url'
import { GroceryPicture } from '../ui/grocery-picture'
import { LiteHtml } from '../ui/lite-html'
import { showSnackBar } from '../ui/show-snack-bar'
import { isDrawn, isShowing, type VoucherAvailable, voucherSuggestion } from './voucher-suggestion-cubit'

/** Vouchers that the buyer could use, 40 high; folds away when they are put aside. */
export function VoucherSuggestion() {
  const state = useBloc(voucherSuggestion)
  const { vouchers, deeplink, hiddenMessage } = state.suggestion
  // Stands after useBloc, since a hook has to run at every render. A strip that is drawn but not
  // showing stays mounted inside its folded container.
  if (!isDrawn(state)) return null

  // hiddenMessage comes from the state of this render, so it still belongs to the strip that was
  // tapped, whatever the cubit holds after the call. An empty message shows no snack bar.
  const hide = () => {
    voucherSuggestion.hiddenSuggestion()
    if (hiddenMessage) showSnackBar({ type: 'info', message: hiddenMessage, bottomPadding: 64 })
  }
  return (
    <ExpandableContainer isExpanded={isShowing(state)}>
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
    </ExpandableContainer>
  )
}

/**
 * Both texts are cut to one line: line heights of 16 and 14 make 30, which fits into the strip's
 * 40.
 */
const VoucherContent = ({ voucher }: { voucher: VoucherAvailable }) => (
  <div className="flex h-full items-center gap-12">
    <GroceryPicture url={voucher.voucherIcon} width={24} height={24} />
    <div className="min-w-0 grow">
      <div className="flex items-center gap-4">
        <LiteHtml html={voucher.voucherName} className="line-clamp-1 text-12 leading-16 font-bold" />
        <GroceryPicture url={voucher.actionIcon} placeholder={null} width={12} height={12} />
      </div>
      <LiteHtml html={voucher.endTime} className="line-clamp-1 text-11 leading-14" />
    </div>
  </div>
)
