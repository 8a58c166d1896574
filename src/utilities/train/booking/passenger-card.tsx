/*
 * Renders one passenger's part of the form: the type, the seats, and then the fields which that
 * type asks for. It keeps no texts itself: each change goes to `forms` under this passenger's
 * `place`, and the changed `passenger` comes back as a prop. The type decides most of the card, so
 * without one there is neither a name, a birthday nor a document number to fill in.
 */
import { pickDate } from '@/common/ui/dates/pick-date'
import { CheckBox } from '@/common/ui/input/check-box'
import { TextField } from '@/common/ui/input/text-field'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { dateText } from '@/platform/format/date-texts'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { discountText, type PassengerType } from '../railway'
import type { TrainPassenger } from '../train-order'
import { ChoiceField } from './choice-field'
import type { PassengerForms, PassengerTexts } from './passenger-forms'
import { IdNumberField, NameField, ReachFields } from './person-fields'
import { SeatFields } from './seat-fields'
import { birthdayFault } from './text-rules'
import { asksFor, birthdaysOf, isChild, typeText } from './type-rules'

interface PassengerCardProps {
  forms: PassengerForms
  passenger: TrainPassenger
  /** Among all passengers, from 0. */
  place: number
  types: readonly PassengerType[]
  /**
   * When false, the last type that `isChild` accepts is hidden. The choices must keep their
   * indexes all the same, since `onChoose` looks the type up in the full `types`.
   */
  mayBeChild: boolean
  /** Offers for the seats are on their way. */
  isFinding: boolean
}

/**
 * What remains in `seat` is just what `SeatFields` takes beside `way`, so both ways get the same
 * props.
 */
export function PassengerCard({ types, mayBeChild, ...seat }: PassengerCardProps) {
  const { forms, passenger, place } = seat
  const { type, isContact } = passenger
  // Children are asked for a birthday only, the elderly for both, other types for the number only;
  // with no type both are false.
  const { idNumber, birthday } = asksFor(type)
  const write = (texts: Partial<PassengerTexts>) => forms.type(place, texts)

  const pickBirthday = useOneAtATime(async () => {
    hideKeyboard()
    // `initial` is where the picker opens, the rest is its range. For a child type with ages up to
    // 10 and a departure on 24/12/2028, the range runs from 24/12/2018 to today.
    const { initial, ...range } = birthdaysOf(type, forms.order.search.departure)
    const day = await pickDate(initial, range)
    // Leaving the picker without a day keeps the birthday that was there.
    if (day) write({ birthday: dateText(day) })
  })
  return (
    <section
      aria-label={`Hành khách ${place + 1}`}
      className="flex flex-col gap-16 rounded-8 bg-white p-16 text-14 text-utility-ink"
    >
      <ChoiceField
        label={isContact ? 'Đối tượng (Người đặt vé)' : 'Đối tượng'}
        value={typeText(type)}
        title="Đối tượng hành khách"
        choices={types.map((one) => ({
          title: one.name ?? '',
          subtitle: discountText(one),
          imageUrl: one.image,
        }))}
        chosen={type?.name}
        hiddenIndex={mayBeChild ? undefined : types.findLastIndex(isChild)}
        onChoose={(index) => {
          const chosen = types[index]
          // The promise settles only after the search for offers, so the spinner covers that too.
          // Choosing the same type again keeps the texts and only asks for offers still unknown.
          if (chosen) void withSpinner(forms.chooseType(place, chosen), { isShowBackground: true })
        }}
        validate={() => (type ? undefined : 'Bạn phải chọn đối tượng')}
      />
      <SeatFields {...seat} way="departure" />
      <SeatFields {...seat} way="return" />
      {type && <NameField person={passenger} onType={write} />}
      {birthday && (
        <TextField
          label="Ngày sinh (Ví dụ: 24/12/2018)"
          value={passenger.birthday}
          readOnly
          onClick={pickBirthday}
          validate={birthdayFault}
        />
      )}
      {idNumber && <IdNumberField person={passenger} onType={write} />}
      {isContact && <ReachFields person={passenger} onType={write} />}
      {type && !isChild(type) && (
        <CheckBox isChecked={isContact} onChange={(isChecked) => forms.setContact(place, isChecked)}>
          Người đặt vé
        </CheckBox>
      )}
    </section>
  )
}
