/*
 * Draws a row of large product cards whose steppers change the cart. The products live in a
 * ProductListingBloc, not in the block's content: useBlockContent runs the load and keeps just the
 * number of feeds, which decides between shown and hidden. Cards reads the feeds from the same
 * listing, and the hooks beside it keep their quantities in line with the cart. A step goes to
 * changeQuantity, or through changeAndOpen when isRedirect is set.
 */
import { useRef } from 'react'
import { ZvdsDivider } from '@/common/ui/kit/zvds-divider'
import { allQuantitiesSent } from '@/grocery/cart/quantity-requests'
import { quantityInCart } from '@/grocery/cart/saved-cart-totals'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { trackProductClick } from '@/grocery/core/tracking/product-tracking'
import { toProducts } from '@/grocery/product/list-feed-entity'
import { useOverLimitPromoDialog } from '@/grocery/shared/dialogs/use-over-limit-promo-dialog'
import { withSpinner } from '@/grocery/shared/kit/og-spinner'
import { SidewaysList } from '@/grocery/shared/kit/sideways-list'
import { changeQuantity } from '@/grocery/shared/listing/change-quantity'
import { startMission } from '@/grocery/shared/listing/listing-sheets'
import { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'
import { useSeenRows } from '@/grocery/shared/listing/use-seen-rows'
import { useSyncedQuantities } from '@/grocery/shared/listing/use-synced-quantities'
import { mapResult, ok } from '@/platform/result/result'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { HomeBlockProps } from '../../home-block'
import { HeaderCardItemWidget } from '../../structure/header-card-item-widget'
import { WidgetHomeItemLoading } from '../../structure/widget-home-item-loading'
import { openFromBlock, trackBlockSeen } from '../block-events'
import { BlockSurface } from '../block-surface'
import { getProductsSlider } from '../get-products-slider'
import { useBlockContent } from '../use-block-content'
import { useCartWhileCached } from '../use-cart-while-cached'
import { WidgetImpression } from '../widget-impression'
import { cardImageSize, WidgetProductCard } from './widget-product-card'

interface ProductCardsWidgetProps extends HomeBlockProps {
  pageId: string
  sourcePageId: string
  /** The offer's time is over. */
  onTimeOut?: () => void
  hasDivider?: boolean
  /** A product that is put into the cart opens, too. */
  isRedirect?: boolean
}

/** Large cards side by side, from which products go straight into the cart. */
export function ProductCardsWidget(props: ProductCardsWidgetProps) {
  const { block, pageId, sourcePageId, onTimeOut, hasDivider = false, isRedirect = false } = props
  // fetch reads the block from this ref, not from its closure, so a listing that lives on over
  // renders still asks for the block of the load at hand.
  const present = useRef(block)
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'product_cards' },
        // A failure turns into a success with no products, so the refresh empties the row and the
        // block hides.
        fetch: async () => {
          const answer = await getProductsSlider(present.current)
          // Old products mustn't outlive their offer.
          return answer.ok ? mapResult(answer, (products) => ({ products })) : ok({ products: [] })
        },
      }),
  )
  const content = useBlockContent(
    props,
    async () => {
      // Must come before load(), which calls fetch; the count is read after it, when the feeds are
      // the new ones.
      present.current = block
      await listing.load({ isRefresh: true })
      return ok(listing.feeds.length)
    },
    (count) => count > 0,
  )
  // The result isn't used: the call makes the component render again when the listing changes, as
  // Cards gets the same object and reads feeds straight from it.
  useBloc(listing)
  useSyncedQuantities(listing)
  // Quantities kept in the cache may be older than the cart, so this is on only while the shown
  // products come from there.
  useCartWhileCached(listing, content.kind === 'shown' && content.isFromCache)

  // The placeholder is the picture's height plus 156px, or 164px with the divider, which adds 8.
  if (content.kind === 'loading')
    return (
      <div className="@container">
        <WidgetHomeItemLoading
          hasHeader
          height={`calc(var(--picture) + ${hasDivider ? 164 : 156}px)`}
          className={`px-8 pb-16 ${cardImageSize}`}
        />
      </div>
    )
  if (content.kind === 'hidden') return null

  const { title, backgroundColor, remainingTime } = block
  // Without a link a tap on the heading does nothing.
  const openMore = () => title.moreLabelLink && openFromBlock(block, title.moreLabelLink, pageId)
  return (
    <WidgetImpression {...content} onSeen={() => trackBlockSeen(block, pageId)}>
      <BlockSurface colors={backgroundColor}>
        {hasDivider && <ZvdsDivider size="HorizontalFilled" />}
        {title.titleText && (
          <HeaderCardItemWidget
            title={title}
            remainingTime={remainingTime}
            onTimeOut={onTimeOut}
            onTap={openMore}
          />
        )}
        <Cards
          listing={listing}
          isRedirect={isRedirect}
          onOpen={(link) => openFromBlock(block, link, pageId)}
        />
      </BlockSurface>
    </WidgetImpression>
  )
}

interface CardsProps {
  listing: ProductListingBloc
  isRedirect: boolean
  onOpen: (link: string) => void
}

function Cards({ listing, isRedirect, onOpen }: CardsProps) {
  const row = useRef<HTMLDivElement>(null)
  const { feeds, place } = listing
  // A product that comes twice is told apart by its position, here as in the clicks, steps and
  // missions below.
  const watch = useSeenRows(row, feeds, { onSeen: (position) => listing.sightings.rowSeen(position) })
  const onOverLimit = useOverLimitPromoDialog()

  return (
    <div ref={row} className="@container">
      <SidewaysList className="gap-8 px-12 pb-8">
        {toProducts(feeds).map((product, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same product may come twice
          <li key={position} className="flex shrink-0">
            <div ref={watch} data-position={position} className="flex">
              <WidgetProductCard
                product={product}
                onTap={() => {
                  // Tracked first, before the link can take the buyer away; a product without a
                  // deeplink passes an empty link on.
                  trackProductClick({ ...place, product, position })
                  onOpen(product.trackingInternal?.deeplink ?? '')
                }}
                onStep={(isIncrease) => {
                  const step = { product, position, isIncrease, place }
                  void (isRedirect ? changeAndOpen(step) : changeQuantity({ ...step, onOverLimit }))
                }}
                onShareMission={() => void startMission(product, position, place)}
              />
            </div>
          </li>
        ))}
      </SidewaysList>
    </div>
  )
}

/** Opens the product once the server has its new quantity. */
async function changeAndOpen(step: Parameters<typeof changeQuantity>[0]): Promise<void> {
  const { id, trackingInternal } = step.product
  // Has to be read before the change, for the comparison below.
  const before = quantityInCart(id)
  await changeQuantity(step)
  // The same quantity as before, say 2 and 2, means the step didn't take, so the buyer stays here;
  // with 2 and then 3 it goes on.
  if (quantityInCart(id) === before) return
  // The saved cart changes ahead of the server; the spinner covers the wait until the quantities
  // are sent, so that the product doesn't open on an older cart.
  await withSpinner(allQuantitiesSent(), { isShowBackground: true })
  await goToUrl(trackingInternal?.deeplink ?? '')
}
