import { ofBuyer } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import { isSamePassenger, type PassengerInfo, SavedPassenger } from '../../base/passengers/passenger-info'
import { titleOf } from '../../base/passengers/saved-passengers'

export interface ContactDraft {
  lastName: string
  firstName: string
  email: string
  phone: string
  idNumber: string
  note: string
  /** Whom the buyer has taken it from. */
  passenger?: PassengerInfo
}

/** What the buyer has typed about who gets the tickets: it is there again with the next order. */
export const contactDraft = ofBuyer(
  new Cubit<ContactDraft>({ lastName: '', firstName: '', email: '', phone: '', idNumber: '', note: '' }),
)

/** The form with a saved passenger's data. */
export const filledWith = (draft: ContactDraft, passenger: PassengerInfo): ContactDraft => ({
  ...draft,
  lastName: passenger.lastName ?? '',
  firstName: passenger.nameAndSubName ?? '',
  email: passenger.email ?? '',
  phone: passenger.phone ?? '',
  idNumber: passenger.idNumber ?? '',
  passenger,
})

/** Who gets the tickets, as the order tells it. */
export function contactOf(
  { firstName, idNumber, passenger, ...draft }: ContactDraft,
  { needsIdNumber, saved }: { needsIdNumber: boolean; saved: readonly PassengerInfo[] },
): PassengerInfo {
  const index = passenger ? saved.findIndex((one) => isSame(one, passenger)) : -1
  return {
    ...SavedPassenger.make({
      lastName: draft.lastName.trim(),
      nameAndSubName: firstName.trim(),
      email: draft.email,
      phone: draft.phone,
      idNumber: needsIdNumber ? idNumber : undefined,
    }),
    note: draft.note.trim(),
    contactPassengerIndex: index < 0 ? undefined : index,
  }
}

/** Those without an id are new objects each time that the service tells of them. */
const isSame = (one: PassengerInfo, other: PassengerInfo) =>
  isSamePassenger(one, other) ||
  (!one.id && !other.id && titleOf(one) === titleOf(other) && one.phone === other.phone)
