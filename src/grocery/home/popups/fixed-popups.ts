/*
 * Decides for each popup of the home whether it has something to show, and brings it up.
 * HomePopups looks a step up by its server name and calls it with the configuration and the page.
 * 'next' passes the turn to the following name, 'shown' ends the round and records the popup, and
 * 'later' ends the round without moving on, so the same step is asked again at the next offer.
 * Steps that wait for a slow answer mostly ask `isCurrent()` once more before showing, because the
 * buyer may have opened something meanwhile.
 */
import { buyerPreferences } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { isLogin, takeOverUser } from '@/grocery/base/core/buyer'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { showShowCaseBottomSheet } from '@/grocery/base/dialogs/show-case-bottom-sheet'
import { openPage } from '@/grocery/base/grocery-pages'
import { homeServices } from '@/grocery/base/home/home-services'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import {
  checkTimeCanShowSuggestNotification,
  fetchSuggestNotification,
  needShowSuggestNotification,
} from '@/grocery/base/notifications/suggest-notification'
import { precacheImages } from '@/grocery/base/resources/precache-images'
import { readInt, readText } from '@/platform/json/readers'
import { preferences } from '@/platform/storage/preferences'
import { after, pause } from '@/platform/time/timer'
import { fetchTutorial } from '../assistant/fetch-assistant'
import { isShowAffiliateTooltip } from '../config'
import { isSharedInfoEmpty } from '../shared-info'
import { showSurvey } from '../survey/show-survey'
import { fetchWalletTooltip } from './fetch-wallet-tooltip'
import type { ShowPopup } from './home-popups'
import { fetchOrdersToRate } from './order-rating'
import { showMissionRule } from './show-affiliate-show-case'
import { showAssistantTutorial } from './show-assistant-tutorial'
import { showOrderRating } from './show-order-rating'
import { shownQRCode } from './show-qr-code-show-case'

/**
 * The two flags of the same name differ: the configuration's offers the survey, while the page's
 * says that a link already brings it, and then this step passes.
 */
const nps: ShowPopup = async ({ isOpenSurvey }, page) => {
  if (!isOpenSurvey || page.isOpenSurvey) return 'next'
  return (await showSurvey({ isOpenSurvey: false })) ? 'shown' : 'next'
}

/**
 * A falsy answer, or no such service, has two readings: with the home still in front there was
 * nothing to ask, otherwise the step keeps its turn.
 */
const dob: ShowPopup = async ({ updateDobSuggestion }, { isCurrent }) => {
  if (updateDobSuggestion.title === '') return 'next'
  if (await homeServices.state.suggestBirthday?.(updateDobSuggestion, isCurrent)) return 'shown'
  return isCurrent() ? 'next' : 'later'
}

/**
 * After 'later' nothing of the answer is kept; the next offer fetches the stations anew.
 */
const rating: ShowPopup = async (_, { isCurrent }) => {
  const station = await fetchOrdersToRate()
  if (!station) return 'next'
  if (!isCurrent()) return 'later'
  showOrderRating(station)
  return 'shown'
}

/**
 * The checks run from cheap to costly: the update dialog, then whether a suggestion is needed,
 * then the request for its texts. An open update dialog gives 'later' rather than 'next', so the
 * suggestion keeps its turn.
 */
const notification: ShowPopup = async (_, { home }) => {
  if (groceryShared.isShowingUpdateDialog.state) return 'later'
  if (!(await needShowSuggestNotification())) return 'next'
  const answer = await fetchSuggestNotification('home')
  if (!answer.ok) return 'next'
  const { snackBar } = answer.value
  // The reminder time matters only for a message that is switched on, so it isn't checked
  // otherwise.
  const isWanted =
    snackBar.isShowMessage && (await checkTimeCanShowSuggestNotification(snackBar.reminderTime))
  if (!isWanted) return 'next'
  home.showPrompt({ kind: 'ShowSuggestNotificationTooltipState', isQuestion: true, snackBar })
  return 'shown'
}

/** How texts address the buyer. */
const title: ShowPopup = async ({ genderConfirmMessage }, { home }) => {
  // Without a question text there is nothing to ask, and without a login nobody to ask, so both
  // pass before the wait below.
  if (genderConfirmMessage === '' || !isLogin()) return 'next'
  await takeOverUser()
  // Read after the wait, so that the decision rests on the user as known then and not as known
  // when the step began.
  const user = session.user.state
  if (!user || user.genderConfirmed) return 'next'
  home.showPrompt({
    kind: 'ShowGenderSelectionSnackBarState',
    question: genderConfirmMessage,
    gender: readInt(user.gender),
  })
  return 'shown'
}

const grelbyWallet: ShowPopup = async (_, { home, isCurrent }) => {
  const tooltip = await fetchWalletTooltip()
  if (!tooltip) return 'next'
  if (!isCurrent()) return 'later'
  home.showPrompt({ kind: 'GrelbyWalletTooltipVisible', tooltip })
  return 'shown'
}

const membershipPackage: ShowPopup = ({ membershipPackage: { isShow, tooltipMessage } }, { home }) => {
  if (!isShow || tooltipMessage === '') return 'next'
  home.showPrompt({ kind: 'HomeEconomyPackTooltipVisible', message: tooltipMessage })
  // The step answers 'shown' at once; the tooltip goes by itself 3000 ms later if the buyer hasn't
  // closed it before.
  after(3000, () => home.hidePrompt('HomeEconomyPackTooltipVisible'))
  return 'shown'
}

