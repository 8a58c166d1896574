import { useEffect, useLayoutEffect } from 'react'
import { openWing } from '@/grocery/base/core/open-wing'
import { startFeatures } from '@/grocery/base/core/start-features'
import { type PageCall, PageView, pageEntries } from '@/grocery/base/grocery-pages'
import { fetchView } from '@/platform/navigation/loaded-view'
import { useRoute } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'

/**
 * Starts the grocery wing at the page that the host's link asks for. What that page needs is on its way before anything
 * is drawn.
 */
export async function openGrocery({ deepLink }: { deepLink: string }) {
  const first = openWing(deepLink)
  const entry = pageEntries.get(first.page)
  const request = entry?.prepare?.(first.args)
  // Its place tells of a file that can't be had.
  if (entry) await fetchView(entry.load).catch(() => {})
  await request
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
