import { useEffect, useState } from 'react'
import type { PageCall } from '@/grocery/base/core/go-to-page'
import { openWing } from '@/grocery/base/core/open-wing'
import { PageView } from '@/grocery/base/core/page-view'
import { startFeatures } from '@/grocery/base/core/start-features'

/** The grocery wing, at the page that the host's link asks for. */
export default function OnlineGrocery({ deepLink }: { deepLink: string }) {
  const [call, setCall] = useState<PageCall>()
  // Not while drawing, nor before the layout: both happen again when the page has been waited for.
  useEffect(() => setCall(openWing(deepLink)), [deepLink])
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
