/*
 * Draws the vouchers of an order side by side in a strip, under one message taken from the first
 * of them. GiftVouchers sets how wide each place is and leaves the look of a voucher to the card
 * below it. A lone voucher takes the whole width; from two on, each takes 81%, so that the edge of
 * the next one shows. With an empty list the optional read of the first voucher gives no message
 * instead of throwing.
 */
import { Ticket } from '@/common/ui/kit/ticket'
import { toTextColor } from '@/common/ui/kit/to-text-color'
import type { PromotionGiftVouchers } from '@/grocery/base/orders/checkout-result-entity'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { SidewaysList } from '@/grocery/base/ui/sideways-list'

/** The vouchers that the buyer has won with the order. */
export const GiftVouchers = ({ vouchers }: { vouchers: readonly PromotionGiftVouchers[] }) => (
  <section className="border-t-8 border-line py-16">
    <p className="line-clamp-2 px-16 text-12 font-medium text-muted">{vouchers[0]?.voucherFieldMessage}</p>
    <SidewaysList className="gap-8 px-16 pt-12 pb-4">
      {vouchers.map((voucher, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same voucher may be won twice
        <li key={place} className={`flex shrink-0 ${vouchers.length === 1 ? 'w-full' : 'w-[81%]'}`}>
          <VoucherCardCheckoutSuccessFull voucher={voucher} />
        </li>
      ))}
    </SidewaysList>
  </section>
)

/**
 * A voucher without a logo starts with its title. The title's min-w-0 lets it shrink below its
 * text's width, without which truncate couldn't cut it in a flex row. The end date's mt-auto holds
 * it at the bottom, however many lines the name takes.
 */
const VoucherCardCheckoutSuccessFull = ({ voucher }: { voucher: PromotionGiftVouchers }) => (
  <Ticket
    stubWidth={98}
    className="w-full"
    stub={<span className="rounded-4 bg-line px-10 py-8 text-12 font-bold text-body">Đã lưu</span>}
  >
    <div className="flex min-h-100 flex-col p-12 pr-8">
      <div className="flex items-center gap-8">
        {voucher.voucherLogo && (
          <GroceryPicture
            url={voucher.voucherLogo}
            alt=""
            width={16}
            height={16}
            fit="contain"
            className="shrink-0"
          />
        )}
        <p className="min-w-0 truncate font-bold text-body">{voucher.voucherTitle}</p>
      </div>
      <p
        className="my-8 line-clamp-4 text-16 font-bold"
        style={{ color: toTextColor(voucher.voucherNameColor, 'var(--color-ink)') }}
      >
        {voucher.voucherName}
      </p>
      <p className="mt-auto flex items-baseline gap-8 text-11 text-muted">
        {voucher.labelEndDate}
        <span className="truncate text-12 font-medium text-brand">{voucher.valueEndDate}</span>
      </p>
    </div>
  </Ticket>
)
