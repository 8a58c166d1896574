import { sha1 } from '@/platform/crypto/digest'
import { setting } from '@/platform/settings/setting'

/** The form in which the wallet's services take the password for transactions where they don't want it as typed. */
export const digestOfPassword = (password: string): string =>
  sha1(setting('wallet.passwordPrefix', '') + password)
