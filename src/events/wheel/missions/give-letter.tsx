/*
 * Runs the gift of one piece from the opening of the dialog to the server's answer. The form's
 * state lives in a `Cubit` outside React, because `send` is called both by the dialog's button and
 * by the form's submit and has to read the latest number. A refusal goes back into the form as an
 * error; `isOver` makes the form close its own dialog.
 */
import { useEffect } from 'react'
import { TextField } from '@/common/ui/input/text-field'
import { withLoadingDialog } from '@/events/base/ui/with-loading-dialog'
import { useClose } from '@/platform/navigation/use-route'
import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import type { Letter } from '../base/letters'
import { showWheelNotice } from '../kit/show-wheel-notice'
import { showWheelDialog } from '../kit/wheel-dialog'
import { LetterPicture } from './letter-picture'
import { isReceiver } from './letter-rules'
import { missions } from './missions'

/** Asks who shall have a piece of a letter, and gives it to them. */
export async function giveLetter(letter: Letter, piece: Letter): Promise<void> {
  const form = new Cubit<GiftForm>({ phone: '', isOver: false })
  // Read by `send` after its request, when the buyer may have left the dialog in which an error
  // would show.
  let isOpen = true

  async function send(): Promise<void> {
    const { phone } = form.state
    // The first check stops a second press during the request; the second stops one that comes
    // after the gift while the dialog is still closing.
    if (missions.isSending || form.state.isOver) return
    // "091234" is refused here without a request. "0912 340 000" has become "0912340000" in the
    // field's `format` and passes.
    if (!isReceiver(phone)) return form.update((state) => ({ ...state, error: 'Số điện thoại không hợp lệ' }))
    const outcome = await withLoadingDialog(missions.give(letter, piece, phone))
    // The letters are another buyer's by now.
    if (!outcome) return form.update((state) => ({ ...state, isOver: true }))
    const { isDone, message } = outcome
    // Drops the previous error first, so it does not outlive a new answer. After a refusal the
    // phone number stays, to be corrected and sent again.
    form.update(({ error: _, ...state }) => ({
      ...state,
      isOver: isDone,
      ...(!isDone && { error: message }),
    }))
    // Whoever has left the dialog learns it all the same.
    if (isDone || !isOpen) showWheelNotice('missions', { text: message })
  }

  await showWheelDialog('missions', {
    content: <GiftForm letter={letter} form={form} onSubmit={send} />,
    button: 'GỬI TẶNG',
    onPressed: send,
  })
  isOpen = false
}

interface GiftForm {
  phone: string
  error?: string
  isOver: boolean
}

interface GiftFormProps {
  letter: Letter
  form: Cubit<GiftForm>
  onSubmit: () => Promise<void>
}

function GiftForm({ letter, form, onSubmit }: GiftFormProps) {
  const { phone, error, isOver } = useBloc(form)
  const close = useClose()
  // Closing happens in an effect because it changes navigation, which must not be done while
  // rendering.
  useEffect(() => {
    if (isOver) close()
  })
  return (
    <form
      className="flex flex-col items-center px-8"
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and leave the page. The keyboard's
        // send key arrives here.
        event.preventDefault()
        void onSubmit()
      }}
    >
      <LetterPicture letter={letter} height={43} />
      <TextField
        label="Nhập số điện thoại người nhận"
        labelClassName="text-ink"
        className="mt-10 w-full"
        type="tel"
        inputMode="tel"
        enterKeyHint="send"
        placeholder="0912345678"
        value={phone}
        error={error}
        // Numbers from the address book have blanks and dots.
        format={(text) => text.replace(/[^\d+]/g, '')}
        onChange={(text) => form.update((state) => ({ ...state, phone: text }))}
      />
    </form>
  )
}
