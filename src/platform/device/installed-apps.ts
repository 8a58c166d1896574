import { channel, inPassing } from '../host/host'
import { readInt } from '../json/readers'

export type AppInstalled = 'Zalo' | 'ZaloPay' | 'Quilo' | 'WendleApp'

declare module '../host/contract' {
  interface HostCalls {
    /** 1 when the app is on the phone. */
    '/channel/main actionDetectAppInstalled'(argument: [{ app_installed: string }]): 0 | 1 | '0' | '1'
    '/station/channel/main actionDetectAppInstalled'(argument: [{ app_installed: string }]): 0 | 1 | '0' | '1'
  }
}

const main = channel('/channel/main')
const stationMain = channel('/station/channel/main')

/**
 * Whether a partner's application is on the phone; false when the host doesn't know or doesn't say. The module also runs inside
 * the app of the pickup stations, which has a channel of its own.
 */
export async function isAppInstalled(
  app: AppInstalled,
  { isStationApp = false }: { isStationApp?: boolean } = {},
): Promise<boolean> {
  const host = isStationApp ? stationMain : main
  const answer = await host.call(
    'actionDetectAppInstalled',
    [{ app_installed: app.toLowerCase() }],
    inPassing,
  )
  return answer.ok && readInt(answer.value) === 1
}
