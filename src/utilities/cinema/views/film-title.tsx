import type { Film } from '../film'

/** From which age on a film may be seen, as cinemas write it. */
export const ageCodes: ReadonlyMap<number | undefined, string> = new Map([
  [0, 'P'],
  [13, 'C13'],
  [16, 'C16'],
  [18, 'C18'],
])

/** Nothing for an age that cinemas don't write. */
export function AgeRating({ age }: { age: number | undefined }) {
  const code = ageCodes.get(age)
  return (
    code && (
      <span className="inline-block h-18 min-w-25 shrink-0 rounded-12 border border-primary px-4 text-center font-normal text-12 text-primary leading-16">
        {code}
      </span>
    )
  )
}

/** The title with the age behind its last word. */
export const FilmTitle = ({ film: { title, age } }: { film: Pick<Film, 'title' | 'age'> }) => (
  <>
    {title} <AgeRating age={age} />
  </>
)
