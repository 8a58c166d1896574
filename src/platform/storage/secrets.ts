import { channel } from '../host/host'
import { setting } from '../settings/setting'

const store = channel(setting('channels.secrets', '/channel/secure-storage'))
const memory = new Map<string, string>()

/** Tokens and keys: in the host's secure store, or only in memory where the host has none. */
export const secrets = {
  async read(key: string): Promise<string | undefined> {
    const answer = await store.call('read', [{ key }])
    if (!answer.ok) return memory.get(key)
    return typeof answer.value === 'string' ? answer.value : undefined
  },

  async write(key: string, value: string): Promise<void> {
    const answer = await store.call('write', [{ key, value }])
    if (!answer.ok) memory.set(key, value)
  },

  async remove(key: string): Promise<void> {
    memory.delete(key)
    await store.call('delete', [{ key }])
  },
}
