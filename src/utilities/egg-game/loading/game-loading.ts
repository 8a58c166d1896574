import { goodsFailureText } from '@/common/services/goods-client'
import { Cubit } from '@/platform/state/cubit'
import { preferences } from '@/platform/storage/preferences'
import { fetchGamePack } from '../game-api'
import { beginWithSounds, eggPack } from '../game-files'
import { trackLoading } from '../track-game'

interface LoadingState {
  /** The share of the pack that has come. */
  progress: number
  isReady: boolean
  /** What the buyer reads. */
  failure?: string
}

/** Brings the game's pictures and sounds to the device before it is shown. */
export class GameLoading extends Cubit<LoadingState> {
  constructor() {
    super({ progress: 0, isReady: false })
  }

  async load(): Promise<void> {
    trackLoading()
    this.update({ progress: 0, isReady: false })
    const failure = await this.#fetch()
    this.update(
      failure === undefined ? { progress: 1, isReady: true } : { progress: 0, isReady: false, failure },
    )
  }

  /** With the module's own drawings: the phone may have no place for the pack. */
  playWithoutPack(): void {
    this.update({ progress: 0, isReady: true })
  }

  async #fetch(): Promise<string | undefined> {
    const answer = await fetchGamePack()
    if (!answer.ok) return goodsFailureText(answer.failure)
    const { url, version } = answer.value
    if (!url || !version) return 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!'
    beginWithSounds()
    const check = await eggPack.check(url, {
      version,
      onProgress: (progress) => this.update({ progress, isReady: false }),
    })
    if (!check.ok) return check.failure
    preferences.set('will_download_egg_beater_v1', false)
    return undefined
  }
}
