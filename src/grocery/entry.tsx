import { useEffect, useLayoutEffect, useState } from 'react'
import { openWing } from '@/grocery/base/core/open-wing'
import { startFeatures } from '@/grocery/base/core/start-features'
import { type PageCall, PageView, pageEntries } from '@/grocery/base/grocery-pages'
import { useRoute } from '@/platform/navigation/use-route'

/** The grocery wing, at the page that the host's link asks for. */
export default function OnlineGrocery({ deepLink }: { deepLink: string }) {
  const [call, setCall] = useState<PageCall>()
  const route = useRoute()
  // Not while drawing: that may happen twice.
  useLayoutEffect(() => {
    const first = openWing(deepLink)
    pageEntries.get(first.page)?.prepare?.(first.args)
    route.name = first.page
    setCall(first)
  }, [deepLink, route])
  if (!call) return null
  return (
    <>
      <PageView {...call} />
      <StartFeatures />
    </>
  )
}

/** Appears together with the first page, when its code and the network are free for the rest. */
function StartFeatures() {
  useEffect(() => void startFeatures(), [])
  return null
}
