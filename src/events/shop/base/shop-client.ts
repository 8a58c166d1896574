import { deviceInfoToJson, getDeviceInfo } from '@/common/session/get-device-info'
import type { Client, ClientSettings, Refusal } from '@/platform/http/client'
import { asciiJson } from '@/platform/json/json'
import { router } from '@/platform/navigation/router'
import type { Result } from '@/platform/result/result'
import { pause } from '@/platform/time/timer'
import { createEventClient } from '../../base/services/event-client'

/** A client for the services of shops, which want to know the device. `open` takes the data out of an answer. */
export const createShopClient = (
  open: (answer: unknown) => Result<unknown, Refusal>,
  settings?: Pick<ClientSettings<Refusal>, 'around'>,
): Client<Refusal> =>
  createEventClient<Refusal>({
    ...settings,
    open,
    accepts: (status) => status >= 200 && status <= 299,
    headers: deviceInfoHeader,
  })

/** Nobody waits long for a host that doesn't tell it. */
async function deviceInfoHeader() {
  const late = pause(1000)
  const device = await Promise.race([getDeviceInfo({ dev: router.dev }), late])
  return device ? { 'device-info': asciiJson(deviceInfoToJson(device)) } : {}
}
