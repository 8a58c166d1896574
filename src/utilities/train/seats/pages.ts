/*
 * Names the seat pages and imports each one's code only when its load is called.
 */
import type { PageEntries } from '../../base/utility-pages'

export default {
  trainSeats: { load: () => import('./seats-page') },
  trainOverview: { load: () => import('./overview-page') },
} satisfies PageEntries
