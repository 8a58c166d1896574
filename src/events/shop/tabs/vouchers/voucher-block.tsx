/*
 * Loads the vouchers of a shop block through BlockItems and lays out a ticket for each. A ticket
 * has two separate buttons: the stub saves the voucher in place, while the body opens its page
 * with the same record, so that page needn't load it again. A ticket takes 1/1.2 of the screen's
 * width, 300 px of 360, up to a maximum, which lets the next one peek in. Vouchers without a code
 * are keyed by their place, as empty codes would give several items the same key.
 */
import { Ticket } from '@/common/ui/kit/ticket'
import { Icon } from '@/common/ui/media/icon'
import { openPage } from '../../../base/event-pages'
import type { ShopBlockOf } from '../../base/shop-blocks'
import { BlockItems } from '../blocks/block-items'
import { Strip } from '../blocks/strip'
import { VoucherSketch } from '../sketches'
import { useVoucherSaving } from './use-voucher-saving'
import { Validity } from './validity'
import { fetchVouchers, type ShopVoucher } from './voucher-api'
import { offerOf } from './voucher-texts'

/** The shop's vouchers, side by side. */
export const VoucherBlock = ({ block }: { block: ShopBlockOf<'discount_code'> }) => (
  <BlockItems source={block} fetch={fetchVouchers} sketch={<VoucherSketch />}>
    {(vouchers) => (
      <section aria-label={block.title || 'Mã giảm giá'} className="py-8">
        <Strip>
          {vouchers.map((voucher, place) => (
            <li key={voucher.code || place} className="w-[calc(100vw/1.2)] max-w-400 shrink-0 pb-4">
              <VoucherTicket voucher={voucher} />
            </li>
          ))}
        </Strip>
      </section>
    )}
  </BlockItems>
)

/** The left part tells more, the right one saves. */
function VoucherTicket({ voucher }: { voucher: ShopVoucher }) {
  // Called in the ticket and not in the block, because a hook can't run inside a loop whose length
  // may change. Once `isSaved` is true the button gives way to a labelled picture, so there is
  // nothing left to tap.
  const { isSaved, save } = useVoucherSaving(voucher)
  return (
    <Ticket
      stubWidth={65}
      className="h-94"
      stub={
        isSaved ? (
          <span role="img" aria-label="Đã lưu" className="text-line-strong">
            <Icon name="check" className="size-26" />
          </span>
        ) : (
          <button type="button" onClick={save} className="flex size-full items-center justify-center">
            <span className="rounded-4 bg-line px-12 py-8 text-12 leading-14 font-bold text-body">Lưu</span>
          </button>
        )
      }
    >
      <button
        type="button"
        onClick={() => void openPage('shopVoucher', { voucher })}
        className="flex size-full flex-col justify-between py-8 pr-8 pl-12 text-left"
      >
        <span className="flex w-full gap-8">
          <span className="line-clamp-2 min-w-0 grow text-16 leading-22 font-bold text-[#d5600c]">
            {offerOf(voucher)}
          </span>
          <span className="shrink-0 text-12 leading-22 font-semibold text-info">Chi tiết</span>
        </span>
        <Validity voucher={voucher} />
      </button>
    </Ticket>
  )
}
