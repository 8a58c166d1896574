import { fakeHost } from '@/platform/host/fake-host'
import wallet from '../host/wallet'

type Channels = NonNullable<Parameters<typeof fakeHost>[0]>

/** A host for tests of the wallet: it leaves the envelopes open, and answers what is given besides. */
export function walletHost(channels: Channels = {}) {
  const all: Channels = { ...wallet }
  for (const [name, answers] of Object.entries(channels)) all[name] = { ...all[name], ...answers }
  return fakeHost(all)
}
