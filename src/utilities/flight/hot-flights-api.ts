/*
 * Fetches the promoted air-ticket journeys and reads the answer as a `Promotion`.
 */
import { goodsClient } from '@/common/services/goods-client'
import { Promotion } from './flight-promotion'

export const getHotFlight = () =>
  goodsClient.get('product/v2/program/hot_journeys', { query: { category: 'air-ticket' }, as: Promotion })
