import type { FinalUser } from '@/common/session/final-user'

/** What the button says that leads to the payment: the buyer may have to sign in, or to link a wallet, first. */
export const wayOn = (userStatus: FinalUser['userStatus'], label = 'Tiếp tục'): string =>
  firstSteps.get(userStatus) ?? label

const firstSteps = new Map<string, string>([
  ['NotLoggedIn', 'Đăng nhập để tiếp tục'],
  ['NotLinked', 'Xác thực để tiếp tục'],
])
