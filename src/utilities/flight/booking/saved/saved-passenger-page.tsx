/*
 * Shows the form for one passenger of the buyer's address book and adds, changes or deletes that
 * entry. What is typed or chosen goes through `write` into a single `PassengerInfo` in state,
 * which `save` sends whole once `checkForm` has passed. The page closes with a `SavedPassengerEnd`
 * only after the service has agreed. A failed save or deletion shows a dialog and leaves the page
 * open with everything that was typed.
 */
import { useRef, useState } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { buyerChanged } from '@/common/session/buyer'
import { pickDate } from '@/common/ui/dates/pick-date'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { showErrorDialog } from '@/common/ui/dialog/show-error-dialog'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { TextField } from '@/common/ui/input/text-field'
import { WideButton } from '@/common/ui/kit/buttons'
import { Icon } from '@/common/ui/media/icon'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { CalendarDay } from '@/platform/format/calendar-day'
import { dateText } from '@/platform/format/date-texts'
import { isNotEmpty } from '@/platform/format/empty'
import { hideKeyboard, useClose } from '@/platform/navigation/use-route'
import { useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkForm } from '../../../base/check-form'
import type { PassengerInfo, PassengerType } from '../../../base/passengers/passenger-info'
import { FlexibleBottomDialog } from '../../../base/pickers/flexible-bottom-dialog'
import { deletePassenger, savePassenger } from '../../flight-api'
import type { FlightOrder } from '../../flight-order'
import {
  DayField,
  FamilyNameField,
  GivenNamesField,
  PassengerEmailField,
  PassengerPhoneField,
} from '../../views/passenger-fields'
import { birthdaysOf } from '../birthdays'
import { GenderChoice } from '../gender-choice'
import type { Changes } from '../passenger-forms'
import { emailFault, missing, phoneFault } from '../text-rules'

/**
 * The order is only read here, to find the birthdays that may be picked; saving a passenger
 * doesn't change it.
 */
export interface SavedPassengerProps {
  /** By its flights the ages are counted. */
  order: FlightOrder
  /** A new one has only a type. */
  passenger: PassengerInfo
}

/**
 * `saved` covers both a new entry and a changed one, since the opener knows which of them it asked
 * for. A page that closes without a result has done neither, so openers must expect undefined,
 * too.
 */
export type SavedPassengerEnd = { kind: 'saved'; passenger: PassengerInfo } | { kind: 'deleted' }

