import type { PageEntries } from '../../base/utility-pages'
import type { TripOrder } from '../bus-order'
import type { SeatMap } from '../seat-map'

declare module '../../base/utility-pages' {
  interface Pages {
    /** Where the buyer boards and leaves; the order has its seats. */
    busPoints: { arguments: { order: TripOrder; map: SeatMap }; result: undefined }
    /** Who books and gets the tickets; the order has its points. */
    busContact: { arguments: { order: TripOrder }; result: undefined }
  }
}

export default {
  busSeats: { load: () => import('./seats-page') },
  busPoints: { load: () => import('./points-page') },
  busContact: { load: () => import('./contact-page') },
} satisfies PageEntries
