import { useState } from 'react'
import { WideButton } from '@/common/ui/kit/buttons'
import { useClose } from '@/platform/navigation/use-route'
import { InputRow, isValidInput } from '../ui/input-row'
import { SheetBar } from '../ui/sheet-bar'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import { hideSnackBar, showSnackBar } from '../ui/show-snack-bar'
import { receiverNameFault } from './receiver-name-fault'

export interface Recipient {
  name: string
  phone: string
}

interface EditRecipientOptions {
  title?: string
  buttonLabel?: string
  /** Told of what the buyer has written, also when that can't be. */
  onWritten?: (recipient: Recipient) => void
}

/** Lets the buyer write who picks an order up, without a place in their list. Nothing when that can't be, which they are told. */
export async function showEditRecipient(
  recipient: Recipient,
  { title = 'Thông tin người nhận', buttonLabel = 'Xác nhận', onWritten }: EditRecipientOptions = {},
): Promise<Recipient | undefined> {
  // An earlier word of what was wrong would cover the button.
  hideSnackBar()
  const written = await showOGBottomSheet<Recipient>(
    <EditRecipient before={recipient} title={title} buttonLabel={buttonLabel} />,
    { radius: 16, label: title },
  )
  if (!written) return undefined
  onWritten?.(written)
  const fault = receiverNameFault(written.name)
  if (!fault) return written
  showSnackBar({ type: 'error', message: fault, duration: 5000 })
  return undefined
}

interface EditRecipientProps {
  before: Recipient
  title: string
  buttonLabel: string
}

function EditRecipient({ before, title, buttonLabel }: EditRecipientProps) {
  const [name, setName] = useState(before.name)
  const [phone, setPhone] = useState(before.phone)
  const close = useClose<Recipient>()
  const isValid = isValidInput(name) && isValidInput(phone, 'phone')
  return (
    <section className="pt-16">
      <SheetBar title={title} />
      <div className="flex flex-col gap-16 p-16">
        <InputRow
          label="Tên người nhận"
          value={name}
          errorText="Bạn chưa nhập tên người nhận"
          onChange={setName}
        />
        <InputRow
          label="Số điện thoại"
          kind="phone"
          value={phone}
          errorText="Số điện thoại không đúng"
          onChange={setPhone}
        />
      </div>
      <div className="border-t border-line px-16 py-8">
        <WideButton
          style={isValid ? 'Primary' : 'Disable'}
          label={buttonLabel}
          onTap={() => close({ name, phone })}
        />
      </div>
    </section>
  )
}
