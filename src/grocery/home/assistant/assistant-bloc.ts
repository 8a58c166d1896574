import { CountDownCubit } from '@/grocery/base/countdown/count-down-cubit'
import {
  trackAssistantFloatingClick,
  trackAssistantFloatingImpression,
} from '@/grocery/base/tracking/assistant-events'
import { Cubit } from '@/platform/state/cubit'
import { debounced } from '@/platform/time/debounce'
import { after } from '@/platform/time/timer'
import { AssistantBubbles } from './assistant-bubbles'
import type { AssistantEntity, AssistantItemEntity, AssistantNotification } from './assistant-entity'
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
  readonly countDown = new CountDownCubit<AssistantItemEntity | AssistantNotification>()
  isLiveStreamShowing = false
  /** Several reasons at once load it once. */
  readonly fetchAssistant = debounced(() => void this.#onFetchAssistant(), 300)
  /** The buyer has gone where an entry led: until they are back, nobody reads the notifications. */
  #isItemPressed = false
  #isMenuImpressionTracked = false
  #isNotificationDragging = false
  #stopWaiting = () => {}

  constructor() {
    super({ isMenuOpen: false })
    this.place.wentOverEdge.listen(() => {
      this.bubbles.hide()
      this.bubbles.stop()
    })
    this.place.rested.listen(() => {
      if (!this.#isItemPressed && !this.place.isButtonHidden)
        this.bubbles.startNotificationLoop(this.bubbles.itemNotificationInterval)
    })
  }

  /** Opens or closes the menu; a button that is half off the screen only comes back. */
  onAssistantButtonPressed(): void {
    if (this.place.isButtonHidden) this.place.comeBack()
    else if (this.state.isMenuOpen) this.closeMenu()
    else this.#openMenu()
  }

  closeMenu(): void {
    if (!this.state.isMenuOpen) return
    this.update((state) => ({ ...state, isMenuOpen: false }))
    this.#afterMove(() => {
      if (!this.#isItemPressed && !this.#isNotificationDragging) this.bubbles.startNotificationLoop()
    })
  }

  /** The home can't be seen any more; back there, it is all fetched anew. */
  leave(): void {
    this.#stopWaiting()
    this.update((state) => ({ ...state, isMenuOpen: false }))
    this.bubbles.hide()
    this.bubbles.stop()
  }

  onAssistantItemPressed(item: AssistantItemEntity): void {
    this.#isItemPressed = true
    this.closeMenu()
    trackAssistantFloatingClick(toEvent(item))
  }

  /** Answers the link to open, if there is one; otherwise the menu opens. */
  onNotificationPressed(): string | undefined {
    this.bubbles.stop()
    this.bubbles.trackClick()
    const { notification } = this.bubbles.state
    if (notification?.actionType === 'go_to_deeplink') return notification.deeplink
    this.bubbles.hide()
    this.#afterMove(() => this.#openMenu())
    return undefined
  }

  /** The button comes out from under the bubble, which is `distance` away from the finger. */
  onNotificationPanStart(distance: number): void {
    this.#isNotificationDragging = true
    this.place.onButtonPanStart()
    this.#afterMove(() => {
      if (!this.#isNotificationDragging) return
      this.place.onButtonPanUpdate({ x: -distance, y: 0 })
      this.bubbles.hide({ lag: distance })
    }, 100)
  }

  onNotificationPanEnd(speed: { x: number; y: number }): void {
    this.#isNotificationDragging = false
    this.bubbles.hide()
    this.place.onButtonPanEnd(speed)
  }

  override dispose(): void {
    this.#stopWaiting()
    this.fetchAssistant.cancel()
    this.place.dispose()
    this.bubbles.dispose()
    this.countDown.dispose()
    super.dispose()
  }

  async #onFetchAssistant(): Promise<void> {
    this.#isMenuImpressionTracked = false
    this.#isItemPressed = false
    const answer = await fetchAssistant()
    if (this.isDisposed) return
    this.update(({ isMenuOpen }) =>
      answer.ok ? { isMenuOpen, assistant: answer.value } : { isMenuOpen: false },
    )
    const { assistant } = this.state
    if (!assistant) {
      this.bubbles.hide()
      this.bubbles.stop()
      return
    }
    const { items, notifications } = assistant
    this.countDown.initCountDown(
      [...items, ...notifications],
      ({ remainingTime }) => remainingTime,
      this.fetchAssistant,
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
      if (!this.#isMenuImpressionTracked)
        for (const item of items) trackAssistantFloatingImpression(toEvent(item))
      this.#isMenuImpressionTracked = true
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
