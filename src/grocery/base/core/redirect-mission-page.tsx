import { useEffect } from 'react'
import { pageOrHome, pushReplace, readParameters } from '@/grocery/base/grocery-pages'
import type { JsonObject } from '@/platform/json/json-object'
import { useRoute } from '@/platform/navigation/use-route'
import { pop } from '@/platform/navigation/wing-pages'
import { remoteConfig } from './remote-config'
import { WaitingPage } from './waiting-page'

/** Gives way to the home or to a collection, as the host's experiment has it. */
export default function RedirectMissionPage({ parameters }: { parameters: JsonObject }) {
  const route = useRoute()
  useEffect(() => {
    void remoteConfig('home').then((home) => {
      const page = home === 24 ? 'ogHomeV2' : 'ogCollection'
      void pushReplace(pageOrHome({ page, args: readParameters(page, parameters) }), { old: route })
    })
  }, [parameters, route])
  return <WaitingPage onBack={() => void pop()} />
}
