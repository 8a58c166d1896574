import type { ReactNode } from 'react'
import { type PageRequest, parseRoute } from '@/platform/navigation/router'
import { hasPage, PageView } from './base/event-pages'
import { pageForAddress } from './base/page-for-address'
import { MissingPage } from './base/ui/missing-page'

/** The page for any address of the wing: events, shops, brands, sales and group buying. */
export function pageFor({ url = '', initialRoute = '' }: PageRequest): ReactNode | undefined {
  const call = pageForAddress(url, parseRoute(initialRoute).data)
  if (call && hasPage(call.page)) return <PageView {...call} />
  // The app would only open the module again with an address that it has just opened it with.
  return initialRoute.trim() === '' ? undefined : <MissingPage />
}
