/*
 * Ties page names to dynamic imports, so that a page's code is fetched only when its `load` is
 * called.
 */
import type { PageEntries } from '../../base/utility-pages'

export default {
  films: { load: () => import('./films-page') },
  film: { load: () => import('./film-page') },
  filmShowings: { load: () => import('./film-showings-page') },
  cinemas: { load: () => import('./cinemas-page') },
  cinemaShowings: { load: () => import('./cinema-showings-page') },
} satisfies PageEntries
