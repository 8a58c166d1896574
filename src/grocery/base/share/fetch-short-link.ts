/*
 * Has the service shorten a link, described by the raw metadata of what is shared, and waits at
 * most 5000 milliseconds for it.
 */
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { getBaseUrlParams } from '../core/chosen-station'
import { groceryAddresses } from '../core/grocery-addresses'
import { groceryClient } from '../core/grocery-client'
import type { MetaData } from '../goods/meta-data'

/** A short link to what the buyer shares; empty when there is none. */
export async function fetchShortLink({ rawData }: Pick<MetaData, 'rawData'>): Promise<string> {
  const answer = await groceryClient.post(
    '/config/short-link',
    { ...getBaseUrlParams(), metadata: rawData },
    { base: groceryAddresses.OG_URL_V2(), timeout: 5000, as: record({ shortLink: text('short_link') }) },
  )
  // A failed request looks the same as an answer without a link, so callers have only the empty
  // text to check.
  return answer.ok ? answer.value.shortLink : ''
}
