import { useBloc } from '@/platform/state/use-bloc'
import { isShowing, voucherSuggestion } from '../payment-bar/voucher-suggestion-cubit'
import { ArrowUpButton } from '../ui/arrow-up-button'

interface ListingScrollToTopProps {
  /** What the list tells by `onScrollToTopVisibilityChanged`. */
  isVisible: boolean
  onTap: () => void
  /** How far it stands above the page's bottom. */
  bottom: number
  /** By default it makes room for the vouchers above the payment bar. */
  isIgnoreVoucherOffset?: boolean
}

/** Lies over a page with a long list and leads back to its beginning. */
export function ListingScrollToTop({
  isVisible,
  onTap,
  bottom,
  isIgnoreVoucherOffset = false,
}: ListingScrollToTopProps) {
  const isRaised = useBloc(voucherSuggestion, { select: isShowing }) && !isIgnoreVoucherOffset
  return (
    <div
      inert={!isVisible}
      className={`absolute right-12 bottom-0 z-2 transition-[opacity,transform] duration-300 ${isVisible ? '' : 'opacity-0'}`}
      style={{ transform: `translateY(${-bottom - (isRaised ? 40 : 0)}px)` }}
    >
      <ArrowUpButton onTap={onTap} />
    </div>
  )
}
