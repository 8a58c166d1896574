/*
 * Draws one bought card with its code, serial number, price and actions. It keeps no state: isUsed
 * comes with the card, and each press is passed to the callbacks of the page that owns the list. A
 * used card is greyed and its send and top-up buttons are disabled, while the mark button keeps
 * working.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { formatCurrencyD } from '@/platform/format/money'
import type { Cards } from '../../base/orders/card-meta-data'

interface BoughtCardProps {
  card: Cards
  /** The operator's sign. */
  picture: string | undefined
  /**
   * Also called for used cards, because the same menu takes the mark back.
   */
  onMark: () => void
  onSend: () => void
  /** Absent for cards that top up no phone. */
  onTopUp: (() => void) | undefined
}

/** A card with its code. One that is marked as used can only be marked again. */
export function BoughtCard({ card, picture, onMark, onSend, onTopUp }: BoughtCardProps) {
  // A card without isUsed counts as unused, so its buttons are enabled. A missing code or serial
  // number leaves just the label before it.
  const { pin = '', serial = '', price, isUsed = false } = card
  // Takes the class for an unused card and replaces it on a used one: colored('text-primary')
  // gives 'text-primary' before the card is marked and 'text-faint' afterwards. Text colours that
  // should fade must go through it.
  const colored = (color: string) => (isUsed ? 'text-faint' : color)
  const button = 'h-32 w-86 rounded-4 font-bold text-12'
  return (
    <li
      className={`mb-16 flex min-h-158 gap-16 rounded-8 p-12 ${isUsed ? 'bg-[#fafafa]' : 'bg-white'}`}
      aria-label={`Thẻ ${serial}${isUsed ? ', đã dùng' : ''}`}
    >
      <ImageEx url={picture} width={60} height={60} className={`shrink-0 ${isUsed ? 'opacity-50' : ''}`} />
      <div className="flex min-w-0 grow flex-col">
        <div className="flex justify-between gap-8">
          <p className={`min-w-0 font-bold text-14 wrap-anywhere ${colored('text-utility-ink')}`}>
            Mã thẻ: {pin}
          </p>
          <BouncingButton label="Đánh dấu mã thẻ" onPressed={onMark} className="-m-10 size-44 shrink-0 p-10">
            <ImageEx url="assets/payment/icon_order_more.png" color="#6f787e" className="size-24" />
          </BouncingButton>
        </div>
        <p className={`mt-8 text-12 ${colored('text-utility-muted')}`}>Số seri: {serial}</p>
        <p className={`mt-10 font-bold text-14 ${colored('text-primary')}`}>{formatCurrencyD(price)}</p>
        <div className="mt-auto flex justify-end gap-8 pt-8">
          <button
            type="button"
            disabled={isUsed}
            onClick={onSend}
            className={`${button} ${isUsed ? 'bg-surface' : 'bg-line'} ${colored('text-body')}`}
          >
            Gửi thẻ
          </button>
          {onTopUp && (
            <button
              type="button"
              disabled={isUsed}
              onClick={onTopUp}
              className={`${button} ${isUsed ? 'bg-surface' : 'bg-brand'} ${colored('text-white')}`}
            >
              Nạp ngay
            </button>
          )}
        </div>
      </div>
    </li>
  )
}
