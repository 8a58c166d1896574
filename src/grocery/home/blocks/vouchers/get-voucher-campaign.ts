/*
 * Gets the voucher section either from the cache or from the server, as the block's cachedParams
 * say. Both ways end in the same reader, because the cache is given the raw answer and not the
 * section made from it.
 */
import type { BlockFailure } from '@/grocery/base/blocks/get-block'
import { getDataFromCache, handleSaveToCache } from '@/grocery/base/core/cached-answers'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import type { HomeItem } from '@/grocery/base/goods/home-item'
import { VoucherCampaignSection } from '@/grocery/base/vouchers/voucher-campaign-section'
import { readPatiently } from '@/platform/http/read-patiently'
import { fail, ok, type Result } from '@/platform/result/result'

/** The vouchers for new buyers. Unlike other blocks they have one address, and get the block's parameters only. */
export async function getVoucherCampaign({
  params,
  cachedParams,
}: HomeItem): Promise<Result<VoucherCampaignSection, BlockFailure>> {
  if (cachedParams.isCachedConfig) {
    const kept = await getDataFromCache(cachedParams.index, cacheTag)
    // A miss is a failure of its own kind; this path doesn't turn to the server.
    return kept === undefined ? fail({ kind: 'notCached' }) : ok(VoucherCampaignSection.read(kept))
  }
  // Values are decoded here, so `x=a%20b` becomes "a b"; of a repeated key the last value stays.
  const query = Object.fromEntries(new URLSearchParams(params))
  const answer = await readPatiently(() => groceryClient.get('/voucher/new-buyer', { query }))
  if (!answer.ok) return answer
  // Not awaited: the vouchers needn't wait for the cache to be written.
  void handleSaveToCache(cachedParams, answer.value, cacheTag)
  return ok(VoucherCampaignSection.read(answer.value))
}

const cacheTag = 'og_home_voucher'
