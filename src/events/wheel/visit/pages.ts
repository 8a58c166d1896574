import type { PageEntries } from '../../base/event-pages'
import type { WheelKind } from '../base/wheel-kind'
import type { Wheel } from '../base/wheel-records'
import { fadeIn, throughBlack } from '../kit/wheel-routes'
import type { WheelVisit } from './wheel-visit'

declare module '../../base/event-pages' {
  interface Pages {
    /** Gets a wheel's pack where the device lacks it, and goes on to the welcome. */
    wheelEntry: { arguments: WheelVisit; result: undefined }
    wheelWelcome: { arguments: WheelVisit; result: undefined }
    /** The wheel to be played, with what the welcome has loaded of it, and what lies below it. */
    wheelLanding: { arguments: WheelVisit & { wheel: Wheel }; result: undefined }
    /** Who has won. */
    wheelResults: { arguments: { kind: WheelKind }; result: undefined }
    wheelRules: { arguments: { kind: WheelKind }; result: undefined }
  }
}

export default {
  wheelEntry: { load: () => import('./entry-page'), route: fadeIn },
  wheelWelcome: { load: () => import('./welcome/welcome-page'), route: fadeIn },
  wheelLanding: { load: () => import('./landing/landing-page'), route: throughBlack },
  wheelResults: { load: () => import('./boards/results-page'), route: fadeIn },
  wheelRules: { load: () => import('./boards/rules-page'), route: fadeIn },
} satisfies PageEntries
