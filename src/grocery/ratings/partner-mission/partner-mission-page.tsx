/*
 * Asks the service where a partner's mission leads and puts that page in place of this one. The
 * link is parsed, turned into a destination and entered; a failed answer or an empty link leads to
 * the home instead. Meanwhile the buyer sees a waiting page.
 */
import { useEffect } from 'react'
import { getCachedAppConfig } from '@/grocery/base/core/app-config-api'
import { groceryStatusClient } from '@/grocery/base/core/grocery-client'
import { WaitingPage } from '@/grocery/base/core/waiting-page'
import { pageOrHome, pushReplace } from '@/grocery/base/grocery-pages'
import { enterDestination } from '@/grocery/base/links/enter-destination'
import { parseGroceryLink } from '@/grocery/base/links/grocery-link'
import { destinationOf } from '@/grocery/base/links/link-destination'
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
      // Replacing this very route keeps it out of the history, so going back doesn't land here and
      // redirect again.
      void pushReplace(pageOrHome(page), { old: route, transition: 'none' })
    })
  }, [missionId, route])
  return <WaitingPage />
}

async function redirectMissionUrl(missionId: string): Promise<string | undefined> {
  // Without an id there is nothing to ask for, so the home follows without a request.
  if (missionId === '') return undefined
  const answer = await groceryStatusClient.get(
    `/partner-mission/share-link/url-redirect/${segment(missionId)}`,
    {
      as: record({ redirectUrl: text('redirect_url') }),
    },
  )
  // A failure becomes undefined, which the caller treats like an empty link.
  return answer.ok ? answer.value.redirectUrl : undefined
}

const pageOf = (url: string) =>
  enterDestination(destinationOf(parseGroceryLink(url), { from: 'wing', config: getCachedAppConfig() }))
