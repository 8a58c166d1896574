import { buyerPreferences } from '@/common/session/buyer'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { updateGrelbyStationInfo } from '@/common/session/session'
import { getBaseUrlParams, stationCode, updateHeader } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { actionChooseStation } from '@/grocery/base/core/grocery-channel'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { remoteConfig } from '@/grocery/base/core/remote-config'
import { TrackingInternalEntity } from '@/grocery/base/goods/tracking-internal-entity'
import { homeStationToJson } from '@/grocery/base/station/home-station-entity'
import { text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { preferences } from '@/platform/storage/preferences'
import { ConfigEntity, DrawnConfig } from './config-entity'

interface ConfigParams {
  /** The station that the buyer shopped from before a link named another one. */
  previousStationCode?: string | undefined
  /** The parameters of the link that opened the home. */
  urlParams?: string
}

/** Asks how the home is put together for this buyer and station. */
export async function getConfigs({ previousStationCode = '', urlParams = '' }: ConfigParams = {}) {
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
  return groceryClient.get('/config/app', { base: groceryAddresses.OG_URL_V2(), query, as: ConfigEntity })
}

/** The home as it was last put together; without what may be outdated. */
export function getCachedConfigs(): ConfigEntity | undefined {
  const stored = buyerPreferences.json(key)
  if (!isJsonObject(stored)) return undefined
  try {
    return ConfigEntity.read(stored)
  } catch {
    // Another version wrote it.
    return undefined
  }
}

/** The next opening starts with this configuration, and the wing and the host follow its station. */
export function adoptConfig(config: ConfigEntity): void {
  const widgets = config.widgets.map((widget) => ({
    ...widget,
    trackingInternal: TrackingInternalEntity.make(),
    remainingTime: 0,
  }))
  buyerPreferences.set(key, DrawnConfig.write({ ...config, widgets }))

  const { stationInfo } = config
  if (stationInfo.code === '') return
  updateHeader({ stationCode: stationInfo.code, selectedRegionId: stationInfo.regionId })
  const station = homeStationToJson(stationInfo)
  updateGrelbyStationInfo(GrelbyStationInfo.read(station))
  void actionChooseStation(station)
}

/** The picture of the buyer's rank. */
export async function getRank() {
  const rank = await groceryClient.get('/config/rank', {
    base: groceryAddresses.OG_URL_V2(),
    query: getBaseUrlParams(),
    as: record({ iconImage: text('icon_image') }),
  })
  return mapResult(rank, ({ iconImage }) => iconImage)
}

const key = 'og_home_config'
