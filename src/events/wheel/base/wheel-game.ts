import { buyerChanged } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { Countdown } from '@/platform/time/countdown'
import { after } from '@/platform/time/timer'
import { fetchWheel, fetchWinners, redeemPrize, spin } from './wheel-api'
import type { WheelKind } from './wheel-kind'
import { isBlank, type Prize, type Wheel, type Winner } from './wheel-records'
import { played } from './wheel-tracking'

interface WheelGameState {
  wheel: Wheel
  /** For the disc's lamps, the title and whatever mustn't be touched meanwhile. */
  play: 'idle' | 'playing' | 'finished'
  /** How dark it is around the wheel: while a finger turns it, and while it spins. */
  light: 'bright' | 'dim' | 'dark'
  /** Who has won lately. */
  winners: readonly Winner[]
  /** When the open slot ends or, between two, the next one opens; in milliseconds since 1970. */
  slotChangesAt?: number
  /** When the next slot opens, whether or not one is open now. */
  nextOpensAt?: number
}

/** Why the wheel was loaded. */
export type WheelLoad =
  /** The buyer has come back to it. */
  | 'returned'
  /** A spin has won nothing. */
  | 'lost'
  /** A dialog has just told what a spin has brought. */
  | 'told'
  /** Another time slot has begun: the disc starts anew, and so do the products on sale. */
  | 'slotChanged'

/** What a slot's end means to who plays: the next one opens at once, it opens later, or there is none. */
export type SlotEnd = 'nextOpens' | 'nextWaits' | 'over'

export type SpinOutcome =
  | { kind: 'won'; sector: number; prize: Prize }
  | { kind: 'lost'; sector: number }
  /** A refusal, or no answer: then something may have been won all the same. */
  | { kind: 'unknown'; sector: number; mayHaveWon: boolean }

/** One visit to a wheel: its sectors and time slots, the buyer's turns, and the spin that is under way. */
export class WheelGame extends Cubit<WheelGameState> {
  readonly kind: WheelKind
  readonly loaded = new Signal<WheelLoad>()
  readonly loadFailed = new Signal<{ isOffline: boolean }>()
  /** Never sent during a spin, but after its result has been seen. */
  readonly slotEnded = new Signal<SlotEnd>()

  #lastLoad = 0
  #isTaken = false
  /** Nobody could tell yet what became of a spin: its turn may be left, or gone. */
  #isInDoubt = false
  /** What became due meanwhile. */
  #waiting: (() => void) | undefined
  #slot: Countdown | undefined
  /** Seconds before a slot is asked for again whose time was up when it came. */
  #patience = 1
  #stopWinners = () => {}
  #isAskingForWinners = false
  readonly #stopSession: () => void
  readonly #stopBuyer: () => void
  readonly #turns = () => this.state.wheel.meta.player?.turns

