import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'
import { openNatively } from '../host-state'

export default {
  [setting('channels.launcher', '/launcher')]: {
    launch: (argument: unknown) => {
      openNatively('Another application', mapIn(argument).url)
      return true
    },
  },
} satisfies HostAnswers
