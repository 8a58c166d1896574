import { or, strict } from '@/platform/json/fields'
import type { Field } from '@/platform/json/record'

/** The colours of a gradient; one alone is sent for a plain surface and comes twice. */
export function colors(key: string): Field<readonly string[]> {
  const field = or(strict.list(strict.text()), [])
  return {
    key,
    read(value) {
      const sent = field.read(value)
      return sent.length === 1 ? [...sent, ...sent] : sent
    },
    write: field.write,
  }
}