/** Saves a passenger for later bookings. */
export default function SavedPassengerPage({ order, passenger: first }: SavedPassengerProps) {
  // An entry without an id isn't in the address book yet. This decides the title, whether the type
  // can still be chosen, and whether there is a button to delete.
  const isNew = !isNotEmpty(first.id)
  // `first` is spread last, so a gender that it bears wins over 'Male'. It is read for the first
  // render only; later edits live in this state.
  const [passenger, setPassenger] = useState<PassengerInfo>({ gender: 'Male', ...first })
  // The empty texts are for the fields alone: `passenger` keeps an absent phone or email undefined
  // until something is typed.
  const { label, gender, lastName = '', nameAndSubName = '', birthday, phone = '', email = '' } = passenger
  // Merges into the latest state, not into the `passenger` of this render. The date picker answers
  // long after it was opened, and must not bring back older values of other fields.
  const write = (changes: Changes) => setPassenger((last) => ({ ...last, ...changes }))
  const form = useRef<HTMLFormElement>(null)
  const close = useClose<SavedPassengerEnd>()
  // Saved passengers belong to one buyer, so a change of buyer closes the page without a result.
  useSignal(buyerChanged, () => close())

  const chooseType = () => {
    hideKeyboard()
    // The dialog reports a position, which is looked up in `types`; `items` must therefore keep
    // the order of that array. A position outside it falls back to the present type and changes
    // nothing.
    void showTopupActionSheet(
      <FlexibleBottomDialog
        title="Đối tượng hành khách"
        items={types.map(({ type: _, ...item }) => item)}
        selectedItem={types.find(({ type }) => type === label)}
        onSelected={(place) => {
          // Each type has birthdays of its own.
          const { type = label } = types[place] ?? {}
          // Choosing the same type again keeps the birthday. Going from 'Adult' to 'Child' clears
          // it, and the required date field then holds back a save until a new day is picked.
          if (type !== label) write({ label: type, birthday: undefined })
        }}
      />,
    )
  }
  const pickBirthday = useOneAtATime(async () => {
    hideKeyboard()
    // Opens on the known birthday, or on today if there is none. The permitted days depend on both
    // the type and the order's flights.
    const day = await pickDate(birthday ?? CalendarDay.today(), birthdaysOf(label, order))
    if (day) write({ birthday: day })
  })
  const save = useOneAtATime(async () => {
    hideKeyboard()
    // The form is `noValidate`, so the browser doesn't check anything itself; this call is what
    // keeps an incomplete passenger from being sent.
    if (!checkForm(form.current)) return
    // Only the given names are trimmed: ' VAN A ' goes out as 'VAN A'. The state isn't touched, so
    // the field looks the same after a failed save.
    const typed = { ...passenger, nameAndSubName: nameAndSubName.trim() }
    const answer = await withSpinner(savePassenger(typed))
    // Returning before `close` leaves the form open for another try. After a success, an answer
    // without an id is replaced by `typed`, which still has the old id if the entry was being
    // changed.
    if (!answer.ok) return showErrorDialog({ message: goodsFailureText(answer.failure) })
    // Its id comes from the service.
    close({ kind: 'saved', passenger: isNotEmpty(answer.value.id) ? answer.value : typed })
  })
  const remove = useOneAtATime(async () => {
    hideKeyboard()
    const choice = await showBilvoDialog({
      title: 'Xác nhận',
      content: 'Xoá thông tin hành khách ra khỏi sổ danh bạ.',
      barrierDismissible: true,
      leftButtonBuilder: { buttonText: 'Thoát' },
      rightButtonBuilder: { buttonText: 'Xóa' },
    })
    // Only the right button goes on to the deletion. The left one, or a dismissal of the dialog,
    // leaves the entry untouched.
    if (choice !== 'right') return
    // Takes `first`, not `passenger`, because the request carries names beside the id. If 'VAN A'
    // was retyped as 'VAN B' but not saved, the stored 'VAN A' must still be sent.
    const answer = await withSpinner(deletePassenger(first))
    if (answer.ok) close({ kind: 'deleted' })
    else await showErrorDialog({ message: goodsFailureText(answer.failure) })
  })

  return (
    <BannerPage
      title={isNew ? 'Thêm thông tin hành khách' : 'Sửa thông tin hành khách'}
      isLeftTitle
      leading={<BackButton />}
    >
      <div className="flex size-full flex-col">
        <Scroller className="min-h-0 grow bg-white p-16">
          <form
            ref={form}
            noValidate
            onSubmit={(event) => {
              // Without this, Enter in a field would make the browser submit the form and load a
              // page. The button in the footer stands outside the form and calls `save` directly.
              event.preventDefault()
              save()
            }}
            className="flex flex-col gap-16 text-14 text-utility-ink"
          >
            <TextField
              label="Đối tượng hành khách *"
              value={types.find(({ type }) => type === label)?.title ?? ''}
              readOnly
              disabled={!isNew}
              onClick={chooseType}
              after={<Icon name="chevronDown" className="size-20 text-utility-muted" />}
            />
            <GenderChoice label={label} gender={gender} onChoose={(one) => write({ gender: one })} />
            <FamilyNameField
              label="Họ *"
              placeholder="Ví dụ: NGUYEN"
              value={lastName}
              onChange={(text) => write({ lastName: text })}
              validate={missing}
            />
            <GivenNamesField
              label="Tên đệm & tên *"
              placeholder="Ví dụ: VAN A"
              value={nameAndSubName}
              onChange={(text) => write({ nameAndSubName: text })}
              validate={missing}
            />
            <DayField
              label="Ngày sinh *"
              placeholder="Ví dụ: 24/12/2018"
              value={dateText(birthday)}
              onPick={pickBirthday}
              validate={missing}
            />
            {label === 'Adult' && (
              <>
                <PassengerPhoneField
                  label="Số điện thoại"
                  placeholder="Ví dụ: 0901234567"
                  value={phone}
                  onChange={(text) => write({ phone: text })}
                  validate={(text) => (text ? phoneFault(text) : undefined)}
                />
                <PassengerEmailField
                  label="Email"
                  placeholder="Ví dụ: vana@email.com"
                  value={email}
                  onChange={(text) => write({ email: text })}
                  validate={(text) => (text ? emailFault(text) : undefined)}
                />
              </>
            )}
          </form>
        </Scroller>
        <footer className="flex shrink-0 gap-12 border-line border-t bg-white px-16 pt-8 pb-[max(16px,env(safe-area-inset-bottom))]">
          {!isNew && (
            <button
              type="button"
              onClick={remove}
              className="h-48 w-100 shrink-0 rounded-4 bg-surface font-bold text-14 text-muted"
            >
              Xoá
            </button>
          )}
          <WideButton label="Lưu thông tin" onTap={save} />
        </footer>
      </div>
    </BannerPage>
  )
}

/**
 * The order here is the order in the dialog, and `chooseType` relies on it. The type field finds
 * its title by `type`. The array may stand below the component because it is read only during a
 * render, when the module has already run.
 */
const types: readonly { type: PassengerType; title: string; subtitle: string; imageUrl: string }[] = [
  {
    type: 'Adult',
    title: 'Người lớn',
    subtitle: 'Người lớn',
    imageUrl: 'assets/payment/flight/adult_ico.png',
  },
  {
    type: 'Child',
    title: 'Trẻ em',
    subtitle: 'Từ 2-11 tuổi',
    imageUrl: 'assets/payment/flight/child_ico.png',
  },
  { type: 'Baby', title: 'Em bé', subtitle: 'Dưới 2 tuổi', imageUrl: 'assets/payment/flight/baby_ico.png' },
]
