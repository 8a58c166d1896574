import { MerchantUserInfo } from '@/platform/host/merchant-user-info'
import { createClient } from '@/platform/http/client'
import { maybe, one, raw, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { baseAddress } from '@/platform/settings/environment'

const accounts = createClient({
  base: baseAddress('addresses.accountLogin', 'https://oauth.{env}zorvo.example/login/zorvoid', {
    pilot: 'production',
  }),
})

const LoginAnswer = record({
  result: one(
    record({
      data: one(
        record({
          customerId: raw('customer_id'),
          firstName: text('first_name'),
          lastName: text('last_name'),
          avatar: maybe.text(),
          phoneVerified: raw('phone_verified'),
        }),
      ),
      metaData: one(record({ token: maybe.text() })),
    }),
  ),
})

/** Signs in with the name and password of the developer mode, where no host does it; nobody when they are refused. */
export async function developerLogin(): Promise<MerchantUserInfo> {
  const login = { username: router.userName, password: router.passWord, source: 2 }
  const answer = await accounts.post('', login, { as: LoginAnswer })
  if (!answer.ok) return MerchantUserInfo.make()
  const { data, metaData } = answer.value.result
  if (metaData.token === undefined || data.avatar === undefined) return MerchantUserInfo.make()
  return MerchantUserInfo.make({
    accessToken: metaData.token,
    userId: data.customerId,
    fullName: data.firstName + data.lastName,
    avatarUrl: data.avatar,
    verifyMyPhone: data.phoneVerified,
  })
}
