import { ofBuyer } from '@/common/session/buyer'
import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'
import { SavedPassenger } from '../base/passengers/passenger-info'

/** The programme that pays for late flights, with its pictures. */
export const FlightEvent = record({
  banner: strict.one(record({ appBanner: strict.text(), webBanner: strict.text(), deepLink: strict.text() })),
  webHomeBanner: strict.text(),
  appHomeBanner: strict.text(),
  shareLink: strict.text('share_link'),
  homeDeepLink: strict.text(),
})
export type FlightEvent = Of<typeof FlightEvent>

/** A search that the buyer has made before. */
export const PastSearch = record({
  fromLocation: strict.text(),
  fromLocationName: strict.text(),
  fromLocationShortName: strict.text(),
  toLocation: strict.text(),
  toLocationName: strict.text(),
  toLocationShortName: strict.text(),
  departureDate: strict.date(),
  returnDate: strict.date(),
  adult: strict.int(),
  child: strict.int(),
  infant: strict.int(),
  isInternational: or(strict.bool('intl'), false),
})
export type PastSearch = Of<typeof PastSearch>

export const ServiceClass = record({ key: strict.text(), value: strict.text() })
export type ServiceClass = Of<typeof ServiceClass>

/** An airline's programme whose members have a number. */
export const MembershipType = record({ id: strict.text(), name: strict.text(), supplier: strict.text() })
export type MembershipType = Of<typeof MembershipType>

const HomeBanner = record({
  appBanner: strict.text(),
  webBanner: strict.text(),
  title: strict.text(),
  timeText: strict.text(),
  deepLink: strict.text(),
})

/** What the flights' service knows of the buyer, and how its home looks. */
export const FlightConfig = record({
  recentSearches: strict.one(
    record({
      /** Airports' codes, the latest first. */
      arrival: or(strict.list(strict.text()), []),
      departure: or(strict.list(strict.text()), []),
    }),
    'recentSearchs',
  ),
  recentPassengers: or(strict.list(SavedPassenger), []),
  /** Tells of international flights. */
  international: strict.one(
    record({ isActive: or(strict.bool(), false), appBanner: strict.text(), webBanner: strict.text() }),
    'intl',
  ),
  constants: strict.one(
    record({
      serviceClasses: or(strict.list(ServiceClass), []),
      membershipTypes: or(strict.list(MembershipType), []),
      appBackground: strict.text(),
      /** The buyer may pick from the passengers whom they have saved. */
      enableContactBook: or(strict.bool(), false),
    }),
  ),
  searchHistory: strict.one(record({ title: strict.text(), data: or(strict.list(PastSearch), []) })),
  banner: strict.one(
    record({
      title: strict.text(),
      banners: or(strict.list(HomeBanner), []),
      isActive: or(strict.bool(), false),
    }),
  ),
  event: strict.one(FlightEvent),
  popup: strict.one(
    record({
      isActive: or(strict.bool(), false),
      contentUrl: strict.text(),
      title: strict.text(),
      content: strict.text(),
    }),
  ),
})
export type FlightConfig = Of<typeof FlightConfig>

/** That of the present buyer, once it has come; screens do without until then. */
export const flightConfig = ofBuyer(new Cubit<FlightConfig | undefined>(undefined))
