/*
 * Shows a voucher in full, with its shop, offer and validity, and lets the buyer save it from the
 * footer. Saving goes through the same hook that the tickets in the shop use, here with a callback
 * that closes the page. The texts come from the voucher handed over, so the page loads no details
 * itself.
 */
import { AppBar } from '@/common/ui/frame/app-bar'
import { Ticket } from '@/common/ui/kit/ticket'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useStatusBar } from '@/platform/device/status-bar'
import { useClose } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'
import { useVoucherSaving } from './use-voucher-saving'
import { Validity } from './validity'
import type { ShopVoucher } from './voucher-api'
import { offerOf, timeText } from './voucher-texts'

/** One of the shop's vouchers. It closes when the voucher has been saved. */
export default function VoucherPage({ voucher }: { voucher: ShopVoucher }) {
  const close = useClose()
  // The callback waits 500 ms before it closes, which leaves the buyer a moment to see the button
  // change to "Đã lưu". The button is disabled by then, so no second save can start from it.
  const { isSaved, save } = useVoucherSaving(voucher, () => after(500, close))
  // Each of these may be missing. The period is shown just when both times are there, and they are
  // compared with undefined because a plain truth test would also drop a time of 0.
  const { storeName, storeLogo, startTime, endTime } = voucher
  useStatusBar({ icons: 'light', color: orange })
  return (
    <main className="flex size-full flex-col bg-white">
      <AppBar title="Chi tiết" centerTitle decoration={orange} />
      <div className="relative min-h-0 grow overflow-y-auto px-16">
        <div className="absolute inset-x-0 top-0 h-42" style={{ background: orange }} />
        <Ticket stubWidth={58} className="relative">
          <div className="flex min-h-92 flex-col gap-8 py-8 pr-8 pl-12">
            {storeName && (
              <p className="flex items-center gap-8 text-14 leading-18 font-bold text-body">
                {storeLogo && <ImageEx url={storeLogo} fit="cover" className="size-16 rounded-full" />}
                <span className="truncate">{storeName}</span>
              </p>
            )}
            <p className="line-clamp-2 text-16 leading-22 font-bold text-[#d5600c]">{offerOf(voucher)}</p>
            <Validity voucher={voucher} />
          </div>
        </Ticket>
        {startTime !== undefined && endTime !== undefined && (
          <section className="pt-24">
            <h2 className="text-16 font-semibold text-ink">Thời gian áp dụng:</h2>
            <p className="pt-16 text-14 text-muted">
              {timeText(startTime)} đến {timeText(endTime)}
            </p>
          </section>
        )}
      </div>
      <footer className="border-line border-t px-16 pt-12 pb-[max(12px,env(safe-area-inset-bottom))]">
        <button
          type="button"
          disabled={isSaved}
          onClick={save}
          className="h-50 w-full rounded-4 bg-brand text-14 font-bold text-white active:opacity-50 disabled:bg-surface disabled:text-faint"
        >
          {isSaved ? 'Đã lưu' : 'Lưu mã'}
        </button>
      </footer>
    </main>
  )
}

/**
 * Shared by the status bar, the app bar and the band behind the ticket, which have to match to
 * look like one surface.
 */
const orange = '#f1893e'
