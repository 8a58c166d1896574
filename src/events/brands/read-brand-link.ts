import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { parseWhole } from '@/platform/json/readers'
import { obtainPathAfterTarget, parseAddress } from '@/platform/navigation/address'

/**
 * What an address of the brands leads to: the page of the brand with the key, or, without one, the brands of the
 * category. An advertisement's link carries the real address.
 */
export function readBrandLink(url: string): { brandKey: string; categoryId: number } {
  const target = targetOf(url)
  const isCategory = parseAddress(target)?.pathname.split('/').includes('danh-muc') ?? false
  const categoryId = parseWhole(obtainPathAfterTarget(target, 'danh-muc') ?? '') ?? 0
  return {
    brandKey: isCategory ? '' : (obtainPathAfterTarget(target, 'thuong-hieu') ?? ''),
    categoryId: Math.max(categoryId, 0),
  }
}

function targetOf(url: string): string {
  const query = parseAddress(url)?.searchParams
  const data = tryParseJson(query?.get('al_applink_data') ?? '')
  const target = query?.get('target_url') ?? (isJsonObject(data) ? data.target_url : undefined)
  return typeof target === 'string' && parseAddress(target) ? target : url
}
