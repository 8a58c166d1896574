/*
 * Shows how many vouchers the order uses, and each as a chip with a button to drop it. Everything
 * is derived from the vouchers in the checkout session. The heading opens the voucher page, while
 * a chip's button calls removeVoucher directly; this section keeps no state of its own.
 */
import { openPage } from '@/checkout/base/checkout-pages'
import { checkout } from '@/checkout/base/checkout-session'
import { removeVoucher } from '@/checkout/base/remove-voucher'
import { isRefused, selectedVouchers } from '@/checkout/base/vouchers'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'

/** The vouchers that the order is bought with. */
export default function VoucherSection() {
  const { vouchers } = useBloc(checkout).model ?? {}
  // Before there is a model the list is empty, and the heading invites the buyer to choose or
  // enter a code.
  const chosen = vouchers ? selectedVouchers(vouchers) : []
  // The count and the chips share this list. Of three selected vouchers with one refused, the
  // heading speaks of 2 and two chips are drawn.
  const shown = chosen.filter((voucher) => voucher.code && !voucher.isHidden && !isRefused(voucher))
  // The second argument to removeVoucher tells whether the chip is the shop's voucher. It compares
  // objects, not codes, so a copy of that voucher would not match.
  return (
    <section className="bg-white p-16 text-14">
      <button
        type="button"
        onClick={() => openPage('vouchers')}
        className="flex w-full items-center gap-12 text-left"
      >
        <b className="grow">Mã ưu đãi</b>
        <span className="text-info">
          {shown.length > 0 ? `Đã chọn ${shown.length} mã` : 'Chọn hoặc nhập mã'}
        </span>
        <Icon name="chevronDown" className="size-20 -rotate-90 text-muted" />
      </button>
      {shown.length > 0 && (
        <ul className="mt-12 flex flex-wrap gap-8">
          {shown.map((voucher) => (
            <li
              key={voucher.code}
              className="flex items-center rounded-4 border border-brand-line pl-8 text-12 text-brand"
            >
              {voucher.text || voucher.code}
              <button
                type="button"
                aria-label={`Bỏ mã ${voucher.code}`}
                onClick={() => removeVoucher(voucher.code, voucher === vouchers?.shop)}
                className="relative p-6 after:absolute after:-inset-y-8 after:inset-x-0"
              >
                <Icon name="close" className="size-12" />
              </button>
            </li>
          ))}
        </ul>
      )}
    </section>
  )
}