  constructor(kind: WheelKind, wheel: Wheel) {
    super({ wheel, play: 'idle', light: 'bright', winners: [] })
    this.kind = kind
    if (kind === 'sale') played.turns = this.#turns
    this.#take(wheel)

    // The turns and prizes of whoever was here before are nobody else's business.
    this.#stopBuyer = buyerChanged.listen(() =>
      this.update((state) => ({ ...state, wheel: withoutPlayer(state.wheel) })),
    )
    let token = session.user.state?.accessToken
    this.#stopSession = session.user.subscribe((user) => {
      if (user?.accessToken === token) return
      token = user?.accessToken
      void this.load('returned')
    })
  }

  /** Loads the wheel anew. During a spin nothing changes: its end loads the wheel anyway. */
  async load(reason: WheelLoad, { tellsFailure = true } = {}): Promise<void> {
    if (this.#isTaken || this.isDisposed) return
    const load = ++this.#lastLoad
    const answer = await fetchWheel(this.kind)
    // The answer to a spin that has begun since would give its turn back.
    if (load !== this.#lastLoad || this.isDisposed) return
    if (answer.ok) {
      this.#isInDoubt = false
      this.#take(answer.value)
      this.loaded.send(reason)
    } else if (tellsFailure && answer.failure.kind !== 'cancelled') {
      this.loadFailed.send({ isOffline: isOffline(answer.failure) })
    }
  }

  /** Whether there is a turn left and a slot open. What the server doesn't tell keeps nobody from playing. */
  get canSpin(): boolean {
    const { wheel } = this.state
    if (this.#isTaken || this.isOutdated) return false
    return wheel.meta.player?.turns !== 0 && wheel.meta.slotId !== 0 && wheel.prizes.length > 0
  }

  /** From a spin's start until its result has been seen. */
  get isTaken(): boolean {
    return this.#isTaken
  }

  /** The slot has changed or a spin got no answer, and the server couldn't be asked yet how things are now. */
  get isOutdated(): boolean {
    return this.#isInDoubt || this.#hasSlotChanged
  }

  /** Asks for what was missed. */
  catchUp(): Promise<void> {
    return this.load(this.#hasSlotChanged ? 'slotChanged' : 'returned')
  }

  /** How dark it is while a finger moves the wheel. */
  dim(light: WheelGameState['light']): void {
    if (!this.#isTaken) this.update((state) => ({ ...state, light }))
  }

  /** Spends a turn. Nothing happens when there is none, or while another is being played. */
  async spin(): Promise<SpinOutcome | undefined> {
    if (!this.canSpin) return undefined
    this.#isTaken = true
    this.#lastLoad++
    this.update((state) => ({
      ...state,
      wheel: withoutTurn(state.wheel),
      play: 'playing',
      light: 'dark',
    }))
    const answer = await spin(this.kind)
    const sector = this.#sectorOf(answer.ok ? answer.value : undefined)
    if (answer.ok) {
      const prize = answer.value
      return prize && !isBlank(this.kind, prize) ? { kind: 'won', sector, prize } : { kind: 'lost', sector }
    }
    this.#isInDoubt = true
    if (answer.failure.kind === 'timeout' && this.kind === 'sale') void redeemPrize()
    return { kind: 'unknown', sector, mayHaveWon: mayHaveActed(answer.failure) }
  }

  /** The disc has come to rest. */
  rest(): void {
    this.update((state) => ({ ...state, play: 'finished', light: 'bright' }))
    after(2000, () =>
      this.update((state) => (state.play === 'finished' ? { ...state, play: 'idle' } : state)),
    )
  }

  /** The buyer has seen the result: what had to wait for that comes now. */
  release(outcome: SpinOutcome['kind']): void {
    this.#isTaken = false
    const waiting = this.#waiting
    this.#waiting = undefined
    if (waiting) waiting()
    // Who has just read of a failure needn't read of the next one.
    else void this.load(outcome === 'lost' ? 'lost' : 'told', { tellsFailure: outcome !== 'unknown' })
  }

  /** Asks who has won; again after a while when there is nobody. Else whoever shows them asks for the next ones. */
  async loadWinners(): Promise<void> {
    this.#stopWinners()
    if (this.#isAskingForWinners || this.isDisposed) return
    this.#isAskingForWinners = true
    const pause = this.kind === 'sale' ? (this.state.wheel.meta.winnersPause ?? 5) : 60
    const answer = await fetchWinners(this.kind)
    this.#isAskingForWinners = false
    const winners = answer.ok ? answer.value : []
    this.update((state) => ({ ...state, winners }))
    if (winners.length === 0 && !this.isDisposed)
      this.#stopWinners = after(Math.max(pause, 1) * 1000, () => void this.loadWinners())
  }

  override dispose(): void {
    super.dispose()
    if (played.turns === this.#turns) played.turns = undefined
    this.#slot?.stop()
    this.#stopWinners()
    this.#stopSession()
    this.#stopBuyer()
  }

  get #hasSlotChanged(): boolean {
    return this.state.slotChangesAt !== undefined && this.state.slotChangesAt <= Date.now()
  }

  #take(wheel: Wheel): void {
    this.#slot?.stop()
    this.#slot = undefined
    const seconds = secondsToChange(wheel)
    if (seconds !== 0) this.#patience = 1
    // A server that counts whole seconds may say that the time is up, and still show the old slot.
    const wait = seconds === 0 ? this.#patience : seconds
    if (seconds === 0) this.#patience = Math.min(this.#patience * 2, 60)
    const slotChangesAt = wait === undefined ? undefined : Date.now() + wait * 1000
    const { light, play, winners } = this.state
    const nextOpensAt = Date.now() + wheel.meta.secondsToNext * 1000
    this.update({
      light,
      play,
      winners,
      wheel,
      nextOpensAt,
      ...(slotChangesAt !== undefined && { slotChangesAt }),
    })
    if (slotChangesAt !== undefined) {
      this.#slot = new Countdown(
        slotChangesAt,
        (left) => left === 0 && this.#whenFree(() => this.#endSlot(wheel)),
      )
    }
    if (wheel.meta.slotId !== 0) void this.loadWinners()
  }

  #endSlot({ meta }: Wheel): void {
    if (!meta.slotId) return void this.load('slotChanged')
    // It came without any time left: its end has been told, or the server doesn't tell the time.
    if (meta.secondsLeft === 0) return void this.load('returned')
    // The two wheels' servers leave the next slot's id out for opposite reasons.
    const hasNext = (meta.nextSlotId ?? (this.kind === 'sale' ? 1 : 0)) !== 0
    const isAtOnce = meta.secondsToNext > 0 && meta.secondsToNext <= meta.secondsLeft
    this.slotEnded.send(hasNext ? (isAtOnce ? 'nextOpens' : 'nextWaits') : 'over')
  }

  /** A spin's result is seen first: one thing at most waits for that. */
  #whenFree(act: () => void): void {
    if (this.#isTaken) this.#waiting = act
    else act()
  }

  /** Where the disc has to rest: at the prize, else at a sector without one. */
  #sectorOf(prize: Prize | undefined): number {
    const { prizes } = this.state.wheel
    const own = prize?.id === undefined ? -1 : prizes.findIndex(({ id }) => id === prize.id)
    return own >= 0
      ? own
      : Math.max(
          0,
          prizes.findIndex((other) => isBlank(this.kind, other)),
        )
  }
}

/** Until the server has counted, too: else the last turn could be spent twice. */
function withoutTurn(wheel: Wheel): Wheel {
  const { player } = wheel.meta
  if (!player?.turns) return wheel
  return { ...wheel, meta: { ...wheel.meta, player: { ...player, turns: player.turns - 1 } } }
}

const withoutPlayer = ({ meta: { player: _, ...meta }, ...wheel }: Wheel): Wheel => ({ ...wheel, meta })

/** Nothing when no slot is open and none is to come. */
function secondsToChange({ meta }: Wheel): number | undefined {
  const { slotId, nextSlotId, secondsLeft, secondsToNext } = meta
  const seconds = slotId ? secondsLeft : slotId === 0 && nextSlotId !== 0 ? secondsToNext : -1
  return seconds < 0 ? undefined : seconds
}

const isOffline = ({ kind }: HttpFailure | Refusal) => kind === 'unreachable'
