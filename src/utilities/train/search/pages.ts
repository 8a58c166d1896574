import type { PageEntries } from '../../base/utility-pages'

export default {
  trainHome: { load: () => import('./train-home-page') },
  trainStations: { load: () => import('./train-stations-page') },
  trainList: { load: () => import('./train-list-page') },
} satisfies PageEntries
