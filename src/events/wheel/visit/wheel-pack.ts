import { fail, type Result } from '@/platform/result/result'
import { preferences } from '@/platform/storage/preferences'
import { wheelPacks } from '../base/wheel-files'
import type { WheelKind } from '../base/wheel-kind'
import { fetchWheelSettings, type WheelSettings } from '../base/wheel-settings'

/** Whether a visit can begin without a download: the device has a pack, and nobody has heard of a newer one. */
export async function hasPack(wheel: WheelKind): Promise<boolean> {
  playedWithout.delete(wheel)
  if (preferences.flag(isOutdated[wheel], true)) return false
  // The browser may have thrown it away.
  return (await wheelPacks[wheel].open()).contents.size > 0
}

/**
 * Brings the wheel's present pack to the device, if it isn't there. It goes on when the buyer leaves meanwhile: the next
 * visit has it. Fails with what they read.
 */
export async function loadPack(
  wheel: WheelKind,
  onProgress: (share: number) => void,
): Promise<Result<void, string>> {
  const settings = await fetchWheelSettings(wheel)
  if (!settings.ok) return fail('Có lỗi từ hệ thống. Vui lòng thử lại!')
  const { link, version } = settings.value
  const answer = await wheelPacks[wheel].check(link, { version, onProgress })
  if (answer.ok) preferences.set(isOutdated[wheel], false)
  return answer
}

/** Asks for the present version. When the device has another, the next visit begins with the new pack. */
export async function checkVersion(
  wheel: WheelKind,
): Promise<{ settings: WheelSettings; isNew: boolean } | undefined> {
  const answer = await fetchWheelSettings(wheel)
  if (!answer.ok) return undefined
  const { version } = answer.value
  const isNew = version !== undefined && wheelPacks[wheel].isNew(version)
  preferences.set(isOutdated[wheel], isNew)
  return { settings: answer.value, isNew: isNew && !playedWithout.has(wheel) }
}

/** Lets the buyer play with the module's own pictures: their phone may have no place for a pack. The next visit asks anew. */
export const playWithoutPack = (wheel: WheelKind): void => void playedWithout.add(wheel)

const playedWithout = new Set<WheelKind>()

const isOutdated: Record<WheelKind, string> = {
  sale: 'will_download_lucky_wheel',
  missions: 'will_download_lucky_wheel_v2',
}
