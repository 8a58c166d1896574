import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'

const secrets = new Map<unknown, unknown>()

export default {
  [setting('channels.secrets', '/channel/secure-storage')]: {
    read: (argument: unknown) => secrets.get(mapIn(argument).key),
    write: (argument: unknown) => {
      const { key, value } = mapIn(argument)
      secrets.set(key, value)
    },
    delete: (argument: unknown) => {
      secrets.delete(mapIn(argument).key)
    },
  },
} satisfies HostAnswers
