import { takeOverUser } from '@/grocery/base/core/buyer'
import { channel } from '@/platform/host/host'
import type { Unsubscribe } from '@/platform/state/signal'

declare module '@/platform/host/contract' {
  interface ModuleCalls {
    /** Somebody has signed in because a link of the host's asked for it. */
    '/og_authen onLoggedIn'(reason: string): void
  }
}

/** Takes over the buyer who has signed in because a link of the host's asked for it: the page stays as it is. */
export const followHostLogin = (): Unsubscribe =>
  channel('/og_authen').listen('onLoggedIn', (reason) => {
    if (reason === 'show_deeplink_without_check_login') void takeOverUser()
  })
