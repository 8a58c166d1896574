import { wheelPictures } from '@/grocery/base/resources/wheel-pictures'
import { fail, ok, type Result } from '@/platform/result/result'
import { preferences } from '@/platform/storage/preferences'
import { getMainPageInfo } from './lucky-wheel-api'
import type { LuckyWheelEntity } from './lucky-wheel-entity'

export interface LoadingFailure {
  /** What the server wants the buyer to read, if anything. */
  message: string
  /** The game, where only its pictures are missing: the phone may have no place for them. */
  wheel?: LuckyWheelEntity
}

/** The game and the pictures that it is drawn with. */
export async function loadLuckyWheel(): Promise<Result<LuckyWheelEntity, LoadingFailure>> {
  const answer = await getMainPageInfo()
  if (!answer.ok) return fail({ message: '' })
  const { resourcesImageUrl, errMsg } = answer.value
  const isNew = preferences.text(packKey) !== resourcesImageUrl
  const pack = await wheelPictures.check(resourcesImageUrl, { isForceUpdate: isNew })
  if (!pack.ok) return fail({ message: errMsg, wheel: answer.value })
  // Only now: a pack that couldn't be loaded has to be asked for again.
  preferences.set(packKey, resourcesImageUrl)
  return ok(answer.value)
}

const packKey = 'og_kMainLuckyWheelResourcesUrl'
