import type { HostAnswers } from '@/platform/host/contract'
import type { RequestToSeal } from '@/wallet/base/client/wallet-bridge'
import { closeModule } from '../host-state'

/** The envelopes stay open here, so that the log shows what is in them. */
const seal = ({ body }: RequestToSeal) => ({ body })
const open = ({ text }: { text: string }) => text

export default {
  '/channel/tirsel.plugin': {
    init: null,
    'crypto:reset': null,
    'crypto:seal': seal,
    'crypto:open': open,
    'crypto2:reset': null,
    'crypto2:seal': seal,
    'crypto2:open': open,
    'device:getInstanceId': 'sandbox-wallet-device',
  },
  '/channel/tirsel': { actionCloseScreen: closeModule },
  '/channel/main': { actionCloseScreen: closeModule },
} satisfies HostAnswers
