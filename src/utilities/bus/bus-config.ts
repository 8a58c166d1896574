import { ofBuyer } from '@/common/session/buyer'
import { list, maybe, one, or, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'
import { SavedPassenger } from '../base/passengers/passenger-info'

const Banner = record({ webBanner: maybe.text(), isActive: maybe.bool() })

/** What the bus service knows of the buyer, and whether it is open. */
export const BusConfig = record({
  banner: {
    key: 'config',
    read: (value) => record({ banner: one(Banner) }).read(value).banner,
    write: (banner: Of<typeof Banner>) => ({ banner: Banner.write(banner) }),
  },
  recentPassengers: or(strict.rows(SavedPassenger), []),
  /** Stations' ids, as those below. */
  popularDepartures: list(text()),
  popularArrivals: list(text()),
  /** The latest first; what was searched from and to stands at the same place. */
  recentSearches: one(
    record({
      from: list(text()),
      to: list(text()),
      /** Where the buyer was picked up or left. */
      addresses: list(text()),
    }),
    'recentSearchs',
  ),
  /** Which parameter of a link is which filter. */
  linkFilters: list(record({ parameter: text('key'), filter: text('value') }), 'deeplink_mapping'),
})
export type BusConfig = Of<typeof BusConfig>

/** That of the present buyer, once it has come; screens do without until then. */
export const busConfig = ofBuyer(new Cubit<BusConfig | undefined>(undefined))
