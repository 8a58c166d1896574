import { ofBuyer } from '@/common/session/buyer'
import { bool, maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'
import { SavedPassenger } from '../base/passengers/passenger-info'

/** The programme that pays for late flights, with its pictures. */
export const FlightEvent = record({
  banner: maybe.one(record({ appBanner: maybe.text(), webBanner: maybe.text(), deepLink: maybe.text() })),
  webHomeBanner: maybe.text(),
  appHomeBanner: maybe.text(),
  shareLink: maybe.text('share_link'),
  homeDeepLink: maybe.text(),
})
export type FlightEvent = Of<typeof FlightEvent>

/** A search that the buyer has made before. */
export const PastSearch = record({
  fromLocation: strict.text(),
  fromLocationName: maybe.text(),
  fromLocationShortName: maybe.text(),
  toLocation: strict.text(),
  toLocationName: maybe.text(),
  toLocationShortName: maybe.text(),
  departureDate: strict.date(),
  returnDate: strict.date(),
  adult: strict.int(),
  child: strict.int(),
  infant: strict.int(),
  isInternational: bool('intl'),
})
export type PastSearch = Of<typeof PastSearch>

export const ServiceClass = record({ key: maybe.text(), value: maybe.text() })
export type ServiceClass = Of<typeof ServiceClass>

/** An airline's programme whose members have a number. */
export const MembershipType = record({ id: maybe.text(), name: maybe.text(), supplier: maybe.text() })
export type MembershipType = Of<typeof MembershipType>

const HomeBanner = record({
  appBanner: maybe.text(),
  webBanner: maybe.text(),
  title: maybe.text(),
  timeText: maybe.text(),
  deepLink: maybe.text(),
})

/** What the flights' service knows of the buyer, and how its home looks. */
export const FlightConfig = record({
  recentSearches: maybe.one(
    record({
      /** Airports' codes, the latest first. */
      arrival: or(strict.rows(strict.text()), []),
      departure: or(strict.rows(strict.text()), []),
    }),
    'recentSearchs',
  ),
  recentPassengers: or(strict.rows(SavedPassenger), []),
  /** Tells of international flights. */
  international: maybe.one(
    record({ isActive: bool(), appBanner: maybe.text(), webBanner: maybe.text() }),
    'intl',
  ),
  constants: maybe.one(
    record({
      serviceClasses: or(strict.rows(ServiceClass), []),
      membershipTypes: or(strict.rows(MembershipType), []),
      appBackground: maybe.text(),
      /** The buyer may pick from the passengers whom they have saved. */
      enableContactBook: bool(),
    }),
  ),
  searchHistory: maybe.one(record({ title: maybe.text(), data: or(strict.rows(PastSearch), []) })),
  banner: maybe.one(
    record({
      title: maybe.text(),
      banners: or(strict.rows(HomeBanner), []),
      isActive: bool(),
    }),
  ),
  event: maybe.one(FlightEvent),
  popup: maybe.one(
    record({
      isActive: bool(),
      contentUrl: maybe.text(),
      title: maybe.text(),
      content: maybe.text(),
    }),
  ),
})
export type FlightConfig = Of<typeof FlightConfig>

/** That of the present buyer, once it has come; screens do without until then. */
export const flightConfig = ofBuyer(new Cubit<FlightConfig | undefined>(undefined))
