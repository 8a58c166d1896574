/*
 * Asks for the reason of a withdrawal in a card and resolves with its id and note. The grocery app
 * and the shops have their own reasons, and the last of each list needs a note. Confirming
 * something incomplete keeps the card open and turns on the error texts, which the next edit turns
 * off.
 */
import { useState } from 'react'
import { showCard } from '@/common/ui/dialog/show-card'
import { TextField } from '@/common/ui/input/text-field'
import { BigButton } from '@/common/ui/kit/buttons'
import { useClose } from '@/platform/navigation/use-route'
import { SelectField } from '../../base/ui/select-field'
import type { Option } from '../../base/ui/show-options'
import type { CancelReason } from './claims-api'

/** Asks why a claim is withdrawn; nothing when the buyer keeps it. `before` is what they have said already. */
export const askWhyCancelled = (
  isGrocery: boolean,
  before?: CancelReason,
): Promise<CancelReason | undefined> =>
  showCard<CancelReason>(
    <CancelDialog reasons={isGrocery ? groceryReasons : shopReasons} before={before} />,
    { label: title },
  )

const title = 'Xác nhận hủy yêu cầu'

interface CancelDialogProps {
  reasons: readonly Option[]
  before: CancelReason | undefined
}

function CancelDialog({ reasons, before }: CancelDialogProps) {
  const close = useClose<CancelReason>()
  // Keys are strings and ids numbers, hence the conversion: an earlier id of 4 finds the key '4'.
  // Without an earlier answer nothing matches, and the field starts empty.
  const [reason, setReason] = useState(reasons.find(({ key }) => Number(key) === before?.id))
  const [note, setNote] = useState(before?.note ?? '')
  // Set by a confirmation that was incomplete, so that no error shows before the buyer has tried.
  const [isRefused, setIsRefused] = useState(false)
  // Goes by the text because the key differs: it is '4' for shops and '7' for groceries.
  const needsNote = reason?.text === other
  // A note of nothing but spaces counts as missing.
  const isComplete = reason && (!needsNote || note.trim() !== '')
  return (
    <div className="p-16 text-14 text-body">
      <h2 className="mb-16 text-16 font-medium text-ink">{title}</h2>
      <SelectField
        label="Vui lòng cung cấp lý do"
        hint="Chọn lý do"
        sheetTitle="Lý do"
        options={reasons}
        chosen={reason}
        onChoose={(chosen) => {
          setReason(chosen)
          setIsRefused(false)
        }}
        error={isRefused && !reason ? 'Bạn chưa chọn lý do.' : undefined}
      />
      {needsNote && (
        <TextField
          className="mt-12"
          rows={5}
          placeholder="Nhập lý do hủy"
          value={note}
          onChange={(text) => {
            setNote(text)
            setIsRefused(false)
          }}
          error={isRefused ? 'Bạn chưa nhập lý do.' : undefined}
        />
      )}
      <div className="mt-24 flex justify-end gap-12">
        <BigButton style="Secondary" label="Huỷ" onTap={() => close()} />
        <BigButton
          label="Xác nhận"
          onTap={() => {
            if (isComplete) close({ id: Number(reason.key), note })
            else setIsRefused(true)
          }}
        />
      </div>
    </div>
  )
}

/**
 * Both lists must use this constant for their last entry, or the note field wouldn't appear for
 * it.
 */
const other = 'Khác'

/**
 * The keys must be numerals: the chosen one is turned into the number that the cancellation sends
 * as its reason. No key here occurs among those for groceries.
 */
const shopReasons: readonly Option[] = [
  { key: '1', text: 'Yêu cầu đổi/trả đã được Shop giải quyết' },
  { key: '2', text: 'Sản phẩm đã sử dụng được' },
  { key: '3', text: 'Không còn nhu cầu đổi/trả' },
  { key: '4', text: other },
]

const groceryReasons: readonly Option[] = [
  { key: '5', text: 'Khiếu nại do nhầm lẫn' },
  { key: '6', text: 'Không còn nhu cầu khiếu nại' },
  { key: '7', text: other },
]
