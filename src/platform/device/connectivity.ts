import { channel } from '../host/host'
import type { Unsubscribe } from '../state/signal'

export type ConnectivityResult = 'wifi' | 'mobile' | 'none'

declare module '../host/contract' {
  interface HostCalls {
    '/connectivity check'(): ConnectivityResult
  }
  interface ModuleCalls {
    '/connectivity_status changed'(state: ConnectivityResult): void
  }
}

const native = channel('/connectivity')
const status = channel('/connectivity_status')
/** Absent where only the rules run. */
const browser = typeof window === 'undefined' ? undefined : window

export async function checkConnectivity(): Promise<ConnectivityResult> {
  const answer = await native.call('check')
  if (answer.ok) return resultOf(answer.value)
  // A browser knows no more than this; an app that fails to answer counts as offline.
  return answer.failure.kind === 'notImplemented' && browser?.navigator.onLine ? 'wifi' : 'none'
}

/** Hears of every change from now on, whether the host or the browser notices it first. */
export function onConnectivityChanged(listener: (result: ConnectivityResult) => void): Unsubscribe {
  let isListening = true
  // Hosts greet with the present state, which is no change.
  let last = checkConnectivity()
  const hear = (report: ConnectivityResult | Promise<ConnectivityResult>) => {
    last = Promise.all([last, report]).then(([before, now]) => {
      if (isListening && now !== before) listener(now)
      return now
    })
  }
  const check = () => hear(checkConnectivity())

  const stopHost = status.listen('changed', (report) => hear(resultOf(report)))
  browser?.addEventListener('online', check)
  browser?.addEventListener('offline', check)
  return () => {
    isListening = false
    stopHost()
    browser?.removeEventListener('online', check)
    browser?.removeEventListener('offline', check)
  }
}

const resultOf = (value: unknown): ConnectivityResult =>
  value === 'wifi' || value === 'mobile' ? value : 'none'
