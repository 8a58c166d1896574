import {
  checkMessageHasExisted,
  getHighestPriorityMessage,
  getNextPriorityMessage,
  type InfoMessageEntity,
} from '../data/info-messages'

/** Chooses which of the server's hints comes next. Each comes once, as long as the server keeps sending it. */
export class InfoSnackBars {
  #last: InfoMessageEntity | undefined
  #shown: readonly string[] = []

  next(messages: readonly InfoMessageEntity[]): InfoMessageEntity | undefined {
    this.#shown = this.#shown.filter((text) => checkMessageHasExisted(messages, text))
    const first = getHighestPriorityMessage(messages, 'snackbar')
    const isRepeated = first !== undefined && first.message === this.#last?.message
    const next = isRepeated ? getNextPriorityMessage(messages, first.priority) : first
    this.#last = next
    if (!next?.message || this.#shown.includes(next.message)) return undefined
    this.#shown = [...this.#shown, next.message]
    return next
  }
}
