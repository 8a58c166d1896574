/*
 * Loads a strip of products and draws it under its heading, or draws nothing when there are none.
 * A ProductListingBloc holds the products and the phase of loading, while the heading and
 * background from the same answer are kept in the component's own state. Loading starts on
 * mounting and again when the home reloads. Every use of the strip is told to onTap before the
 * action itself runs.
 */
import { useEffect, useState } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { toTextColor } from '@/common/ui/kit/to-text-color'
import { readPatiently } from '@/platform/http/read-patiently'
import { fail } from '@/platform/result/result'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { getBaseUrlParams } from '../core/chosen-station'
import { groceryAddresses } from '../core/grocery-addresses'
import { groceryClient } from '../core/grocery-client'
import { pubSub } from '../core/pub-sub'
import { remoteConfig } from '../core/remote-config'
import type { HomeItemTitle } from '../goods/home-item-title'
import { SuggestionProductsEntity } from '../goods/suggestion-products-entity'
import { goToUrl } from '../links/go-to-url'
import { ProductListingBloc } from '../listing/product-listing-bloc'
import { ProductRow } from '../listing/product-row'
import { useSyncedQuantities } from '../listing/use-synced-quantities'
import { GroceryPicture } from '../ui/grocery-picture'
import { LiteHtml } from '../ui/lite-html'
import { MiniSuggestionProductItem, SuggestionProductItem } from './suggestion-product-item'
import { type SuggestionProductCardType, SuggestionProductsLoading } from './suggestion-products-loading'

interface SuggestionProductsProps {
  /** As a server tells it, below the grocery's site. */
  url: string
  pageId: string
  sourcePageId: string
  cardType?: SuggestionProductCardType
  /** Grey shapes hold the place of the first products. */
  showLoading?: boolean
  /** The buyer does something with it. */
  onTap?: () => void
  /** Told after every request; without products there is nothing to see. */
  onLoaded?: (hasProducts: boolean) => void
}

/** A strip of products under a heading. */
export function SuggestionProducts(props: SuggestionProductsProps) {
  const { url, pageId, sourcePageId, cardType = 'normal', showLoading = false, onTap, onLoaded } = props
  // Reading an empty object gives a complete block, so title can be used before the first answer.
  const [{ title, backgroundColor }, setBlock] = useState(() => SuggestionProductsEntity.read({}))
  // The listing belongs to this strip alone; its tag carries the url, which tells several strips
  // on a page apart.
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: `SuggestionProducts ${url}`, isHiddenOnFailure: true },
        // Called by the listing whenever it loads, so the remote setting and the station's
        // parameters are read anew for each request.
        fetch: async () => {
          // Fetched before ask() is defined, so repeated tries within one load send the same
          // value.
          const home = await remoteConfig('home')
          const ask = () =>
            groceryClient.get(url, {
              base: groceryAddresses.OG_SITE_URL(),
              query: { ...getBaseUrlParams(), ...(pageId && { page_id: pageId }), og_home: home },
              as: SuggestionProductsEntity,
            })
          // Who hears of a failure offers another try.
          const answer = await (onLoaded ? ask() : readPatiently(ask))
          // An answer without products is turned into a failure, so the listing does not reach its
          // success state and no bare heading is drawn. The block is left as it was.
          if (answer.ok && answer.value.products.length === 0) return fail({ kind: 'FeedListingLoadFailure' })
          // Set before the answer goes back to the listing, so the heading is there when the
          // products first show.
          if (answer.ok) setBlock(answer.value)
          return answer
        },
      }),
  )
  // Runs once on mounting and on each reloadHome signal. A changed url alone starts no load, so a
  // parent has to give the strip a new key, as the sheet does.
  const load = async (options?: { isRefresh: boolean }) => {
    await listing.load(options)
    // Told only after the load has ended, and judged by the products the listing then holds.
    onLoaded?.(listing.feeds.length > 0)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => void load(), [])
  // Passes isRefresh, which sets this load apart from the first one.
  useSignal(pubSub.reloadHome, () => void load({ isRefresh: true }))
  useSyncedQuantities(listing)

  const { kind } = useBloc(listing)
  // Without showLoading this gives false, which React draws as nothing.
  if (kind === 'ProductListingLoadInProgress')
    return showLoading && <SuggestionProductsLoading cardType={cardType} />
  // Failures end here, and the parent learns of them through onLoaded.
  if (kind !== 'FeedListingLoadSuccess') return null

  // Both cards take the same props, so the rest of the strip does not depend on the kind.
  const Item = cardType === 'normal' ? SuggestionProductItem : MiniSuggestionProductItem
  return (
    <section
      className="pb-8"
      style={{ background: backgroundColor ? hexToColor(backgroundColor) : undefined }}
    >
      <Header title={title} sourcePageId={sourcePageId} onTap={onTap} />
      <ProductRow listing={listing} className="gap-8 px-16">
        {(card) => (
          <Item
            product={card.product}
            onTap={() => {
              // The strip's own callback goes first, so it has run before the card acts, for
              // instance by leaving the page.
              onTap?.()
              card.onTap()
            }}
            onStep={(isIncrease) => {
              // Adding and removing units counts as using the strip too.
              onTap?.()
              card.onStep(isIncrease)
            }}
          />
        )}
      </ProductRow>
    </section>
  )
}

/**
 * onTap must be passed here even when undefined, so it can't be forgotten without the type checker
 * noticing.
 */
interface HeaderProps {
  title: HomeItemTitle
  sourcePageId: string
  onTap: (() => void) | undefined
}

/**
 * Draws the icon, the title and, if the server sent a label for it, a button that leads to more
 * products.
 */
function Header({ title, sourcePageId, onTap }: HeaderProps) {
  const { iconImage, titleText, textColor, moreLabel, moreLabelColor, moreLabelLink } = title
  return (
    <header className="flex h-44 items-center px-16">
      <GroceryPicture
        url={iconImage}
        fit="cover"
        width={28}
        height={28}
        className="mr-8 shrink-0 rounded-8"
      />
      <h2 className="min-w-0 grow font-bold" style={{ color: toTextColor(textColor) }}>
        <LiteHtml html={titleText} className="truncate" />
      </h2>
      {moreLabel && (
        <button
          type="button"
          onClick={() => {
            // Told even when the button has no link to follow.
            onTap?.()
            // The id of the source page travels along with the link, and the navigation is not
            // awaited.
            if (moreLabelLink) void goToUrl(moreLabelLink, { source_page_id: sourcePageId })
          }}
          className="relative shrink-0 pl-8 text-info after:absolute after:-inset-y-12 after:inset-x-0"
          style={{ color: toTextColor(moreLabelColor) }}
        >
          {moreLabel}
        </button>
      )}
    </header>
  )
}
