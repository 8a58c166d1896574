/*
 * Shows the label and text that validityOf works out for a voucher, in the brand colour when
 * urgent, and nothing at all when it gives none.
 */
import type { ShopVoucher } from './voucher-api'
import { validityOf } from './voucher-texts'

/** How long a voucher can be used. */
export function Validity({ voucher }: { voucher: ShopVoucher }) {
  const validity = validityOf(voucher)
  return (
    validity && (
      <span className="flex items-center gap-8 text-11 text-muted">
        {validity.label}
        <span className={`text-12 font-semibold ${validity.isUrgent ? 'text-brand' : 'text-body'}`}>
          {validity.text}
        </span>
      </span>
    )
  )
}
