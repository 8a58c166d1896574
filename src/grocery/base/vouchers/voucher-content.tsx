/*
 * Lays out the text side of a voucher's ticket from top to bottom: name, end date, labels and the
 * link to its products. Rows without data are left out, so the ticket's height depends on the
 * voucher. A disabled voucher keeps the same layout in paler colours.
 */
import type { ReactNode } from 'react'
import { toTextColor } from '@/common/ui/kit/to-text-color'
import { HtmlView } from '@/common/ui/media/html-view'
import { GroceryPicture } from '../ui/grocery-picture'
import { SidewaysList } from '../ui/sideways-list'
import { ProductsApplyLabel } from './products-apply-label'
import type { Voucher } from './voucher'
import { VoucherNameType } from './voucher-name-type'

interface VoucherContentProps {
  voucher: Voucher
  /**
   * Changes colours and opacity here; the link to the products is drawn either way.
   */
  isDisable: boolean
  /** Stands at the end of the name's row. */
  children?: ReactNode
}

/** What a voucher's ticket says: its name, until when it holds, and for what. */
export function VoucherContent({ voucher, isDisable, children }: VoucherContentProps) {
  // Both must be non-empty for the link to appear: a text without a target would lead nowhere, and
  // a target without a text would show nothing to tap.
  const { text, deeplink } = voucher.voucherAction
  return (
    <div className="flex flex-col items-start p-12 pr-10">
      <div className="flex w-full items-start gap-12">
        <p
          className="min-w-0 grow text-16 leading-20 font-bold"
          style={{ color: nameColor(voucher, isDisable) }}
        >
          {voucher.voucherName}
        </p>
        {children}
      </div>
      <div className={`mt-6 flex items-baseline gap-8 text-11 ${isDisable ? 'text-faint' : 'text-muted'}`}>
        {voucher.labelEndDate}
        <HtmlView
          html={voucher.valueEndDate}
          className={`text-12 font-medium ${isDisable ? 'text-faint' : 'text-body'}`}
        />
      </div>
      {voucher.voucherLabels.length > 0 && (
        <SidewaysList className="mt-8 h-20 max-w-full items-center gap-8">
          {voucher.voucherLabels.map((label) => (
            <VoucherLabel key={label.value + label.imageUrl} label={label} isDisable={isDisable} />
          ))}
        </SidewaysList>
      )}
      {text && deeplink && <ProductsApplyLabel action={voucher.voucherAction} />}
    </div>
  )
}

interface VoucherLabelProps {
  label: Voucher['voucherLabels'][number]
  isDisable: boolean
}

/**
 * An icon is scaled to a height of 20 and keeps its proportions: 60 by 40 becomes 60 * 20 / 40 =
 * 30 wide. A height of 0 leaves the width undefined instead of dividing by zero, and an icon
 * without a URL draws nothing. Every other type is drawn as a text pill.
 */
const VoucherLabel = ({ label, isDisable }: VoucherLabelProps) =>
  label.type === 'icon' ? (
    label.imageUrl !== '' && (
      <li className={`shrink-0 ${isDisable ? 'opacity-36' : ''}`}>
        <GroceryPicture
          url={label.imageUrl}
          alt={label.value}
          width={label.height > 0 ? (label.width * 20) / label.height : undefined}
          height={20}
          fit="contain"
        />
      </li>
    )
  ) : (
    <li
      className={`shrink-0 rounded-10 px-8 py-4 text-11 text-muted ${isDisable ? 'bg-white opacity-76' : 'bg-surface'}`}
    >
      {label.value}
    </li>
  )

/**
 * Passes on the voucher's own colour with a second one beside it: faint when disabled, else the
 * colour of its type. A "cashback_og" voucher, for example, brings '#112b86'.
 */
function nameColor({ voucherTextColor, voucherType }: Voucher, isDisable: boolean): string {
  const type = nameTypes.get(voucherType)
  // A type that is not in the map takes the ordinary ink colour.
  const own = type ? VoucherNameType[type] : 'var(--color-ink)'
  return toTextColor(voucherTextColor, isDisable ? 'var(--color-faint)' : own)
}

/**
 * Server codes on the left, keys of `VoucherNameType` on the right; a new code needs an entry here
 * to get a colour of its own.
 */
const nameTypes = new Map<string, VoucherNameType>([
  ['cashback_og', 'Refund'],
  ['zorvo_og', 'Discount'],
])