/**
 * An envelope that is already opened, carries an error or has no greeting counts as nothing to
 * show, as does a home without this service.
 */
const luckyMoney: ShowPopup = async (_, { isCurrent }) => {
  const popup = await homeServices.state.fetchLuckyMoneyPopup?.()
  if (!popup || popup.isOpened || popup.errorMessage !== '' || popup.greetingMessage === '') return 'next'
  if (!isCurrent()) return 'later'
  // Not awaited, so the turn ends when the page is opened, not when it is left. The data fetched
  // above travels along.
  void goToUrl('/grelby/li-xi', { preloaded_data: popup.data })
  return 'shown'
}

const tutorialFab: ShowPopup = async (_, { isCurrent }) => {
  const count = preferences.number('assistant_tutorial_count')
  if (count >= 1) return 'next'
  const tutorial = await fetchTutorial()
  if (!tutorial || tutorial.title === '' || tutorial.description === '') return 'next'
  if (!isCurrent()) return 'later'
  // Counted only when the tutorial is about to show, so a failed fetch or a 'later' doesn't use up
  // its one time. From 0 the count becomes 1, and the check at the top passes from then on.
  preferences.set('assistant_tutorial_count', count + 1)
  showAssistantTutorial(tutorial)
  return 'shown'
}

/**
 * Holds the milliseconds at which the buyer last skipped the game popup; other ways of closing it
 * don't write here.
 */
const lastGamePopup = 'last_displayed_rf_game_popup'

const rewardHunter: ShowPopup = async (_, { isCurrent }) => {
  const popup = await homeServices.state.fetchHunterRewardPopup?.()
  if (!popup || popup.flareBackground === '') return 'next'
  const last = buyerPreferences.number(lastGamePopup)
  // 0 means never skipped. With skipDays 2 the popup stays away for 172,800,000 ms after the skip,
  // the last of them included.
  if (last > 0 && Date.now() - last <= popup.skipDays * 86_400_000) return 'next'
  // The pictures are loaded ahead; if that fails, the turn passes on instead of opening a popup
  // without its artwork.
  if (!(await precacheImages([popup.flareBackground, popup.gameStartBackground]))) return 'next'
  if (!isCurrent()) return 'later'
  void openPage('ogReferralGamePlayPopup', {
    rfGamePlayPopupData: popup.data,
    sourcePageId: 'og_home',
    sourceBlockId: 'og_popup_game_referral',
  }).then((result) => {
    // Runs when the popup's page hands back its result, long after the step has answered 'shown'.
    if (isSkipped(result)) buyerPreferences.set(lastGamePopup, Date.now())
  })
  return 'shown'
}

/**
 * The page's result is of unknown type, so its shape is checked before the flag is read as text.
 */
const isSkipped = (result: unknown) =>
  typeof result === 'object' && result !== null && 'isSkip' in result && readText(result.isSkip) === 'true'

/**
 * Comes once: the flag is set as the prompt goes up, whether or not the buyer closes it.
 */
const utility: ShowPopup = (_, { home }) => {
  const key = 'key_show_guidance_utility_c2c_at_home'
  if (preferences.flag(key)) return 'next'
  preferences.set(key, true)
  home.showPrompt({ kind: 'ShowSuggestUtilityC2CTooltipState' })
  return 'shown'
}

/**
 * The flag is set only when the sheet's promise resolves, and the home is told to scroll to the
 * mission after that. Opening the sheet alone doesn't mark it as shown.
 */
const sharedMission: ShowPopup = ({ sharedInfo }, { home }) => {
  const key = 'shown_affiliate_guidance'
  if (preferences.flag(key) || isSharedInfoEmpty(sharedInfo)) return 'next'
  const { title, image } = sharedInfo.showCase
  const onLearnMore = () => void showMissionRule(sharedInfo)
  void showShowCaseBottomSheet({ title, imageUrl: image, onLearnMore }).then(() => {
    preferences.set(key, true)
    home.moments.send({ kind: 'ScrollToSharedMission', sharedInfo })
  })
  return 'shown'
}

/**
 * This step doesn't draw the guide. It sends a moment that makes the home scroll to the code, and
 * learns from the `shownQRCode` flag whether the guide came up.
 */
const affiliate: ShowPopup = async (config, { home }) => {
  if (groceryShared.isShowingUpdateDialog.state) return 'later'
  if (preferences.flag(shownQRCode) || !isShowAffiliateTooltip(config)) return 'next'
  // The code mustn't move away under its guide.
  home.isAutoCollapsePending = false
  home.moments.send({ kind: 'ScrollToQrCode', tooltip: config.affiliateTooltip })
  // The block list scrolls there first, and may not find the code.
  await pause(500)
  // A flag still unset after the 500 ms counts as a code that wasn't found, and the turn passes
  // on.
  return preferences.flag(shownQRCode) ? 'shown' : 'next'
}

/** The popups that every home may have, by the server's names. */
export const fixedPopups: readonly (readonly [string, ShowPopup])[] = Object.entries({
  nps,
  dob,
  rating,
  notification,
  title,
  grelby_wallet: grelbyWallet,
  membership_package: membershipPackage,
  lucky_money: luckyMoney,
  tutorial_fab: tutorialFab,
  reward_hunter: rewardHunter,
  utility,
  shared_mission: sharedMission,
  affiliate,
})
