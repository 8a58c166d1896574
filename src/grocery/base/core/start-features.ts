import { reportError } from '@/platform/report/report-error'

const starts = import.meta.glob<() => void>('/src/grocery/**/start.ts', { import: 'default' })
let started: Promise<unknown> | undefined

/**
 * Lets the features begin what lives as long as the wing: each brings a `start.ts` whose default export does it. They
 * load behind the first page; who needs them earlier waits for this.
 */
export function startFeatures(): Promise<unknown> {
  started ??= Promise.all(
    Object.values(starts).map(async (load) => {
      try {
        const start = await load()
        start()
      } catch (error) {
        reportError(error)
      }
    }),
  )
  return started
}
