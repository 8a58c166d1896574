import type { HostAnswers } from '@/platform/host/contract'

/** The SMS with the code takes its time. */
export default {
  '/channel/tirsel.plugin': {
    'device:registerOtpIncoming': ({ codeLength }) =>
      new Promise<string>((resolve) => setTimeout(() => resolve('12345678'.slice(0, codeLength)), 5000)),
    'device:unregisterOtpIncoming': null,
  },
} satisfies HostAnswers
