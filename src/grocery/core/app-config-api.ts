/*
 * Fetches the app's configuration, hands it to the shared state and stores it for later reading. A
 * failed request changes neither the shared state nor the stored copy.
 */
import type { HttpFailure } from '@/platform/http/client'
import { isJsonObject } from '@/platform/json/json-object'
import type { Result } from '@/platform/result/result'
import { preferences } from '@/platform/storage/preferences'
import { AppConfigEntity } from './app-config'
import { actionCheckIfAppVersionIsLatest } from './og-channel-manager'
import { type OGRefusal, ogClient } from './og-client'
import { OGConfig } from './og-config'
import { getBaseUrlParams } from './og-manager'
import { ogShared } from './og-shared'
import { precacheImages } from './resources/precache-images'

/** Asks the server how this version of the app behaves, and keeps the answer. */
export async function getAppConfig(): Promise<Result<AppConfigEntity, HttpFailure | OGRefusal>> {
  // Awaited first because the version goes into the query; without one, app_version is left out
  // entirely.
  const app = await actionCheckIfAppVersionIsLatest()
  const answer = await ogClient.get('/config/deeplink-behaviour', {
    base: OGConfig.OG_URL_V2(),
    query: { ...(app?.currentVersion && { app_version: app.currentVersion }), ...getBaseUrlParams() },
    timeout: 2000,
    as: AppConfigEntity,
  })
  if (!answer.ok) return answer
  const { configuration, deeplinkViewMap } = answer.value
  ogShared.configuration.update(configuration)
  // The lucky wheel shows them while it loads everything else.
  const pictures = Object.values(configuration.luckyWheelImages).filter((url) => url !== '')
  // Not awaited, so slow pictures don't hold up the answer.
  if (pictures.length > 0) void precacheImages(pictures)
  // An answer without paths updates the shared configuration above but leaves the stored one
  // alone, so getCachedAppConfig may return an older answer than the one in use.
  if (Object.keys(deeplinkViewMap).length > 0) preferences.set(key, AppConfigEntity.write(answer.value))
  return answer
}

/** The last answer that told of paths. */
export function getCachedAppConfig(): AppConfigEntity | undefined {
  const stored = preferences.json(key)
  // Nothing stored, or something other than a JSON object, gives undefined.
  return isJsonObject(stored) ? AppConfigEntity.read(stored) : undefined
}

const key = 'app_config'
