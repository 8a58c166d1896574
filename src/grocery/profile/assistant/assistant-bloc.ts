import {
  trackAssistantFloatingClick,
  trackAssistantFloatingImpression,
} from '@/grocery/core/tracking/assistant-events'
import { OGCountDownCubit } from '@/grocery/shared/countdown/og-count-down-cubit'
import { Cubit } from '@/platform/state/cubit'
import { debounced } from '@/platform/time/debounce'
import { after } from '@/platform/time/timer'
import { AssistantBubbles } from './assistant-bubbles'
import type { AssistantEntity, AssistantItemEntity, AssistantNotificationEntity } from './assistant-entity'
import { AssistantPlace } from './assistant-place'
import { fetchAssistant } from './fetch-assistant'

interface AssistantState {
  /** Undefined until it has loaded, and again when it couldn't be. */
  readonly assistant?: AssistantEntity
  readonly isMenuOpen: boolean
}

/** The home's floating assistant: its button, the menu behind it, and what it says by itself. */
export class AssistantBloc extends Cubit<AssistantState> {
  readonly place = new AssistantPlace()
  readonly bubbles = new AssistantBubbles({
    getAssistant: () => this.state.assistant,
    isLiveStreamShowing: () => this.isLiveStreamShowing,
    isFree: () => !this.state.isMenuOpen && this.place.isAtRest,
  })
  readonly countDown = new OGCountDownCubit<AssistantItemEntity | AssistantNotificationEntity>()
  isLiveStreamShowing = false
  /** Several reasons at once load it once. */
  readonly fetch = debounced(() => void this.#fetch(), 300)
  /** The buyer has gone where an entry led: until they are back, nobody reads the notifications. */
  #isItemPressed = false
  #isMenuTracked = false
  #isBubbleDragged = false
  #stopWaiting = () => {}

  constructor() {
    super({ isMenuOpen: false })
    this.place.left.listen(() => {
      this.bubbles.hide()
      this.bubbles.stop()
    })
    this.place.rested.listen(() => {
      if (!this.#isItemPressed && !this.place.isHidden) this.bubbles.pause(this.bubbles.interval)
    })
  }

  /** Opens or closes the menu; a button that is half off the screen only comes back. */
  pressButton(): void {
    if (this.place.isHidden) this.place.comeBack()
    else if (this.state.isMenuOpen) this.closeMenu()
    else this.#openMenu()
  }

  closeMenu(): void {
    if (!this.state.isMenuOpen) return
    this.update((state) => ({ ...state, isMenuOpen: false }))
    this.#afterMove(() => {
      if (!this.#isItemPressed && !this.#isBubbleDragged) this.bubbles.pause()
    })
  }

  /** The home can't be seen any more; back there, it is all fetched anew. */
  leave(): void {
    this.#stopWaiting()
    this.update((state) => ({ ...state, isMenuOpen: false }))
    this.bubbles.hide()
    this.bubbles.stop()
  }

  pressItem(item: AssistantItemEntity): void {
    this.#isItemPressed = true
    this.closeMenu()
    trackAssistantFloatingClick(toEvent(item))
  }

  /** Answers the link to open, if there is one; otherwise the menu opens. */
  pressBubble(): string | undefined {
    this.bubbles.stop()
    this.bubbles.trackClick()
    const { notification } = this.bubbles.state
    if (notification?.actionType === 'go_to_deeplink') return notification.deeplink
    this.bubbles.hide()
    this.#afterMove(() => this.#openMenu())
    return undefined
  }

  /** The button comes out from under the bubble, which is `distance` away from the finger. */
  startBubbleDrag(distance: number): void {
    this.#isBubbleDragged = true
    this.place.startDrag()
    this.#afterMove(() => {
      if (!this.#isBubbleDragged) return
      this.place.drag({ x: -distance, y: 0 })
      this.bubbles.hide({ lag: distance })
    }, 100)
  }

  endBubbleDrag(speed: { x: number; y: number }): void {
    this.#isBubbleDragged = false
    this.bubbles.hide()
    this.place.release(speed)
  }

  override dispose(): void {
    this.#stopWaiting()
    this.fetch.cancel()
    this.place.dispose()
    this.bubbles.dispose()
    this.countDown.dispose()
    super.dispose()
  }

  async #fetch(): Promise<void> {
    this.#isMenuTracked = false
    this.#isItemPressed = false
    const answer = await fetchAssistant()
    if (this.isDisposed) return
    this.update(({ isMenuOpen }) => ({ isMenuOpen, ...(answer.ok && { assistant: answer.value }) }))
    const { assistant } = this.state
    if (!assistant) return
    const { items, notifications } = assistant
    this.countDown.initCountDown(
      [...items, ...notifications],
      ({ remainingTime }) => remainingTime,
      this.fetch,
    )
    this.bubbles.restart()
  }

  #openMenu(): void {
    const items = this.state.assistant?.items ?? []
    this.bubbles.hide()
    this.bubbles.stop()
    this.place.makeRoom(menuHeight(items.length))
    this.update((state) => ({ ...state, isMenuOpen: true }))
    this.#afterMove(() => {
      if (!this.#isMenuTracked) for (const item of items) trackAssistantFloatingImpression(toEvent(item))
      this.#isMenuTracked = true
    })
  }

  #afterMove(action: () => void, duration = 250): void {
    this.#stopWaiting()
    this.#stopWaiting = after(duration, action)
  }
}

/** Of so many entries, with the pill that closes them. */
export const menuHeight = (count: number): number => 56 * count + 36

const toEvent = ({ rawPrimaryMessage, rawSecondaryMessage, type }: AssistantItemEntity) => ({
  title: rawPrimaryMessage,
  content: rawSecondaryMessage,
  contentType: type,
  floatType: 'big' as const,
})
