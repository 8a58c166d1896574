import { type ReactNode, useEffect, useLayoutEffect } from 'react'
import { openWing } from '@/grocery/base/core/open-wing'
import { startFeatures } from '@/grocery/base/core/start-features'
import { openFirst } from '@/grocery/base/grocery-pages'
import { useRoute } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'

/** Starts the grocery wing at the page that the host's link asks for. */
export async function openGrocery({ deepLink }: { deepLink: string }) {
  const first = openWing(deepLink)
  return <OnlineGrocery name={first.page}>{await openFirst(first)}</OnlineGrocery>
}

function OnlineGrocery({ name, children }: { name: string; children: ReactNode }) {
  const route = useRoute()
  useLayoutEffect(() => {
    route.name = name
  }, [name, route])
  // The first screen needs the phone for itself.
  useEffect(() => after(1000, () => void startFeatures()), [])
  return children
}
