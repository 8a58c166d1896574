import { channel } from '@/platform/host/host'
import { leaveBy } from '@/platform/host/native-methods'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** The account is gone: signs the buyer out. */
    '/channel/deactive-account actionLogout'(): void
    '/channel/deactive-account actionGoToHome'(): void
    '/channel/deactive-account actionCloseScreen'(): void
  }
}

const accountChannel = channel('/channel/deactive-account')

export const closeDeletion = (): Promise<void> => leaveBy(() => accountChannel.call('actionCloseScreen'))

/** Hands over to the app at the end. */
export async function endDeletion(action: string): Promise<void> {
  await accountChannel.call(action === 'back' ? 'actionGoToHome' : 'actionLogout')
}
