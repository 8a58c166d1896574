import { useEffect, useState } from 'react'
import { openWing } from '@/grocery/base/core/open-wing'
import { startFeatures } from '@/grocery/base/core/start-features'
import { type PageCall, PageView } from '@/grocery/base/grocery-pages'
import { useRoute } from '@/platform/navigation/use-route'

/** The grocery wing, at the page that the host's link asks for. */
export default function OnlineGrocery({ deepLink }: { deepLink: string }) {
  const [call, setCall] = useState<PageCall>()
  const route = useRoute()
  // Not while drawing, nor before the layout: both happen again when the page has been waited for.
  useEffect(() => {
    const first = openWing(deepLink)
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
