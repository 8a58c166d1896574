import { Domain } from '@/common/services/domain'
import { createClient } from '@/platform/http/client'
import { maybe, object, one, raw, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { record } from '@/platform/json/record'
import { router } from '@/platform/navigation/router'
import { baseAddress } from '@/platform/settings/environment'

const accounts = createClient({
  base: baseAddress('addresses.accountLogin', 'https://oauth.{env}zorvo.example/login/zorvoid', {
    pilot: 'production',
  }),
})

const users = createClient({ base: Domain.MAPI_URL })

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

/**
 * Signs in with the name and password of the developer mode, where no app does it; answers as the app would. `source` is
 * the login service's number for who asks: 2 for the shops, 5 for the digital goods and the wallet.
 */
export async function developerLogin(source = 2): Promise<JsonObject> {
  const { userName: username = '', passWord: password = '' } = router
  if (!username.trim() || !password.trim()) return {}
  const login = { username, password, source }
  const answer = await accounts.post('', login, { as: LoginAnswer })
  if (!answer.ok) return {}
  const { data, metaData } = answer.value.result
  if (metaData.token === undefined || data.avatar === undefined) return {}
  const account = await users.get('mob/user/info', {
    as: object(),
    headers: { Authorization: metaData.token },
  })
  return {
    user_id: data.customerId,
    full_name: data.firstName + data.lastName,
    avatar_url: data.avatar,
    verify_my_phone: data.phoneVerified,
    ...(account.ok && account.value),
    access_token: metaData.token,
  }
}
