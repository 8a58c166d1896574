import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { ProgramDetail } from '@/grocery/base/programme/program-detail'
import { DailyCheckInBoardEntity, UserReminderResult } from './daily-check-in-board-entity'

export const fetchDailyCheckInBoard = (query: Readonly<Record<string, string | boolean>>) =>
  groceryClient.get('/daily-checkin/checkin-board', { query, as: DailyCheckInBoardEntity })

/** Answers with the board as it is afterwards. */
export const receiveDailyCheckInGift = () =>
  groceryClient.post('/daily-checkin/check-in', {}, { as: DailyCheckInBoardEntity })

export const changeReminderStatus = (isRemindMe: boolean) =>
  groceryClient.post('/daily-checkin/remind-me', { is_remind_me: isRemindMe }, { as: UserReminderResult })

export const fetchLandingPageData = () =>
  groceryClient.get('/daily-checkin/landing-page', { query: getBaseUrlParams(), as: ProgramDetail })
