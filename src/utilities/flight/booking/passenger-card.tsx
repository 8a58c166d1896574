/*
 * Draws the form of a passenger and that of a contact who isn't one of the flying adults. Neither
 * keeps the typed text: a field sends a partial change to `write`, and the new value comes back
 * through the props. `PassengerCard` writes to the kept passengers through `changePassenger`,
 * whereas `ContactCard` hands its parent the whole contact. A saved passenger arrives from the
 * button or from the suggestions at the fields, and both ways end in `fill`.
 */
import type { ReactNode } from 'react'
import { pickDate } from '@/common/ui/dates/pick-date'
import { CheckBox } from '@/common/ui/input/check-box'
import { showToast } from '@/common/ui/toast/show-toast'
import { CalendarDay } from '@/platform/format/calendar-day'
import { dateText } from '@/platform/format/date-texts'
import { hideKeyboard } from '@/platform/navigation/use-route'
import type { Fetched } from '@/platform/state/fetched'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { hasInputted, type PassengerInfo } from '../../base/passengers/passenger-info'
import { SavedPassengerFields } from '../../base/passengers/saved-passenger-overlay'
import type { Country } from '../flight-api'
import type { MembershipType } from '../flight-config'
import type { FlightOrder } from '../flight-order'
import {
  DayField,
  FamilyNameField,
  GivenNamesField,
  PassengerEmailField,
  PassengerPhoneField,
} from '../views/passenger-fields'
import { birthdaysOf, hasAgeOf } from './birthdays'
import { FormCard } from './form-card'
import { GenderChoice } from './gender-choice'
import { IdentityFields } from './identity-fields'
import { MembershipFields } from './membership-fields'
import { type Changes, changePassenger, chooseContact, textsOf } from './passenger-forms'
import { SavedPassengersButton } from './saved-passengers-button'
import { emailFault, missing, phoneFault } from './text-rules'

interface PassengerCardProps {
  order: FlightOrder
  passenger: PassengerInfo
  /** All passengers of this type. */
  others: readonly PassengerInfo[]
  countries: Fetched<readonly Country[]>
  /** The airline's, where it takes its members' numbers. */
  programme: MembershipType | undefined
  /**
   * Told when the list of saved passengers is about to open, whether or not one is then picked.
   */
  onOpenSaved: () => void
}

/** The form of one who flies. */
export function PassengerCard({
  order,
  passenger,
  others,
  countries,
  programme,
  onOpenSaved,
}: PassengerCardProps) {
  const { label, index = 0, isContact = false, birthday, membership } = passenger
  // `index` counts from 0 within the type and the title from 1: of two adults, the one with index
  // 1 is 'Người lớn thứ 2'. The only passenger of a type gets no number.
  const title = others.length > 1 ? `${typeTitles[label]} thứ ${index + 1}` : typeTitles[label]
  const write = (changes: Changes) => changePassenger(order, passenger, changes)
  // Writes everything first, an unfitting birthday included, and warns afterwards. `formsFor`
  // leaves such a birthday out when it works out the forms, so the day field comes up empty while
  // the names stay. A phone, email or membership that the saved passenger lacks is written as
  // undefined and clears what stood there.
  const fill = (saved: PassengerInfo, place?: number) => {
    write(textsOf(saved, place))
    if (!hasAgeOf(label, saved, order))
      showToast('Ngày sinh đã lưu không phù hợp với loại hành khách này vào ngày bay.', {
        status: 'warning',
        bottom: 130,
      })
  }
  // Puts the suggestions round a group of fields. Whoever stands in another form of this type is
  // taken, but not the passenger of this one. They are told apart by identity, so `passenger` has
  // to be an element of `others` and not a copy.
  const withSaved = (fields: ReactNode) => (
    <SavedPassengerFields
      passengerType={label}
      taken={others.filter((one) => one !== passenger)}
      onSelected={fill}
    >
      {fields}
    </SavedPassengerFields>
  )
  // The picker opens on the birthday given already, or else on today. Closing it without a day
  // writes nothing, so the old birthday stays.
  const pickBirthday = useOneAtATime(async () => {
    hideKeyboard()
    const day = await pickDate(birthday ?? CalendarDay.today(), birthdaysOf(label, order))
    if (day) write({ birthday: day })
  })
  // Only an adult can be ticked as the contact. Unticking passes undefined, which makes nobody who
  // flies the contact and brings up the page's separate contact form. Phone and email are asked
  // here just of the passenger who is the contact, and a baby gets no membership field even where
  // there is a programme.
  return (
    <FormCard
      title={title}
      aside={
        label === 'Adult' && (
          <CheckBox
            isChecked={isContact}
            onChange={(isChecked) => chooseContact(order, isChecked ? index : undefined)}
            className="items-center gap-4"
          >
            Người liên hệ
          </CheckBox>
        )
      }
    >
      <div className="flex flex-col gap-16 p-12">
        <SavedPassengersButton
          order={order}
          passenger={passenger}
          taken={others.filter(hasInputted)}
          onOpen={onOpenSaved}
          onChosen={fill}
        />
        <GenderChoice label={label} gender={passenger.gender} onChoose={(gender) => write({ gender })} />
        {withSaved(<NameFields person={passenger} onType={write} />)}
        <DayField value={dateText(birthday)} onPick={pickBirthday} validate={missing} />
        {passenger.isRequiredIdentify && (
          <IdentityFields
            order={order}
            passenger={passenger}
            countries={countries}
            onType={write}
            wrap={withSaved}
          />
        )}
        {isContact && withSaved(<ReachFields person={passenger} onType={write} />)}
        {programme && label !== 'Baby' && (
          <MembershipFields
            programme={programme}
            code={membership?.code ?? ''}
            onType={(code) => write({ membership: { code } })}
          />
        )}
      </div>
    </FormCard>
  )
}

