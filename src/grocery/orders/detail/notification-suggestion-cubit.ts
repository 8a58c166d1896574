import {
  checkTimeCanShowSuggestNotification,
  fetchSuggestNotification,
  needShowSuggestNotification,
  type SuggestNotificationSnackBar,
  setTimeRemindNotification,
} from '@/grocery/base/notifications/suggest-notification'
import { Cubit } from '@/platform/state/cubit'

/** The words that ask the buyer to allow notifications; undefined while there is no reason to ask. */
export class NotificationSuggestionCubit extends Cubit<SuggestNotificationSnackBar | undefined> {
  #known: SuggestNotificationSnackBar | undefined

  constructor() {
    super(undefined)
  }

  /** The buyer sees the page: the phone's settings may be others than before. */
  async check(): Promise<void> {
    if (!(await needShowSuggestNotification())) return this.hide()
    if (!(await canShow(this.#known))) {
      const answer = await fetchSuggestNotification('orderDetail')
      if (!answer.ok) return this.hide()
      this.#known = answer.value.snackBar
    }
    this.update((await canShow(this.#known)) ? this.#known : undefined)
  }

  hide(): void {
    this.update(undefined)
  }

  remindLater(): void {
    void setTimeRemindNotification()
    this.hide()
  }
}

const canShow = async (suggestion: SuggestNotificationSnackBar | undefined) =>
  suggestion?.isShowMessage === true && (await checkTimeCanShowSuggestNotification(suggestion.reminderTime))
