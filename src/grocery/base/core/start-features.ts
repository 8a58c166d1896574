import { featureStarter } from '@/platform/navigation/start-features'

/** Starts what the grocery's features do from the wing's beginning. */
export const startFeatures = featureStarter(
  import.meta.glob<() => void>('/src/grocery/**/start.ts', { import: 'default' }),
)
