import { goodsFailureText } from '@/common/services/goods-client'
import { ofBuyer } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { fetchGame, type GameConfig, type Notice, type TurnResult } from './game-api'
import { trackGameHome } from './track-game'

interface GameState {
  isLoading: boolean
  config?: GameConfig
  /** Why there is no news of the game: what the buyer reads. */
  failure?: string
}

/** The game as it stands for the buyer, who finds the right turns wherever they are. */
class EggGame extends Cubit<GameState> {
  readonly failed = new Signal<string>()
  #asked = 0

  /** The newest answer counts; a failure leaves what was known. */
  async load(): Promise<void> {
    const number = ++this.#asked
    this.update(({ failure: _, ...state }) => ({ ...state, isLoading: true }))
    const answer = await fetchGame()
    if (number !== this.#asked) return
    if (!answer.ok && answer.failure.kind === 'cancelled') return this.update({ isLoading: false })
    trackGameHome(answer.ok ? answer.value.turn : 0, answer.ok)
    if (answer.ok) return this.update({ isLoading: false, config: answer.value })
    const failure = goodsFailureText(answer.failure)
    this.update((state) => ({ ...state, isLoading: false, failure }))
    this.failed.send(failure)
  }

  /** Takes over what a turn has changed. An answer that is still under way may have been given before it. */
  take({ turnLeft, message, title, kind }: TurnResult): void {
    const { isLoading, config } = this.state
    if (!config || isLoading || turnLeft === undefined) return void this.load()
    this.update((state) => ({ ...state, config: { ...config, turn: turnLeft, message, title, kind } }))
  }
}

export const eggGame = ofBuyer(new EggGame({ isLoading: false }))

/** What the play button does: a turn, or the word that stands against it. */
export function nextStep({ gameConfig, turn = 0, ...notice }: GameConfig): 'play' | Notice {
  const { message, title, kind } = notice
  const isOn = gameConfig.isActive === true && gameConfig.isActiveTime === true
  // The server may want to say something although there are turns left.
  if (isOn && turn > 0 && !(message && title && kind)) return 'play'
  if (message) return { message, title, kind }
  return isOn
    ? { message: 'Bạn đã hết lượt chơi.', kind: 'het_luot' }
    : { message: 'Chương trình chưa mở hoặc đã kết thúc.' }
}
