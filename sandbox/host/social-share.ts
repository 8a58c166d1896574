import { type HostAnswers, mapIn } from '../host-port'
import { openNatively } from '../host-state'

const share = (app: string) => (argument: unknown) => {
  const { msg, url } = mapIn(argument)
  openNatively(`Share through ${app}`, url ?? msg)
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
