/*
 * Maps page names to dynamic imports, so a page's code loads only when asked for.
 */
import type { PageEntries } from '../base/utility-pages'

export default {
  utilitiesHome: { load: () => import('./landing/utilities-home') },
  serviceHome: { load: () => import('./service/service-home') },
  serviceMissing: { load: () => import('./service/service-missing') },
} satisfies PageEntries
