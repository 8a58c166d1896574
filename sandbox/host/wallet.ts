import type { HostAnswers } from '@/platform/host/contract'
import type { RequestToSeal } from '@/wallet/base/client/wallet-bridge'
import { closeModule, openNatively, phoneScreen } from '../host-state'

/** The envelopes stay open here, so that the log shows what is in them. */
const seal = ({ body }: RequestToSeal) => ({ body })
const open = ({ text }: { text: string }) => text

/** The other application comes back with a link of its own when the buyer does. */
async function openPartner([{ partner_name, link }]: [{ partner_name: string; link: string }]) {
  openNatively(partner_name, link)
  await new Promise<void>((resolve) => {
    const stop = phoneScreen.subscribe(({ opened }) => {
      if (opened) return
      stop()
      resolve()
    })
  })
  return 'tirsel://back?errorCode=1&errorMessage=Success&otp=123456&password=&timestamp=1700000000'
}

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
    'device:getClientIP': '192.168.1.20',
    'utils:makeStatusBarTranslucent': null,
    'utils:restoreStatusBar': null,
  },
  '/channel/tirsel': { actionCloseScreen: closeModule, actionLinkWallet: openPartner },
  '/channel/main': { actionCloseScreen: closeModule },
  '/channel/embedding': { moveTo: null },
} satisfies HostAnswers
