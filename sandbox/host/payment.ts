import type { HostAnswers } from '@/platform/host/contract'

export default {
  '/channel/og': {
    /** All banks have their application on the phone but the third. */
    actionCheckAppInstalled: ([{ list_scheme }]) => list_scheme.filter((name) => name !== 'example.bank3'),
  },
} satisfies HostAnswers
