/*
 * Keeps key and value pairs in memory until the page is loaded again; an unknown key reads as
 * null.
 */
import type { HostAnswers } from '@/platform/host/contract'

const secrets = new Map<string, string>()

export default {
  '/channel/secure-storage': {
    read: ([{ key }]) => secrets.get(key) ?? null,
    write: ([{ key, value }]) => {
      secrets.set(key, value)
    },
    delete: ([{ key }]) => {
      secrets.delete(key)
    },
  },
} satisfies HostAnswers
