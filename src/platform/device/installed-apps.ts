import { channel } from '../host/host'
import { readInt } from '../json/readers'
import { setting } from '../settings/setting'

export type AppInstalled = 'Zalo' | 'ZaloPay' | 'Quilo' | 'WendleApp'

const main = channel(setting('channels.main', '/channel/main'))
const stationMain = channel(setting('channels.stationMain', '/station/channel/main'))

/**
 * Whether a partner's application is on the phone; false when the host doesn't know. The module also runs inside
 * the app of the pickup stations, which has a channel of its own.
 */
export async function isAppInstalled(
  app: AppInstalled,
  { isStationApp = false }: { isStationApp?: boolean } = {},
): Promise<boolean> {
  const host = isStationApp ? stationMain : main
  const answer = await host.call('actionDetectAppInstalled', [{ app_installed: app.toLowerCase() }])
  return answer.ok && readInt(answer.value) === 1
}
