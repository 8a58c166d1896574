/*
 * Loads shop vouchers and lays them out in a sideways strip of one or two rows, or shows nothing
 * if they are too few. It keeps the codes saved since it was mounted and hands each card its
 * state. Views are told once when the strip is first wholly visible and again whenever scrolling
 * rests; clicks and saves come up from the cards. All of these go through one tracking function,
 * with fields made by viewOf.
 */
import { useRef, useState } from 'react'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { useVisibleShare } from '@/common/ui/scroll/use-visible-share'
import { object, text } from '@/platform/json/fields'
import { parseWhole, readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { after } from '@/platform/time/timer'
import { type BlockProps, eventBlock } from '../../base/blocks/event-block'
import { useBlockContent } from '../../base/blocks/use-block-content'
import { useEventPage } from '../../base/page/use-event-page'
import { lastWholeColumn, viewOf } from './seen-vouchers'
import { ShopVoucherCard, ShopVoucherLoading } from './shop-voucher-card'
import { type CampaignVoucher, fetchCampaignVouchers } from './shop-vouchers-api'

const VoucherShopInfoData = record({
  url: text(),
  /** Sent as they are; "display_type" says in how many rows the vouchers stand. */
  parameters: object('params'),
  /** Where all of them are. */
  allUrl: text('url_all'),
  titleColor: text('title_color'),
  backgroundColor: text('background_color'),
})

/** Vouchers of shops, side by side. */
function VoucherShopInfo({ data, layout, id }: BlockProps<Of<typeof VoucherShopInfoData>>) {
  const page = useEventPage()
  const strip = useRef<HTMLUListElement>(null)
  // Refs, not state: changing them must not draw the strip anew.
  const isViewTold = useRef(false)
  // Cancels the waiting report. It starts as an empty function, so the first scroll can call it
  // without asking.
  const rest = useRef(() => {})
  // Codes saved here since mounting. Appending goes through the updater, so two answers close
  // together don't overwrite each other.
  const [saved, setSaved] = useState<readonly string[]>([])
  const { content } = useBlockContent(() => fetchCampaignVouchers(data.url, data.parameters))
  // A display type that can't be read as a whole number counts as one row. While loading, the
  // number isn't checked yet.
  const rows = parseWhole(readText(data.parameters.display_type)) ?? 1
  const vouchers = content.status === 'loaded' ? content.value : []

  // The details are spread first, so the fixed fields win over any of the same name. A block
  // without an index is told as "0".
  const track = (action: string, about: Readonly<Record<string, string>>) =>
    trackingFirebaseEvent('voucher_banner', {
      ...about,
      voucher_type: 'voucher_shop',
      placement: page?.eventKey,
      block_position: String(layout.blockIndex ?? 0),
      action,
    })
  // A report that was still waiting when the strip went finds no element and ends here. Nothing is
  // told either if no column is wholly in view.
  const tellView = () => {
    if (!strip.current) return
    // The grid fills column by column, which is what viewOf counts on: with two rows, column 3
    // stands for vouchers 6 and 7.
    const column = lastWholeColumn(strip.current)
    if (column !== undefined) track('view', viewOf(vouchers, column, rows))
  }
  const scrolled = () => {
    // Each scroll event drops the earlier wait and starts a new one, so a swipe with many events
    // gives one report, 150 milliseconds after the last.
    rest.current()
    // Not every web view tells when scrolling has ended.
    rest.current = after(150, tellView)
  }
  useVisibleShare(
    strip,
    (share) => {
      // Waits for the whole strip, then tells once for as long as the block is mounted. Scrolling
      // the page away and back doesn't tell again.
      if (share < 1 || isViewTold.current) return
      isViewTold.current = true
      tellView()
    },
    { isEnabled: vouchers.length > 0 },
  )

  // The hooks stand above this line because the returns below would otherwise change their number
  // between renders. A failed load leaves no vouchers and so hides the block; one row needs at
  // least two vouchers, two rows need four.
  const isLoading = content.status === 'loading'
  // A strip that isn't full looks broken.
  if (!isLoading && (rows < 1 || rows > 2 || vouchers.length < rows * 2)) return null
  const color = hexToColor(data.titleColor, 'white')
  const arrangement = `mt-8 mb-6 grid grid-flow-col justify-start gap-8 overflow-x-auto overscroll-x-contain px-4 [scrollbar-width:none] [&::-webkit-scrollbar]:hidden ${rows === 2 ? 'grid-rows-2' : ''}`
  const title = (
    <>
      <span className="grow font-medium text-16">Mã giảm giá shop</span>
      <span className="text-11">Xem tất cả</span>
      <ActionArrow size={16} color={color} />
    </>
  )
  if (isLoading) {
    return (
      <div role="status" aria-label="Đang tải">
        <p className="flex items-center px-16" style={{ color }}>
          {title}
        </p>
        <div className={arrangement}>
          {[0, 1, 2, 3].map((place) => (
            <ShopVoucherLoading key={place} />
          ))}
        </div>
      </div>
    )
  }
  return (
    <section aria-label="Mã giảm giá shop">
      <button
        type="button"
        className="relative flex w-full items-center px-16 text-left after:absolute after:inset-x-0 after:-inset-y-8"
        style={{ color }}
        onClick={() => void router.show(data.allUrl)}
      >
        {title}
      </button>
      <ul ref={strip} className={arrangement} onScroll={scrolled}>
        {vouchers.map((voucher, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same voucher may stand there twice
          <li key={place} className="h-92 w-[calc((100vw-12px)*0.7653)]">
            <ShopVoucherCard
              voucher={voucher}
              place={place}
              color={hexToColor(data.backgroundColor)}
              isSaved={saved.includes(voucher.code)}
              block={id}
              onSaved={() => setSaved((before) => [...before, voucher.code])}
              onUsed={(action) => track(action, aboutOne(voucher, place))}
            />
          </li>
        ))}
      </ul>
    </section>
  )
}

/**
 * Treats the voucher as a strip of its own, with one column and one row. The place has to be
 * given, or the position would be 0 for every card.
 */
const aboutOne = (voucher: CampaignVoucher, place: number) => viewOf([voucher], 0, 1, place)

export default eventBlock('voucher_shop_info', VoucherShopInfoData, VoucherShopInfo)
