import { buyerChanged, ofBuyer } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import type { Letter, LetterCollection } from '../base/letters'
import type { Mission, MissionInfo } from '../base/mission-records'
import { numbersOf } from './letter-rules'
import { exchangeLetters, fetchMissionScreen, fetchMissions, givePiece } from './missions-api'

interface MissionsState {
  isLoading: boolean
  /** The last answer lacked something. What came before it stays. */
  hasFailed: boolean
  info?: MissionInfo
  letters?: LetterCollection
  missions?: readonly Mission[]
}

/** What has become of a gift or an exchange, in words for the buyer. */
export interface Outcome {
  isDone: boolean
  message: string
}

/** The missions of the day and the buyer's letters, which their pages share. */
class Missions extends Cubit<MissionsState> {
  #lastLoad = 0
  #isSending = false
  /** What got no answer: the letters tell whether it was done all the same. */
  readonly #inDoubt = new Map<string, Action>()

  constructor() {
    super({ isLoading: false, hasFailed: false })
    buyerChanged.listen(() => this.#inDoubt.clear())
  }

  /** Something is being given or exchanged: nothing else can be meanwhile. */
  get isSending(): boolean {
    return this.#isSending
  }

  /** Answers with the letters that came. */
  async load(): Promise<LetterCollection | undefined> {
    const load = ++this.#lastLoad
    this.update((state) => ({ ...state, isLoading: true }))
    const [screen, missions] = await Promise.all([fetchMissionScreen(), fetchMissions()])
    const info = screen.ok ? screen.value.info : undefined
    const letters = info?.collection
    if (load !== this.#lastLoad) return letters
    this.update((state) => ({
      ...state,
      ...(letters && { info, letters }),
      ...(missions.ok && { missions: missions.value }),
      isLoading: false,
      hasFailed: !letters || !missions.ok,
    }))
    return letters
  }

  /** Gives a piece to whoever has the phone number. */
  give(letter: Letter, piece: Letter, phone: string): Promise<Outcome | undefined> {
    // The server may leave their numbers out: then all pieces of a letter are alike.
    const isAlike = ({ id, number }: Letter) => id === piece.id && number === piece.number
    const count = ({ pieces }: LetterCollection) => pieces.filter(isAlike).length
    const before = this.state.letters ? count(this.state.letters) : 1
    return this.#sendOnce(`${piece.id} ${piece.number}`, {
      // Pieces themselves may lack the text.
      send: () => givePiece(this.state.letters?.id, { ...piece, text: letter.text }, phone),
      wasDone: (letters) => count(letters) < before,
      left: ({ pieces }) => withoutFirst(pieces, isAlike),
      success: `Đã tặng chữ thành công cho số ${phone}.`,
    })
  }

  /** Exchanges a complete set of letters for a special number. */
  exchange(): Promise<Outcome | undefined> {
    const before = this.state.letters ? numbersOf(this.state.letters).length : 0
    return this.#sendOnce('exchange', {
      send: exchangeLetters,
      wasDone: (letters) => numbersOf(letters).length > before,
      left: ({ letters, pieces }) =>
        letters.reduce((left, letter) => withoutFirst(left, ({ id }) => id === letter.id), pieces),
      success: 'Đã đổi số đặc biệt thành công.',
    })
  }

  /** Nothing when something else is being sent, or the buyer has changed meanwhile. */
  async #sendOnce(key: string, action: Action): Promise<Outcome | undefined> {
    if (this.#isSending) return undefined
    if (!session.user.state?.accessToken) return failed(broken)
    this.#isSending = true
    try {
      // An earlier try may have gone through: nothing is given or exchanged twice.
      const earlier = this.#inDoubt.get(key)
      if (earlier) {
        const found = await this.#lookUp(key, earlier)
        if (found === 'done') return done(earlier.success)
        if (found === 'unknown') return failed(offline)
      }

      const answer = await action.send()
      if (answer.ok) {
        // Until the letters have come anew, they could be given or exchanged a second time.
        this.update(({ letters, ...state }) => ({
          ...state,
          ...(letters && { letters: { ...letters, pieces: action.left(letters) } }),
        }))
        void this.load()
        return done(answer.value.message || action.success)
      }
      const { failure } = answer
      if (failure.kind === 'cancelled') return undefined
      if (failure.kind === 'refused' && failure.code !== '') return failed(failure.message || broken)
      this.#inDoubt.set(key, action)
      if ((await this.#lookUp(key, action)) === 'done') return done(action.success)
      return failed(failure.kind === 'unreachable' || failure.kind === 'timeout' ? offline : broken)
    } finally {
      this.#isSending = false
    }
  }

  async #lookUp(key: string, { wasDone }: Action): Promise<'done' | 'undone' | 'unknown'> {
    const letters = await this.load()
    if (!letters) return 'unknown'
    this.#inDoubt.delete(key)
    return wasDone(letters) ? 'done' : 'undone'
  }
}

export const missions = ofBuyer(new Missions())

interface Action {
  send: () => Promise<Result<{ message: string }, HttpFailure | Refusal>>
  wasDone: (letters: LetterCollection) => boolean
  /** The pieces that the buyer still has when it is done. */
  left: (letters: LetterCollection) => readonly Letter[]
  /** For services that say nothing. */
  success: string
}

function withoutFirst(pieces: readonly Letter[], test: (piece: Letter) => boolean): readonly Letter[] {
  const first = pieces.findIndex(test)
  return pieces.filter((_, place) => place !== first)
}

const done = (message: string): Outcome => ({ isDone: true, message })
const failed = (message: string): Outcome => ({ isDone: false, message })
const offline = 'Không có kết nối mạng. Vui lòng kiểm tra lại!'
const broken = 'Có lỗi từ hệ thống. Vui lòng thử lại!'
