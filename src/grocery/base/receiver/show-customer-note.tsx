/*
 * Opens a sheet in which the buyer edits a note and chooses whether later orders reuse it. The
 * sheet works on copies of both values, and only saving closes it with a new CustomerNote, which
 * becomes the answer of showCustomerNote. Nothing is sent from here: the caller decides what
 * happens to the note.
 */
import { useEffect, useRef, useState } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { useTyping } from '@/common/ui/input/use-typing'
import { useClose } from '@/platform/navigation/use-route'
import { SheetBar } from '../ui/sheet-bar'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import type { CustomerNote } from './customer-note'

/** Lets the buyer write to the station; nothing when they turn back. */
export const showCustomerNote = (customerNote: CustomerNote) =>
  showOGBottomSheet<CustomerNote>(<BottomSheetCustomerNote customerNote={customerNote} />, {
    label: title,
  })

/**
 * Names the sheet, its bar and the text field. showCustomerNote may stand above it, as it reads
 * the title only when called.
 */
const title = 'Ghi chú cho điểm nhận hàng'

/**
 * The note passed in only gives the starting values; a later one would not replace what is being
 * typed.
 */
function BottomSheetCustomerNote({ customerNote }: { customerNote: CustomerNote }) {
  const [note, setNote] = useState(customerNote.note)
  const [isReuse, setIsReuse] = useState(customerNote.isReuse)
  const close = useClose<CustomerNote>()
  const field = useRef<HTMLTextAreaElement>(null)
  // Runs once, after the field is there. The browser caps both positions at the length of the
  // text, so the caret lands behind the last character: at 12 for a note of 12.
  useEffect(() => {
    field.current?.focus()
    field.current?.setSelectionRange(maxLength, maxLength)
  }, [])
  // Saving spreads the old note first, so that hint, tooltip and updatable survive and only the
  // two edited values differ.
  return (
    <section className="pt-8">
      <SheetBar
        title={title}
        action={{ label: 'Lưu', onTap: () => close({ ...customerNote, note, isReuse }) }}
      />
      <div className="m-16 mb-12">
        <textarea
          {...useTyping({ value: note, onChange: setNote })}
          ref={field}
          aria-label={title}
          placeholder={customerNote.noteHint}
          maxLength={maxLength}
          className="block h-218 w-full resize-none rounded-4 border border-line-strong p-12 leading-20 -outline-offset-2 outline-focus placeholder:text-faint focus:outline-2"
        />
        <p className="mt-8 text-right text-12 text-muted">
          {note.length}/{maxLength}
        </p>
      </div>
      <div className="px-16 pb-16">
        <CheckBox isChecked={isReuse} onChange={setIsReuse}>
          Dùng ghi chú này cho các đơn hàng sau
        </CheckBox>
      </div>
    </section>
  )
}

/**
 * The field and the counter both count UTF-16 units, so they agree; many emoji take two. The
 * field's limit holds back typing but doesn't shorten a longer note that was passed in.
 */
const maxLength = 100
