import { useState } from 'react'
import { ZvdsBtnWide } from '@/common/ui/kit/zvds-buttons'
import { ZvdsMessage } from '@/common/ui/kit/zvds-message'
import { showActionDialog } from '@/grocery/shared/dialogs/show-action-dialog'
import { CheckRow } from '@/grocery/shared/kit/check-row'
import { InputWidget, isValidInput } from '@/grocery/shared/kit/input-widget'
import { WidgetOGSpinner } from '@/grocery/shared/kit/og-spinner'
import { SheetBar } from '@/grocery/shared/kit/sheet-bar'
import { showOGBottomSheet } from '@/grocery/shared/kit/show-og-bottom-sheet'
import { WidgetOGSnackBar } from '@/grocery/shared/kit/widget-og-snack-bar'
import { receiverNameFault } from '@/grocery/shared/receiver/receiver-name-fault'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import type { Result } from '@/platform/result/result'
import { deleteReceiver, ReceiverEntity, saveReceiver } from '../data/receivers-api'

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
  const [form, setForm] = useState(() => receiver ?? ReceiverEntity.make())
  const { name, phone, isDefault } = form
  const [isBusy, setIsBusy] = useState(false)
  const [refusal, setRefusal] = useState('')
  /** What the buyer has to do first. */
  const [hint, setHint] = useState('')
  const close = useClose<ReceiverEntity | 'deleted'>()
  useBackHandler(() => isBusy)

  const change = (part: Partial<ReceiverEntity>) => {
    setForm({ ...form, ...part })
    setHint('')
  }
  const send = async <T,>(request: Promise<Result<T, HttpFailure | Refusal>>, onSent: (value: T) => void) => {
    setIsBusy(true)
    const answer = await request
    setIsBusy(false)
    if (answer.ok) onSent(answer.value)
    else setRefusal((answer.failure.kind === 'refused' && answer.failure.message) || tryLater)
  }

  const confirm = () => {
    const fault = receiverNameFault(name) ?? ''
    setHint(fault)
    if (!fault) void send(saveReceiver(form), close)
  }
  const remove = async () => {
    if (form.isSelected) return setHint('Bạn cần chọn người nhận hàng khác trước khi xóa.')
    const answer = await showActionDialog({
      title: 'Xóa thông tin người nhận này',
      labelNegative: 'Trở lại',
      labelPositive: 'Xóa',
      barrierDismissible: false,
    })
    if (answer === 'positive') void send(deleteReceiver(form.hash), () => close('deleted'))
  }

  const canRemove = receiver !== undefined && !receiver.isDefault
  const isValid = isValidInput(name) && isValidInput(phone, 'phone')
  return (
    <section className="relative pt-8">
      <SheetBar
        title={titleOf(receiver)}
        action={canRemove ? { label: 'Xóa', onTap: () => void remove() } : undefined}
      />
      <div className="flex flex-col gap-16 p-16">
        {refusal && <ZvdsMessage style="sectionError" description={refusal} />}
        <InputWidget
          label="Tên người nhận"
          value={name}
          errorText="Bạn chưa nhập tên người nhận"
          onChange={(text) => change({ name: text })}
          showClearButton
        />
        <InputWidget
          label="Số điện thoại"
          kind="phone"
          value={phone}
          errorText="Số điện thoại không đúng"
          onChange={(text) => change({ phone: text })}
          showClearButton
        />
        <CheckRow
          label="Chọn làm người nhận mặc định"
          value={isDefault}
          onChanged={receiver?.isDefault ? undefined : (value) => change({ isDefault: value })}
        />
      </div>
      <div className="border-t border-line px-16 py-8">
        <ZvdsBtnWide style={isValid ? 'Primary' : 'Disable'} label="Xác nhận" onTap={confirm} />
      </div>
      {hint && (
        <div className="absolute inset-x-16 bottom-72">
          <WidgetOGSnackBar type="error" snackBarStyle="dark" message={hint} onClose={() => setHint('')} />
        </div>
      )}
      {isBusy && (
        <div className="absolute inset-0">
          <WidgetOGSpinner />
        </div>
      )}
    </section>
  )
}

const tryLater = 'Có lỗi xảy ra vui lòng thử lại sau.'
