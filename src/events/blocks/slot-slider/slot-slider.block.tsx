/*
 * Loads groups of products for the block's link and draws a section for each group that has
 * products: its voucher, a carousel and a button to the group's own page. Without a link nothing
 * is shown. Otherwise the content's status picks between placeholder, retry and sections. The
 * colours come from two places: the gradient and the voucher's strip follow the block's data, the
 * carousel follows the page's theme.
 */
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { fail } from '@/platform/result/result'
import { useBlockClick } from '../../base/blocks/block-context'
import { BlockRetry } from '../../base/blocks/block-retry'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useBlockContent } from '../../base/blocks/use-block-content'
import { useEventPageState } from '../../base/page/use-event-page'
import { LoadMoreButton } from '../../base/ui/load-more-button'
import { ProductCarousel } from './product-carousel'
import { fetchSlotGroups, type SlotGroup } from './slot-slider-api'

/**
 * Every field is read as text, the colours too; they pass through hexToColor before they reach a
 * style.
 */
const SlotSliderData = record({
  link: text(),
  colorFrom: text('background_color_from'),
  colorTo: text('background_color_to'),
  textColor: text('text_color'),
  codeColor: text('code_color'),
  rimColor: text('voucher_rim_color'),
})
type SlotSliderData = Of<typeof SlotSliderData>

/** Products that can be paid by instalments, in groups with a voucher each. */
function SlotSlider({ data }: BlockProps<SlotSliderData>) {
  const { link } = data
  const click = useBlockClick()
  // Taken from the page's state, which may have no content yet, hence the "?.". The brand colour
  // is handed along as the second argument.
  const themeColor = hexToColor(
    useEventPageState(({ content }) => content?.info.themeColor),
    'var(--color-brand)',
  )
  // An empty link gives a failure without a request. It never shows as a retry, because the check
  // for the link comes before the one for the status.
  const { content, load } = useBlockContent(async () => (link ? fetchSlotGroups(link) : fail('nothing')))
  // The arguments are stand-by colours, handed to hexToColor beside the block's own. With one
  // argument both ends share it, and with none both are transparent, so the sections let the page
  // show through where the block names no colour. The placeholder passes two greys to be visible
  // in any case.
  const ground = (from = 'transparent', to = from) => ({
    background: `linear-gradient(to bottom right, ${hexToColor(data.colorFrom, from)}, ${hexToColor(data.colorTo, to)})`,
  })
  // Comes after the hooks, which have to run in the same order on every render.
  if (!link) return null
  // Retrying calls the same load again, with the link as it is.
  if (content.status === 'failed') return <BlockRetry onRetry={load} />
  if (content.status === 'loading') {
    return (
      <div role="status" aria-label="Đang tải" style={ground('#9e9e9e', '#e0e0e0')} className="p-12">
        <ShimmerContainer className="h-74 rounded-8" />
        <ShimmerContainer className="mt-12 h-260 rounded-6" />
      </div>
    )
  }
  // Serves the button under each carousel with that group's link, which differs from the block's
  // link that the groups were loaded from.
  const openAll = (url: string) => {
    click({ identifier: 'url', value: url, action: 'click_open' })
    void router.show(url)
  }
  // Loading and failure have returned above, so a value is there. Groups without products are
  // dropped before they are numbered: if the second of three is empty, the third gets place 1.
  return content.value
    .filter(({ products }) => products.length > 0)
    .map((group, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: groups are known by their place
      <section key={place} aria-label={`Mã ${group.code}`} className="flow-root pt-12" style={ground()}>
        <VoucherStrip group={group} data={data} />
        <ProductCarousel products={group.products} color={themeColor} />
        <LoadMoreButton color="#f1f1f1" onTap={() => openAll(group.link)} />
      </section>
    ))
}

/**
 * Tells the buyer which code to enter, what it takes off and when it can be had. The discount is
 * trimmed because the words cut from it on reading can leave a space: "Giảm ngay 500K" is read as
 * " 500K" and shown as "500K".
 */
const VoucherStrip = ({ group, data }: { group: SlotGroup; data: SlotSliderData }) => {
  // With "currentColor" the code and the discount take the strip's text colour.
  const codeColor = hexToColor(data.codeColor, 'currentColor')
  return (
    <div
      className="mx-12 flex min-h-74 flex-col items-center justify-center gap-4 rounded-8 border px-8 py-6 text-center text-12"
      style={{ borderColor: hexToColor(data.rimColor), color: hexToColor(data.textColor) }}
    >
      <p className="flex flex-wrap items-center justify-center gap-x-6 font-bold text-14 leading-20">
        NHẬP MÃ
        <span className="rounded-4 border border-dashed px-6" style={{ color: codeColor }}>
          {group.code}
        </span>
        GIẢM NGAY
        <span className="uppercase" style={{ color: codeColor }}>
          {group.discount.trim()}
        </span>
        + TRẢ GÓP 0%
      </p>
      <p>
        (Thời gian nhận mã: <b>{group.period}</b>)
      </p>
    </div>
  )
}

export default eventBlock('slot_slider_product', SlotSliderData, SlotSlider)
