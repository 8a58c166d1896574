/*
 * Sorts the vouchers into up to three sections and ties each item to the requests that apply or
 * remove it. The lists are worked out anew from info on every render; a tap changes nothing here
 * by itself, and the marks move once the checkout's answer arrives as a new info. A proposal of
 * the service is followed in two steps: the voucher is applied, then the action goes up to the
 * page.
 */
import { type Voucher, type VoucherInfo, vouchersInUse } from '@/checkout/base/vouchers'
import { applyVoucher, chooseAll, isInUse, toggleVoucher } from './choose-vouchers'
import { VoucherItem } from './voucher-item'

interface VoucherListsProps {
  info: VoucherInfo
  /** Does what the service proposes for a voucher; it leads away from the sheet. */
  onAction: (action: string) => void
}

/** What the service suggests, the buyer's other vouchers, and those that don't fit the order. */
export function VoucherLists({ info, onAction }: VoucherListsProps) {
  const { wallet, unavailable } = info
  // Looked up below with the voucher objects of this same info. isInUse compares code and type
  // instead, and so also suits a voucher kept from an earlier info.
  const inUse = vouchersInUse(info)
  // An empty bestLabel is what parts the two lists, so each voucher of the wallet lands in exactly
  // one of them.
  const best = wallet.filter(({ bestLabel }) => bestLabel !== '')
  const others = wallet.filter(({ bestLabel }) => bestLabel === '')
  // Of some kinds only one can be in use: the last one tells whether they have all been tried.
  const [last] = best.slice(-1)
  // With A, B and C suggested and only C in use, this is true: the button offers to drop all, and
  // chooseAll then removes C alone. With only A in use it is false, and B and C are applied in
  // turn.
  const areChosen = last !== undefined && inUse.has(last)

  const follow = async (voucher: Voucher) => {
    // The request is awaited because onAction closes the sheet. The action follows even if the
    // voucher is refused, since applyVoucher doesn't tell; without any action the empty text
    // merely closes the sheet.
    if (!isInUse(voucher)) await applyVoucher(voucher)
    onAction(voucher.errorActions[0]?.action ?? '')
  }
  // A code alone doesn't identify a voucher, so the key joins type and code, the same pair that
  // isInUse compares.
  const items = (vouchers: readonly Voucher[], isDisabled = false) => (
    <ul className="flex flex-col gap-16">
      {vouchers.map((voucher) => (
        <li key={`${voucher.type} ${voucher.code}`}>
          <VoucherItem
            voucher={voucher}
            isChosen={inUse.has(voucher)}
            isDisabled={isDisabled}
            onToggle={() => toggleVoucher(voucher)}
            onFollow={() => follow(voucher)}
            onLeave={() => onAction('')}
          />
        </li>
      ))}
    </ul>
  )
  return (
    <div className="flex flex-col gap-16 p-16 text-14">
      {best.length > 0 && (
        <section>
          <header className="flex items-center justify-between gap-16">
            <h3 className="text-16 font-bold">Gợi ý phù hợp nhất</h3>
            <button type="button" onClick={() => chooseAll(best, !areChosen)} className="text-info">
              {areChosen ? 'Bỏ chọn tất cả' : 'Chọn tất cả'}
            </button>
          </header>
          <p className="mt-8 mb-16 text-12 text-muted">
            Có thể chọn tối đa 3 mã gồm: Mã của Shop, Freeship, mã giảm giá hoặc hoàn tiền Zorvo
          </p>
          {items(best)}
        </section>
      )}
      {others.length > 0 && (
        <section>
          {best.length > 0 && <hr className="-mx-16 mb-16 border-line" />}
          <h3 className="mb-16 text-16 font-bold">Mã ưu đãi khác</h3>
          {items(others)}
        </section>
      )}
      {unavailable.length > 0 && (
        <section aria-label="Chưa dùng được">
          {wallet.length > 0 && <hr className="-mx-16 mb-16 border-line" />}
          {items(unavailable, true)}
        </section>
      )}
    </div>
  )
}
