import { session } from '@/common/session/session'
import { isLogin } from '@/grocery/base/core/buyer'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { parseWhole } from '@/platform/json/readers'
import { preferences } from '@/platform/storage/preferences'
import { ProfileConfigEntity } from './profile-config-entity'

/** What the profile shows. It is kept, so that the page stands there at once the next time. */
export async function getProfile() {
  const answer = await groceryClient.get('/profile', {
    query: {
      api_version: 'v3.5',
      region_id: parseWhole(session.grelbyStation.state?.regionId ?? '') ?? 1,
    },
    as: ProfileConfigEntity,
  })
  // Who has signed out meanwhile leaves nothing behind.
  if (answer.ok && isLogin()) preferences.set(key, ProfileConfigEntity.write(answer.value))
  return answer
}

/** The profile of last time. */
export const getProfileLocal = (): ProfileConfigEntity | undefined =>
  preferences.has(key) ? ProfileConfigEntity.read(preferences.json(key)) : undefined

/** After a logout. */
export const forgetProfile = (): void => preferences.remove(key)

const key = 'user_profile'
