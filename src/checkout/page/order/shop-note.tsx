/*
 * Shows the note to the shop, cut to two lines, or just a button to write one while it is empty.
 * Both buttons open the same sheet, and what is kept there comes back through the checkout state.
 */
import { checkout } from '@/checkout/base/checkout-session'
import { useBloc } from '@/platform/state/use-bloc'
import { showNoteSheet } from './note-sheet'

export function ShopNote() {
  const { note } = useBloc(checkout)
  if (note === '') {
    return (
      <button type="button" onClick={showNoteSheet} className="py-16 text-12 text-info">
        Ghi chú cho shop
      </button>
    )
  }
  return (
    <div className="py-16">
      <h3 className="font-bold">Ghi chú</h3>
      <p className="mt-4 line-clamp-2 whitespace-pre-line wrap-anywhere text-body">{note}</p>
      <button type="button" onClick={showNoteSheet} className="-mx-8 -mb-8 p-8 text-12 text-info">
        Xem chi tiết
      </button>
    </div>
  )
}
