import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'

export default {
  [setting('channels.grocery', '/channel/og')]: {
    /** All banks have their application on the phone but the third. */
    actionCheckAppInstalled: (argument: unknown) => {
      const { list_scheme: names } = mapIn(argument)
      return Array.isArray(names) ? names.filter((name) => name !== 'example.bank3') : []
    },
  },
} satisfies HostAnswers
