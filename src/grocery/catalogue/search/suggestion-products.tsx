/*
 * Fetches a block of suggested products and shows it as a row of small cards. One answer serves
 * two places: the listing takes the products from it, while the component keeps the block for its
 * title and colour. The row appears only when both are there, and is loaded on mounting and again
 * whenever the home page is told to reload.
 */
import { useEffect, useState } from 'react'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { ogClient } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { remoteConfig } from '@/grocery/core/og-remote-config'
import { pubSub } from '@/grocery/core/pub-sub'
import { HeaderItemWidgetV2 } from '@/grocery/home/structure/header-item-widget-v2'
import { displayedFinalPrice, getImageWithResolution } from '@/grocery/product/product-display'
import { SuggestionProductsEntity } from '@/grocery/product/suggestion-products-entity'
import { toColor } from '@/grocery/product/to-color'
import { OGImage } from '@/grocery/shared/kit/og-image'
import { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'
import { WidgetListingStepper } from '@/grocery/shared/listing/widget-listing-stepper'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { type ProductCardProps, ProductRow } from '../product-row'

interface SuggestionProductsProps {
  /** Below the grocery's site. */
  url: string
  /**
   * Goes both into the request and to the listing.
   */
  pageId: string
  /**
   * Given to the listing, and added to the link behind the heading.
   */
  sourcePageId: string
}

/** A row of small cards under a heading; nothing as long as there are no products. */
export function SuggestionProducts({ url, pageId, sourcePageId }: SuggestionProductsProps) {
  const [block, setBlock] = useState<SuggestionProductsEntity>()
  const products = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'SuggestionProducts', isHiddenOnFailure: true },
        // The request goes out only after the remote configuration for 'home' has come, since its
        // value is part of the query.
        fetch: async () => {
          const answer = await ogClient.get(url, {
            base: OGConfig.OG_SITE_URL(),
            query: { ...getBaseUrlParams(), page_id: pageId, og_home: await remoteConfig('home') },
            as: SuggestionProductsEntity,
          })
          // Set before the answer is returned, so the heading is known by the time the listing has
          // the products. A failed answer leaves the earlier block in place.
          if (answer.ok) setBlock(answer.value)
          return answer
        },
      }),
  )
  useEffect(() => void products.load(), [products])
  // Asks for the products anew, and with them for the title and colour.
  useSignal(pubSub.reloadHome, () => void products.load({ isRefresh: true }))
  // Only whether there are products matters here; the row gets the listing itself.
  const isShown = useBloc(products, { select: () => products.feeds.length > 0 })
  // Must stay below the hooks, which React needs to run in the same order at each render.
  if (!isShown || !block) return null

  // An empty colour sets no background, so `toColor` is never given one.
  const { title, backgroundColor } = block
  return (
    <section className="pb-8" style={{ background: backgroundColor ? toColor(backgroundColor) : undefined }}>
      <HeaderItemWidgetV2
        title={title}
        onTap={
          title.moreLabelLink
            ? () => void goToUrl(title.moreLabelLink, { source_page_id: sourcePageId })
            : undefined
        }
        iconClassName="mr-8 size-28"
        className="h-44 px-16"
      />
      <ProductRow listing={products} className="gap-8 px-16">
        {(card) => <MiniSuggestionProductItem {...card} />}
      </ProductRow>
    </section>
  )
}

/**
 * The button in the heading spreads an invisible layer over the whole card, so a tap beside the
 * name opens the product too. The name always takes the height of two lines, 2 × 14 = 28, which
 * keeps the prices of neighbouring cards level when one name is short.
 */
function MiniSuggestionProductItem({ product, onTap, onStep }: ProductCardProps) {
  const { name, quantityInCart, disableAddCart } = product
  return (
    <article aria-label={name} className="relative flex w-100 flex-col rounded-8 bg-white">
      <OGImage
        url={getImageWithResolution(product)}
        fit="cover"
        width={100}
        height={100}
        className="rounded-8"
      />
      <h3 className="mt-4 px-8 text-11 leading-14">
        <button type="button" onClick={onTap} className="w-full text-left after:absolute after:inset-0">
          <span className="line-clamp-2 h-28">{name}</span>
        </button>
      </h3>
      <p className="mt-4 truncate px-8 font-bold text-[#1c8717]">{displayedFinalPrice(product)}</p>
      <div className="mt-auto -mr-4 flex justify-end">
        <WidgetListingStepper quantity={quantityInCart} isDisabled={disableAddCart} onStep={onStep} />
      </div>
    </article>
  )
}
