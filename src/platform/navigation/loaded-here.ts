import { rootNavigator } from './navigator'

/**
 * Completes with what was loaded for a tap, `await loadedHere(import('./sheet'))`; with nothing when something has opened
 * meanwhile: it may be what an earlier tap wanted.
 */
export async function loadedHere<T>(loading: Promise<T>): Promise<T | undefined> {
  const { top } = rootNavigator
  const loaded = await loading
  return rootNavigator.top === top ? loaded : undefined
}
