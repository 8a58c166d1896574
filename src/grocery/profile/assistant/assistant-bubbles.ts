import {
  trackAssistantFloatingClick,
  trackAssistantFloatingImpression,
} from '@/grocery/core/tracking/assistant-events'
import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'
import { type AssistantEntity, AssistantNotificationEntity } from './assistant-entity'

interface AssistantBubblesState {
  readonly isShown: boolean
  readonly notification?: AssistantNotificationEntity
  /** Counts the rounds: within one, a notification takes the place of the one before. */
  readonly round: number
  /** How far it stays behind the button that a finger has pulled out from under it. */
  readonly lag: number
}

interface Surroundings {
  getAssistant: () => AssistantEntity | undefined
  /** Whether the home shows a live stream itself. */
  isLiveStreamShowing: () => boolean
  /** Nothing else takes the bubble's place. */
  isFree: () => boolean
}

/** Shows the notifications one after the other, then rests for a while and begins anew. */
export class AssistantBubbles extends Cubit<AssistantBubblesState> {
  #round: readonly AssistantNotificationEntity[] = []
  #next = 0
  #closed: readonly AssistantNotificationEntity[] = []
  readonly #seen = new Set<AssistantNotificationEntity>()
  #stopTimer = () => {}
  readonly #surroundings: Surroundings

  constructor(surroundings: Surroundings) {
    super({ isShown: false, round: 0, lag: 0 })
    this.#surroundings = surroundings
  }

  /** Begins with what has been fetched just now. */
  restart(): void {
    this.#seen.clear()
    this.#start()
  }

  /** Goes on after so many seconds, or as many as the server wants between two rounds. */
  pause(seconds = this.#surroundings.getAssistant()?.loopNotificationInterval ?? 0): void {
    this.#stopTimer()
    this.#stopTimer = after((seconds >= 1 ? seconds : 10) * 1000, () => this.#start())
  }

  /** Seconds for which each notification stays. */
  get interval(): number {
    const seconds = this.#surroundings.getAssistant()?.itemNotificationInterval ?? 0
    return seconds > 0 ? seconds : 5
  }

  stop(): void {
    this.#stopTimer()
  }

  hide({ lag = 0 } = {}): void {
    this.update((state) => ({ ...state, isShown: false, lag: lag || state.lag }))
  }

  /** The buyer doesn't want to see this one again. */
  close(): void {
    const { notification } = this.state
    this.hide()
    if (!notification) return
    this.#closed = [...this.#closed, notification]
    // The others move up.
    this.#next--
    this.pause()
  }

  trackClick(): void {
    const { notification } = this.state
    if (notification) trackAssistantFloatingClick(toEvent(notification))
  }

  override dispose(): void {
    this.#stopTimer()
    super.dispose()
  }

  #start(): void {
    this.#stopTimer()
    const { getAssistant, isLiveStreamShowing, isFree } = this.#surroundings
    const isHere = isLiveStreamShowing()
    this.#round = (getAssistant()?.notifications ?? []).filter(
      (notification) =>
        !(isHere && notification.type === 'live_stream') &&
        !this.#closed.some((closed) => AssistantNotificationEntity.same(closed, notification)),
    )
    if (!this.#round[this.#next]) this.#next = 0
    const notification = this.#round[this.#next]
    if (notification) this.#show({ isShown: isFree(), notification, round: this.state.round + 1, lag: 0 })
    else this.hide()
  }

  #show(state: AssistantBubblesState): void {
    this.update(state)
    this.#next++
    const { notification } = state
    if (state.isShown && notification && !this.#seen.has(notification)) {
      this.#seen.add(notification)
      trackAssistantFloatingImpression(toEvent(notification))
    }
    this.#stopTimer = after(this.interval * 1000, () => this.#goOn())
  }

  #goOn(): void {
    const notification = this.#round[this.#next]
    // One that was hidden meanwhile stays so until the next round.
    if (notification) {
      this.#show({ ...this.state, notification })
    } else {
      this.#next = 0
      this.hide()
      this.pause()
    }
  }
}

const toEvent = ({ message, type }: AssistantNotificationEntity) => ({
  content: message,
  contentType: type,
  floatType: 'small' as const,
})
