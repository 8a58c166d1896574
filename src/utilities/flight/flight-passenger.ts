/*
 * Writes passengers and their luggage in the shape that the flight requests take.
 * `flightPassengerToJson` builds a whole passenger for a booking and calls the other two for the
 * bags and the document; `getLuggageJson` also serves the purchase of luggage for a bought ticket.
 */
import type { JsonObject } from '@/platform/json/json-object'
import { Baggage } from '../base/passengers/baggage'
import { IdentifyType } from '../base/passengers/identify-type'
import { type PassengerInfo, passengerCodes } from '../base/passengers/passenger-info'

/** A passenger as the booking of a flight takes them. The forms have set the index and the birthday. */
export function flightPassengerToJson(passenger: PassengerInfo): JsonObject {
  const { index, birthday, contactPassengerIndex, membership } = passenger
  // Compared with undefined because 0 is the valid index of the first passenger.
  if (index === undefined || !birthday) throw new Error('A passenger was booked before the form was complete')
  // A way without luggage gives undefined and is filtered out; if nothing remains, `SSRs` is left
  // out below instead of being sent empty.
  const luggage = [
    getLuggageJson(passenger.departureLuggage),
    getLuggageJson(passenger.returnLuggage, { isReturn: true }),
  ].filter((choice) => choice !== undefined)
  // The index counts from 0 in the app and from 1 here. Some absent values drop their key, but a
  // missing `id` is sent as null.
  return {
    FirstName: passenger.nameAndSubName,
    Gender: passenger.gender === 'Male' ? 'male' : 'female',
    LastName: passenger.lastName,
    PassengerType: passengerCodes[passenger.label],
    index: index + 1,
    ...(passenger.isContact && { setAsContact: true }),
    ...(passenger.isRequiredIdentify && { passport: documentToJson(passenger) }),
    DOB: birthday.toString(),
    ...(contactPassengerIndex !== undefined && { passengerIndex: contactPassengerIndex }),
    ...(luggage.length > 0 && { SSRs: luggage }),
    id: passenger.id ?? null,
    ...(membership?.code !== undefined && { membership: membership.code }),
    ...(membership?.id !== undefined && { membershipType: membership.id }),
  }
}

/** Luggage as a booking takes it; nothing where none was chosen. */
export function getLuggageJson(
  baggage: Baggage | undefined,
  { isReturn = false } = {},
): JsonObject | undefined {
  if (baggage?.id === undefined) return undefined
  // `Baggage.write` gives the capitalised keys; naming four of them keeps any other field out of
  // the request.
  const { Amount, Name, ID, Code } = Baggage.write(baggage)
  return { Amount, Name, ID, Code, ItineraryType: isReturn ? 'Return' : 'Departure' }
}

/**
 * Missing type, number and country are sent as null, while a missing expiry date drops its key. An
 * identification card has no issuing country in the request, even if the passenger has one.
 */
function documentToJson({ identifyType, number, issuingCountry, expiryDate }: PassengerInfo): JsonObject {
  return {
    passportType: identifyType ? IdentifyType[identifyType].passportType : null,
    number: number ?? null,
    ...(identifyType !== 'IdentificationCard' && {
      issuingCountry: { code: issuingCountry?.countryCode ?? null },
    }),
    ...(expiryDate && { expiryDate: expiryDate.toString() }),
  }
}
