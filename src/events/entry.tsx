import type { ReactNode } from 'react'
import { LoadedView } from '@/platform/navigation/loaded-view'
import { type PageRequest, parseRoute } from '@/platform/navigation/router'
import { fetchPage, hasPage, viewOf } from './base/event-pages'
import { pageForAddress } from './base/page-for-address'

const loadMissingPage = async () => ({ default: (await import('./base/ui/missing-page')).MissingPage })

/** The page for any address of the wing: events, shops, brands, sales and group buying. */
export function pageFor({ url = '', initialRoute = '' }: PageRequest): ReactNode | undefined {
  const call = pageForAddress(url, parseRoute(initialRoute).data)
  if (call && hasPage(call.page)) {
    void fetchPage(call.page)
    return viewOf(call)
  }
  // The app would only open the module again with an address that it has just opened it with.
  return initialRoute.trim() === '' ? undefined : <LoadedView load={loadMissingPage} args={{}} />
}
