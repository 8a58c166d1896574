import { textFromBase64 } from '@/platform/format/base64'
import { strict } from '@/platform/json/fields'
import type { Field } from '@/platform/json/record'

/** A page that comes as Base64; an absent one is empty. */
export function packedPage(key: string): Field<string> {
  const { read } = strict.text(key)
  return { key, read: (value) => textFromBase64(read(value) ?? ''), write: (page) => page }
}
