import { useEffect } from 'react'
import { getCachedAppConfig } from '@/grocery/core/app-config-api'
import { enterDestination } from '@/grocery/core/links/enter-destination'
import { destinationOf } from '@/grocery/core/links/link-destination'
import { parseOGLink } from '@/grocery/core/links/og-link'
import { ogStatusClient } from '@/grocery/core/og-client'
import { pageOrHome, pushReplace } from '@/grocery/core/og-router'
import { WaitingPage } from '@/grocery/core/waiting-page'
import { segment } from '@/platform/http/address'
import { text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { useRoute } from '@/platform/navigation/use-route'
import type { PartnerMissionArguments } from '../pages'

/** Gives way to the page that a partner's mission leads to, or to the home. */
export default function PartnerMissionPage({ missionId }: PartnerMissionArguments) {
  const route = useRoute()
  useEffect(() => {
    void redirectMissionUrl(missionId).then((url) => {
      const page = url ? pageOf(url) : undefined
      void pushReplace(pageOrHome(page), { old: route, transition: 'none' })
    })
  }, [missionId, route])
  return <WaitingPage />
}

async function redirectMissionUrl(missionId: string): Promise<string | undefined> {
  if (missionId === '') return undefined
  const answer = await ogStatusClient.get(`/partner-mission/share-link/url-redirect/${segment(missionId)}`, {
    as: record({ redirectUrl: text('redirect_url') }),
  })
  return answer.ok ? answer.value.redirectUrl : undefined
}

const pageOf = (url: string) =>
  enterDestination(destinationOf(parseOGLink(url), { from: 'wing', config: getCachedAppConfig() }))
