/*
 * Shows the address as another application's screen and reports success for any url.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { openNatively } from '../host-state'

export default {
  '/launcher': {
    launch: ([{ url }]) => {
      openNatively('Another application', url)
      return true
    },
  },
} satisfies HostAnswers
