/*
 * Turns the link that the host passes in into a destination, and takes over the referral code and
 * the place found in it. The link is unwrapped, its referral stored, and the rest parsed and
 * matched with the cached config. Grocery links with parameters then pass through settlePlace,
 * which either wraps the destination for another station or saves a first region.
 */
import type { JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { getCachedAppConfig } from '../core/app-config-api'
import { hasStationCodeOrRegionId, stationCode } from '../core/chosen-station'
import { ReferralProgramInfo, redeemRefCode, referralProgramInfo } from '../core/referral-program'
import { saveStationInfo } from '../core/save-station-info'
import { trackRegionClick, trackRegionView } from '../tracking/region-events'
import { decode, parseGroceryLink } from './grocery-link'
import { type Destination, destinationOf, type InnerDestination } from './link-destination'
import { parseReferralProgram } from './parse-referral-program'
import { unwrapLink } from './unwrap-link'

/** Where the wing starts. What the host's link tells of codes and places is taken over. */
export function startDestination(deepLink: string): Destination {
  const url = unwrapLink(deepLink)
  // Runs for every link, so one without a code replaces an earlier referral. It has to precede
  // settlePlace, where redeemRefCode may store a code of its own.
  referralProgramInfo.update(ReferralProgramInfo.read(parseReferralProgram(url)))
  // What came as JSON has been escaped once more.
  const link = parseGroceryLink(deepLink.includes('al_applink_data') ? decode(url) : url)
  const destination = destinationOf(link, { from: 'host', config: getCachedAppConfig() })
  const isGrocery = link.kind === 'grocery' && 'parameters' in destination
  return isGrocery ? settlePlace(destination) : destination
}

function settlePlace({ parameters, ...place }: InnerDestination): Destination {
  redeemRefCode(parameters)
  const { is_home_og_new, ...known } = parameters
  const inside: JsonObject = { ...known, is_from_deeplink: true }
  const station = readText(parameters.station)
  const region = readText(parameters.region_id)
  // Worked out before anything is saved, since saving the region would make the answer false.
  const isFirstPlace = !hasStationCodeOrRegionId() && (station !== '' || region !== '')
  if (isFirstPlace) {
    trackRegionView({ type: 'invisible' })
    trackRegionClick({ type: 'invisible', region, stationCode: station })
  }
  // With HN42 current, station=HN7 returns here and nothing is saved; station=HN42 goes on.
  if (station !== '' && station !== stationCode()) {
    const { station: settled, ...others } = inside
    return { kind: 'otherStation', station, destination: { ...place, parameters: others } }
  }
  // A first place that names a station has returned above, so what gets here has a region alone.
  if (isFirstPlace) saveStationInfo({ regionId: region })
  return { ...place, parameters: inside }
}
