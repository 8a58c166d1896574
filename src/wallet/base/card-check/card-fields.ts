import { textFromBase64 } from '@/platform/format/base64'
import { strict } from '@/platform/json/fields'
import type { Field } from '@/platform/json/record'

/** A page that comes as HTML or as Base64 of that; empty when it can't be read. */
export function readPage(page = ''): string {
  if (page.includes('<')) return page
  try {
    return textFromBase64(page)
  } catch {
    return ''
  }
}

/** A page that comes as Base64; an absent one is empty. */
export function packedPage(key: string): Field<string> {
  const { read } = strict.text(key)
  return { key, read: (value) => textFromBase64(read(value) ?? ''), write: (page) => page }
}
