import { isNotEmpty } from '@/platform/format/empty'
import type { PassengerInfo, PassengerType } from '../../base/passengers/passenger-info'
import type { MembershipType } from '../flight-config'
import { type FlightOrder, lastFlightDay } from '../flight-order'
import { type KeptPassengers, keptPassengers } from '../kept-passengers'
import { isValid } from '../passenger-validity'
import { familyName, givenNames } from '../views/passenger-fields'
import { hasAgeOf } from './birthdays'

/*
 * The forms of an order's passengers. What is typed is kept for the next search, so the forms are worked out anew from
 * what there is: as many as the order has passengers, without birthdays that don't fit its flights.
 */

export interface PassengerForms extends KeptPassengers {
  contact: PassengerInfo
}

export const listOf = { Adult: 'adults', Child: 'children', Baby: 'babies' } as const

export function formsFor(
  order: FlightOrder,
  kept: KeptPassengers | undefined,
  /** The holder of the wallet, whom the airline may turn to. */
  holder?: { phoneNumber?: string | undefined; email?: string | undefined },
): PassengerForms {
  const { adult, child, infant } = order.search.passengers
  const { contactIndex = adult } = kept ?? {}
  const isRequiredIdentify = order.departureFlight?.isRequiredPassport === true
  const ofType = (label: PassengerType, count: number) =>
    Array.from({ length: count }, (_, index): PassengerInfo => {
      const typed = kept?.[listOf[label]][index] ?? { label }
      return {
        ...typed,
        index,
        birthday: hasAgeOf(label, typed, order) ? typed.birthday : undefined,
        isContact: label === 'Adult' && index === contactIndex,
        isRequiredIdentify: label !== 'Baby' && isRequiredIdentify,
      }
    })
  return {
    adults: ofType('Adult', adult),
    children: ofType('Child', child),
    babies: ofType('Baby', infant),
    contact: kept?.contact ?? {
      label: 'Adult',
      isContact: true,
      phone: holder?.phoneNumber,
      email: holder?.email,
    },
    contactIndex: contactIndex < adult ? contactIndex : undefined,
  }
}

export type Changes = Partial<PassengerInfo>

/** Takes what is typed about a passenger. */
export const changePassenger = (
  order: FlightOrder,
  { label, index }: Pick<PassengerInfo, 'label' | 'index'>,
  changes: Changes,
): void =>
  keptPassengers.update((kept) => {
    const forms = formsFor(order, kept)
    const list = listOf[label]
    return {
      ...forms,
      // What the wallet proposes is worked out anew until the buyer types there.
      contact: kept?.contact,
      [list]: forms[list].map((one, place) => (place === index ? { ...one, ...changes } : one)),
    }
  })

/** Takes what is typed about a contact who doesn't fly as an adult. */
export const changeContact = (order: FlightOrder, contact: PassengerInfo): void =>
  keptPassengers.update((kept) => ({ ...formsFor(order, kept), contact }))

/** Makes an adult the contact, or nobody who flies. */
export const chooseContact = (order: FlightOrder, contactIndex: number | undefined): void =>
  keptPassengers.update((kept) => ({ ...formsFor(order, kept), contact: kept?.contact, contactIndex }))

/** What a saved passenger fills in. `place` is theirs among the suggestions. */
export function textsOf(saved: PassengerInfo, place?: number): Changes {
  const { id, gender, lastName = '', nameAndSubName = '', birthday, phone, email, membership } = saved
  return {
    id,
    contactPassengerIndex: place,
    gender,
    lastName: familyName(lastName),
    nameAndSubName: givenNames(nameAndSubName).trimEnd(),
    birthday,
    phone,
    email,
    membership: isNotEmpty(membership?.code) ? membership : undefined,
  }
}

/** Whether everybody's form is complete. */
export function isComplete(order: FlightOrder, forms: PassengerForms): boolean {
  const { adults, children, babies, contact, contactIndex } = forms
  const lastFlight = lastFlightDay(order)
  return (
    [...adults, ...children, ...babies].every((one) => isValid(one, { lastFlight })) &&
    (contactIndex !== undefined || isValid(contact, { isContact: true }))
  )
}

/** The order with its passengers; what the flight doesn't ask for stays behind. */
export function withPassengers(
  order: FlightOrder,
  { adults, children, babies, contact, contactIndex }: PassengerForms,
  programme?: MembershipType,
): FlightOrder {
  const booked = ({ membership, ...one }: PassengerInfo): PassengerInfo => ({
    ...one,
    nameAndSubName: one.nameAndSubName?.trim(),
    ...(programme &&
      one.label !== 'Baby' &&
      isNotEmpty(membership?.code) && {
        membership: { code: membership.code, id: programme.id, name: programme.name },
      }),
  })
  const bookedAdults = adults.map(booked)
  return {
    ...order,
    adults: bookedAdults,
    children: children.map(booked),
    babies: babies.map(booked),
    contact: contactIndex === undefined ? booked(contact) : bookedAdults[contactIndex],
  }
}
