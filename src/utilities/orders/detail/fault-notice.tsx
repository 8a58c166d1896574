/*
 * Shows a warning bar with the error message of an order and a button that opens the address in
 * `howTo`. Either can appear without the other, and with neither the bar isn't drawn.
 */
import { parseAddress } from '@/platform/navigation/address'
import { router } from '@/platform/navigation/router'
import type { RefundInfo } from '../../base/orders/order-history-detail'

/** What went wrong with an order, and where the buyer learns what to do. */
export function FaultNotice({ refund }: { refund: RefundInfo | undefined }) {
  const { errorMessage = '', howTo = '' } = refund ?? {}
  // An address that parses as relative gets no button, and neither does an empty one.
  const hasLink = howTo !== '' && parseAddress(howTo)?.protocol !== 'relative:'
  // A missing `refund` ends here too, as both of its texts then default to empty.
  if (!errorMessage && !hasLink) return null
  return (
    <div
      role="alert"
      className="flex items-center gap-8 bg-[#fff2c2] px-16 py-8 font-medium text-12 text-warning"
    >
      <p className="min-w-0 grow">{errorMessage}</p>
      {hasLink && (
        <button
          type="button"
          className="-my-8 shrink-0 py-12 text-[#133096]"
          onClick={() => void router.show(howTo)}
        >
          Cách giải quyết
        </button>
      )}
    </div>
  )
}
