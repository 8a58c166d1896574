import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { mainChannel } from './main-channel'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** A value of the remote configuration. */
    '/channel/main actionABTest'(argument: [{ keyName: string }]): JsonObject
  }
}

/** A value of the remote configuration, by which the app tries out variants; empty when it has none. */
export async function getRemoteConfig(keyName: string): Promise<JsonObject> {
  const answer = await mainChannel.call('actionABTest', [{ keyName }])
  return answer.ok && isJsonObject(answer.value) ? answer.value : {}
}
