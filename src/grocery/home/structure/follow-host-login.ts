import { takeOverUser } from '@/grocery/base/core/buyer'
import { channel } from '@/platform/host/host'
import { setting } from '@/platform/settings/setting'
import type { Unsubscribe } from '@/platform/state/signal'

/** Takes over the buyer who has signed in because a link of the host's asked for it: the page stays as it is. */
export const followHostLogin = (): Unsubscribe =>
  channel(setting('channels.groceryAuthentication', '/og_authen')).listen('onLoggedIn', (reason) => {
    if (reason === 'show_deeplink_without_check_login') void takeOverUser()
  })
