import type { Film } from '../film'
import { FilmRating } from './film-rating'
import { FilmTitle } from './film-title'
import { Poster } from './poster'

/** A film in short: a small poster, its title and its stars. */
export const FilmRow = ({ film }: { film: Film }) => (
  <div className="flex min-w-0 grow items-center gap-12 text-left">
    <Poster url={film.poster} className="h-46 w-35 shrink-0 rounded-4" />
    <div className="flex min-w-0 flex-col gap-4">
      <span className="font-bold text-14 text-utility-ink">
        <FilmTitle film={film} />
      </span>
      <FilmRating rating={film.imdbRating} />
    </div>
  </div>
)
