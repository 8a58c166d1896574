import { list, maybe, or, real, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Showing } from './showing'

export const Actor = record({ name: maybe.text('artistName'), picture: maybe.text('avatar') })
export type Actor = Of<typeof Actor>

export const Film = record({
  id: maybe.text('filmId'),
  /** What buyers read. */
  title: text('filmNameVn'),
  /** What orders and events call it. */
  name: maybe.text('filmName'),
  slug: maybe.text(),
  poster: maybe.text('filmPoster'),
  /** Wide, for lists. */
  banner: maybe.text('filmBanner'),
  /** How old one must be: 0, 13, 16 or 18. */
  age: maybe.int('filmAge'),
  /** In minutes. */
  duration: maybe.int('filmDuration'),
  releasedAt: maybe.text('publishDate'),
  status: maybe.int('statusId'),
  director: maybe.text('filmDirector'),
  country: maybe.text('filmCountry'),
  genres: maybe.text('filmCategory'),
  language: maybe.text('filmLanguage'),
  formats: maybe.text('filmVersion'),
  description: maybe.text('filmDescription'),
  /** The trailer's id at the video site. */
  trailerId: maybe.text('mediaId'),
  /** Both out of 10. */
  imdbRating: real('imdbPoint'),
  rating: real('avgPoint'),
  actors: list(Actor, 'filmActors'),
  /** In the programme of a cinema. */
  showings: or(strict.rows(Showing, 'schedules'), []),
})
export type Film = Of<typeof Film>

/** What the service calls films on show and those to come. */
export const filmStatus = { showing: 2, upcoming: 1, all: 3 } as const

export const isShowing = ({ status }: Film) => status === filmStatus.showing
