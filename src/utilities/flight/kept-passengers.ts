import { ofBuyer } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import type { PassengerInfo } from '../base/passengers/passenger-info'

/** What the buyer has typed into the forms of the passengers. */
export interface KeptPassengers {
  adults: readonly PassengerInfo[]
  children: readonly PassengerInfo[]
  babies: readonly PassengerInfo[]
  /** Whom the airline turns to, if none of the adults. */
  contact?: PassengerInfo | undefined
  /** The adult who is the contact. */
  contactIndex?: number | undefined
}

/** Stands in the forms again after another search; an order that was made empties it, and another buyer finds nothing. */
export const keptPassengers = ofBuyer(new Cubit<KeptPassengers | undefined>(undefined))

/** The forms of the next booking begin empty. */
export const forgetPassengers = () => keptPassengers.update(undefined)
