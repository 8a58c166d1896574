import { type PageCall, readParameters } from '@/grocery/base/grocery-pages'
import { openDeviceSettings } from '@/platform/device/device-settings'
import { launchUrl } from '@/platform/device/launch-url'
import { getCachedAppConfig } from '../core/app-config-api'
import { hasStationCodeOrRegionId } from '../core/chosen-station'
import { goToInternalDeepLink } from '../core/grocery-channel'
import type { Destination } from './link-destination'

/** Answers the page to show for a destination; nothing for one that now opens outside the wing. */
export function enterDestination(destination: Destination): PageCall | undefined {
  switch (destination.kind) {
    case 'page': {
      const { opensNotificationSettings, ...source } = destination
      const { page, needs, parameters } = source
      if (opensNotificationSettings) void openDeviceSettings('notifications')
      // The buyer first tells where to deliver; that page then goes on to this one.
      if (needs === 'region' && !hasStationCodeOrRegionId()) {
        return { page: 'ogDetectRegion', args: { source } }
      }
      return { page, args: readParameters(page, parameters) }
    }
    case 'otherStation': {
      const { station, destination: wanted } = destination
      return { page: 'DeeplinkHandlerPage', args: { station, destination: wanted } }
    }
    case 'webView':
      return { page: 'WebViewPage', args: { url: destination.url } }
    case 'unknown': {
      const { path, url, parameters } = destination
      // As long as the server has never told of paths, a page asks for them first.
      if (!getCachedAppConfig()) return { page: 'ogDeeplinkConfigPage', args: { path, url } }
      return { page: 'ogHomeV2', args: readParameters('ogHomeV2', parameters) }
    }
    case 'outside':
      void launchUrl(destination.url)
      return undefined
    case 'foreign':
      void goToInternalDeepLink(destination.url)
      return undefined
  }
}
