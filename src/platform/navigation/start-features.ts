import { reportError } from '../report/report-error'

/**
 * Lets a wing's features begin what lives as long as the wing: each brings a `start.ts` whose default export does it.
 * They load when this is first called, behind the first page; who needs them earlier waits for the answer.
 */
export function featureStarter(starts: Record<string, () => Promise<() => void>>): () => Promise<unknown> {
  let started: Promise<unknown> | undefined
  return () => {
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
}
