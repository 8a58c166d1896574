import { groupDigits } from '@/platform/format/money'
import { removeAccents } from '@/platform/format/search-text'

/** What may be typed into a field, and how it is written. */
export type FieldKind = 'text' | 'digits' | 'money' | 'card' | 'atmCard' | 'name'

interface Kind {
  /** What the value keeps of a text. */
  keep: (text: string) => string
  /** How a value is shown. */
  write: (value: string) => string
  inputMode?: 'numeric'
}

const asTyped = (text: string) => text
const digitsOf = (text: string) => text.replace(/\D/g, '')
const inGroups = (separator: string) => (digits: string) => digits.match(/.{1,4}/g)?.join(separator) ?? ''

export const kinds: Record<FieldKind, Kind> = {
  text: { keep: asTyped, write: asTyped },
  digits: { keep: digitsOf, write: asTyped, inputMode: 'numeric' },
  money: {
    keep: (text) => digitsOf(text).replace(/^0+(?=\d)/, ''),
    write: groupDigits,
    inputMode: 'numeric',
  },
  card: { keep: digitsOf, write: inGroups(' - '), inputMode: 'numeric' },
  atmCard: { keep: digitsOf, write: inGroups('  '), inputMode: 'numeric' },
  /** As cards and banks write it. */
  name: { keep: (text) => removeAccents(text.toUpperCase()), write: asTyped },
}
