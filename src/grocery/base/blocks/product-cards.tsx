/*
 * Shows a row of large cards whose products live in a listing bloc, while the block's content
 * state decides between placeholder, nothing and the row. A load first notes the block and the end
 * of its offer, then refreshes the listing, and hands on just the number of products. Steps on a
 * card change the saved cart, from which the listing's quantities are kept in step. After a
 * failure the old products stay until their offer has ended.
 */
import { use, useRef } from 'react'
import { Divider } from '@/common/ui/kit/divider'
import { useSeenRows } from '@/common/ui/scroll/use-seen-rows'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { fail, mapResult, ok } from '@/platform/result/result'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { allQuantitiesSent } from '../cart/quantity-requests'
import { quantityInCart } from '../cart/saved-cart-totals'
import { useOverLimitPromoDialog } from '../dialogs/use-over-limit-promo-dialog'
import type { HomeItem } from '../goods/home-item'
import { toProducts } from '../goods/list-feed'
import { goToUrl } from '../links/go-to-url'
import { changeQuantity } from '../listing/change-quantity'
import { startMission } from '../listing/listing-sheets'
import { ProductListingBloc } from '../listing/product-listing-bloc'
import { useSyncedQuantities } from '../listing/use-synced-quantities'
import { trackProductClick } from '../tracking/product-tracking'
import { SidewaysList } from '../ui/sideways-list'
import { BlockLoading } from './block-loading'
import type { BlockProps } from './block-props'
import { BlockSurface } from './block-surface'
import { CardHeading } from './card-heading'
import { getProductsSlider } from './get-products-slider'
import { ConfiguredAt } from './header-count-down'
import { Impression } from './impression'
import { cardImageSize, LargeProductCard } from './large-product-card'
import { openFromBlock, trackBlockSeen } from './open-from-block'
import { useBlockContent } from './use-block-content'
import { useCartWhileCached } from './use-cart-while-cached'

interface ProductCardsProps extends BlockProps {
  pageId: string
  sourcePageId: string
  /** The offer's time is over. */
  onTimeOut?: () => void
  hasDivider?: boolean
  /** A product that is put into the cart opens, too. */
  isRedirect?: boolean
}

/** Large cards side by side, from which products go straight into the cart. */
export function ProductCards(props: ProductCardsProps) {
  const { block, pageId, sourcePageId, onTimeOut, hasDivider = false, isRedirect = false } = props
  const configuredAt = use(ConfiguredAt)
  // The bloc outlives single drawings, so its fetch reads the block from this ref instead of the
  // one it was created with. The ref must be filled before the listing is loaded.
  const present = useRef({ block, end: 0 })
  // The end of the offer whose products are on show, not of the one being asked for. It is 0
  // before the first answer and for cached products, so a failure then yields an empty list and
  // the block is hidden.
  const shownEnd = useRef(0)
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'product_cards' },
        fetch: async () => {
          // Taken before the wait, so that the end noted below belongs to the block that was asked
          // for, even if a newer one has come meanwhile.
          const { block, end } = present.current
          const answer = await getProductsSlider(block)
          if (answer.ok) {
            shownEnd.current = end
            return mapResult(answer, (products) => ({ products }))
          }
          // Old products mustn't outlive their offer.
          return Date.now() < shownEnd.current
            ? fail({ kind: 'FeedListingLoadFailure' })
            : ok({ products: [] })
        },
      }),
  )
  const content = useBlockContent(
    props,
    async () => {
      present.current = { block, end: endOf(block, configuredAt) }
      // A failed refresh leaves the old feeds in place, so their count is still above 0 and the
      // block stays. An empty answer brings it to 0 and hides the block.
      await listing.load({ isRefresh: true })
      return ok(listing.feeds.length)
    },
    (count) => count > 0,
  )
  // The content above is a mere count, so this subscription is what redraws the cards when a
  // quantity changes.
  useBloc(listing)
  useSyncedQuantities(listing)
  useCartWhileCached(listing, content.kind === 'shown' && content.isFromCache)

  if (content.kind === 'loading')
    return (
      <div className="@container">
        <BlockLoading
          hasHeader
          height={`calc(var(--picture) + ${hasDivider ? 164 : 156}px)`}
          className={`px-8 pb-16 ${cardImageSize}`}
        />
      </div>
    )
  if (content.kind === 'hidden') return null

  const { title, backgroundColor, remainingTime } = block
  // Without a link for more, a tap on the heading does nothing and isn't tracked.
  const openMore = () => title.moreLabelLink && openFromBlock(block, title.moreLabelLink, pageId)
  return (
    <Impression {...content} onSeen={() => trackBlockSeen(block, pageId)}>
      <BlockSurface colors={backgroundColor}>
        {hasDivider && <Divider size="HorizontalFilled" />}
        {title.titleText && (
          <CardHeading title={title} remainingTime={remainingTime} onTimeOut={onTimeOut} onTap={openMore} />
        )}
        <Cards
          listing={listing}
          isRedirect={isRedirect}
          onOpen={(link) => openFromBlock(block, link, pageId)}
        />
      </BlockSurface>
    </Impression>
  )
}

/** When the offer is over, in milliseconds since 1970. */
function endOf({ remainingTime, cachedParams }: HomeItem, configuredAt = Date.now()): number {
  // What was kept from the last opening may have ended since.
  if (cachedParams.isCachedConfig) return 0
  // Configured at 1,000,000 with 600 seconds left, the offer ends at 1,600,000. Without a
  // remaining time it has no end, and a failure never empties the row.
  return remainingTime > 0 ? configuredAt + remainingTime * 1000 : Number.POSITIVE_INFINITY
}

interface CardsProps {
  listing: ProductListingBloc
  isRedirect: boolean
  onOpen: (link: string) => void
}

function Cards({ listing, isRedirect, onOpen }: CardsProps) {
  const row = useRef<HTMLDivElement>(null)
  // The place goes with taps, steps and missions, so that they are reported for the same list.
  const { feeds, place } = listing
  const watch = useSeenRows(row, feeds, { onSeen: (position) => listing.sightings.rowSeen(position) })
  const onOverLimit = useOverLimitPromoDialog()

  return (
    <div ref={row} className="@container">
      <SidewaysList className="gap-8 px-12 pb-8">
        {toProducts(feeds).map((product, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same product may come twice
          <li key={position} className="flex shrink-0">
            <div ref={watch} data-position={position} className="flex">
              <LargeProductCard
                product={product}
                onTap={() => {
                  trackProductClick({ ...place, product, position })
                  onOpen(product.trackingInternal?.deeplink ?? '')
                }}
                onStep={(isIncrease) => {
                  const step = { product, position, isIncrease, place }
                  // The way that opens the product passes no dialog for the promotion's limit.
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
  // Kept for comparison, since the change may come to nothing. In that case no page opens.
  const before = quantityInCart(id)
  await changeQuantity(step)
  if (quantityInCart(id) === before) return
  // The change is known locally before the server hears of it. Waiting here keeps the product's
  // page from opening ahead of the request.
  await withSpinner(allQuantitiesSent(), { isShowBackground: true })
  await goToUrl(trackingInternal?.deeplink ?? '')
}
