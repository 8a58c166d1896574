import { channel } from '@/platform/host/host'
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { Cubit } from '@/platform/state/cubit'
import type { WalletFailure } from '../../base/client/open-answer'
import { checkPhones } from '../transfer-api'
import { type Contact, canHaveWallet, inOrder, plainPhone } from './contact'
import { readSavedContacts, saveContacts } from './saved-contacts'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** The phone's book; pictures are Base64. It needs the permission for contacts. */
    '/channel/tirsel.plugin device:getAllContacts'():
      | { name?: string; phone?: string; profileImage?: string }[]
      | null
  }
}

interface ContactBookState {
  isLoading: boolean
  contacts: readonly Contact[]
}

/** The phone's contacts, and which of them have a wallet. The answers are kept, as asking for all takes a while. */
export class ContactBook extends Cubit<ContactBookState> {
  /** Counts the loads: what an earlier one still brings is dropped. */
  #load = 0

  constructor() {
    super({ isLoading: false, contacts: [] })
  }

  /** Takes the contacts that were kept, or with `isNew` those in the phone. Answers why some couldn't be checked. */
  async load({ isNew = false } = {}): Promise<WalletFailure | undefined> {
    const load = ++this.#load
    this.emit({ ...this.state, isLoading: true })
    const saved = isNew ? [] : await readSavedContacts()
    const contacts = saved.length > 0 ? saved : await readPhoneBook()
    if (load !== this.#load) return undefined
    this.emit({ isLoading: true, contacts: inOrder(contacts) })
    const failure = await this.#check(load)
    if (load === this.#load) this.emit({ ...this.state, isLoading: false })
    return failure
  }

  /** Who couldn't be checked stays in the list, and is asked for again next time. */
  async #check(load: number): Promise<WalletFailure | undefined> {
    const phones = new Set(
      this.state.contacts
        .filter(({ phone, hasWallet }) => hasWallet === undefined && canHaveWallet(phone))
        .map(({ phone }) => plainPhone(phone)),
    )
    const answers = batchesOf([...phones], 500).map(async (batch) => {
      const answer = await checkPhones(batch)
      if (!answer.ok) return answer.failure
      if (load === this.#load)
        this.#mark(new Map(answer.value.map(({ mobile = '', isExists }) => [plainPhone(mobile), isExists])))
      return undefined
    })
    const failures = await Promise.all(answers)
    if (load === this.#load) await saveContacts(this.state.contacts)
    return failures.find(Boolean)
  }

  #mark(found: ReadonlyMap<string, boolean | undefined>): void {
    const contacts = this.state.contacts.map((contact) => {
      const phone = plainPhone(contact.phone)
      return found.has(phone) ? { ...contact, hasWallet: found.get(phone) ?? false } : contact
    })
    this.emit({ ...this.state, contacts: inOrder(contacts) })
  }
}

const plugin = channel('/channel/tirsel.plugin')

async function readPhoneBook(): Promise<readonly Contact[]> {
  const answer = await plugin.call('device:getAllContacts')
  const entries = answer.ok && Array.isArray(answer.value) ? answer.value.filter(isJsonObject) : []
  const contacts = entries
    .filter(({ name, phone }) => name !== undefined && phone !== undefined)
    .map(({ name, phone, profileImage }) => ({
      name: readText(name),
      phone: readText(phone),
      ...(profileImage ? { picture: readText(profileImage) } : {}),
    }))
  // Phones list a contact once for each account that it comes from.
  return [
    ...new Map(
      contacts.map((contact) => [`${contact.name}\n${plainPhone(contact.phone)}`, contact]),
    ).values(),
  ]
}

function batchesOf<T>(items: readonly T[], size: number): readonly (readonly T[])[] {
  return Array.from({ length: Math.ceil(items.length / size) }, (_, index) =>
    items.slice(index * size, (index + 1) * size),
  )
}
