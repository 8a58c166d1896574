import type { HttpFailure } from '@/platform/http/client'
import { readPatiently } from '@/platform/http/read-patiently'
import type { Codec } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { getDataFromCache, handleSaveToCache } from '../core/cached-answers'
import { getBaseUrlParams } from '../core/chosen-station'
import { groceryAddresses } from '../core/grocery-addresses'
import { type GroceryRefusal, groceryClient } from '../core/grocery-client'
import type { HomeItem } from '../goods/home-item'

export interface BlockRequest<T> {
  /** Where the content is asked for when the configuration names no address. */
  path: string
  as: Codec<T>
  query?: Record<string, string | number>
  /** Under which the answer is kept for the next opening; one that differs by its parameters names them, too. */
  cacheTag?: string
  /** The buyer sees that it has failed, and may try again. Most blocks are just left out. */
  hasRetry?: boolean
}

export type BlockFailure = HttpFailure | GroceryRefusal | { kind: 'notCached' }

/** The content of a block: from where its configuration came from, the server or the cache. */
export async function getBlock<T>(
  { params, path, cachedParams }: Pick<HomeItem, 'params' | 'path' | 'cachedParams'>,
  request: BlockRequest<T>,
): Promise<Result<T, BlockFailure>> {
  const { as, cacheTag, hasRetry = false } = request
  if (cacheTag !== undefined && cachedParams.isCachedConfig) {
    const kept = await getDataFromCache(cachedParams.index, cacheTag)
    return kept === undefined ? fail({ kind: 'notCached' }) : read(as, kept)
  }
  const ask = () =>
    groceryClient.get(`${path || request.path}${params && `?${params}`}`, {
      base: path === '' ? groceryAddresses.OG_URL_V2() : groceryAddresses.OG_SITE_URL(),
      query: {
        ...getBaseUrlParams({ ignoreRegionId: params.includes('region_id') }),
        ...request.query,
      },
    })
  const answer = await (hasRetry ? ask() : readPatiently(ask))
  if (!answer.ok) return answer
  const content = read(as, answer.value)
  if (content.ok && cacheTag !== undefined) void handleSaveToCache(cachedParams, answer.value, cacheTag)
  return content
}

function read<T>(as: Codec<T>, content: unknown): Result<T, BlockFailure> {
  try {
    return ok(as.read(content))
  } catch (error) {
    return fail({ kind: 'unreadable', error })
  }
}
