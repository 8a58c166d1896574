import { ArrowUpButtonWidget } from '../kit/arrow-up-button-widget'

interface WidgetListingScrollToTopV2Props {
  /** What the list tells by `onScrollToTopVisibilityChanged`. */
  isVisible: boolean
  onTap: () => void
  /** How far it stands above the page's bottom: more while the band of vouchers shows. */
  bottom: number
}

/** Lies over a page with a long list and leads back to its beginning. */
export const WidgetListingScrollToTopV2 = ({ isVisible, onTap, bottom }: WidgetListingScrollToTopV2Props) => (
  <div
    inert={!isVisible}
    className={`absolute right-12 bottom-0 z-2 transition-[opacity,transform] duration-300 ${isVisible ? '' : 'opacity-0'}`}
    style={{ transform: `translateY(${-bottom}px)` }}
  >
    <ArrowUpButtonWidget onTap={onTap} />
  </div>
)
