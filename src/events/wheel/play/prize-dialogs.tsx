/*
 * Shows a won prize in a dialog and, where an end time is known, may follow it with a notice that
 * offers a calendar reminder. Neither exported function navigates: each answers with the player's
 * choice, and the caller acts on it once the game is released. The sales' dialog needs only the
 * prize's value or name. For the missions' wheel the prize's type decides the title, the second
 * button and the three parts of the body, while HTML that comes with the prize replaces the first
 * and last part. A type unknown here still gets a dialog, with the general title and no second
 * button.
 */
import type { ReactNode } from 'react'
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'
import { addCalendarEvent } from '@/platform/device/add-calendar-event'
import { formatCurrencyD } from '@/platform/format/money'
import { router } from '@/platform/navigation/router'
import { openPage } from '../../base/event-pages'
import type { WheelKind } from '../base/wheel-kind'
import type { Prize } from '../base/wheel-records'
import { wheelSettings, wheelTitle } from '../base/wheel-settings'
import { trackSaleDialog } from '../base/wheel-tracking'
import { showWheelNotice } from '../kit/show-wheel-notice'
import { voucherWalletAddress, wheelAddress } from '../kit/wheel-addresses'
import { showWheelDialog } from '../kit/wheel-dialog'
import { WheelPicture } from '../kit/wheel-picture'
import { LetterPicture } from '../missions/letter-picture'
import { dayAndTime, voucherDate } from './prize-texts'

/** Tells what the sales' wheel has brought: money off a product, until the slot ends. True leads to the products. */
export async function showSalePrize(prize: Prize, slotEndAt = 0): Promise<boolean> {
  const pressed = await showWheelDialog('sale', {
    title: congratulation,
    hasLight: true,
    button: 'MUA NGAY',
    track: trackSaleDialog('voucher'),
    content: (
      <div className="flex min-h-110 flex-col justify-evenly text-center font-bold text-11 text-black">
        <Line>Bạn đã trúng 1 lượt mua sản phẩm giảm giá thêm</Line>
        <Line className="text-[52px] text-[#ee2624] leading-none">
          {prize.value === undefined ? prize.name : formatCurrencyD(prize.value)}
        </Line>
        <Line>
          Vui lòng đợi mã giảm giá cập nhật và chọn mua
          <br />
          sản phẩm trước khi khung giờ kết thúc.
        </Line>
      </div>
    ),
  })
  // Who goes to the products at once needs no reminder, so the notice below is skipped.
  if (pressed === 'first') return true
  // Zero, also the default when the caller knows no end, means there is no moment to name or to be
  // reminded of.
  if (slotEndAt === 0) return false
  // Not awaited: the answer goes back while the notice may still be showing. The end is in
  // seconds, and the reminder becomes a one-minute event that starts at it, with its alarm 15
  // minutes earlier.
  showWheelNotice('sale', {
    text: 'Mã giảm giá của bạn sẽ hết hạn vào ',
    boldText: dayAndTime(slotEndAt),
    button: { text: 'Nhắc tôi', onPressed: () => remind('sale', slotEndAt) },
  })
  return false
}

/** Tells what the missions' wheel has brought. Answers with the way there, for who wants to see it. */
export async function showMissionsPrize(prize: Prize): Promise<(() => unknown) | undefined> {
  const { type = '' } = prize
  // Worked out before the dialog opens, because it decides whether there is a second button at
  // all.
  const next = wayTo(prize)
  const pressed = await showWheelDialog('missions', {
    title: isForCollection(type)
      ? { text: 'Số đỏ', picture: 'graphic_elements/title_so_do.png' }
      : congratulation,
    hasLight: true,
    button: 'QUAY TIẾP',
    ...(next && { secondButton: next.text }),
    content: <MissionsPrize prize={prize} />,
  })
  // The function is handed back uncalled. The caller runs it after releasing the game, so a page
  // that stays open can't keep the wheel from being played.
  if (pressed === 'second') return next?.go
  // Reached by any other way out of the dialog. Cashback vouchers get no notice, nor does a
  // voucher whose end is 0.
  if (isShoppingVoucher(type) && prize.voucherEndAt > 0) {
    // The short form matters for type 2 only: an end on 3 February 2021 reads "03.02", while type
    // 1 keeps its hour and full date.
    showWheelNotice('missions', {
      text:
        prize.voucherType === 2
          ? 'Mã giảm giá của bạn sẽ hết hạn vào'
          : 'Mã giảm giá của bạn sẽ có hiệu lực vào ngày',
      boldText: voucherDate(prize, { isShort: true }),
      button: { text: 'Nhắc tôi', onPressed: () => remind('missions', prize.voucherEndAt) },
    })
  }
  return undefined
}

const congratulation = { text: 'Chúc mừng', picture: 'graphic_elements/title_congratulation.png' }

/** A quarter of an hour before a voucher's end. */
const remind = (wheel: WheelKind, endAt: number) =>
  addCalendarEvent('event', {
    title: wheelTitle(wheel),
    description: wheelAddress(wheel) + (wheel === 'sale' ? '?page=1' : ''),
    startAt: endAt,
    endAt: endAt + 60,
    alarm: 15,
  })

/**
 * Both kinds share the dialog's title and the way to the missions' page, but their contents are
 * drawn differently.
 */
const isForCollection = (type: string) => type === 'TICKET' || type === 'COLLECTION'
const isShoppingVoucher = (type: string) => type === 'VOUCHER_ZORVO' || type === 'VOUCHER_MOMO'

