/*
 * Holds the building blocks of an order's page: white blocks, rows of label and value, the payment
 * summary, the status badge and the refund notice. The summary gets amounts as the server's texts
 * and shows them unchanged; `amountStringToDouble` turns some of them into numbers merely to
 * decide whether a row appears. The refund notice instead gets a number and formats it itself.
 */
import type { ReactNode } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { localTimeText } from '@/platform/format/date-texts'
import type { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'

/** A white block of an order's page. */
export const BlockItem = ({ children, className = 'p-16' }: { children: ReactNode; className?: string }) => (
  <div className={`mb-8 flex flex-col items-center bg-white ${className}`}>{children}</div>
)

interface RowItemProps {
  label: string
  value: string
  isBold?: boolean
  /**
   * With a handler the value becomes a button; without one it is plain text.
   */
  onTap?: () => void
}

export const RowItem = ({ label, value, isBold = false, onTap }: RowItemProps) => {
  const look = `max-w-2/3 text-right ${isBold ? 'font-bold' : ''}`
  return (
    <div className="flex w-full items-start justify-between gap-8 px-16 py-8 text-14 text-utility-ink">
      <span>{label}</span>
      {onTap ? (
        <button type="button" onClick={onTap} className={look}>
          {value}
        </button>
      ) : (
        <span className={look}>{value}</span>
      )}
    </div>
  )
}

interface GeneralInfoItemProps {
  isFlashSale: boolean
  transactionTime?: DateTime | undefined
  paymentSource: string
  /** The amounts are the server's texts, such as "- 12.000đ". */
  promotion?: string | undefined
  /**
   * Compared as text, not as a number: only an empty text or exactly "- 0đ" hides the row.
   */
  voucher?: string | undefined
  serviceFee?: string | undefined
  /**
   * Shown whenever it isn't empty, even if the amount is zero.
   */
  discount?: string | undefined
  categoryCode: string
}

/** How an order was paid, without the amounts that are nothing. */
export function GeneralInfoItem({
  isFlashSale,
  transactionTime,
  paymentSource,
  promotion = '',
  voucher = '',
  serviceFee = '',
  discount = '',
  categoryCode,
}: GeneralInfoItemProps) {
  // "- 12.000đ" counts as -12000 and gets a row; "0đ" and an absent promotion count as 0 and get
  // none. Orders of "sodo-1k" never show the row, whatever the amount.
  const hasPromotion = amountStringToDouble(promotion) !== 0 && categoryCode !== 'sodo-1k'
  return (
    <div className="flex flex-col">
      <RowItem label="Ngày giao dịch" value={localTimeText(transactionTime)} />
      <RowItem label="Nguồn tiền" value={paymentSource} />
      {hasPromotion && (
        <RowItem label={isFlashSale ? 'Giảm giá Flash Sale' : 'Chiết khấu'} value={promotion} />
      )}
      {voucher !== '' && voucher !== '- 0đ' && <RowItem label="Mã giảm giá" value={voucher} />}
      {amountStringToDouble(serviceFee) !== 0 && <RowItem label="Phí dịch vụ" value={serviceFee} />}
      {discount !== '' && <RowItem label="Giảm giá" value={discount} />}
    </div>
  )
}

interface OrderHistoryStatusItemProps {
  /** Hexadecimal colours of the server's. */
  backgroundColor: string
  textColor: string
  status?: string | undefined
}

/**
 * The text colour names the page's ink as a second argument to `hexToColor`; the background passes
 * none.
 */
export const OrderHistoryStatusItem = ({
  backgroundColor,
  textColor,
  status,
}: OrderHistoryStatusItemProps) => (
  <span
    className="inline-block rounded-12 px-8 py-4 text-12 font-medium"
    style={{
      background: hexToColor(backgroundColor),
      color: hexToColor(textColor, 'var(--color-utility-ink)'),
    }}
  >
    {status}
  </span>
)

interface RefundMessageItemProps {
  /**
   * Without an amount only the heading stands in the row; 0 is still shown, with a plus.
   */
  amount?: number | undefined
  message?: string | undefined
}

/**
 * The sign is put before the formatted absolute value, so -5000 gives a minus, a space and the
 * text for 5000, not a second minus.
 */
export const RefundMessageItem = ({ amount, message }: RefundMessageItemProps) => (
  <BlockItem>
    <p className="flex w-full justify-between gap-8 text-14 text-utility-ink">
      <b className="font-bold">Đã hoàn tiền</b>
      {amount !== undefined && `${amount >= 0 ? '+' : '-'} ${formatCurrencyD(Math.abs(amount))}`}
    </p>
    {message && (
      <p className="mt-8 flex w-full items-start gap-8 rounded-4 bg-brand-tint p-8 text-14 text-muted">
        <svg viewBox="0 0 12 12" className="my-4 size-12 shrink-0" aria-hidden="true">
          <circle cx="6" cy="6" r="6" fill="#ee2624" />
          <path d="M6 2.800v3.700M6 8.800v.2" stroke="white" strokeWidth="1.400" strokeLinecap="round" />
        </svg>
        {message}
      </p>
    )}
  </BlockItem>
)

/** The number in an amount of the server's, "- 1.500,5 đ"; 0 for what isn't one. */
export function amountStringToDouble(text = ''): number {
  // The dots that group thousands must go before the comma becomes the decimal point, or both
  // would look alike. "- 1.500,5 đ" turns into "-1500,5", then "-1500.5"; the minus is kept, a
  // plus is dropped.
  const digits = text.replace(/[+\sđ.]/g, '').replaceAll(',', '.')
  // Words such as "miễn phí" give NaN, which becomes 0 here, as does the -0 of "- 0đ".
  return Number(digits) || 0
}
