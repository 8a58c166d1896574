import { type Letter, type LetterCollection, piecesOf } from '../base/letters'

/** The board's rows, in the order in which they first occur; the answer may mix their letters. */
export function rowsOf({ letters }: LetterCollection): readonly (readonly Letter[])[] {
  const rows = new Map<number, Letter[]>()
  for (const letter of letters) rows.set(letter.row, [...(rows.get(letter.row) ?? []), letter])
  return [...rows.values()]
}

/** Whether the letters can be exchanged. */
export const isComplete = (collection: LetterCollection): boolean =>
  collection.letters.length > 0 &&
  collection.letters.every((letter) => piecesOf(collection, letter).length > 0)

/** The letters of which the buyer has pieces. One that stands in the sentence twice has the same pieces. */
export const heldLetters = (collection: LetterCollection): readonly Letter[] =>
  collection.letters.filter(
    (letter, place, letters) =>
      piecesOf(collection, letter).length > 0 && letters.findIndex(({ id }) => id === letter.id) === place,
  )

/** The special numbers that the buyer has. */
export const numbersOf = (collection: LetterCollection): readonly Letter[] =>
  collection.specialGift ? piecesOf(collection, collection.specialGift) : []

/** Ten digits, or those with "+9" or "09" before them. */
export const isReceiver = (phone: string): boolean => /^(?:[+0]9)?[0-9]{10}$/.test(phone)
