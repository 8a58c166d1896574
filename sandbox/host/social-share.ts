/*
 * Every share answer passes the link, or the message when there is no `url`, to `openNatively` and
 * reports success without waiting for the buyer.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { openNatively } from '../host-state'

const share =
  (app: string) =>
  ({ msg, url = msg }: { msg: string; url?: string }) => {
    openNatively(`Share through ${app}`, url)
    return 'Success'
  }

export default {
  clone_social_share: {
    facebook_share: share('Facebook'),
    facebook_messenger_share: share('Messenger'),
    zalo_share: share('Zalo'),
    system_share: share('the system'),
  },
} satisfies HostAnswers
