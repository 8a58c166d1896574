import { groceryClient } from '@/grocery/base/core/grocery-client'
import { nested } from '@/grocery/base/goods/product-fields'
import { ProgramDetailError } from '@/grocery/base/programme/program-detail'
import { list, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, mapResult } from '@/platform/result/result'
import { RFGameTab } from './game-records'
import { GameHistoryPage, RFGameActivity } from './history/history-entity'
import { RFGameLandingPageData } from './landing/landing-page-data'
import { RFGamePlayPopup, RFGamePopup } from './play/play-popup'

export const fetchLandingPage = () =>
  groceryClient.get('/game-referral/landing-page', { as: RFGameLandingPageData })

/** The game that the home may offer. */
export const fetchGamePopup = () => groceryClient.get('/game-referral/popup-game', { as: RFGamePlayPopup })

export async function fetchHistoryTabs() {
  const answer = await groceryClient.get('/game-referral/activities-tabs', {
    as: record({ tabs: list(nested(RFGameTab)) }),
  })
  return mapResult(answer, ({ tabs }) => tabs)
}

/** One page of what a tab's parameters ask for, counted from 0. */
export async function fetchHistories(params: string, page: number) {
  const answer = await groceryClient.get('/game-referral/activities', {
    query: { ...Object.fromEntries(new URLSearchParams(params)), page },
    as: GameHistoryPage,
  })
  return mapResult(answer, (history) => ({ ...history, page }))
}

/** Asks a friend to order; answers with their activity as it now stands, and with what to tell the buyer. */
export const remindOrder = (zorvoId: string) =>
  groceryClient.post(
    '/game-referral/remind-order',
    { zorvo_id: zorvoId },
    {
      as: record({
        activity: nested(RFGameActivity),
        title: text(),
        messageRemind: text('message_remind'),
      }),
    },
  )

/** Opens the gift that the buyer has shaken for; answers with the card that shows it. */
export async function shakePackage() {
  const answer = await groceryClient.post(
    '/game-referral/shake-package',
    {},
    {
      as: record({
        successResult: nested(RFGamePopup, 'success_result'),
        error: nested(ProgramDetailError),
      }),
    },
  )
  if (answer.ok && answer.value.error.errorTitle) return fail('lost' as const)
  return mapResult(answer, ({ successResult }) => successResult)
}
