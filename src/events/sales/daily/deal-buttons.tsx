import type { EventProduct } from '../../base/products/event-product'
import type { SaleSlot } from '../../base/products/sale-records'
import { useIsReminded } from '../sale-reminders'

interface RemindButtonProps {
  slot: SaleSlot
  product: EventProduct
  onTap: () => void
}

/** Has the phone remind of a coming deal. */
export function RemindButton({ slot, product, onTap }: RemindButtonProps) {
  const isReminded = useIsReminded(slot.id, product.id)
  return (
    <button
      type="button"
      disabled={isReminded}
      className={`${actionShape} bg-white ${isReminded ? 'border-faint text-[#9e9e9e]' : 'border-success text-success'}`}
      onClick={onTap}
    >
      {isReminded ? 'Đã lưu nhắc nhở' : 'Nhắc nhở tôi'}
    </button>
  )
}

/** Of a button that stands on a card, above the one that the card itself is. */
export const actionShape =
  'relative z-2 flex h-32 w-full items-center justify-center truncate rounded-4 border px-2 font-medium text-11'
