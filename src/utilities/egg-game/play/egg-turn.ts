import { goodsFailureText } from '@/common/services/goods-client'
import { showToast } from '@/common/ui/toast/show-toast'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'
import { eggGame } from '../egg-game'
import { playTurn, type TurnResult } from '../game-api'
import { trackResult } from '../track-game'

interface TurnState {
  /** How broken the egg is, up to 3. */
  cracks: number
  /** One more hit, and it is open. */
  isOpening: boolean
  result?: TurnResult
  /** Why there is none: what the buyer reads. */
  failure?: string
}

/** One egg: it breaks under the buyer's hits, and the last one spends the turn. */
export class EggTurn extends Cubit<TurnState> {
  #hits = 0

  constructor() {
    super({ cracks: 0, isOpening: false })
  }

  /** False once there is nothing left to hit. */
  hit(): boolean {
    if (this.state.result || this.state.failure !== undefined) return false
    this.#hits++
    const cracks = cracksAt.get(this.#hits)
    if (cracks !== undefined) this.update((state) => ({ ...state, cracks }))
    if (this.#hits === last - 1) this.update((state) => ({ ...state, isOpening: true }))
    if (this.#hits === last) void this.#open()
    return true
  }

  /** Asks once, whatever comes of it. The turns are set right also for a buyer who has left meanwhile. */
  async #open(): Promise<void> {
    const answer = await playTurn()
    if (!answer.ok) return this.#fail(answer.failure)
    const { isWin, voucher } = answer.value
    if (isWin === undefined) return this.#fail({ kind: 'empty' })
    eggGame.take(answer.value)
    after(suspense, () => {
      trackResult(isWin, voucher)
      if (this.isDisposed && isWin) showToast('Trứng có quà! Bạn xem trong bộ sưu tập nhé.')
      this.update((state) => ({ ...state, result: answer.value }))
    })
  }

  #fail(failure: HttpFailure | Refusal): void {
    if (failure.kind === 'cancelled') return
    void eggGame.load()
    const isUnknown = mayHaveActed(failure)
    if (this.isDisposed && isUnknown) showToast(unknownEnd, { status: 'warning', duration: 5000 })
    this.update((state) => ({ ...state, failure: isUnknown ? unknownEnd : goodsFailureText(failure) }))
  }
}

/** Cracks by the hits that bring them. */
const cracksAt: ReadonlyMap<number, number> = new Map([
  [3, 1],
  [7, 2],
  [12, 3],
])
const last = 12

/** Between the server's word and the buyer's joy. */
const suspense = 800

const unknownEnd =
  'Chưa nhận được kết quả. Lượt chơi có thể đã được tính: nếu trúng, quà nằm trong bộ sưu tập của bạn.'
