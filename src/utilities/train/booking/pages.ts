/*
 * Maps `trainPassengers` to a loader that imports its page when called.
 */
import type { PageEntries } from '../../base/utility-pages'

export default {
  trainPassengers: { load: () => import('./passengers-page') },
} satisfies PageEntries
