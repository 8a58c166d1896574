import { Cubit } from '@/platform/state/cubit'
import { getMainPageInfo, spinWheel } from '../lucky-wheel-api'
import type { LuckyWheelEntity, LuckyWheelPlay } from '../lucky-wheel-entity'

interface LuckyWheelState {
  wheel?: LuckyWheelEntity | undefined
  turns: number
  /** After a turn, the wheel rests on its result until that has been dealt with. */
  status: 'idle' | 'playing' | 'finish'
  isReloading: boolean
}

/** The game, and the buyer's turns in it. */
export class LuckyWheelBloc extends Cubit<LuckyWheelState> {
  constructor(wheel?: LuckyWheelEntity) {
    super({ wheel, turns: turnsOf(wheel), status: 'idle', isReloading: false })
  }

  /** Asks what the wheel shall stop on; nothing when it can't be told. Only for buyers with a turn left. */
  async play(): Promise<LuckyWheelPlay | undefined> {
    this.update((state) => ({ ...state, status: 'playing' }))
    const answer = await spinWheel(this.state.wheel?.campaignId ?? 0)
    return answer.ok ? answer.value : undefined
  }

  /** The wheel rests on what was drawn. */
  stopped(): void {
    this.update((state) => ({ ...state, status: 'finish', turns: Math.max(0, state.turns - 1) }))
  }

  /** Ready for the next turn. */
  finish(): void {
    this.update((state) => ({ ...state, status: 'idle' }))
  }

  /** Takes over what the server knows by now; without it, what is there stays. */
  async reload(): Promise<void> {
    this.update((state) => ({ ...state, isReloading: true }))
    const answer = await getMainPageInfo()
    this.update((state) => ({
      ...state,
      isReloading: false,
      ...(answer.ok && { wheel: answer.value, turns: turnsOf(answer.value) }),
    }))
  }
}

const turnsOf = (wheel?: LuckyWheelEntity) => wheel?.buyerPlayTurnNumber ?? 0
