/*
 * Shows the buyer's note on one line, or the hint in a fainter colour while the note is empty,
 * with a button to write it if it may be changed. The button opens the sheet of showCustomerNote,
 * and a saved note goes to the owner through onChanged. The row keeps no copy, so the new text
 * appears once the owner passes it back as customerNote.
 */
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import type { CustomerNote } from './customer-note'
import { showCustomerNote } from './show-customer-note'

interface CustomerNoteRowProps {
  customerNote: CustomerNote | undefined
  onChanged: (note: CustomerNote) => void
  /** Its ground and the space around it. */
  className?: string
}

/** What the buyer has written to the station, or may write. */
export function CustomerNoteRow({
  customerNote,
  onChanged,
  className = 'bg-white px-16 pt-8 pb-28',
}: CustomerNoteRowProps) {
  // The hint decides whether there is a row: without it even a written note stays out of sight.
  if (!customerNote?.noteHint) return null
  const { note, noteHint, updatable } = customerNote
  // Turning back in the sheet gives undefined, and then the owner isn't told.
  const write = async () => {
    const changed = await showCustomerNote(customerNote)
    if (changed) onChanged(changed)
  }
  return (
    <div data-testid="customer_note_label" className={`flex items-center gap-8 ${className}`}>
      <ZVResourceImage image="icon16_note" width={16} height={16} />
      <p className={`min-w-0 grow truncate ${note ? 'text-body' : 'text-faint'}`}>{note || noteHint}</p>
      {updatable && (
        <button type="button" onClick={() => void write()} className="-m-8 shrink-0 p-8 text-info">
          {note ? 'Chỉnh sửa' : 'Thêm ghi chú'}
        </button>
      )}
    </div>
  )
}
