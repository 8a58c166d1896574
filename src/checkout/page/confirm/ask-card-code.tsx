/*
 * Opens a sheet with a one-field form and gives the typed digits back through a promise. The form
 * keeps the code in its own local state and hands it over with close, so nothing here writes it to
 * the shared checkout state. placeOrder waits for the promise and stops when it yields undefined.
 */
import { useState } from 'react'
import { type Payment, titleOf } from '@/checkout/base/payment'
import { SheetHeader } from '@/checkout/base/sheet-header'
import { TextField } from '@/common/ui/input/text-field'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { useClose } from '@/platform/navigation/use-route'

/** Asks for the security code of the saved card that is to be charged. It lives as long as the sheet and its answer. */
export const askCardCode = (payment: Payment): Promise<string | undefined> =>
  showSheet<string>(<CardCodeSheet payment={payment} />, { label: title })

/**
 * Read when askCardCode is called, by which time the whole module has run, so it may stand below
 * that function.
 */
const title = 'Nhập mã bảo mật'

function CardCodeSheet({ payment }: { payment: Payment }) {
  // The field's format strips all but digits and then cuts to three: "12a45" becomes "1245" and
  // then "124".
  const [code, setCode] = useState('')
  const close = useClose<string>()
  return (
    <form
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and load the page anew.
        event.preventDefault()
        close(code)
      }}
      className="px-16 pb-16"
    >
      <SheetHeader title={title} />
      <p className="mt-16 text-14 text-body">
        Mã bảo mật (CVV) gồm 3 chữ số ở mặt sau thẻ <b>{titleOf(payment) || payment.cardMaskInfo}</b>
      </p>
      <TextField
        value={code}
        onChange={setCode}
        format={(text) => text.replace(/\D/g, '').slice(0, 3)}
        label="CVV"
        type="password"
        inputMode="numeric"
        autoComplete="off"
        autoFocus
        validate={(text) => (text.length === 3 ? undefined : 'Nhập mã bảo mật 3 chữ số.')}
        className="mt-16"
      />
      <SubmitButton />
    </form>
  )
}

const SubmitButton = () => (
  <button type="submit" className="mt-16 h-48 w-full rounded-4 bg-brand text-14 font-bold text-white">
    Xác nhận
  </button>
)
