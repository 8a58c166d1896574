import {
  trackAssistantFloatingClick,
  trackAssistantFloatingImpression,
} from '@/grocery/base/tracking/assistant-events'
import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'
import { type AssistantEntity, AssistantNotification } from './assistant-entity'

interface AssistantBubblesState {
  readonly isShown: boolean
  readonly notification?: AssistantNotification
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
  #notifications: readonly AssistantNotification[] = []
  #notificationIndex = 0
  #closedNotifications: readonly AssistantNotification[] = []
  readonly #impressedNotifications = new Set<AssistantNotification>()
  #stopTimer = () => {}
  readonly #surroundings: Surroundings

  constructor(surroundings: Surroundings) {
    super({ isShown: false, round: 0, lag: 0 })
    this.#surroundings = surroundings
  }

  /** Begins with what has been fetched just now. */
  restart(): void {
    this.#impressedNotifications.clear()
    this.#start()
  }

  /** Goes on after so many seconds, or as many as the server wants between two rounds. */
  startNotificationLoop(seconds = this.#surroundings.getAssistant()?.loopNotificationInterval ?? 0): void {
    this.#stopTimer()
    this.#stopTimer = after((seconds >= 1 ? seconds : 10) * 1000, () => this.#start())
  }

  /** Seconds for which each notification stays. */
  get itemNotificationInterval(): number {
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
  onCloseCurrentNotification(): void {
    const { notification } = this.state
    this.hide()
    if (!notification) return
    this.#closedNotifications = [...this.#closedNotifications, notification]
    // The others move up.
    this.#notificationIndex--
    this.startNotificationLoop()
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
    this.#notifications = (getAssistant()?.notifications ?? []).filter(
      (notification) =>
        !(isHere && notification.type === 'live_stream') &&
        !this.#closedNotifications.some((closed) => isSame(closed, notification)),
    )
    if (!this.#notifications[this.#notificationIndex]) this.#notificationIndex = 0
    const notification = this.#notifications[this.#notificationIndex]
    if (notification) this.#show({ isShown: isFree(), notification, round: this.state.round + 1, lag: 0 })
    else this.hide()
  }

  #show(state: AssistantBubblesState): void {
    this.update(state)
    this.#notificationIndex++
    const { notification } = state
    if (state.isShown && notification && !this.#impressedNotifications.has(notification)) {
      this.#impressedNotifications.add(notification)
      trackAssistantFloatingImpression(toEvent(notification))
    }
    this.#stopTimer = after(this.itemNotificationInterval * 1000, () => this.#goOn())
  }

  #goOn(): void {
    const notification = this.#notifications[this.#notificationIndex]
    // One that was hidden meanwhile stays so until the next round.
    if (notification) {
      this.#show({ ...this.state, notification })
    } else {
      this.#notificationIndex = 0
      this.hide()
      this.startNotificationLoop()
    }
  }
}

/** Another answer tells another time that remains. */
const isSame = (one: AssistantNotification, other: AssistantNotification): boolean =>
  AssistantNotification.same({ ...one, ...timeless }, { ...other, ...timeless })
const timeless = { remainingTime: 0, remainingTimeText: '' }

const toEvent = ({ message, type }: AssistantNotification) => ({
  content: message,
  contentType: type,
  floatType: 'small' as const,
})
