/*
 * Opens a bottom sheet for the receiver's name and phone and resolves with what the buyer wrote.
 * showEditCustomerInfo tracks the opening, waits for the sheet, tracks the answer and then checks
 * the name, while EditCustomerInfo holds the typed text and closes the sheet with it. Undefined
 * stands both for a sheet closed without an answer and for a refused name.
 */
import { useState } from 'react'
import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { InputWidget, isValidInput } from '@/grocery/checkout/parts/input-widget'
import { SheetBar } from '@/grocery/checkout/parts/sheet-bar'
import { receiverNameFault } from '@/grocery/checkout/receiver/receiver-name-fault'
import {
  trackReceiverInfoChange,
  trackReceiverInfoChangeConfirm,
} from '@/grocery/core/tracking/profile-events'
import { showOGBottomSheet } from '@/grocery/shared/kit/show-og-bottom-sheet'
import { showSnackBar } from '@/grocery/shared/kit/show-snack-bar'
import { useClose } from '@/platform/navigation/use-route'

interface Receiver {
  name: string
  phone: string
}

const title = 'Thay đổi thông tin người nhận'

/** Lets the buyer write who takes the order. Nothing when that can't be, which the buyer is told. */
export async function showEditCustomerInfo(receiver: Receiver): Promise<Receiver | undefined> {
  trackReceiverInfoChange({ receiverName: receiver.name, receiverPhone: receiver.phone })
  const written = await showOGBottomSheet<Receiver>(<EditCustomerInfo {...receiver} />, {
    radius: 16,
    label: title,
  })
  if (!written) return undefined
  // Comes before the check of the name, so a name that is then refused has been tracked as
  // confirmed too.
  trackReceiverInfoChangeConfirm({ receiverName: written.name, receiverPhone: written.phone })
  // The sheet has already closed at this point, so the fault is told in a snack bar for 5000 ms,
  // and the caller gets undefined just as if nothing had been written.
  const fault = receiverNameFault(written.name)
  if (!fault) return written
  showSnackBar({ type: 'error', message: fault, duration: 5000 })
  return undefined
}

function EditCustomerInfo(before: Receiver) {
  // The props give only the first values of the two fields; after that the typed text lives here
  // until close hands it over.
  const [name, setName] = useState(before.name)
  const [phone, setPhone] = useState(before.phone)
  const close = useClose<Receiver>()
  const isValid = isValidInput(name) && isValidInput(phone, 'phone')
  return (
    <section className="pt-8">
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
          label="Xong"
          onTap={() => close({ name, phone })}
        />
      </div>
    </section>
  )
}
