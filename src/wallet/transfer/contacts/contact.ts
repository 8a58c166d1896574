import { normalizeString } from '@/platform/format/search-text'

/** Somebody in the phone's own book. */
export interface Contact {
  name: string
  /** As it stands in the book, with blanks and all. */
  phone: string
  /** In Base64. */
  picture?: string
  /** Absent as long as the service hasn't told. */
  hasWallet?: boolean
}

/** The number without what people write between its digits. */
export const plainPhone = (phone: string): string => phone.replace(/[\s\-()]/g, '')

/** Numbers of another form can't have a wallet, and aren't asked for. */
export const canHaveWallet = (phone: string): boolean => {
  const plain = plainPhone(phone)
  return plain.length === 10 && !plain.startsWith('+')
}

/** Who has a wallet comes first. */
export const inOrder = (contacts: readonly Contact[]): readonly Contact[] =>
  contacts.toSorted(
    (one, other) =>
      Number(other.hasWallet ?? false) - Number(one.hasWallet ?? false) ||
      alphabet.compare(one.name, other.name),
  )

const alphabet = new Intl.Collator('vi')

/** Whose number holds what was typed; where there is none, whose name does. */
export function searchContacts(contacts: readonly Contact[], typed: string): readonly Contact[] {
  const digits = plainPhone(typed)
  if (digits === '') return contacts
  const byPhone = contacts.filter(({ phone }) => plainPhone(phone).includes(digits))
  if (byPhone.length > 0) return byPhone
  const text = normalizeString(typed)
  return contacts.filter(({ name }) => normalizeString(name).includes(text))
}
