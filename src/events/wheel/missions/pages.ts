import type { PageEntries } from '../../base/event-pages'
import { fadeIn } from '../kit/wheel-routes'

declare module '../../base/event-pages' {
  interface Pages {
    /** Earns turns for the wheel. With the address it was opened by, it opens the wheel; without, it goes back there. */
    wheelMissions: { arguments: { url?: string }; result: undefined }
    /** The buyer's letters and special numbers, opened at one of them. */
    wheelLetters: { arguments: { openedAt?: OpenedAt }; result: undefined }
  }
}

/** A letter by its id, or the special numbers. */
export type OpenedAt = { letter: number | undefined } | 'numbers'

export default {
  wheelMissions: { load: () => import('./missions-page'), route: fadeIn },
  wheelLetters: { load: () => import('./letters-page') },
} satisfies PageEntries
