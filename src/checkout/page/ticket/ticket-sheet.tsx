/*
 * Asks for the day of use and the email in a sheet, and writes them to the checkout session only
 * on confirmation. Until then both live in local state, so closing the sheet discards them. The
 * day is kept as the text of the date field and turned into a date on each render by the rules of
 * ticket-dates, which also give the field its limits.
 */
import { useState } from 'react'
import { checkout } from '@/checkout/base/checkout-session'
import { SheetHeader } from '@/checkout/base/sheet-header'
import { TextField } from '@/common/ui/input/text-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { showSheet } from '@/common/ui/popup/show-sheet'
import { isEmail } from '@/platform/format/email'
import { useClose } from '@/platform/navigation/use-route'
import { choosableDay, choosableDays, validityOf } from './ticket-dates'

/** Asks for which day an e-voucher is bought, and where it is sent. */
export const showTicketSheet = () => showSheet(<TicketSheet />, { label: title })

const title = 'Thông tin nhận e-voucher'

function TicketSheet() {
  // A snapshot from the moment of opening. Updates to the session meanwhile change neither the
  // questions asked nor the days on offer.
  const [{ model, ...before }] = useState(() => checkout.state)
  const [day, setDay] = useState(before.useDate?.format('yyyy-MM-dd') ?? '')
  const [email, setEmail] = useState(before.receiveEmail)
  const [error, setError] = useState<string>()
  const close = useClose()
  const validity = validityOf(model?.ticket)
  // Undefined for an empty text and for a day outside the limits, so the prompt is shown and
  // confirming is refused in both cases.
  const useDate = choosableDay(day, model?.ticket)
  const asksForDay = !model?.isDateHidden
  const asksForEmail = !model?.isEmailHidden

  const confirm = () => {
    // Completeness is checked first, so an empty email is called missing rather than badly
    // written. A hidden question can't block the confirmation.
    if ((asksForDay && !useDate) || (asksForEmail && email === ''))
      return setError('Vui lòng nhập đủ thông tin.')
    if (asksForEmail && !isEmail(email)) return setError(wrongEmail)
    // Builds on the current state instead of the snapshot, so whatever else changed while the
    // sheet was open is kept.
    checkout.update((state) => ({ ...state, useDate, receiveEmail: email }))
    close()
  }
  // Worked out anew with each keystroke, though not for an empty field. While it is set, the
  // message from the last confirmation is held back, so there is just one complaint at a time.
  const emailError = email !== '' && !isEmail(email) ? wrongEmail : undefined
  return (
    <div className="px-16 pb-16 text-14">
      <SheetHeader title={title} />
      {validity && (
        <p className="mt-16 text-muted">
          Hạn sử dụng từ {validity.from.format('dd/MM/yyyy')} đến {validity.to.format('dd/MM/yyyy')}
        </p>
      )}
      {asksForDay && (
        <label className="relative mt-16 block">
          Ngày sử dụng
          <span
            className={`mt-8 flex h-48 items-center rounded-4 border border-line-strong px-16 ${useDate ? '' : 'text-faint'}`}
          >
            {useDate?.format('dd/MM/yyyy') ?? 'Chọn ngày sử dụng'}
          </span>
          {/* The phone's own calendar; its field writes dates in the phone's language, so it isn't seen. */}
          <input
            type="date"
            value={day}
            {...choosableDays(model?.ticket)}
            onClick={({ currentTarget }) => currentTarget.showPicker()}
            onChange={({ target }) => setDay(target.value)}
            className="absolute inset-x-0 bottom-0 h-48 w-full opacity-0"
          />
        </label>
      )}
      {asksForEmail && (
        <TextField
          value={email}
          onChange={setEmail}
          label="Email nhận e-voucher"
          placeholder="Nhập địa chỉ email"
          inputMode="email"
          autoComplete="email"
          error={emailError}
          className="mt-16"
        />
      )}
      {error && !emailError && (
        <p role="alert" className="mt-8 text-12 text-brand">
          {error}
        </p>
      )}
      <WideButton label="Xác nhận" onTap={confirm} className="mt-16" />
    </div>
  )
}

const wrongEmail = 'Địa chỉ email chưa đúng định dạng'
