import { rootNavigator } from './navigator'

/**
 * Shows what was loaded for a tap, `loadedHere(import('./sheet'), (sheet) => sheet.show())`; nothing when something has
 * opened meanwhile: it may be what an earlier tap wanted.
 */
export async function loadedHere<T, R>(
  loading: Promise<T>,
  show: (loaded: T) => Promise<R>,
): Promise<R | undefined> {
  const { top } = rootNavigator
  const loaded = await loading
  // At once: two taps may have waited for the same file.
  return rootNavigator.top === top ? show(loaded) : undefined
}
