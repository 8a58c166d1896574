import type { PageEntries } from '../../base/event-pages'
import type { Wheel } from '../base/wheel-records'
import type { WheelKind } from '../kit/wheel-kind'
import { throughBlack } from '../kit/wheel-routes'

declare module '../../base/event-pages' {
  interface Pages {
    /** The wheel to be played, with what the welcome has loaded of it. */
    wheelMain: { arguments: { kind: WheelKind; wheel?: Wheel }; result: undefined }
  }
}

export default {
  wheelMain: { load: () => import('./wheel-page'), route: throughBlack },
} satisfies PageEntries
