/*
 * Lays out one person as a row: picture, name with small lines below, and what they have brought
 * on the right. OrderRow fills it from an order, which is passed whole as the person because it
 * carries the avatar and the full name itself.
 */
import type { ReactNode } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { dateTextIn } from '@/platform/format/date-texts'
import type { PartnerOrder } from './partner-api'

interface PersonRowProps {
  /**
   * An empty avatar falls back to the bundled icon, so the row keeps its 32 pixel picture column.
   * The lines below the name are keyed by their own text, so they must differ within one person.
   */
  person: { avatar: string; fullName: string }
  /** Stands below the name. */
  lines: readonly string[]
  /** What this person has brought. */
  children: ReactNode
}

export const PersonRow = ({ person: { avatar, fullName }, lines, children }: PersonRowProps) => (
  <div className="flex items-center gap-12 bg-white px-16 py-12">
    <ImageEx
      url={avatar || 'packages/gr_referral/assets/icons/icon32_referral_no_avatar.svg'}
      width={32}
      height={32}
      fit="cover"
      loadingPlaceHolder={<span className="size-32 rounded-full bg-line" />}
      className="shrink-0 rounded-full"
    />
    <div className="min-w-0 grow">
      <p className="truncate font-bold">{fullName}</p>
      {lines.map((line) => (
        <p key={line} className="mt-4 text-12 wrap-anywhere text-muted">
          {line}
        </p>
      ))}
    </div>
    <div className="flex shrink-0 flex-col items-end gap-4">{children}</div>
  </div>
)

/** An order, by who has placed it. */
export const OrderRow = ({ order, children }: { order: PartnerOrder; children: ReactNode }) => (
  <PersonRow
    person={order}
    lines={[`Mã đơn hàng: ${order.orderId}`, `Ngày đặt: ${dateTextIn(order.orderDate)}`]}
  >
    {children}
  </PersonRow>
)