/**
 * Stands below the card that uses it, which works because the card reads it while rendering, after
 * the module has run.
 */
const typeTitles = { Adult: 'Người lớn', Child: 'Trẻ em', Baby: 'Em bé' } as const

interface ContactCardProps {
  order: FlightOrder
  contact: PassengerInfo
  /**
   * Gets the whole contact, not just what has changed.
   */
  onType: (contact: PassengerInfo) => void
  onOpenSaved: () => void
}

/** Whom the airline turns to, when no adult of the passengers is it. */
export function ContactCard({ order, contact, onType, onOpenSaved }: ContactCardProps) {
  // The changes are laid over the full contact because `changeContact` replaces the kept one. The
  // first change thereby also keeps the phone and email that the wallet proposed.
  const write = (changes: Changes) => onType({ ...contact, ...changes })
  // This form has no field for a birthday or a membership, so both are taken out and the contact
  // never carries details the buyer can't see here.
  const fill = (saved: PassengerInfo, place?: number) => {
    const { birthday: _, membership: __, ...texts } = textsOf(saved, place)
    write(texts)
  }
  return (
    <FormCard title="Thông tin liên hệ">
      <div className="flex flex-col gap-16 p-12">
        <SavedPassengersButton
          order={order}
          passenger={contact}
          taken={[contact]}
          onOpen={onOpenSaved}
          onChosen={fill}
        />
        <GenderChoice label="Adult" gender={contact.gender} onChoose={(gender) => write({ gender })} />
        <SavedPassengerFields onSelected={fill}>
          <NameFields person={contact} onType={write} />
          <ReachFields person={contact} onType={write} />
        </SavedPassengerFields>
      </div>
    </FormCard>
  )
}

interface FieldsProps {
  person: PassengerInfo
  onType: (changes: Changes) => void
}

/**
 * Each field reports its own key alone, so typing a family name can't overwrite the given names. A
 * missing text is shown as an empty one.
 */
const NameFields = ({ person: { lastName = '', nameAndSubName = '' }, onType }: FieldsProps) => (
  <>
    <FamilyNameField value={lastName} onChange={(text) => onType({ lastName: text })} validate={missing} />
    <GivenNamesField
      value={nameAndSubName}
      onChange={(text) => onType({ nameAndSubName: text })}
      validate={missing}
    />
  </>
)

/**
 * Serves both the adult ticked as the contact and the contact who doesn't fly.
 */
const ReachFields = ({ person: { phone = '', email = '' }, onType }: FieldsProps) => (
  <>
    <PassengerPhoneField value={phone} onChange={(text) => onType({ phone: text })} validate={phoneFault} />
    <PassengerEmailField value={email} onChange={(text) => onType({ email: text })} validate={emailFault} />
  </>
)
