/*
 * Sends the game's three requests: one reads the wheel with the shared base parameters, the other
 * two post a campaign id, and the wheel and the drawn turn come back as typed records.
 */
import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { gameClient } from '../game-client'
import { LuckyWheelEntity, LuckyWheelPlay } from './lucky-wheel-entity'

export const getMainPageInfo = () =>
  gameClient.get('/lucky-wheel/set-wheel', { query: getBaseUrlParams(), as: LuckyWheelEntity })

/** Uses up a turn. */
export const spinWheel = (campaignId: number) =>
  gameClient.post('/lucky-wheel/play', { campaign_id: campaignId }, { timeout: 8000, as: LuckyWheelPlay })

export const pickReward = (rewardId: number, campaignId: number) =>
  gameClient.post('/lucky-wheel/pick-reward', { reward_id: rewardId, campaign_id: campaignId })
