/*
 * Draws one voucher as a button and decides what a tap on it does. The status from the service
 * picks an entry of `looks`, which gives the stamp, the grey picture and whether the voucher can
 * be saved or is still to come. From this the tap either sets a reminder or saves the voucher
 * behind the login gate. `VoucherTicket` is only the frame, so it can also be drawn around
 * placeholders while the states are loading.
 */
import { type ReactNode, useRef } from 'react'
import { sendEventToFireBase } from '@/common/tracking/tracking-manager'
import { ScaledToFit } from '@/common/ui/dialog/scaled-to-fit'
import { ImageEx } from '@/common/ui/media/image-ex'
import { showToast } from '@/common/ui/toast/show-toast'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrency } from '@/platform/format/money'
import { useBlockClick } from '../../base/blocks/block-context'
import { remind } from '../../base/blocks/reminder'
import { useImpression } from '../../base/blocks/use-impression'
import { useEventPage } from '../../base/page/use-event-page'
import { notchedLeft, notchedRight } from '../../base/ui/cut-shapes'
import { useBuyerGate } from '../../base/use-buyer-gate'
import {
  type BlockVoucher,
  saveCashbackVoucher,
  type VoucherState,
  type VoucherVersion,
} from './vouchers-api'

interface VoucherCardProps {
  voucher: BlockVoucher
  /** The service may know less vouchers than the page. */
  state: VoucherState | undefined
  /**
   * Counted from 0, so the first voucher is tracked with position "0".
   */
  place: number
  isWide: boolean
  block: string
  version: VoucherVersion
}

/** A voucher with what can be done with it now. */
export function VoucherCard({ voucher, state, place, isWide, block, version }: VoucherCardProps) {
  const card = useRef<HTMLButtonElement>(null)
  const page = useEventPage()
  const click = useBlockClick()
  // Shared by the impression and the saving event, so both name the voucher in the same way.
  const tracked = { position: String(place), voucher_id: voucher.code, block_name: block }
  useImpression(card, 'voucher_impression', tracked, { share: 1 })

  // `tracked` is spread in, so each saving event carries position, code and block beside its
  // status.
  const trackSaving = (status: string) =>
    sendEventToFireBase({ event_name: page?.eventKey, ...tracked, status }, 'voucher_save_to_wallet_click')
  const { gate } = useBuyerGate({
    screenName: 'Event',
    skipsVerification: true,
    // A buyer who isn't logged in is counted here, since the gated function below does its own
    // tracking only when it runs.
    onLoginNeeded: () => trackSaving('fail_not_login'),
  })
  // A missing state or status becomes -1, which `looks` doesn't have. The empty look that follows
  // has no stamp and can't be saved.
  const look = looks[state?.status ?? -1] ?? {}
  // The event is sent before the service is asked, so its status tells whether the voucher could
  // be saved by its look, not what the service answered.
  const save = gate(async () => {
    trackSaving(look.canSave ? 'success' : 'fail')
    // Vouchers with status 0, 2 or 4 end here: the tap is tracked as "fail" and nothing is sent to
    // the wallet.
    if (!look.canSave) return
    // The code to save is the one from the state, not the one the page came with.
    const { isSaved, message } = await saveCashbackVoucher(voucher, state?.code ?? '', version)
    showToast(message, { status: isSaved ? 'success' : 'error' })
  })
  const remindOfIt = () => {
    click({ identifier: 'item', value: voucher.code, action: 'remind_me' })
    void remind(voucher.reminder)
  }
  // Without a state there is nothing to save, so the tap reminds. With one, the voucher must ask
  // for reminders and be still to come: status 3 with `isReminder` reminds, status 3 without it
  // saves, and status 1 saves in both cases.
  const isReminder = !state || (voucher.isReminder && look.isLater)

  return (
    <button
      ref={card}
      type="button"
      className="block size-full active:opacity-50"
      onClick={isReminder ? remindOfIt : save}
    >
      <VoucherTicket image={voucher.image} title={voucher.title} isWide={isWide} isGrey={look.isGone}>
        {voucher.hidesCode ? (
          state?.status === 1 && <TimeText label="Hiệu lực đến" seconds={state.endTime} />
        ) : (
          <Code isLive={state?.status === 1}>{state?.status === 3 ? '??????' : (state?.code ?? '')}</Code>
        )}
        {look.stamp ? <Stamp>{look.stamp}</Stamp> : <span className="h-6 shrink" />}
        {state && <Rest voucher={voucher} state={state} />}
      </VoucherTicket>
    </button>
  )
}

