import { session } from '@/common/session/session'
import { actionGetUserInfo } from '@/grocery/base/core/grocery-channel'
import { Cubit } from '@/platform/state/cubit'
import { getProfile, getProfileLocal } from './profile-api'
import type { ProfileConfigEntity } from './profile-config-entity'

export interface ProfileState {
  /** Until it is there, the page shows that it is loading. */
  readonly config?: ProfileConfigEntity
  readonly userName: string
  readonly avatar: string
  /** The host misses the date of birth. */
  readonly shouldUpdateDob: boolean
}

/** The buyer as the host knows them, and what the server tells: first that of last time. */
export class ProfileBloc extends Cubit<ProfileState> {
  constructor() {
    const { fullName = '', avatarUrl = '' } = session.user.state ?? {}
    const config = getProfileLocal()
    super({
      ...(config && { config }),
      userName: fullName,
      avatar: secure(avatarUrl),
      shouldUpdateDob: false,
    })
  }

  /** A failure leaves what is shown. */
  async fetchConfig(): Promise<void> {
    const answer = await getProfile()
    if (answer.ok) this.emit({ ...this.state, config: answer.value })
  }

  /** The buyer changes name and picture in the host's own screens. */
  async updateUserInfo(): Promise<void> {
    const user = await actionGetUserInfo()
    if (this.isDisposed) return
    if (user) session.user.update(user)
    this.emit({
      ...this.state,
      userName: user?.fullName ?? '',
      avatar: secure(user?.avatarUrl ?? '') || this.state.avatar,
      shouldUpdateDob: user?.shouldUpdateDob ?? true,
    })
  }

  /** The buyer has told the date of birth. */
  hideBirthdaySuggestion(): void {
    this.emit({ ...this.state, shouldUpdateDob: false })
  }

  /** The buyer signs out: nothing of theirs is shown any more, whatever still arrives. */
  clear(): void {
    this.emit({ userName: '', avatar: '', shouldUpdateDob: false })
    this.dispose()
  }
}

const secure = (address: string) => address.replace(/^http:/, 'https:')
