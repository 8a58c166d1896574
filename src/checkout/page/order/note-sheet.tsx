/*
 * Opens a sheet to write, read, change or delete the note to the shop. An empty note starts in the
 * text field; an existing one is shown as plain text until the buyer chooses to change it. What is
 * typed stays local until keep closes the sheet and puts it into the checkout state.
 */
import { useState } from 'react'
import { checkout } from '@/checkout/base/checkout-session'
import { trackChange } from '@/checkout/base/checkout-tracking'
import { SheetHeader } from '@/checkout/base/sheet-header'
import { WideButton } from '@/common/ui/kit/buttons'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'

/** Lets the buyer write to the shop. The note goes along with the next request. */
export const showNoteSheet = () => showSheet(<NoteSheet />, { label: 'Ghi chú cho shop' })

function NoteSheet() {
  // Read once, when the sheet opens. The update in keep therefore doesn't switch the sheet between
  // reading and writing while it closes.
  const [{ note }] = useState(() => checkout.state)
  const [text, setText] = useState(note)
  const [isChanging, setIsChanging] = useState(false)
  const close = useClose()
  // Serves saving and deleting alike: an empty string is how the state says that there is no note.
  const keep = (next: string) => {
    close()
    checkout.update((state) => ({ ...state, note: next }))
  }
  const isWriting = note === '' || isChanging
  const title = text === '' ? 'Thêm ghi chú' : isChanging ? 'Chỉnh sửa ghi chú' : 'Xem ghi chú'
  return (
    <div className="px-16 pb-16">
      <SheetHeader title={title} />
      <div className="my-16 h-150">
        {isWriting ? (
          <textarea
            ref={focusAtEnd}
            aria-label={title}
            value={text}
            maxLength={250}
            placeholder={note === '' ? 'Bạn muốn nhắn gì cho Shop không?' : ''}
            onChange={({ target }) => setText(target.value)}
            className="size-full resize-none rounded-8 border border-line-strong p-12 outline-none"
          />
        ) : (
          <p className="size-full overflow-y-auto whitespace-pre-line wrap-anywhere text-left">{note}</p>
        )}
      </div>
      {isWriting ? (
        <WideButton
          label={isChanging ? 'Lưu thay đổi' : 'Xong'}
          onTap={() => {
            keep(text)
            trackChange('note', true)
          }}
        />
      ) : (
        <div className="flex gap-8">
          <WideButton style="Ghost" label="Xoá" onTap={() => keep('')} />
          <WideButton
            label="Chỉnh sửa"
            onTap={() => {
              trackChange('note', true)
              // Swaps the paragraph for the text field, whose ref then calls focusAtEnd.
              setIsChanging(true)
            }}
          />
        </div>
      )}
    </div>
  )
}

// The keyboard rises only within the tap that leads here.
function focusAtEnd(field: HTMLTextAreaElement | null): void {
  // React calls the ref with the element when it appears and with null when it goes, hence the
  // question marks. Since the function lives outside the component, it stays the same between
  // renders; an inline one would run after every keystroke and throw the caret to the end.
  field?.focus()
  field?.setSelectionRange(field.value.length, field.value.length)
}
