import { Domain } from '@/common/services/domain'
import { getDeviceInfo } from '@/common/session/get-device-info'
import { session } from '@/common/session/session'
import { type Client, type ClientSettings, createClient, type Refusal } from '@/platform/http/client'
import { writeJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import type { Codec } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { fail, ok, type Result } from '@/platform/result/result'
import { pause } from '@/platform/time/timer'

/**
 * A client for services of the events, shops, sales and brands. Without `open` the HTTP status tells whether there is an
 * answer; with it, the answer itself does.
 */
export function createEventClient<F = never>(settings: Partial<ClientSettings<F>> = {}): Client<F> {
  return createClient({
    base: Domain.API_URL,
    // Refusals may come with any status below 500. From there on, nobody knows what the service has done.
    accepts: (status) => (settings.open ? status < 500 : status >= 200 && status <= 299),
    ...settings,
    headers: async () => ({ ...(await deviceHeaders()), ...(await settings.headers?.()) }),
  })
}

/** For services that answer with their data alone. */
export const eventClient = createEventClient()

/**
 * For `open` of services that put their data into an envelope. One of its members tells of success, and each has its own:
 * "status" is 1, "error" is 0, or "code" is 0.
 */
export const dataWhen =
  (member: 'status' | 'error' | 'code', success: number) =>
  (answer: unknown, _as?: Codec<unknown>): Result<unknown, Refusal> => {
    const envelope = isJsonObject(answer) ? answer : {}
    const code = readText(envelope[member])
    if (code === String(success)) return ok(envelope.data)
    return fail({ kind: 'refused', code, message: readText(envelope.message), answer })
  }

/**
 * The whole address of a service that a page's layout names, as `base` of a request with an empty path. Some lack the
 * host.
 */
export function serviceAddress(address: string): string {
  try {
    return new URL(address.trim(), Domain.API_URL()).href
  } catch {
    return Domain.API_URL()
  }
}

/** The path and parameters of such an address, for services that are always our own. */
export function servicePath(address: string): string {
  const { pathname, search } = new URL(serviceAddress(address))
  return pathname + search
}

/** For services that want to know who asks. */
export const buyerHeaders = () => {
  const user = session.user.state
  return user ? { Authorization: user.accessToken } : {}
}

async function deviceHeaders() {
  const id = await deviceId()
  return id ? deviceHeader({ device_id: id }) : {}
}

/** Nobody waits long for a host that doesn't tell it: then it is empty. */
export async function deviceId(): Promise<string> {
  const late = pause(1000)
  const device = await Promise.race([getDeviceInfo({ dev: router.dev }), late])
  return device?.udid ?? ''
}

/** The services' own form has a blank after each colon, and none at the commas. */
export const deviceHeader = (told: Readonly<Record<string, string>>) => ({
  authdata: `{${Object.entries(told)
    .map(([name, value]) => `${writeJson(name)}: ${writeJson(value)}`)
    .join(',')}}`,
})
