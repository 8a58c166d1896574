import { groceryMayHaveActed, isRefusal } from '@/grocery/base/core/lost-answer'
import { trackGameProgress } from '@/grocery/base/tracking/referral-events'
import { Cubit } from '@/platform/state/cubit'
import { shakePackage } from '../game-api'
import type { GameSource } from '../pages'
import type { RFGamePlayPopup, RFGamePopup } from './play-popup'

export type PlayState =
  | { kind: 'RFGamePlayPopupStartState' }
  /** The service opens the gift. */
  | { kind: 'RFGameDeviceShakeCompleted' }
  | { kind: 'RFGamePlaySuccess'; card: RFGamePopup }
  | { kind: 'RFGamePlayFailure' }
  /** No answer has come: the gift may be the buyer's. */
  | { kind: 'RFGamePlayUnknown' }

/** A gift that opens when the phone has been shaken long enough. The service is asked once; who was offline shakes again. */
export class RFGamePlayPopupBloc extends Cubit<PlayState> {
  readonly #popup: RFGamePlayPopup
  readonly #source: GameSource
  #shakes = 0

  constructor(popup: RFGamePlayPopup, source: GameSource) {
    super({ kind: 'RFGamePlayPopupStartState' })
    this.#popup = popup
    this.#source = source
  }

  async shake(): Promise<void> {
    if (this.state.kind !== 'RFGamePlayPopupStartState' || ++this.#shakes <= enough) return
    this.emit({ kind: 'RFGameDeviceShakeCompleted' })
    const answer = await shakePackage()
    this.track(answer.ok ? 'shake_success' : 'shake_failed')
    if (answer.ok) this.emit({ kind: 'RFGamePlaySuccess', card: answer.value })
    else if (answer.failure === 'lost' || isRefusal(answer.failure)) this.emit({ kind: 'RFGamePlayFailure' })
    else if (groceryMayHaveActed(answer.failure)) this.emit({ kind: 'RFGamePlayUnknown' })
    else {
      this.#shakes = 0
      this.emit({ kind: 'RFGamePlayPopupStartState' })
    }
  }

  track(progress: string): void {
    trackGameProgress(progress, this.#popup.tracking, this.#source)
  }
}

/** Fifths of a second that fill the measure; the next one opens the gift. */
const enough = 50
