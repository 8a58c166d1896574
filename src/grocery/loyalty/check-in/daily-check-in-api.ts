import { ogClient } from '@/grocery/core/og-client'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { ProgramDetailEntity } from '@/grocery/shared/programme/program-detail-entity'
import { DailyCheckInBoardEntity, UserReminderResultEntity } from './daily-check-in-board-entity'

export const fetchDailyCheckInBoard = (query: Readonly<Record<string, string | boolean>>) =>
  ogClient.get('/daily-checkin/checkin-board', { query, as: DailyCheckInBoardEntity })

/** Answers with the board as it is afterwards. */
export const receiveDailyCheckInGift = () =>
  ogClient.post('/daily-checkin/check-in', {}, { as: DailyCheckInBoardEntity })

export const changeReminderStatus = (isRemindMe: boolean) =>
  ogClient.post('/daily-checkin/remind-me', { is_remind_me: isRemindMe }, { as: UserReminderResultEntity })

export const fetchLandingPageData = () =>
  ogClient.get('/daily-checkin/landing-page', { query: getBaseUrlParams(), as: ProgramDetailEntity })
