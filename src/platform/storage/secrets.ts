import { channel } from '../host/host'

declare module '../host/contract' {
  interface HostCalls {
    /** First: the secure store, where tokens lie. */
    '/channel/secure-storage read'(argument: [{ key: string }]): string | null
    '/channel/secure-storage write'(argument: [{ key: string; value: string }]): void
    '/channel/secure-storage delete'(argument: [{ key: string }]): void
  }
}

const store = channel('/channel/secure-storage')

// What the host doesn't keep, for as long as the module lives.
const unstored = new Map<string, string>()

/** Tokens and keys: in the host's secure store, or only in memory where the host has none. */
export const secrets = {
  async read(key: string): Promise<string | undefined> {
    const kept = unstored.get(key)
    if (kept !== undefined) return kept
    const answer = await store.call('read', [{ key }])
    return answer.ok && typeof answer.value === 'string' ? answer.value : undefined
  },

  async write(key: string, value: string): Promise<void> {
    const answer = await store.call('write', [{ key, value }])
    if (answer.ok) unstored.delete(key)
    else unstored.set(key, value)
  },

  async remove(key: string): Promise<void> {
    unstored.delete(key)
    await store.call('delete', [{ key }])
  },
}
