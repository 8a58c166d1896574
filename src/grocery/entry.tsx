import { useEffect, useLayoutEffect } from 'react'
import { openWing } from '@/grocery/base/core/open-wing'
import { startFeatures } from '@/grocery/base/core/start-features'
import { fetchPage, type PageCall, PageView, pageEntries } from '@/grocery/base/grocery-pages'
import { useRoute } from '@/platform/navigation/use-route'
import { after, pause } from '@/platform/time/timer'

/**
 * Starts the grocery wing at the page that the host's link asks for. What that page needs is on its way before anything
 * is drawn.
 */
export async function openGrocery({ deepLink }: { deepLink: string }) {
  const first = openWing(deepLink)
  // The page's file is run while the answer is on its way. An app that is slow to help with the request isn't awaited.
  const request = pageEntries.get(first.page)?.prepare?.(first.args)
  await Promise.race([request, pause(100)])
  await fetchPage(first.page)
  return <OnlineGrocery {...first} />
}

function OnlineGrocery(first: PageCall) {
  const route = useRoute()
  useLayoutEffect(() => {
    route.name = first.page
  }, [first, route])
  // The first screen needs the phone for itself.
  useEffect(() => after(1000, () => void startFeatures()), [])
  return <PageView {...first} />
}
