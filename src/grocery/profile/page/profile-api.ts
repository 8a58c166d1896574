import { buyerPreferences } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { isLogin } from '@/grocery/base/core/buyer'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { parseWhole, readMap } from '@/platform/json/readers'
import type { Codec } from '@/platform/json/record'
import { ProfileConfig } from './profile-config'

/** What the profile shows. It is kept, so that the page stands there at once the next time. */
export async function getProfile() {
  const answer = await groceryClient.get('/profile', {
    query: {
      api_version: 'v3.5',
      region_id: parseWhole(session.grelbyStation.state?.regionId ?? '') ?? 1,
    },
    as: Profile,
  })
  if (answer.ok && isLogin()) buyerPreferences.set(key, ProfileConfig.write(withoutTokens(answer.value)))
  return answer
}

/** A yes without data would empty the page, and what is kept for the next time. */
const Profile: Codec<ProfileConfig> = {
  ...ProfileConfig,
  read(data) {
    if (Object.keys(readMap(data)).length === 0) throw new TypeError('The answer holds no profile')
    return ProfileConfig.read(data)
  },
}

/** The profile of last time. */
export const getProfileLocal = (): ProfileConfig | undefined =>
  buyerPreferences.has(key) ? ProfileConfig.read(buyerPreferences.json(key)) : undefined

const withoutTokens = (config: ProfileConfig): ProfileConfig => ({
  ...config,
  menu: config.menu.map((group) => ({
    ...group,
    items: group.items.map((item) => ({ ...item, payload: '' })),
  })),
})

const key = 'user_profile'
