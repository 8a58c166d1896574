/*
 * Shows the deals of one sale slot with a clock that runs to the slot's end. The fetched content
 * gives both the products and the end; the end goes to the clock and to the hook that changes
 * slots, which gets `load` to fetch what follows. While a slot is loading, a placeholder stands
 * for the whole block. A failure keeps the header and offers another try below it.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ImageEx } from '@/common/ui/media/image-ex'
import { object, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { useBlockClick } from '../../base/blocks/block-context'
import { BlockRetry } from '../../base/blocks/block-retry'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useBlockContent } from '../../base/blocks/use-block-content'
import { useEventPageState } from '../../base/page/use-event-page'
import { fetchFlashDeals } from '../../base/products/sale-api'
import { TrackedProduct } from '../products/tracked-product'
import { SaleClock } from '../sales/sale-clock'
import { flashSaleLink, landingLink } from '../sales/sale-links'
import { useNextSlot } from '../sales/use-next-slot'
import { FlashSaleCard } from './flash-sale-card'
import { FlashSaleLoading } from './flash-sale-loading'

const FlashSaleData = record({
  url: text(),
  parameters: object('params'),
  landingUrl: text('flash_sale_url'),
  backgroundColor: text('background_color'),
  headerImage: text('mobile_background_image'),
  headerColorFrom: text('header_color_from'),
  headerColorTo: text('header_color_to'),
  clockBackground: text('countdown_background_color'),
  clockColor: text('countdown_text_color'),
  linkColor: text('view_all_text_color'),
  soldColor: text('progress_sold_color'),
  unsoldColor: text('waiting_sell_color'),
})

/** The products of the flash sale's present slot. When that ends, the next slot's come by themselves. */
function FlashSale({ data, id }: BlockProps<Of<typeof FlashSaleData>>) {
  const { url, parameters } = data
  const click = useBlockClick()
  // Stands in for many colours the data may leave out: the header's left end, the clock's text and
  // both parts of the sold bar. The prices always take it.
  const themeColor = hexToColor(
    useEventPageState(({ content }) => content?.info.themeColor),
    'var(--color-brand)',
  )
  const { content, load } = useBlockContent((isNew) => fetchFlashDeals({ url, parameters, isNew }))
  // Until a slot is loaded there is no end and no product, so `endsAt` is undefined and the clock
  // is left out.
  const { endsAt, products } = content.status === 'loaded' ? content.value : { products: [] }
  // Given to the clock as `onEnd`. It must stay above the early return below, since React needs
  // the same hooks in the same order at each render.
  const changeSlot = useNextSlot(endsAt, load)
  if (content.status === 'loading') return <FlashSaleLoading />

  const link = landingLink(data.landingUrl, products, parameters)
  // Both ways in lead to the same page and differ only in what is tracked: the header reports the
  // link itself, the text at the right reports "view_all".
  const open = (value: string) => {
    click({ identifier: 'url', value, action: 'click_open' })
    void router.show(link)
  }
  const background = hexToColor(data.backgroundColor)
  const from = hexToColor(data.headerColorFrom, themeColor)
  // With no colour of its own, the header's right end fades into the block's background.
  const to = hexToColor(data.headerColorTo, background)
  // The first button covers the whole header. The clock lies above it but lets taps through, while
  // "Xem tất cả" comes later in the order and so takes its own taps. The clock's column stays even
  // without a clock, which keeps that text in the third column. The message about no products is
  // for a loaded slot only; after a failure the retry stands alone.
  return (
    <section aria-label="Flash sale" className="mx-12 overflow-hidden rounded-4" style={{ background }}>
      <header
        className="relative grid h-36 grid-cols-[6fr_5fr_5fr] items-center"
        style={{ background: `linear-gradient(to right, ${from}, ${to})` }}
      >
        <ImageEx url={data.headerImage} fit="fill" className="absolute inset-0 size-full" />
        <button
          type="button"
          aria-label="Mở flash sale"
          className="absolute inset-0"
          onClick={() => open(link)}
        />
        <div className="pointer-events-none relative col-start-2 flex justify-center">
          {endsAt !== undefined && (
            <SaleClock
              endsAt={endsAt}
              onEnd={changeSlot}
              background={hexToColor(data.clockBackground, 'white')}
              color={hexToColor(data.clockColor, themeColor)}
            />
          )}
        </div>
        <button
          type="button"
          className="relative flex h-full items-center justify-end pr-8 text-12 whitespace-nowrap"
          style={{ color: hexToColor(data.linkColor, '#5e5e5e') }}
          onClick={() => open('view_all')}
        >
          Xem tất cả ›
        </button>
      </header>
      {content.status === 'failed' && <BlockRetry onRetry={load} />}
      {content.status === 'loaded' && products.length === 0 && (
        <p className="py-40 text-center text-14 text-black">Không tìm thấy sản phẩm nào!</p>
      )}
      <ul className="flex gap-6 overflow-x-auto overscroll-x-contain px-6 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
        {products.map((product, place) => (
          <li key={product.id || place} className="shrink-0 py-6">
            <TrackedProduct
              product={product}
              position={place}
              block={id}
              onTap={() => void router.show(flashSaleLink(product, parameters))}
            >
              <FlashSaleCard
                product={product}
                color={themeColor}
                track={hexToColor(data.unsoldColor, themeColor)}
                fill={hexToColor(data.soldColor, themeColor)}
              />
            </TrackedProduct>
          </li>
        ))}
      </ul>
    </section>
  )
}

export default eventBlock('flash_sale_widget', FlashSaleData, FlashSale)
