import { buyerPreferences } from '@/common/session/buyer'
import { GrelbyStationInfo } from '@/common/session/host-records'
import { updateGrelbyStationInfo } from '@/common/session/session'
import { getBaseUrlParams, updateHeader } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { actionChooseStation } from '@/grocery/base/core/grocery-channel'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { TrackingInternal } from '@/grocery/base/goods/tracking-internal'
import { homeStationToJson } from '@/grocery/base/station/home-station'
import { text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { record } from '@/platform/json/record'
import { fail, mapResult, ok, type Result } from '@/platform/result/result'
import { Config, DrawnConfig } from './config'
import { type ConfigParams, requestConfig } from './config-request'

/** Asks how the home is put together for this buyer and station. */
export async function getConfigs(params: ConfigParams = {}) {
  const answer = await requestConfig(params)
  return answer.ok ? readConfig(answer.value) : answer
}

/** The home as it was last put together; without what may be outdated. */
export function getCachedConfigs(): Config | undefined {
  const stored = buyerPreferences.json(key)
  if (!isJsonObject(stored)) return undefined
  const config = readConfig(stored)
  // Another version may have written it.
  return config.ok ? config.value : undefined
}

function readConfig(config: unknown): Result<Config, { kind: 'unreadable'; error: unknown }> {
  try {
    return ok(Config.read(config))
  } catch (error) {
    return fail({ kind: 'unreadable', error })
  }
}

/** The next opening starts with this configuration, and the wing and the host follow its station. */
export function adoptConfig(config: Config): void {
  const widgets = config.widgets.map((widget) => ({
    ...widget,
    trackingInternal: TrackingInternal.make(),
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
