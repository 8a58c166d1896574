import { useEffect, useLayoutEffect } from 'react'
import { openWing } from '@/grocery/base/core/open-wing'
import { startFeatures } from '@/grocery/base/core/start-features'
import { fetchPage, type PageCall, PageView, pageEntries } from '@/grocery/base/grocery-pages'
import { useRoute } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'

/**
 * Starts the grocery wing at the page that the host's link asks for. What that page needs is on its way before anything
 * is drawn.
 */
export async function openGrocery({ deepLink }: { deepLink: string }) {
  const first = openWing(deepLink)
  pageEntries.get(first.page)?.prepare?.(first.args)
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
