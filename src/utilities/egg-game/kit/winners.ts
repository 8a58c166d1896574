import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'
import { fetchWinners } from '../game-api'

interface WinnersState {
  lines: readonly string[]
  /** Grows with each run of the lines across the screen. */
  round: number
}

/** The latest winners, page after page without an end. */
export class Winners extends Cubit<WinnersState> {
  #lastId: number | undefined
  #stopWaiting = () => {}

  constructor() {
    super({ lines: [], round: 0 })
  }

  /** What runs next. Without news the last lines run again; with none at all, the server is left in peace for a while. */
  async next(): Promise<void> {
    this.#stopWaiting()
    const answer = await fetchWinners(this.#lastId)
    if (this.isDisposed) return
    const winners = answer.ok ? answer.value : []
    this.#lastId = winners.at(-1)?.id ?? this.#lastId
    const news = winners.flatMap(({ message }) => message || [])
    const { lines } = this.state
    if (news.length > 0 || lines.length > 0)
      this.update(({ round }) => ({ lines: news.length > 0 ? news : lines, round: round + 1 }))
    else this.#stopWaiting = after(30_000, () => void this.next())
  }

  override dispose(): void {
    this.#stopWaiting()
    super.dispose()
  }
}
