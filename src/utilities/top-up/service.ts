import type { ServiceEntry } from '../base/frame/services'

export default {
  paths: ['nap-tien', 'nap-data', 'the-cao', 'the-du-lieu'],
  categoryIds: ['topup', 'topup-data', 'scratch-card', 'data-card'],
  load: () => import('./top-up-service'),
} satisfies ServiceEntry
