import { session } from '@/common/session/session'
import { takeOverUser } from '@/grocery/base/core/buyer'
import { Cubit } from '@/platform/state/cubit'
import { getProfile, getProfileLocal } from './profile-api'
import type { ProfileConfig } from './profile-config'

export interface ProfileState {
  /** Until it is there, the page shows that it is loading. */
  readonly config?: ProfileConfig
  /** There was no answer, and nothing is known from last time. */
  readonly hasFailed?: boolean
  readonly userName: string
  readonly avatar: string
  /** The host misses the date of birth. */
  readonly shouldUpdateDob: boolean
}

/** The buyer as the host knows them, and what the server tells: first that of last time. */
export class ProfileBloc extends Cubit<ProfileState> {
  #fetching: Promise<void> | undefined
  #isFresh = false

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
  fetchConfig(): Promise<void> {
    this.emit({ ...this.state, hasFailed: false })
    this.#fetching = getProfile().then((answer) => {
      this.#isFresh ||= answer.ok
      const { config } = this.state
      this.emit({ ...this.state, ...(answer.ok ? { config: answer.value } : { hasFailed: !config }) })
    })
    return this.#fetching
  }

  /** What the e-wallet needs for an item of the menu, which the menu of last time lacks; nothing without the server. */
  async fetchPayload(type: string): Promise<string | undefined> {
    if (!this.#isFresh) await this.#fetching
    if (!this.#isFresh) await this.fetchConfig()
    if (!this.#isFresh) return undefined
    const items = this.state.config?.menu.flatMap((group) => group.items) ?? []
    return items.find((item) => item.type === type)?.payload
  }

  /** The buyer changes name and picture in the host's own screens. */
  async updateUserInfo(): Promise<void> {
    await takeOverUser()
    if (this.isDisposed) return
    const user = session.user.state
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
