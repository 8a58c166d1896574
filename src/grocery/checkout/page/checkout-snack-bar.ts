/*
 * Holds the one message on show, or undefined, and clears it by a timer. Server hints pass through
 * `showHint`, which picks one and hands it to `show`, so hints and ordinary notices share the same
 * slot and timer.
 */
import type { Notice } from '@/grocery/base/core/notices'
import {
  checkMessageHasExisted,
  getHighestPriorityMessage,
  getNextPriorityMessage,
  type InfoMessage,
} from '@/grocery/base/orders/info-messages'
import { Cubit } from '@/platform/state/cubit'
import { after } from '@/platform/time/timer'

interface SnackBar extends Omit<Notice, 'duration'> {
  buttonText?: string
}

/** What the page says for a moment, above the bar with the button. */
export class CheckoutSnackBar extends Cubit<SnackBar | undefined> {
  #stop = () => {}
  #lastHint: InfoMessage | undefined
  #shownHints: readonly string[] = []

  constructor() {
    super(undefined)
  }

  show(snackBar: SnackBar, seconds = 3): void {
    // Without this, the timer of the message being replaced would hide the new one too early.
    this.#stop()
    this.#stop = after(seconds * 1000, () => this.hide())
    this.update(snackBar)
  }

  hide(): void {
    this.#stop()
    this.update(undefined)
  }

  /** Shows the server's next hint. Each comes once, as long as the server keeps sending it. */
  showHint(messages: readonly InfoMessage[]): void {
    // A hint that the server has dropped is forgotten here, so it can appear again if it returns.
    this.#shownHints = this.#shownHints.filter((text) => checkMessageHasExisted(messages, text))
    const first = getHighestPriorityMessage(messages, 'snackbar')
    const isRepeated = first !== undefined && first.message === this.#lastHint?.message
    const next = isRepeated ? getNextPriorityMessage(messages, first.priority) : first
    // Remembered even when nothing gets shown, so the following call can move past it.
    this.#lastHint = next
    if (!next?.message || this.#shownHints.includes(next.message)) return
    const { message, title, buttonText, snackBarType: type } = next
    this.#shownHints = [...this.#shownHints, message]
    this.show({ type, message, title, buttonText }, buttonText ? 7 : 3)
  }

  override dispose(): void {
    this.#stop()
    super.dispose()
  }
}
