import { getBaseUrlParams, presentPlace, stationCode } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { remoteConfig } from '@/grocery/base/core/remote-config'
import { preferences } from '@/platform/storage/preferences'

export interface ConfigParams {
  /** The station that the buyer shopped from before a link named another one. */
  previousStationCode?: string | undefined
  /** The parameters of the link that opened the home. */
  urlParams?: string | undefined
}

/** Asks how the home is put together, or takes over what was asked ahead. */
export function requestConfig(params: ConfigParams) {
  const { key, answer } = ahead ?? {}
  ahead = undefined
  return answer && key === keyOf(params) ? answer : send(params)
}

/** Asks before the home's own file has been run; the home then takes the answer over. */
export function requestConfigAhead(params: ConfigParams): void {
  ahead = { key: keyOf(params), answer: send(params) }
}

let ahead: { key: string; answer: ReturnType<typeof send> } | undefined

const keyOf = ({ previousStationCode = '', urlParams = '' }: ConfigParams) =>
  [presentPlace(), previousStationCode, urlParams].join()

async function send({ previousStationCode = '', urlParams = '' }: ConfigParams) {
  const [home, widget] = await Promise.all([remoteConfig('home'), remoteConfig('homeWidget')])
  const isFromOtherStation = previousStationCode !== '' && previousStationCode !== stationCode()
  const query = {
    ...getBaseUrlParams(),
    ...(isFromOtherStation && {
      is_choose_station_deeplink: 'true',
      previous_station_code: previousStationCode,
    }),
    og_home_widget: widget,
    og_home: home,
    ...(urlParams && { url_params: urlParams }),
    ...(!preferences.flag('shown_affiliate_guidance') && { is_show_tutorial: 'true' }),
  }
  return groceryClient.get('/config/app', { base: groceryAddresses.OG_URL_V2(), query })
}