/**
 * Undefined means no second button. That holds for unknown types, and for shopping vouchers while
 * the settings aren't loaded or name no address to buy at.
 */
function wayTo({ type = '', link }: Prize): { text: string; go: () => unknown } | undefined {
  const { buyNowUrl = '', myVoucherUrl } = wheelSettings.missions.state ?? {}
  if (isForCollection(type)) return { text: 'BỘ SƯU TẬP', go: () => openPage('wheelMissions', {}) }
  if (type === 'VOUCHER_CASHBACK_VEXO') {
    const wallet = voucherWalletAddress(myVoucherUrl, { isOfUtilities: true })
    // The prize's own link wins; a missing or empty one falls back to the voucher wallet.
    return { text: 'MUA NGAY', go: () => router.show(link || wallet) }
  }
  return isShoppingVoucher(type) && buyNowUrl
    ? { text: 'MUA NGAY', go: () => router.show(buyNowUrl) }
    : undefined
}

/**
 * Title and description are judged separately, so a prize may bring one and get the built-in text
 * for the other. Blanks alone count as nothing. The icon is shown only beside a title of the
 * prize's own.
 */
const MissionsPrize = ({ prize }: { prize: Prize }) => (
  <div className="flex min-h-130 flex-col items-center justify-evenly gap-4 text-center font-semibold text-12 text-[#4d4d4d]">
    {prize.title.trim() ? <Html html={prize.title} icon={prize.icon} /> : <Header type={prize.type} />}
    <Content prize={prize} />
    {prize.description.trim() ? <Html html={prize.description} /> : <Footer prize={prize} />}
  </div>
)

const Html = ({ html, icon }: { html: string; icon?: string }) => (
  <div className="flex max-w-full items-center justify-center gap-4">
    <HtmlView html={html} className="min-w-0 wrap-anywhere [&_b]:font-extrabold" />
    {icon && <ImageEx url={icon} width={39} height={14} className="shrink-0" />}
  </div>
)

function Header({ type = '' }: { type: string | undefined }) {
  const one = <b className="font-extrabold">1 </b>
  if (isShoppingVoucher(type)) {
    return (
      <Line>
        Bạn trúng mã giảm giá {one}lượt mua hàng{' '}
        <WheelPicture
          wheel="missions"
          name={type === 'VOUCHER_ZORVO' ? 'icons/icon_deva_rore.png' : 'icons/icon_momo.png'}
          className="inline-block h-14 w-39 align-middle"
          instead={null}
        />
      </Line>
    )
  }
  // Other types have no built-in heading, so without a title of their own the dialog's body starts
  // with the content.
  return type === 'VOUCHER_CASHBACK_VEXO' ? <Line>Bạn trúng {one}mã hoàn tiền Tiện ích</Line> : null
}

function Content({ prize: { type = '', name, value, image, letter } }: { prize: Prize }) {
  // The last resort for a prize without a name; an empty name counts as none.
  const text = name || 'Undefine'
  const money = 'font-black text-[50px] leading-none'
  switch (type) {
    case 'VOUCHER_ZORVO':
    case 'VOUCHER_MOMO':
      // The name stands in when the formatted amount comes out empty.
      return <Line className={`${money} text-[#f84c3d]`}>{formatCurrencyD(value) || text}</Line>
    case 'VOUCHER_CASHBACK_VEXO':
      // Here the value itself is tested, so 0 shows the name instead of an amount.
      return <Line className={`${money} text-[#71b447]`}>{value ? formatCurrencyD(value) : text}</Line>
    case 'TICKET':
      return (
        <Line className="rounded-8 bg-[#fcd2d3] px-18 py-4 font-bold text-[45px] text-[#bd0a1d] leading-none">
          {text}
        </Line>
      )
    // The frame around the letter has a fixed size, so the box keeps its height when the prize
    // carries no letter.
    case 'COLLECTION':
      return (
        <div className="mx-8 flex flex-col items-center gap-4 self-stretch rounded-8 bg-[#fcd2d3] pt-8 pb-4">
          <span className="flex h-37 w-80 items-center justify-center">
            {letter && <LetterPicture letter={letter} height={37} />}
          </span>
          <Line className="font-bold text-16 text-[#bd0a1d]">{letter?.number}</Line>
        </div>
      )
    case 'SPECIAL_PRODUCT':
      return <ImageEx url={image} alt={name} width={80} />
    default:
      return null
  }
}

function Footer({ prize }: { prize: Prize }) {
  const { type = '', voucherType, minOrder } = prize
  // Only vouchers need instructions. Both shopping kinds share one text, in which the voucher's
  // type chooses between a last day and a single day of use.
  if (isShoppingVoucher(type)) {
    return (
      <Line>
        {voucherType === 2 ? 'Sử dụng trước ' : 'Chỉ sử dụng trong ngày '}
        {voucherDate(prize)}
        <br />
        Đơn hàng từ {formatCurrencyD(minOrder)}
        <br />
        Vui lòng chờ mã xuất hiện trong Ví ưu đãi.
      </Line>
    )
  }
  if (type !== 'VOUCHER_CASHBACK_VEXO') return null
  return (
    <Line>
      Vui lòng chờ mã xuất hiện trong Ví ưu đãi.
      <br />
      Thanh toán Hóa đơn, Thẻ cào, Vé máy bay và
      <br />
      nhiều Tiện ích khác.
    </Line>
  )
}

/** Made smaller where it is too wide. */
const Line = ({ children, className = '' }: { children: ReactNode; className?: string }) => (
  <p className={`flex max-w-full ${className}`}>
    <ScaledToFit>{children}</ScaledToFit>
  </p>
)