interface Look {
  /** Lies across a voucher that can't be had. */
  stamp?: string
  /**
   * Also set for vouchers that aren't open yet (3, 5 and 6), so a tap on them is sent to the
   * service unless it sets a reminder.
   */
  canSave?: boolean
  /** It opens, or comes back. */
  isLater?: boolean
  /** Not any more. */
  isGone?: boolean
}

/** By the status that the service tells. */
const looks: Partial<Record<number, Look>> = {
  0: { stamp: 'Hết lượt', isGone: true },
  1: { canSave: true },
  2: { stamp: 'Hết hạn', isGone: true },
  3: { canSave: true, isLater: true },
  4: { stamp: 'Hết lượt', isGone: true },
  5: { stamp: 'Tạm hết lượt', canSave: true, isLater: true },
  6: { stamp: 'Chưa đến giờ', canSave: true, isLater: true },
}

/** When it opens, or how many are left. */
function Rest({ voucher, state }: { voucher: BlockVoucher; state: VoucherState }) {
  // Statuses 0, 2 and 4 fall through to `null`, as their stamp has said it already.
  const { status, remain, startTime } = state
  // Has to come before the next check, which would show the number for the same status.
  if (status === 1 && voucher.hidesRemain) return <span className="text-11">Số lượng có hạn</span>
  if (status === 1) {
    return (
      <span className="text-8">
        Còn lại <b className="text-11">{formatCurrency(remain)}</b> lượt
      </span>
    )
  }
  // The card shows question marks for the code at this status, so the time tells when the code
  // appears; if the voucher hides its code, it tells when the voucher becomes valid.
  if (status === 3)
    return <TimeText label={voucher.hidesCode ? 'Hiệu lực lúc' : 'Xuất hiện lúc'} seconds={startTime} />
  if (status === 5 || status === 6) return <TimeText label="Quay lại lúc" seconds={startTime} />
  return null
}

function TimeText({ label, seconds }: { label: string; seconds: number }) {
  // A time of 0 or less counts as not given; otherwise the card would show a day around 1970.
  if (seconds <= 0) return null
  // The service counts in seconds and `DateTime` is given milliseconds: 1,700,000,000 becomes
  // 1,700,000,000,000.
  const time = new DateTime(seconds * 1000)
  return (
    <span className="flex flex-col text-center text-8 leading-11">
      <span>{label}</span>
      <span className="whitespace-nowrap">
        <b className="text-9">{time.format('HH:mm')}</b> ngày <b className="text-9">{time.format('dd/MM')}</b>
      </span>
    </span>
  )
}

/**
 * `isLive` is true for status 1 alone; at the others the code stays in its box, but grey.
 */
const Code = ({ isLive, children }: { isLive: boolean; children: string }) => (
  <>
    <span className="text-8">NHẬP MÃ:</span>
    <span
      className={`mt-2 flex h-22 w-full max-w-92 items-center rounded-4 border border-dashed px-4 font-bold text-14 uppercase ${isLive ? 'border-[#f70869] text-[#f70869]' : 'border-[#959595] text-[#959595]'}`}
    >
      <ScaledToFit>{children}</ScaledToFit>
    </span>
  </>
)

const Stamp = ({ children }: { children: string }) => (
  <span className="my-3 -rotate-6 rounded-4 border-2 border-current px-4 font-bold text-10 leading-14 whitespace-nowrap text-[#959595] uppercase">
    {children}
  </span>
)

interface VoucherTicketProps {
  image: string
  title?: string
  /**
   * Both layouts split 336 parts between picture and text: 238 to 98 when wide, 228 to 108
   * otherwise.
   */
  isWide: boolean
  /**
   * Takes `undefined` explicitly, because a look without `isGone` is passed on as it is.
   */
  isGrey?: boolean | undefined
  children: ReactNode
}

/** The voucher's picture and, behind the notches, what there is to say. */
export const VoucherTicket = ({ image, title, isWide, isGrey, children }: VoucherTicketProps) => (
  <span
    className={`grid h-full overflow-hidden rounded-4 text-black ${isWide ? 'grid-cols-[238fr_98fr]' : 'grid-cols-[228fr_108fr]'}`}
  >
    <span className={`min-w-0 bg-[#7c94b6] ${notchedRight} ${isGrey ? 'grayscale' : ''}`}>
      <ImageEx url={image} alt={title} fit="cover" className="block size-full" />
    </span>
    <span className={`flex min-w-0 flex-col items-center justify-center bg-white px-8 ${notchedLeft}`}>
      {children}
    </span>
  </span>
)
