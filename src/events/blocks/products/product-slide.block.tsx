/*
 * Draws a title with a link above a row of products that scrolls sideways. The title comes from
 * the block's data and shows at once, while Row fetches one page of products and shows
 * placeholders, a retry, a text for an empty list or the cards. A block without a list keeps its
 * title alone.
 */
import { useEffect } from 'react'
import { trackingScreen } from '@/common/tracking/tracking-manager'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { ok } from '@/platform/result/result'
import { useBlockClick } from '../../base/blocks/block-context'
import { BlockRetry } from '../../base/blocks/block-retry'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useBlockContent } from '../../base/blocks/use-block-content'
import { useEventPageState } from '../../base/page/use-event-page'
import { fetchProducts } from '../../base/products/product-lists'
import { productCardShape } from '../../base/ui/product-card-shape'
import { ProductCard } from './product-card'
import { listIdOf, ProductListData, requestFor } from './product-list-data'

/**
 * A missing list and one without an address differ: the first leaves the row out, the second shows
 * the list's placeholder text.
 */
const ProductSlideData = record({
  title: text(),
  titleColor: text('title_color'),
  link: text('navigation_link'),
  list: maybe.one(ProductListData, 'product_list'),
})

/** A title above a row of products, of which a little more than two can be seen. */
function ProductSlide({ data: { title, titleColor, link, list } }: BlockProps<Of<typeof ProductSlideData>>) {
  const click = useBlockClick()
  // The empty dependencies tie the report to mounting, so later renders don't send it again.
  useEffect(() => trackingScreen('EventHome'), [])
  const open = () => {
    // A link of blanks makes the button do nothing, and no click is reported either.
    if (link.trim() === '') return
    click({ identifier: 'url', value: link, action: 'click_open' })
    void router.show(link)
  }
  return (
    <section aria-label={title}>
      <div
        className="flex items-center justify-between gap-8 px-8 py-8"
        style={{ color: titleColor.trim() ? hexToColor(titleColor, 'black') : undefined }}
      >
        <h2 className="truncate font-medium text-16 uppercase">{title}</h2>
        <button
          type="button"
          className="relative shrink-0 text-14 after:absolute after:-inset-8"
          onClick={open}
        >
          Xem tất cả &gt;
        </button>
      </div>
      {list && <Row list={list} />}
    </section>
  )
}

function Row({ list }: { list: ProductListData }) {
  const color = hexToColor(
    useEventPageState(({ content }) => content?.info.navigationTextColor),
    'white',
  )
  // Without an address no request goes out: an empty result stands in, which leads to the
  // placeholder below. With one, requestFor gives the first page, and the row doesn't ask for
  // more.
  const { content, load } = useBlockContent(async () =>
    list.url ? fetchProducts(requestFor(list)) : ok({ products: [], pages: 0 }),
  )
  if (content.status === 'failed') return <BlockRetry onRetry={load} />
  // Empty is handled before the row is drawn, so from here on the content is either loading or has
  // products, and its value can be read.
  if (content.status === 'loaded' && content.value.products.length === 0) {
    return (
      <p className="p-16 text-center text-14" style={{ color }}>
        {list.placeholder}
      </p>
    )
  }
  return (
    <ul className="flex gap-8 overflow-x-auto overscroll-x-contain px-8 pb-8 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
      {content.status === 'loading'
        ? [0, 1, 2].map((place) => (
            <li key={place} className={cell} aria-busy="true">
              <ShimmerContainer className={`rounded-8 ${productCardShape()}`} />
            </li>
          ))
        : content.value.products.map((product, place) => (
            <li key={product.id || place} className={cell}>
              <ProductCard product={product} position={place} block={listIdOf(list)} />
            </li>
          ))}
    </ul>
  )
}

/**
 * Two cards take 87% of the screen's width, which leaves the edge of a third in sight as a hint to
 * scroll. Placeholders and cards share it, so the row doesn't shift when the products arrive.
 */
const cell = 'w-[43.5vw] shrink-0'

export default eventBlock('product_horizontal_slide', ProductSlideData, ProductSlide)
