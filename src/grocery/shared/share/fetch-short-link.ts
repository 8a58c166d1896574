/*
 * Turns the metadata of something to be shared into a short link, by way of the server.
 */
import { ogClient } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import type { MetaDataEntity } from '@/grocery/product/meta-data-entity'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'

/** A short link to what the buyer shares; empty when there is none. */
export async function fetchShortLink({ rawData }: Pick<MetaDataEntity, 'rawData'>): Promise<string> {
  // The short timeout keeps the buyer from waiting long for the link.
  const answer = await ogClient.post(
    '/config/short-link',
    { ...getBaseUrlParams(), metadata: rawData },
    { base: OGConfig.OG_URL_V2(), timeout: 5000, as: record({ shortLink: text('short_link') }) },
  )
  // A failure, a timeout included, becomes an empty text, so callers check for that and need no
  // error handling.
  return answer.ok ? answer.value.shortLink : ''
}
