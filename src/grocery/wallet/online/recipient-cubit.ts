import { isRefusal } from '@/grocery/base/core/lost-answer'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { type AccountInfo, getListZorvoInfoByPhone, topupFailureText } from './online-api'

interface RecipientState {
  readonly phone: string
  readonly isLoading: boolean
  readonly accounts: readonly AccountInfo[]
  readonly selected?: AccountInfo | undefined
  /** Whether the buyer has kept this recipient already. */
  readonly isKept: boolean
  readonly error: string
  /** The look-up itself has failed. */
  readonly canRetry: boolean
}

const nobody = {
  isLoading: false,
  accounts: [],
  selected: undefined,
  isKept: true,
  error: '',
  canRetry: false,
}

/** Whose wallet is topped up: found as soon as the phone number is complete. */
export class RecipientCubit extends Cubit<RecipientState> {
  /** The newest one: whatever the buyer does ends those before it. */
  #lookUp = 0
  /** The server's code for a look-up that has failed. */
  readonly failed = new Signal<string>()

  constructor() {
    super({ phone: '', ...nobody })
  }

  async setPhone(phone: string): Promise<void> {
    const lookUp = ++this.#lookUp
    const isComplete = phone.length === phoneLength
    this.emit({ phone, ...nobody, isLoading: isComplete })
    if (!isComplete) return
    const answer = await getListZorvoInfoByPhone(phone)
    if (lookUp !== this.#lookUp) return
    if (!answer.ok) {
      const { failure } = answer
      this.emit({ phone, ...nobody, error: topupFailureText(failure), canRetry: !isRefusal(failure) })
      return this.failed.send((failure.kind === 'refused' && failure.envelope.status) || '500')
    }
    const { phoneBook, buyers, isPhoneBook } = answer.value
    const accounts = phoneBook.length > 0 ? phoneBook : buyers
    this.emit({ phone, ...nobody, accounts, selected: accounts[0], isKept: isPhoneBook })
  }

  /** Somebody whom the buyer has kept needs no look-up. */
  setKept(account: AccountInfo): void {
    this.#lookUp++
    this.emit({ ...nobody, phone: account.phone, accounts: [account], selected: account })
  }

  /** The one who was found is kept from now on. */
  keep(): void {
    this.emit({ ...this.state, isKept: true })
  }

  /** The buyer has taken somebody out of those kept. */
  forget({ userId }: AccountInfo): void {
    if (userId === this.state.selected?.userId) this.emit({ ...this.state, isKept: false })
  }

  select(selected: AccountInfo): void {
    this.emit({ ...this.state, selected })
  }

  /** The buyer leaves the field. */
  checkPhone(): void {
    const { phone } = this.state
    if (phone !== '' && phone.length < phoneLength)
      this.emit({ ...this.state, error: 'Số điện thoại không hợp lệ' })
  }
}

export const phoneLength = 10

/** A number as it is typed or pasted, in digits alone. */
export const phoneDigits = (text: string): string =>
  text.replace(/\+84/g, '0').replace(/\D/g, '').slice(0, phoneLength)
