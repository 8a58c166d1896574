import { maybe, text } from '@/platform/json/fields'
import { parseReal } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { reminderFields } from '../../base/blocks/reminder'

const sides = ['left', 'top', 'width', 'height'] as const

/** A link with its place on the picture, in texts such as "12.5%". */
export const LinkArea = record({
  url: text(),
  style: maybe.one(record({ left: text(), top: text(), width: text(), height: text() })),
  ...reminderFields,
})
export type LinkArea = Of<typeof LinkArea>

/** Where each link lies. A single one takes the whole picture; of several, one that can't be placed ends the list. */
export function areasOf(links: readonly LinkArea[]) {
  const places = links.map(({ style }) => {
    if (links.length === 1) return { inset: 0 }
    const parts = sides.map((side) => [side, parseReal(style?.[side].replaceAll('%', '') ?? '')] as const)
    if (parts.some(([, part]) => part === undefined)) return undefined
    return Object.fromEntries(parts.map(([side, part]) => [side, `${part}%`]))
  })
  const end = places.indexOf(undefined)
  return links
    .slice(0, end < 0 ? links.length : end)
    .map((link, index) => ({ link, place: places[index] ?? {} }))
}
