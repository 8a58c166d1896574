import type { BlockFailure } from '@/grocery/base/blocks/get-block'
import { getDataFromCache, handleSaveToCache } from '@/grocery/base/core/cached-answers'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import type { HomeItemEntity } from '@/grocery/base/goods/home-item-entity'
import { VoucherCampaignSectionEntity } from '@/grocery/base/vouchers/voucher-campaign-section-entity'
import { fail, ok, type Result } from '@/platform/result/result'

/** The vouchers for new buyers. Unlike other blocks they have one address, and get the block's parameters only. */
export async function getVoucherCampaign({
  params,
  cachedParams,
}: HomeItemEntity): Promise<Result<VoucherCampaignSectionEntity, BlockFailure>> {
  if (cachedParams.isCachedConfig) {
    const kept = await getDataFromCache(cachedParams.index, cacheTag)
    return kept === undefined ? fail({ kind: 'notCached' }) : ok(VoucherCampaignSectionEntity.read(kept))
  }
  const query = Object.fromEntries(new URLSearchParams(params))
  const answer = await groceryClient.get('/voucher/new-buyer', { query })
  if (!answer.ok) return answer
  void handleSaveToCache(cachedParams, answer.value, cacheTag)
  return ok(VoucherCampaignSectionEntity.read(answer.value))
}

const cacheTag = 'og_home_voucher'
