import { Cubit } from '@/platform/state/cubit'
import type { AccountInfo } from '../online-api'
import { getListStationPhoneBook, removeStationPhoneBook } from './phone-book-api'

interface PhoneBookState {
  readonly status: 'loading' | 'loaded' | 'failed'
  readonly contacts: readonly AccountInfo[]
}

export class PhoneBookCubit extends Cubit<PhoneBookState> {
  constructor() {
    super({ status: 'loading', contacts: [] })
  }

  async load(): Promise<void> {
    this.emit({ status: 'loading', contacts: [] })
    const answer = await getListStationPhoneBook()
    this.emit(answer.ok ? { status: 'loaded', contacts: answer.value } : { status: 'failed', contacts: [] })
  }

  /** Says whether the server has taken the contact out. */
  async remove(contact: AccountInfo): Promise<boolean> {
    const isRemoved = await removeStationPhoneBook(contact.phone)
    const contacts = this.state.contacts.filter((other) => other !== contact)
    if (isRemoved) this.emit({ ...this.state, contacts })
    return isRemoved
  }
}
