import type { Film } from '../film'

/** From which age on a film may be seen, as cinemas write it. */
export const ageCodes: ReadonlyMap<number | undefined, string> = new Map([
  [0, 'P'],
  [13, 'C13'],
  [16, 'C16'],
  [18, 'C18'],
])

export const AgeRating = ({ age, className = '' }: { age: number | undefined; className?: string }) => (
  <span
    className={`inline-block h-18 min-w-25 shrink-0 rounded-12 border border-primary px-4 text-center font-normal text-12 text-primary leading-16 ${className}`}
  >
    {ageCodes.get(age)}
  </span>
)

/** The title with the age behind its last word. */
export const FilmTitle = ({ film: { title, age } }: { film: Pick<Film, 'title' | 'age'> }) => (
  <>
    {title} <AgeRating age={age} />
  </>
)
