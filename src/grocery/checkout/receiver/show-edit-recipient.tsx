/*
 * Opens a bottom sheet with a name and a phone field and resolves to what was typed there. The
 * fields live in the sheet's own state, filled at first from the given recipient, so the caller's
 * object isn't changed. The button hands both texts back through `close`; `receiverNameFault` runs
 * after that, and a fault shows as a snack bar and turns the answer into undefined.
 */
import { useState } from 'react'
import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { showOGBottomSheet } from '@/grocery/shared/kit/show-og-bottom-sheet'
import { hideSnackBar, showSnackBar } from '@/grocery/shared/kit/show-snack-bar'
import { useClose } from '@/platform/navigation/use-route'
import { InputWidget, isValidInput } from '../parts/input-widget'
import { SheetBar } from '../parts/sheet-bar'
import { receiverNameFault } from './receiver-name-fault'

interface Recipient {
  name: string
  phone: string
}

const title = 'Thông tin người nhận'

/** Lets the buyer write who picks the order up, without a place in their list. Nothing when that can't be. */
export async function showEditRecipient(recipient: Recipient): Promise<Recipient | undefined> {
  // An earlier word of what was wrong would cover the button.
  hideSnackBar()
  const written = await showOGBottomSheet<Recipient>(<EditRecipient {...recipient} />, {
    radius: 16,
    label: title,
  })
  // When the sheet yields nothing there is no name to check: `fault` stays undefined, no message
  // shows and the caller gets undefined.
  const fault = written && receiverNameFault(written.name)
  if (fault) showSnackBar({ type: 'error', message: fault, duration: 5000 })
  return fault ? undefined : written
}

function EditRecipient(before: Recipient) {
  const [name, setName] = useState(before.name)
  const [phone, setPhone] = useState(before.phone)
  const close = useClose<Recipient>()
  // Worked out anew on each render, so the button changes its style as soon as both fields pass or
  // one stops passing.
  const isValid = isValidInput(name) && isValidInput(phone, 'phone')
  return (
    <section className="pt-16">
      <SheetBar title={title} />
      <div className="flex flex-col gap-16 p-16">
        <InputWidget
          label="Tên người nhận"
          value={name}
          errorText="Bạn chưa nhập tên người nhận"
          onChange={setName}
        />
        <InputWidget
          label="Số điện thoại"
          kind="phone"
          value={phone}
          errorText="Số điện thoại không đúng"
          onChange={setPhone}
        />
      </div>
      <div className="border-t border-line px-16 py-8">
        <ZvdsBtnWide
          style={isValid ? 'Primary' : 'Disable'}
          label="Xác nhận"
          onTap={() => close({ name, phone })}
        />
      </div>
    </section>
  )
}
