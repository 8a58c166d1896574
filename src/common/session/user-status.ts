import { isNotEmpty } from '@/platform/format/empty'
import { useBloc } from '@/platform/state/use-bloc'
import type { UserInfo } from './host-records'
import { session } from './session'

/** Whether the buyer can buy: `NotVerified` lacks a verified phone number. */
export type UserStatus = 'Valid' | 'NotVerified' | 'NotLoggedIn'

export function userStatusOf(user: UserInfo | undefined): UserStatus {
  if (!isNotEmpty(user?.accessToken)) return 'NotLoggedIn'
  return ['1', 'true'].includes(user?.verifyMyPhone ?? '') ? 'Valid' : 'NotVerified'
}

export const useUserStatus = (): UserStatus => useBloc(session.user, { select: userStatusOf })
