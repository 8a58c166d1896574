import { Cubit } from '@/platform/state/cubit'
import type { AccountInfo } from '../base/session/account-info'
import { ofLaunch } from '../base/session/of-launch'

/** Who had the account before it became a firm's: most often they stand for that firm. */
export const personBefore = ofLaunch(new Cubit<AccountInfo['personalInfo']>(undefined))
