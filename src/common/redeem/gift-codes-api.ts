import { goodsClient } from '@/common/services/goods-client'
import { GiftCodeData } from './gift-code'

/** The gifts that an order has earned. */
export const getGiftThankYou = (id: string) =>
  goodsClient.get('statistics/v1/gifts', { query: { id }, as: GiftCodeData })
