import { capitalize } from '@/platform/format/text'

/** Each word begins with a capital; the spaces between them stay. */
export function convertToTitleCase(text: string): string {
  return text
    .split(' ')
    .map((word) => capitalize(word.trim()))
    .join(' ')
}
