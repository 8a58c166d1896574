/*
 * Fetches the configuration for the installed app version, shares it with the running grocery and
 * stores it for later. A failed request changes neither the shared configuration nor the stored
 * copy.
 */
import type { HttpFailure } from '@/platform/http/client'
import { isJsonObject } from '@/platform/json/json-object'
import type { Result } from '@/platform/result/result'
import { preferences } from '@/platform/storage/preferences'
import { fetchImages } from '../resources/fetch-images'
import { AppConfig } from './app-config'
import { getBaseUrlParams } from './chosen-station'
import { groceryAddresses } from './grocery-addresses'
import { actionCheckIfAppVersionIsLatest } from './grocery-channel'
import { type GroceryRefusal, groceryClient } from './grocery-client'
import { groceryShared } from './grocery-shared'

/** Asks the server how this version of the app behaves, and keeps the answer. */
export async function getAppConfig(): Promise<Result<AppConfig, HttpFailure | GroceryRefusal>> {
  const app = await actionCheckIfAppVersionIsLatest()
  // Without a known app version the parameter is left out rather than sent empty.
  const answer = await groceryClient.get('/config/deeplink-behaviour', {
    base: groceryAddresses.OG_URL_V2(),
    query: { ...(app?.currentVersion && { app_version: app.currentVersion }), ...getBaseUrlParams() },
    timeout: 2000,
    as: AppConfig,
  })
  if (!answer.ok) return answer
  const { configuration, deeplinkViewMap } = answer.value
  groceryShared.configuration.update(configuration)
  // The lucky wheel shows them while it loads everything else.
  fetchImages(Object.values(configuration.luckyWheelImages))
  // An answer without paths still updates the shared configuration above, but leaves the stored
  // copy alone, so the earlier paths survive. What is stored is the whole answer, not just its
  // paths.
  if (Object.keys(deeplinkViewMap).length > 0) preferences.set(key, AppConfig.write(answer.value))
  return answer
}

/** The last answer that told of paths. */
export function getCachedAppConfig(): AppConfig | undefined {
  const stored = preferences.json(key)
  // Nothing stored, or something other than an object, gives undefined instead of a configuration
  // made of defaults.
  return isJsonObject(stored) ? AppConfig.read(stored) : undefined
}

const key = 'app_config'
