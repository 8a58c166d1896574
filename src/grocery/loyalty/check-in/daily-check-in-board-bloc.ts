import { buyerPreferences } from '@/common/session/buyer'
import { groceryMayHaveActed } from '@/grocery/base/core/lost-answer'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { checkPermission } from '@/platform/device/permissions'
import { reportError } from '@/platform/report/report-error'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { debounced } from '@/platform/time/debounce'
import { changeReminderStatus, fetchDailyCheckInBoard, receiveDailyCheckInGift } from './daily-check-in-api'
import {
  type DailyCheckInAction,
  type DailyCheckInBoardEntity,
  type DailyCheckInGiftItem,
  hasValue,
  isSpecial,
  type NotificationConfigAlert,
  type ReminderGuidanceEntity,
  type SpecialGiftDescription,
  type SpecialGiftPopup,
  todaysGift,
} from './daily-check-in-board-entity'

export type DailyCheckInBoardState =
  | { readonly kind: 'DailyCheckInBoardInProgress' }
  | { readonly kind: 'DailyCheckInBoardLoadSuccess'; readonly board: DailyCheckInBoardEntity }
  | { readonly kind: 'DailyCheckInBoardLoadFail' }

/** What happens once, for the page to show. */
export type DailyCheckInNews =
  | { kind: 'DailyCheckInGiftReceivedSuccess'; isCoinReward: boolean }
  | {
      kind: 'DailyCheckInGiftReceivedFail' | 'DailyCheckInBoardRemindSuccess'
      title: string
      message: string
      action?: DailyCheckInAction
    }
  /** The campaign is over: there is another page now. */
  | { kind: 'DailyCheckInCampaignEnd' }
  | { kind: 'SpecialGiftPopupShow'; specialGiftPopup: SpecialGiftPopup }
  | { kind: 'SpecialGiftDescriptionShow'; specialGiftDesc: SpecialGiftDescription }
  | { kind: 'NotificationConfigAlertShow'; notificationConfigAlert: NotificationConfigAlert }
  | { kind: 'ReminderGuidanceShow'; reminderGuidance: ReminderGuidanceEntity }

interface ReminderChange {
  isRemind: boolean
  /** The buyer comes back from the phone's settings, and isn't sent there again. */
  isFromOnResume?: boolean
}

/** The gifts, the way to today's one, and the daily reminder. */
export class DailyCheckInBoardBloc extends Cubit<DailyCheckInBoardState> {
  readonly news = new Signal<DailyCheckInNews>()
  readonly isCheckingIn = new Cubit(false)
  #loads = 0
  #params = ''
  #reminding = Promise.resolve()

  constructor() {
    super({ kind: 'DailyCheckInBoardInProgress' })
  }

  /**
   * The present board stays until the next one is there, and if that can't be had. `params` are the query that the landing
   * page names.
   */
  async load(params = this.#params): Promise<void> {
    this.#params = params
    const load = ++this.#loads
    if (!this.#board) this.emit({ kind: 'DailyCheckInBoardInProgress' })
    const answer = await fetchDailyCheckInBoard({
      ...Object.fromEntries(new URLSearchParams(params)),
      is_notification_on: await isNotificationOn(),
    })
    if (load !== this.#loads) return
    if (answer.ok) this.#show(answer.value)
    else if (!this.#board) this.emit({ kind: 'DailyCheckInBoardLoadFail' })
  }

  /** Gets today's gift. Several taps in a row count as one, here and below. */
  readonly receive = debounced(() => void this.#checkIn(), 300)

  readonly pressGift = debounced((gift: DailyCheckInGiftItem) => {
    const { isCurrent, isReceived, specialGiftDesc } = gift
    if (this.isCheckingIn.state || isReceived) return
    if (!isCurrent && isSpecial(gift) && hasValue(specialGiftDesc))
      this.news.send({ kind: 'SpecialGiftDescriptionShow', specialGiftDesc })
    else void this.#checkIn()
  }, 300)

  /** The next change waits for the answer to the one before, so that the last one holds. */
  readonly changeReminder = debounced((change: ReminderChange) => {
    this.#reminding = this.#reminding.then(() => this.#changeReminder(change)).catch(reportError)
  }, 300)

  /** Points out the reminder to who has none, three times at most. */
  showReminderGuidance(): void {
    const { isRemind, reminderGuidance } = this.#board ?? {}
    if (!reminderGuidance?.title || isRemind) return
    const key = 'daily_check_in_reminder_guidance_count'
    const count = buyerPreferences.number(key, 0)
    if (count >= 3) return
    buyerPreferences.set(key, count + 1)
    this.news.send({ kind: 'ReminderGuidanceShow', reminderGuidance })
  }

  override dispose(): void {
    for (const action of [this.receive, this.pressGift, this.changeReminder]) action.cancel()
    super.dispose()
  }

  get #board(): DailyCheckInBoardEntity | undefined {
    return this.state.kind === 'DailyCheckInBoardLoadSuccess' ? this.state.board : undefined
  }

  #show(board: DailyCheckInBoardEntity): void {
    this.emit({ kind: 'DailyCheckInBoardLoadSuccess', board })
  }

  async #checkIn(): Promise<void> {
    if (this.isCheckingIn.state) return
    this.isCheckingIn.update(true)
    const answer = await receiveDailyCheckInGift()
    this.isCheckingIn.update(false)
    if (answer.ok) this.#take(answer.value)
    else {
      const message = 'Đã có lỗi xảy ra. Vui lòng thử lại'
      this.news.send({ kind: 'DailyCheckInGiftReceivedFail', title: '', message })
      // The gift may have been given all the same.
      if (!groceryMayHaveActed(answer.failure)) return
      pubSub.refreshGrelbyWalletBalance.send()
      await this.load()
    }
  }

  #take(board: DailyCheckInBoardEntity): void {
    const { gifts, errImg, errMsgBody, errorAlert } = board
    if (gifts.length > 0) {
      // A board that is still on its way doesn't know of the gift.
      this.#loads++
      this.#show(board)
      const gift = todaysGift(board)
      this.news.send({ kind: 'DailyCheckInGiftReceivedSuccess', isCoinReward: !gift || !isSpecial(gift) })
      if (gift?.specialGiftPopup.title)
        this.news.send({ kind: 'SpecialGiftPopupShow', specialGiftPopup: gift.specialGiftPopup })
    } else if (errMsgBody || errImg) this.news.send({ kind: 'DailyCheckInCampaignEnd' })
    else if (errorAlert.title || errorAlert.message)
      this.news.send({ kind: 'DailyCheckInGiftReceivedFail', ...errorAlert })
  }

  async #changeReminder({ isRemind, isFromOnResume = false }: ReminderChange): Promise<void> {
    if (isRemind && !(await isNotificationOn())) {
      const { notificationConfigAlert } = this.#board ?? {}
      if (notificationConfigAlert && !isFromOnResume)
        this.news.send({ kind: 'NotificationConfigAlertShow', notificationConfigAlert })
      return
    }
    this.#setRemind(isRemind)
    const answer = await changeReminderStatus(isRemind)
    if (!answer.ok) return this.#setRemind(!isRemind)
    const { title, messageRemind: message, action } = answer.value
    this.news.send({ kind: 'DailyCheckInBoardRemindSuccess', title, message, action })
  }

  #setRemind(isRemind: boolean): void {
    if (this.#board) this.#show({ ...this.#board, isRemind })
  }
}

const isNotificationOn = async () => (await checkPermission('notifications')) === 'granted'
