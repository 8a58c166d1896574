/*
 * Shows the offer that a link names above the products it is valid for. The offer and the products
 * are loaded independently from the same `parameters`, so either can appear without the other. If
 * the page was opened from the checkout, both the button in the toolbar and the system's way back
 * pass through `leaveOffers`, which compares the present selection with the one kept at the first
 * render.
 */
import { useEffect, useState } from 'react'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { savedCart } from '@/grocery/base/cart/saved-cart'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { fetchCampaignProduct } from '@/grocery/base/listing/fetch-campaign-product'
import { ListScroller } from '@/grocery/base/listing/list-scroller'
import { ProductCollection } from '@/grocery/base/listing-sheets/product-collection'
import { ProductCollectionCubit } from '@/grocery/base/listing-sheets/product-collection-cubit'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { loadBottomPayment } from '@/grocery/base/payment-bar/load-bottom-payment'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { readPatiently } from '@/platform/http/read-patiently'
import { readText } from '@/platform/json/readers'
import { useBackHandler } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { HeadInfo, type PromotionalOffersType } from './head-info'
import { leaveOffers } from './leave-offers'
import { fetchPromotionalOffers, type Offer } from './promotional-offers-api'

/** The products for which a voucher or a reward is. */
export default function PromotionalOffersPage({ parameters }: ArgumentsOf<'ogPromotionalOffers'>) {
  // Only the first render's value is kept. It is the map itself and no copy, so the comparison on
  // leaving needs `savedCart` to put a new map in place whenever a tick changes.
  const [selectedBefore] = useState(() => savedCart.state.selected)
  // The two words stand for the time before the answer and for a failure: a shimmer holds the
  // place at first, and after a failure the head is left out while the products stay.
  const [offer, setOffer] = useState<Offer | 'loading' | 'failed'>('loading')
  const collection = useOwnBloc(
    () =>
      new ProductCollectionCubit({
        sourcePageId: readText(parameters.source_page_id),
        tag: 'PromotionalOffersPage',
        // The whole set of link parameters chooses the products; `request` adds what the listing
        // asks for.
        fetch: (request) => fetchCampaignProduct({ params: parameters }, request),
      }),
  )
  const { title, description } = useBloc(collection)
  // The selector passes over the state it is given and reads the listing's `place`, so a new id is
  // noticed when the listing's state changes.
  const pageId = useBloc(collection.listing, { select: () => collection.listing.place.pageId })
  useEffect(() => {
    void readPatiently(() => fetchPromotionalOffers(parameters)).then((answer) =>
      setOffer(answer.ok ? answer.value.offer : 'failed'),
    )
  }, [parameters])
  useSignal(pubSub.syncDataAfterLoggedIn, () => loadBottomPayment())

  const isFromCheckout = parameters.from === 'checkout'
  const leave = () => void (isFromCheckout ? leaveOffers(selectedBefore) : pop())
  // Returning true marks the step back as handled, which keeps the page open while the warning
  // waits for an answer. From elsewhere it returns false and the usual step back happens.
  useBackHandler(() => {
    if (isFromCheckout) leave()
    return isFromCheckout
  })

  // Any value but "rw", and a missing one too, counts as a voucher.
  const type = parameters.type === 'rw' ? 'reward' : 'voucher'
  // Tells a loaded offer from the words 'loading' and 'failed', for the compiler as well. The
  // coloured ground and the white toolbar text hang on it together, as white would be lost on the
  // plain page.
  const isLoaded = typeof offer === 'object'
  return (
    <div className="relative flex size-full flex-col bg-white pt-[env(safe-area-inset-top)]">
      {isLoaded && (
        <div
          className={`absolute inset-x-0 top-0 h-[calc(88px+env(safe-area-inset-top))] bg-linear-to-b ${grounds[type]}`}
        />
      )}
      <header
        className={`relative shrink-0 border-b ${isLoaded ? 'text-white' : 'text-ink'} ${offer === 'failed' ? 'border-line' : 'border-transparent'}`}
      >
        <Toolbar
          centerTitle
          className="h-44"
          leading={<PageBackButton onTap={leave} className="size-44" />}
          title={<h1 className="truncate font-medium">{title}</h1>}
        />
      </header>
      {offer !== 'failed' && (
        <div className="relative shrink-0 px-16">
          {isLoaded ? <HeadInfo offer={offer} type={type} /> : <Shimmer className="h-88 rounded-8" />}
        </div>
      )}
      {description && <p className="mt-24 shrink-0 truncate px-16 font-bold text-muted">{description}</p>}
      <div className="mt-8 min-h-0 grow">
        <ListScroller onRefresh={() => collection.listing.load({ isRefresh: true })}>
          {(onScrollToTopVisibilityChanged) => (
            <ProductCollection {...{ collection, onScrollToTopVisibilityChanged }} />
          )}
        </ListScroller>
      </div>
      <CommonBottomPayment
        type="onlyCart"
        pageId={pageId}
        navigationType="pushAndRemoveUntil"
        checkoutParams={{ usingCache: true }}
      />
    </div>
  )
}

/**
 * Gradients behind the toolbar and the top of the offer. The `Record` demands an entry for each
 * type, so a new type won't compile without its colours.
 */
const grounds: Record<PromotionalOffersType, string> = {
  voucher: 'from-[#f4a66e] to-[#ee6c0e]',
  reward: 'from-[#8bb6eb] to-[#9899d7]',
}
