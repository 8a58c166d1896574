/*
 * Shows one shop voucher as a card in two halves: one opens the shop, the other saves the voucher
 * behind the buyer gate. Whether it is saved is not kept here. The card calls onSaved after a good
 * answer, and the parent hands back isSaved, which greys the right half and disables its button.
 * Each use is told twice over, to the parent through onUsed and in an event that the card sends
 * itself.
 */
import { useRef } from 'react'
import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showToast } from '@/common/ui/toast/show-toast'
import { formatCurrencyD } from '@/platform/format/money'
import { router } from '@/platform/navigation/router'
import { useBlockClick } from '../../base/blocks/block-context'
import { useImpression } from '../../base/blocks/use-impression'
import { useEventPage } from '../../base/page/use-event-page'
import { savingFailure } from '../../base/saving-failure'
import { notchedLeft, notchedRight } from '../../base/ui/cut-shapes'
import { useBuyerGate } from '../../base/use-buyer-gate'
import { type CampaignVoucher, saveCampaignVoucher } from './shop-vouchers-api'

/**
 * The parent owns the list and the saved codes; the card only reports back to it.
 */
interface ShopVoucherCardProps {
  voucher: CampaignVoucher
  /**
   * Counted from zero, over the whole strip and not within a column.
   */
  place: number
  /** A CSS colour. */
  color: string
  /**
   * Goes by the voucher's code in the parent, so two cards with the same code turn grey together.
   */
  isSaved: boolean
  block: string
  /**
   * Called after the service has accepted the voucher, never on a failure.
   */
  onSaved: () => void
  /** The buyer has opened the shop, or wants to save the voucher. */
  onUsed: (action: 'click' | 'save') => void
}

/** The left half leads to the shop, the right one saves its voucher. */
export function ShopVoucherCard({
  voucher,
  place,
  color,
  isSaved,
  block,
  onSaved,
  onUsed,
}: ShopVoucherCardProps) {
  const offer = useRef<HTMLDivElement>(null)
  const page = useEventPage()
  const click = useBlockClick()
  // Shared by the impression and the saving events, so that both name the voucher, its place and
  // its block alike. The place is sent as text.
  const tracked = { position: String(place), voucher_id: voucher.code, block_name: block }
  // Watches the right half, not the whole card. With a share of 1 that half has to be wholly in
  // view.
  useImpression(offer, 'voucher_impression', tracked, { share: 1 })

  const openShop = () => {
    // Both reports go out before the router is called, as the page may be left then.
    click({ identifier: 'shop_home', value: voucher.shopId, action: 'click_open' })
    onUsed('click')
    void router.show(voucher.shopUrl)
  }
  // The status tells how an attempt went on: "fail_not_login" comes from the gate's login
  // callback, "success" from the gated action.
  const trackSaving = (status: string) =>
    sendEventToFireBase({ event_name: page?.eventKey, ...tracked, status }, 'voucher_save_to_wallet_click')
  const { gate } = useBuyerGate({
    screenName: 'Voucher Shop',
    skipsVerification: true,
    onLoginNeeded: () => trackSaving('fail_not_login'),
  })
  // Runs behind the gate. The parent hears "save" before the request, so it counts the wish to
  // save even if the service then refuses. A failure leaves isSaved as it was, and the button can
  // be pressed again.
  const save = gate(async () => {
    trackSaving('success')
    onUsed('save')
    const answer = await saveCampaignVoucher(voucher.code)
    if (answer.ok) {
      onSaved()
      showToast('Lưu mã thành công. Vào "Ưu đãi của tôi" để xem chi tiết.', { duration: 5000 })
    } else {
      // The failure is turned into a text for the buyer, with a general sentence handed along as
      // the second argument.
      const text = savingFailure(answer.failure, 'Lưu mã voucher lỗi! Xin thử lại.')
      showToast(text, { status: 'error', duration: 5000 })
    }
  })

  // Used twice, as the right half's background and as the colour of its button's text, so the two
  // change together on saving.
  const ground = isSaved ? '#878e94' : color
  return (
    <article className="grid h-full grid-cols-[2fr_1fr] overflow-hidden rounded-6 drop-shadow-[0_1px_3px_#0000001f]">
      <button
        type="button"
        onClick={openShop}
        className={`flex min-w-0 flex-col justify-between bg-white p-6 text-left text-12 text-ink ${notchedRight}`}
      >
        <span className="flex items-center gap-4">
          {voucher.shopTypeLogo && <ImageEx url={voucher.shopTypeLogo} className="size-16 shrink-0" />}
          <span className="truncate">{voucher.shopName}</span>
          <ActionArrow size={12} />
        </span>
        <span className="flex h-42 gap-4 overflow-hidden">
          {voucher.products.map(({ image }, product) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they are only looked at
            <ImageEx key={product} url={image} fit="cover" className="size-42 shrink-0 rounded-4" />
          ))}
        </span>
        <span className="flex h-14 gap-3 text-10 leading-14">
          {voucher.minValue !== undefined && (
            <>
              <span className="truncate">Áp dụng đơn hàng tối thiểu </span>
              {formatCurrencyD(voucher.minValue)}
            </>
          )}
        </span>
      </button>
      <div
        ref={offer}
        className={`flex flex-col items-center justify-center text-white ${notchedLeft}`}
        style={{ background: ground }}
      >
        <span className="font-bold text-14 leading-16">GIẢM</span>
        <span className="font-bold text-20 leading-24">{amountText(voucher.value)}</span>
        <button
          type="button"
          disabled={isSaved}
          onClick={save}
          className="mt-8 rounded-4 bg-white/90 px-10 py-4 font-medium text-12 leading-14 whitespace-nowrap enabled:active:opacity-50"
          style={{ color: ground }}
        >
          {isSaved ? 'ĐÃ LƯU' : 'LƯU MÃ'}
        </button>
      </div>
    </article>
  )
}

/** Thousands, but for what is less than one. */
const amountText = (value: number) => (value < 1000 ? formatCurrencyD(value) : `${Math.trunc(value / 1000)}K`)

/**
 * Stands in for a card while the vouchers load. It has the card's two-to-one columns and, with
 * h-92, the height of the strip's items, so the strip doesn't jump when they arrive.
 */
export const ShopVoucherLoading = () => (
  <div className="grid h-92 w-275 grid-cols-[2fr_1fr] rounded-6 bg-white">
    <div className="flex flex-col justify-between p-6">
      <ShimmerContainer className="h-16 w-1/2" />
      <div className="flex gap-4">
        {[0, 1, 2].map((place) => (
          <ShimmerContainer key={place} className="size-42 rounded-4" />
        ))}
      </div>
      <ShimmerContainer className="h-8 w-full" />
    </div>
    <div className="bg-surface" />
  </div>
)
