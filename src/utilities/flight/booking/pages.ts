import type { PassengerInfo } from '../../base/passengers/passenger-info'
import type { PageEntries } from '../../base/utility-pages'
import type { SavedPassengerEnd, SavedPassengerProps } from './saved/saved-passenger-page'
import type { SavedPassengersProps } from './saved/saved-passengers-page'

declare module '../../base/utility-pages' {
  interface Pages {
    /** Answers whom the buyer has picked for a form. */
    flightSavedPassengers: { arguments: SavedPassengersProps; result: PassengerInfo }
    /** Saves a passenger, changes or deletes them. */
    flightSavedPassenger: { arguments: SavedPassengerProps; result: SavedPassengerEnd }
  }
}

export default {
  flightPassengers: { load: () => import('./passengers-page') },
  flightLuggage: { load: () => import('./luggage-page') },
  // By this name the frame knows pages to which nobody comes back from a payment.
  flightPayment: { load: () => import('./payment-page'), route: { name: 'confirmPayment' } },
  flightSavedPassengers: { load: () => import('./saved/saved-passengers-page') },
  flightSavedPassenger: { load: () => import('./saved/saved-passenger-page') },
} satisfies PageEntries
