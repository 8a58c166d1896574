/*
 * Draws one voucher as a ticket, for the list and for the detail sheet alike. It holds no state
 * and asks the service nothing: the look sets the colours, and the handlers decide which controls
 * exist, so that a card without onTap or onDetail is plain content. Taps on the ticket and on its
 * detail link go to separate handlers, though one lies over the other.
 */
import { type Voucher, voucherKind } from '@/checkout/base/vouchers'
import { Avatar } from '@/common/ui/kit/avatar'
import { Ticket } from '@/common/ui/kit/ticket'
import { HtmlView } from '@/common/ui/media/html-view'
import { ImageEx } from '@/common/ui/media/image-ex'

interface VoucherCardProps {
  voucher: Voucher
  look: 'offered' | 'chosen' | 'disabled'
  /**
   * The list passes undefined outright for a voucher that can't be toggled; the card then has no
   * button lying over it.
   */
  onTap?: (() => void) | undefined
  /** Shows all about it. */
  onDetail?: () => void
}

/** The ticket of a voucher: its shop, what it gives, until when, and for what. */
export function VoucherCard({ voucher, look, onTap, onDetail }: VoucherCardProps) {
  const { name, productName, productImage, labels } = voucher
  const isDisabled = look === 'disabled'
  // Built once, for it stands in either of two places: the shop's row or beside the name. Its
  // position and z-1 lift it above the button that covers the whole ticket; without them a tap
  // here would toggle the voucher. The after: box widens the area that takes the tap.
  const detail = onDetail && (
    <button
      type="button"
      onClick={onDetail}
      className="relative z-1 shrink-0 text-12 text-info after:absolute after:-inset-8"
    >
      Chi tiết
    </button>
  )
  // A shop's voucher without a productName gets no shop row, so its detail link moves beside the
  // name instead of vanishing with the row.
  const isOfShop = voucherKind(voucher) === 'shop' && productName !== ''
  return (
    <Ticket stubWidth={58} look={isDisabled ? 'grey' : 'raised'} className="min-w-0 grow">
      {look === 'chosen' && <span className="absolute inset-y-0 left-0 w-4 rounded-l-8 bg-brand" />}
      {onTap && (
        // The check box beside it says the same to screen readers.
        <button type="button" tabIndex={-1} aria-hidden="true" onClick={onTap} className="absolute inset-0" />
      )}
      <div className="flex flex-col gap-6 p-12">
        {isOfShop && (
          <div className="flex items-center gap-8 text-12">
            <Avatar name={productName} imageUrl={productImage} isSmallAvatarSize />
            <span className="min-w-0 grow truncate">{productName}</span>
            {detail}
          </div>
        )}
        <div className="flex items-start gap-8">
          <h4
            className={`min-w-0 grow text-16 leading-20 font-bold ${isDisabled ? 'text-faint' : nameColor(voucher)}`}
          >
            {name}
          </h4>
          {!isOfShop && detail}
        </div>
        {voucher.endDate && (
          <div className="flex items-baseline gap-4 text-12 text-muted">
            HSD
            <HtmlView
              html={voucher.endDate}
              className={`font-bold ${isDisabled ? 'text-faint' : 'text-body'}`}
            />
          </div>
        )}
        {labels.length > 0 && (
          <ul
            className={`relative flex h-20 gap-8 overflow-x-auto [scrollbar-width:none] ${isDisabled ? 'opacity-40' : ''}`}
          >
            {labels.map(({ type, value, image }) => (
              <li key={`${value} ${image}`} className="shrink-0">
                {type === 'icon' ? (
                  <ImageEx url={image} alt={value} className="h-20" />
                ) : (
                  <span className="block rounded-10 bg-surface px-8 text-11 leading-20 text-muted">
                    {value}
                  </span>
                )}
              </li>
            ))}
          </ul>
        )}
      </div>
    </Ticket>
  )
}

/** The colour tells what the voucher gives: free delivery, money back, or a lower price. */
function nameColor(voucher: Voucher): string {
  // Delivery is tested first, so the type matters only for the other kinds. A shop's voucher has
  // no colour of its own: unless its type is cashback_zorvo, it takes the last one.
  if (voucherKind(voucher) === 'shipping') return 'text-[#0d8183]'
  return voucher.type === 'cashback_zorvo' ? 'text-[#112b86]' : 'text-[#d5600c]'
}
