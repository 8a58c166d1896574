/** "Đặng Thị Ánh" gives "Dang Thi Anh". */
export function removeAccents(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/đ/g, 'd')
    .replace(/Đ/g, 'D')
    .normalize()
}

/** The form in which texts are searched: trimmed, in small letters and without marks. */
export function normalizeString(text: string): string {
  return removeAccents(text.trim().toLowerCase())
}

/** Whether the candidate has every letter of the query, in any order: "bac" matches "cab", "aa" doesn't match "ab". */
export function matchText(candidate: string, query: string): boolean {
  const letters = candidate.toLowerCase()
  const used = new Set<number>()
  return [...query.toLowerCase().replace(/\s+/g, '')].every((letter) => {
    const free = getIndexesOfChar(letters, letter).find((index) => !used.has(index))
    if (free === undefined) return false
    used.add(free)
    return true
  })
}

export function getIndexesOfChar(text: string, char: string): number[] {
  const indexes = []
  for (let at = text.indexOf(char); at >= 0; at = text.indexOf(char, at + 1)) indexes.push(at)
  return indexes
}
