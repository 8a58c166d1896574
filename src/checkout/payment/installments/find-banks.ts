import { normalizeString } from '@/platform/format/search-text'

/** The entries whose names come closest to holding a text: marks don't count, and typing errors are forgiven. */
export function findByName<T extends { name: string }>(entries: readonly T[], text: string): readonly T[] {
  const wanted = normalizeString(text)
  if (wanted === '') return entries
  const errors = new Map(entries.map((entry) => [entry, errorsIn(normalizeString(entry.name), wanted)]))
  const least = Math.min(...errors.values())
  return entries.filter((entry) => errors.get(entry) === least && least / wanted.length < 0.4)
}

/** How many letters have to be changed, put in or left out until a name holds the text somewhere. */
function errorsIn(name: string, wanted: string): number {
  // For each place in the name: the errors when the letters of the text so far end there.
  let row = new Array<number>(name.length + 1).fill(0)
  for (const [index, letter] of [...wanted].entries()) {
    const next = [index + 1]
    for (let place = 1; place <= name.length; place++) {
      const changed = (row[place - 1] ?? 0) + (name[place - 1] === letter ? 0 : 1)
      next.push(Math.min(changed, (row[place] ?? 0) + 1, (next[place - 1] ?? 0) + 1))
    }
    row = next
  }
  return Math.min(...row)
}
