/*
 * Opens a sheet that adds, edits or deletes a receiver and closes itself once the request has
 * succeeded. Edits gather in one `form` object. Saving and deleting both go through `send`, which
 * holds the busy flag around the request and then closes the sheet with the outcome or shows the
 * refusal inside it. Objections found before a request appear as a hint at the bottom, and nothing
 * is sent.
 */
import { useState } from 'react'
import { CheckBox } from '@/common/ui/input/check-box'
import { WideButton } from '@/common/ui/kit/buttons'
import { MessageBox } from '@/common/ui/kit/message-box'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { deleteReceiver, ReceiverEntity, saveReceiver } from '@/grocery/base/orders/receivers-api'
import { receiverNameFault } from '@/grocery/base/receiver/receiver-name-fault'
import { InputRow, isValidInput } from '@/grocery/base/ui/input-row'
import { NoticeBar } from '@/grocery/base/ui/notice-bar'
import { SheetBar } from '@/grocery/base/ui/sheet-bar'
import { showOGBottomSheet } from '@/grocery/base/ui/show-og-bottom-sheet'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import type { Result } from '@/platform/result/result'

/** Adds a receiver, or changes the given one. Answers with the receiver as it is saved, or that it is gone. */
export const showReceiverBottomSheet = (receiver?: ReceiverEntity) =>
  showOGBottomSheet<ReceiverEntity | 'deleted'>(<ReceiverBottomSheet receiver={receiver} />, {
    isDismissible: false,
    enableDrag: false,
    label: titleOf(receiver),
  })

const titleOf = (receiver: ReceiverEntity | undefined) =>
  receiver ? 'Thông tin người nhận' : 'Thêm thông tin người nhận'

function ReceiverBottomSheet({ receiver }: { receiver: ReceiverEntity | undefined }) {
  // The initialiser runs on the first render only, so a blank receiver is made once and a later
  // `receiver` prop doesn't overwrite what was typed.
  const [form, setForm] = useState(() => receiver ?? ReceiverEntity.make())
  const { name, phone, isDefault } = form
  const [isBusy, setIsBusy] = useState(false)
  const [refusal, setRefusal] = useState('')
  /** What the buyer has to do first. */
  const [hint, setHint] = useState('')
  const close = useClose<ReceiverEntity | 'deleted'>()
  useBackHandler(() => isBusy)

  const change = (part: Partial<ReceiverEntity>) => {
    // The copy keeps the fields that aren't edited here, such as `hash`, so that saving and
    // deleting still know which receiver is meant.
    setForm({ ...form, ...part })
    setHint('')
  }
  // After a failure the sheet stays open with the form as it was, so the buyer can try again
  // without typing anew.
  const send = async <T,>(request: Promise<Result<T, HttpFailure | Refusal>>, onSent: (value: T) => void) => {
    setIsBusy(true)
    const answer = await request
    setIsBusy(false)
    // A refusal shows its own message; another kind of failure, or a refusal without words, falls
    // back to `tryLater`.
    if (answer.ok) onSent(answer.value)
    else setRefusal((answer.failure.kind === 'refused' && answer.failure.message) || tryLater)
  }

  const confirm = () => {
    // The result is set even when there is no fault, which clears an older hint before the request
    // starts.
    const fault = receiverNameFault(name) ?? ''
    setHint(fault)
    if (!fault) void send(saveReceiver(form), close)
  }
  const remove = async () => {
    // A selected receiver is stopped before the dialog, so the buyer isn't asked to confirm a
    // deletion that won't be sent.
    if (form.isSelected) return setHint('Bạn cần chọn người nhận hàng khác trước khi xóa.')
    const answer = await showActionDialog({
      title: 'Xóa thông tin người nhận này',
      labelNegative: 'Trở lại',
      labelPositive: 'Xóa',
      barrierDismissible: false,
    })
    if (answer === 'positive') void send(deleteReceiver(form.hash), () => close('deleted'))
  }

  // Looks at the receiver as it was handed in, not at `form`, so ticking the default box doesn't
  // take the delete action away. A new receiver has nothing to delete.
  const canRemove = receiver !== undefined && !receiver.isDefault
  const isValid = isValidInput(name) && isValidInput(phone, 'phone')
  return (
    <section className="relative pt-8">
      <SheetBar
        title={titleOf(receiver)}
        action={canRemove ? { label: 'Xóa', onTap: () => void remove() } : undefined}
      />
      <div className="flex flex-col gap-16 p-16">
        {refusal && <MessageBox style="sectionError" description={refusal} />}
        <InputRow
          label="Tên người nhận"
          value={name}
          errorText="Bạn chưa nhập tên người nhận"
          onChange={(text) => change({ name: text })}
          showClearButton
        />
        <InputRow
          label="Số điện thoại"
          kind="phone"
          value={phone}
          errorText="Số điện thoại không đúng"
          onChange={(text) => change({ phone: text })}
          showClearButton
        />
        <CheckBox
          isChecked={isDefault}
          onChange={receiver?.isDefault ? undefined : (value) => change({ isDefault: value })}
        >
          Chọn làm người nhận mặc định
        </CheckBox>
      </div>
      <div className="border-t border-line px-16 py-8">
        <WideButton style={isValid ? 'Primary' : 'Disable'} label="Xác nhận" onTap={confirm} />
      </div>
      {hint && (
        <div className="absolute inset-x-16 bottom-72">
          <NoticeBar type="error" snackBarStyle="dark" message={hint} onClose={() => setHint('')} />
        </div>
      )}
      {isBusy && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </section>
  )
}

/**
 * Can stand below its use, because `send` reads it only after a request has failed, when the
 * module has long been evaluated.
 */
const tryLater = 'Có lỗi xảy ra vui lòng thử lại sau.'
