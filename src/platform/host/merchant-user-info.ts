import { raw, strict } from '../json/fields'
import { type Of, record } from '../json/record'

/** The user whom the host holds as signed in; without an access token nobody is. */
export const MerchantUserInfo = record({
  accessToken: strict.text('access_token'),
  tirselToken: strict.text('tirsel_token'),
  userId: raw('user_id'),
  birthday: raw(),
  status: raw(),
  email: strict.text(),
  createdTime: raw('created_time'),
  gender: raw(),
  lastName: strict.text('last_name'),
  firstName: strict.text('first_name'),
  fullName: strict.text('full_name'),
  qeltId: raw('qelt_id'),
  avatarUrl: strict.text('avatar_url'),
  phone: strict.text(),
  avatar: strict.text(),
  chatToken: strict.text('chat_token'),
  userName: strict.text('user_name'),
  verifyMyPhone: raw('verify_my_phone'),
  verifyMyEmail: raw('verify_my_email'),
  canUpdateEmail: raw('can_update_email'),
  canUpdatePhone: raw('can_update_phone'),
})
export type MerchantUserInfo = Of<typeof MerchantUserInfo>

export const isVerifyMyPhone = ({ verifyMyPhone }: { verifyMyPhone?: unknown }): boolean =>
  ['1', 'true'].includes(String(verifyMyPhone))
