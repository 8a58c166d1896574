/** A day, with or without a time, as it is read in its own zone. */
export interface DateParts {
  readonly year: number
  /** 1 to 12 */
  readonly month: number
  readonly day: number
  readonly hour?: number
  readonly minute?: number
  readonly second?: number
}

/**
 * Writes a date in a pattern of yyyy, MM, dd, HH, mm and ss, single letters for numbers without leading zeros; hh counts
 * hours from 1 to 12. Words stand in quotes: "HH:mm 'ngày' dd/MM/yyyy". A date that is none gives an empty text.
 */
export function writeDate(date: DateParts, pattern: string): string {
  if (Number.isNaN(date.year)) return ''
  return piecesOf(pattern)
    .map((piece) => {
      if (typeof piece === 'string') return piece
      const number = date[piece.part] ?? 0
      return String(piece.isHalfDay ? number % 12 || 12 : number).padStart(piece.width, '0')
    })
    .join('')
}

/** Reads what `writeDate` writes, and forgives missing zeros and blanks. A year has four digits. */
export function readDate(text: string, pattern: string): Required<DateParts> | undefined {
  const pieces = piecesOf(pattern)
  const source = pieces.map((piece) => {
    if (typeof piece !== 'string') return piece.part === 'year' ? '(\\d{4})' : '(\\d{1,2})'
    return piece.trim() === '' ? '\\s+' : `\\s*${piece.replace(/\W/g, '\\$&')}\\s*`
  })
  const numbers = new RegExp(`^\\s*${source.join('')}\\s*$`).exec(text)?.slice(1)
  if (!numbers) return undefined

  const date = { year: 1970, month: 1, day: 1, hour: 0, minute: 0, second: 0 }
  for (const piece of pieces) if (typeof piece !== 'string') date[piece.part] = Number(numbers.shift())
  return isRealDate(date) ? date : undefined
}

/** Refuses 31 February and the 0000-00-00 that databases send for no date. 24:00 is the end of a day. */
export function isRealDate({ year, month, day, hour = 0, minute = 0, second = 0 }: DateParts): boolean {
  return (
    month >= 1 &&
    month <= 12 &&
    day >= 1 &&
    day <= daysIn(year, month) &&
    hour <= 24 &&
    minute < 60 &&
    second < 60
  )
}

export function daysIn(year: number, month: number): number {
  return new Date(Date.UTC(year, month, 0)).getUTCDate()
}

type Piece = string | { part: keyof DateParts; width: number; isHalfDay: boolean }

const PARTS: { [letter: string]: keyof DateParts | undefined } = {
  y: 'year',
  M: 'month',
  d: 'day',
  H: 'hour',
  h: 'hour',
  m: 'minute',
  s: 'second',
}

const known = new Map<string, Piece[]>()

function piecesOf(pattern: string): Piece[] {
  let pieces = known.get(pattern)
  if (!pieces) {
    pieces = [...pattern.matchAll(/'([^']*)'|(\w)\2*|./g)].map(([run, quoted, letter = '']) => {
      const part = PARTS[letter]
      if (import.meta.env.DEV && !part && /[a-z]/i.test(letter))
        throw new RangeError(`"${run}" isn't known in the date pattern "${pattern}"`)
      return part ? { part, width: run.length, isHalfDay: letter === 'h' } : (quoted ?? run)
    })
    known.set(pattern, pieces)
  }
  return pieces
}
