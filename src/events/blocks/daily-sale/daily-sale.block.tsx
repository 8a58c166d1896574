/*
 * Shows a row of deals under a header that leads to the whole sale. The deals are fetched apart
 * from the page, so the frame and header stand at once while the row below is loading, failed or
 * filled. The header's link is worked out from the same products and parameters as the cards, and
 * a tap on it is tracked before the new page opens.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { formatCurrencyD } from '@/platform/format/money'
import { object, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { useBlockClick } from '../../base/blocks/block-context'
import { BlockRetry } from '../../base/blocks/block-retry'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useBlockContent } from '../../base/blocks/use-block-content'
import { useEventPageState } from '../../base/page/use-event-page'
import type { EventProduct } from '../../base/products/event-product'
import { fetchDailyDeals } from '../../base/products/sale-api'
import { Flame } from '../../base/ui/flame'
import { TrackedProduct } from '../products/tracked-product'
import { dailySaleLink, landingLink } from '../sales/sale-links'

/**
 * The look and the source of the row. `url` and `parameters` say where the deals come from, and
 * the parameters go into the links too. The colours may be missing: each has a default where it is
 * used.
 */
const DailySaleData = record({
  url: text(),
  parameters: object('params'),
  landingUrl: text('daily_sale_url'),
  title: text(),
  colorFrom: text('background_color_from'),
  colorTo: text('background_color_to'),
  backgroundImage: text('mobile_background_image'),
  linkColor: text('view_all_text_color'),
})

/** The day's deals, side by side. */
function DailySale({ data, id }: BlockProps<Of<typeof DailySaleData>>) {
  const { url, parameters, title } = data
  const click = useBlockClick()
  // Colours the prices of deals that can still be bought. It belongs to the whole page, not to
  // this block's data.
  const themeColor = hexToColor(
    useEventPageState(({ content }) => content?.info.themeColor),
    '#e5101ddd',
  )
  // `load` is handed to the retry button, so a failed row can be fetched again without loading the
  // whole page.
  const { content, load } = useBlockContent((isNew) => fetchDailyDeals({ url, parameters, isNew }))
  // Empty while loading and after a failure, so the list below needs no case of its own: it just
  // has no items then.
  const products = content.status === 'loaded' ? content.value.products : []
  // Also worked out while there are no products yet, since the header can be tapped before they
  // come.
  const link = landingLink(data.landingUrl, products, parameters)
  const open = () => {
    click({ identifier: 'url', value: link, action: 'click_open' })
    void router.show(link)
  }
  const [from, to] = [hexToColor(data.colorFrom, '#ee2624'), hexToColor(data.colorTo, '#f4a66e')]
  // `isolate` gives the section a stacking order of its own. Without it, the picture at `-z-1`
  // could slip behind the section's gradient and not be seen. As it is, the gradient shows
  // wherever the picture doesn't cover it, or until it has come.
  return (
    <section
      aria-label={title || usualTitle}
      className="relative isolate mx-10 flex h-183 flex-col overflow-hidden rounded-4"
      style={{ background: `linear-gradient(to right, ${from}, ${to})` }}
    >
      <ImageEx
        url={data.backgroundImage}
        fit="cover"
        alignment="top"
        className="absolute inset-0 -z-1 size-full"
      />
      <button type="button" onClick={open} className="flex items-center gap-4 px-8 py-10 text-white">
        <Flame className="size-16" />
        <span className="min-w-0 grow truncate text-left font-bold text-16 leading-20">
          {title || usualTitle}
        </span>
        <span
          className="text-10 tracking-[0.4px] whitespace-nowrap"
          style={{ color: hexToColor(data.linkColor, 'white') }}
        >
          Xem tất cả ›
        </span>
      </button>
      {content.status === 'loading' && <Loading />}
      {content.status === 'failed' && <BlockRetry onRetry={load} />}
      <ul className="flex min-h-0 gap-8 overflow-x-auto overscroll-x-contain px-9 pb-11 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden">
        {products.map((product, place) => (
          <li key={product.id || place} className="w-95 shrink-0">
            <TrackedProduct
              product={product}
              position={place}
              block={id}
              onTap={() => void router.show(dailySaleLink(product, parameters))}
              className="w-full"
            >
              <DailyCard product={product} color={themeColor} />
            </TrackedProduct>
          </li>
        ))}
      </ul>
    </section>
  )
}

const usualTitle = 'Deal sốc trong ngày'

/**
 * One deal as a card of fixed proportions. A sold-out deal stays in the row, with a veil over its
 * picture and paler colours for the discount and the price.
 */
function DailyCard({ product, color }: { product: EventProduct; color: string }) {
  const { image, name, price, finalPrice, remain, promotionPercent } = product
  // Only an exact 0 means sold out; a deal that doesn't tell how many remain is shown as on sale.
  const isOver = remain === 0
  // The struck-out price keeps its line even when it equals the final price and is left blank, so
  // the final prices of all cards stand at one height. A discount of 0 gets no badge.
  return (
    <span className="relative block overflow-hidden rounded-4 bg-white pb-3 text-center shadow-[1px_1px_1px_#00000033]">
      <ImageEx url={image} alt={name} fit="fill" className="aspect-square w-full" />
      {isOver && (
        <span className="absolute inset-x-0 top-0 flex aspect-square items-center justify-center bg-white/60">
          <span className="rounded-full bg-ink/50 px-8 text-11 leading-24 text-white">Đã bán hết</span>
        </span>
      )}
      {promotionPercent > 0 && (
        <span
          className={`absolute top-0 right-0 rounded-bl-10 px-6 font-medium text-10 leading-18 text-white ${isOver ? 'bg-black/40' : 'bg-brand'}`}
        >
          {promotionPercent}%
        </span>
      )}
      <s className="mt-3 block h-14 truncate text-12 leading-14 text-[#acacac]">
        {price === finalPrice ? '' : formatCurrencyD(price)}
      </s>
      <span
        className="block truncate font-bold text-14 leading-16 tracking-[-0.4px]"
        style={{ color: isOver ? 'rgb(0 0 0 / 50%)' : color }}
      >
        {formatCurrencyD(finalPrice)}
      </span>
    </span>
  )
}

/**
 * Four empty cards with the width and gap of the real ones, so the row hardly shifts when the
 * deals come.
 */
const Loading = () => (
  <div role="status" aria-label="Đang tải" className="flex gap-8 overflow-hidden px-9">
    {[0, 1, 2, 3].map((place) => (
      <div key={place} className="w-95 shrink-0 overflow-hidden rounded-4 bg-white pb-8">
        <ShimmerContainer className="aspect-square" />
        <ShimmerContainer className="mx-auto mt-6 h-10 w-60 rounded-8" />
        <ShimmerContainer className="mx-auto mt-4 h-11 w-80 rounded-8" />
      </div>
    ))}
  </div>
)

export default eventBlock('daily_sale_widget', DailySaleData, DailySale)
