import type { ReactNode } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { TicketCard } from '@/common/ui/media/ticket-card'
import { DateTime } from '@/platform/format/date-time'
import type { RedeemCode } from './redeem-code'

interface CodeTicketProps {
  children: ReactNode
  /** What can be torn off: the button. Without one it is a mere strip. */
  stub?: ReactNode
  isNew?: boolean
  /** The buyer has chosen it. */
  isSelected?: boolean
  /** Lies behind everything. */
  picture?: string | undefined
}

/** The paper ticket on which a code or a gift stands. */
export function CodeTicket({ children, stub, isNew = false, isSelected = false, picture }: CodeTicketProps) {
  const share = stub ? 70 : 86
  return (
    <TicketCard
      position={share / 100}
      separatorColor="#9e9e9e80"
      shadowColor="#9e9e9ecc"
      border={{ color: '#9e9e9ecc', width: 0.2 }}
    >
      <div className="relative flex items-center bg-white text-ink">
        {picture && <ImageEx url={picture} fit="cover" className="absolute inset-0 size-full" />}
        {isSelected && <span className="absolute inset-y-0 left-0 w-4 bg-error" />}
        <div className="relative min-w-0 p-12" style={{ width: `${share}%` }}>
          {children}
        </div>
        <div className="relative flex min-w-0 grow justify-center">{stub}</div>
        {isNew && (
          <span className="absolute top-0 right-0 flex h-20 w-34 items-center justify-center rounded-bl-8 bg-error text-12 font-bold text-white">
            Mới
          </span>
        )}
      </div>
    </TicketCard>
  )
}

/** Opens the conditions. Larger to the finger than to the eye. */
export const DetailsLink = ({ onTap }: { onTap: () => void }) => (
  <button type="button" className="-m-12 shrink-0 p-12 text-12 text-info" onClick={onTap}>
    Chi tiết
  </button>
)

/** "HSD 23:59 31/12/2026"; nothing for a code that never ends. */
export const ExpiryDate = ({ dueDate }: Pick<RedeemCode, 'dueDate'>) =>
  dueDate !== undefined && (
    <p className="flex gap-3 text-11 text-muted">
      HSD <time className="text-12 font-medium text-body">{formatNumberToDay(dueDate)}</time>
    </p>
  )

/** For seconds since 1970; empty for none. */
export const formatNumberToDay = (seconds: number | undefined): string =>
  seconds === undefined ? '' : new DateTime(seconds * 1000).format('HH:mm dd/MM/yyyy')

/** What else a code is good for, in a row that can be moved sideways. */
export function CodeLabels({ labels = [] }: Pick<RedeemCode, 'labels'>) {
  const shown = labels.filter(({ type, value, image }) => value || (type === 'icon' && image))
  if (shown.length === 0) return
  return (
    <ul className="mt-10 flex h-20 gap-4 overflow-x-auto overscroll-x-contain [scrollbar-width:none]">
      {shown.map(({ type, value = '', image }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a label is known by its place
        <li key={place} className="shrink-0 empty:hidden">
          {type === 'icon' && (
            <ImageEx url={image ?? icons.get(value)} alt={value} fit="cover" className="size-20" />
          )}
          {type === 'text' && (
            <span className="block max-w-160 truncate rounded-10 bg-line px-8 py-4 text-11 leading-12">
              {value}
            </span>
          )}
        </li>
      ))}
    </ul>
  )
}

const icons = new Map([
  ['zalopay', 'assets/cashback/ic_zalo_pay.png'],
  ['momo', 'assets/cashback/ic_momo.png'],
  ['deva-rore', 'assets/cashback/ic_deva_rore.png'],
])
