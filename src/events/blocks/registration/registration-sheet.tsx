/*
 * Shows the form a buyer fills in to register for a deal, and sends it. A fault in one field and a
 * refusal by the service are separate states, since the first shows under the fields and the
 * second in a box above them. Sending clears the old refusal, checks the form and then waits for
 * the service. Success tells the caller and closes the sheet; anything else leaves it open with
 * what was entered.
 */
import { useState } from 'react'
import { Radio, RadioGroup } from '@/common/ui/input/radio-group'
import { TextField } from '@/common/ui/input/text-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { CloseButton } from '@/common/ui/kit/close-button'
import { MessageBox } from '@/common/ui/kit/message-box'
import { useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { DropDown } from '../../base/ui/drop-down'
import {
  type FormFault,
  faultIn,
  type RegistrationData,
  type RegistrationForm,
  register,
  yearsOf,
} from './registration-form'

interface RegistrationSheetProps {
  data: RegistrationData
  onSuccess: () => void
}

/** What a buyer tells to get a deal's voucher. */
export function RegistrationSheet({ data, onSuccess }: RegistrationSheetProps) {
  const close = useClose()
  // Year and gender are left out at first, which faultIn reports as missing.
  const [form, setForm] = useState<RegistrationForm>({ cardNumber: '' })
  const [fault, setFault] = useState<FormFault>()
  const [refusal, setRefusal] = useState<string>()
  const [isSending, setIsSending] = useState(false)

  const change = (field: keyof RegistrationForm, value: string | number) => {
    // Built on the state before, so two changes in a row don't overwrite each other.
    setForm((before) => ({ ...before, [field]: value }))
    // A message goes away when its own field is changed. The fault of another field stays until
    // that one changes or the form is sent again.
    if (fault?.field === field) setFault(undefined)
  }
  const send = useOneAtATime(async () => {
    setRefusal(undefined)
    const found = faultIn(form)
    // Set even when nothing was found, so that a fault from an earlier try disappears.
    setFault(found)
    if (found) return
    setIsSending(true)
    const message = await register(form)
    // Reset before the answer is looked at, so the button gets its normal look back after a
    // refusal too.
    setIsSending(false)
    setRefusal(message)
    // Undefined means registered. With a message the sheet stays open, and the buyer can correct
    // the form and send again.
    if (message !== undefined) return
    // The caller hears of the success before the sheet is closed.
    onSuccess()
    close()
  })

  // Exactly two choices are drawn, the first and the last of the list. A list with one entry gives
  // the same title twice, and an empty list gives two empty titles, which the radios below don't
  // mark as chosen.
  const genders = [data.genders.at(0)?.title ?? '', data.genders.at(-1)?.title ?? '']
  // Blank notes are dropped, and when none is left their heading goes as well.
  const notes = [data.note1, data.note2, data.note3].filter((note) => note.trim() !== '')
  return (
    <div className="text-14 text-ink">
      <header className="flex h-60 items-center gap-16 border-b border-line px-16">
        <CloseButton />
        <h2 className="min-w-0 grow truncate pr-40 text-center font-medium text-16">{data.title}</h2>
      </header>
      <div className="flex flex-col gap-16 p-16">
        {refusal && <MessageBox style="sectionError" description={refusal} />}
        <div>
          <p className="mb-8">Năm sinh</p>
          <DropDown
            label="Năm sinh"
            hint="Chọn năm sinh"
            options={yearsOf(data)}
            chosen={form.year}
            onChoose={(year) => change('year', year)}
          />
        </div>
        <div>
          <p className="mb-8">Giới tính</p>
          <RadioGroup label="Giới tính">
            {genders.map((gender, place) => (
              <Radio
                // biome-ignore lint/suspicious/noArrayIndexKey: both may be called the same
                key={place}
                isChosen={gender !== '' && form.gender === gender}
                onChoose={() => change('gender', gender)}
              >
                {gender}
              </Radio>
            ))}
          </RadioGroup>
        </div>
        <TextField
          label="CMND hoặc CCCD chủ xe"
          labelClassName=""
          inputMode="numeric"
          value={form.cardNumber}
          onChange={(text) => change('cardNumber', text)}
        />
        <p role="alert" className="-mt-8 h-12 text-11 leading-12 text-brand">
          {fault?.message}
        </p>
        {notes.length > 0 && (
          <div>
            <p className="text-warning">Lưu ý:</p>
            <ul className="mt-8 flex list-disc flex-col gap-8 pl-16 marker:text-faint">
              {notes.map((note) => (
                <li key={note}>{note}</li>
              ))}
            </ul>
          </div>
        )}
        <WideButton label="Gửi thông tin" style={isSending ? 'Disable' : 'Primary'} onTap={send} />
      </div>
    </div>
  )
}
