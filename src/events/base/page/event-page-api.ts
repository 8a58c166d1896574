import { Domain } from '@/common/services/domain'
import { whileBuyerStays } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { segment } from '@/platform/http/address'
import { maybe, one, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { parseAddress } from '@/platform/navigation/address'
import { mapResult } from '@/platform/result/result'
import { PageLayout } from '../blocks/page-layout'
import { buyerHeaders, createEventClient, eventClient } from '../services/event-client'

interface LayoutRequest {
  key: string
  /** Its parameters go along: some decide what the page shows. */
  url: string
  stationName: string
}

export const fetchPageLayout = ({ key, url, stationName }: LayoutRequest) =>
  layoutClient.post(
    `event/korvel/${segment(key)}/info/`,
    {
      device: 'app-android',
      ...(stationName && { station: stationName }),
      ...Object.fromEntries(parseAddress(url)?.searchParams ?? []),
    },
    { as: PageLayout, headers: { ...buyerHeaders(), 'Content-Type': 'application/json' } },
  )

const layoutClient = createEventClient({ around: whileBuyerStays })

/** The layout of a page that is being opened. */
export const fetchFirstLayout = (page: { eventKey: string; url?: string }) =>
  fetchPageLayout({
    key: page.eventKey,
    url: addressOf(page),
    stationName: session.station.state?.name ?? '',
  })

/** A page's own address, or the one under which it is known. */
export const addressOf = ({ eventKey, url = '' }: { eventKey: string; url?: string }): string =>
  url.trim() || `${Domain.WEB_URL()}su-kien/${encodeURIComponent(eventKey)}`

/** What a page is called, and whether only the web site can show it. */
export async function fetchPageTitle(key: string) {
  const answer = await eventClient.get(`event/info/su-kien/${segment(key)}`, { as: TitleAnswer })
  return mapResult(answer, ({ result }) => ({ title: result.data.name, isWebPage: result.metaData.webView }))
}

const TitleAnswer = record({
  result: one(
    record({
      data: one(record({ name: text() })),
      metaData: one(record({ webView: maybe.bool() }), 'meta_data'),
    }),
  ),
})
