/*
 * Shows films as a row that scrolls sideways in a titled card; a tap on one opens the film's page.
 * While `films` is undefined, three shimmering places as wide as a film stand in the row, whose
 * height is fixed, so nothing below moves when the answer comes. An empty list is not the same as
 * undefined: it leaves the row empty.
 */
import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import type { Film } from '../film'
import { durationAndRelease } from '../views/film-facts'
import { FilmRating } from '../views/film-rating'
import { AgeRating } from '../views/film-title'
import { Poster } from '../views/poster'
import { SeeAll, useFilmPage } from './film-links'

interface FilmStripProps {
  title: string
  /** Nothing until they have loaded. */
  films: readonly Film[] | undefined
  /** Where all of them are listed. */
  tab: 'showing' | 'upcoming'
  /**
   * Takes the place of the default margin and isn't added to it: a caller that passes a class must
   * bring its own margin.
   */
  className?: string
}

/** Films side by side. */
export const FilmStrip = ({ title, films, tab, className = 'm-12' }: FilmStripProps) => (
  <BaseCardWithTitle title={title} className={className} trailing={<SeeAll tab={tab} />}>
    <ScrollStrip label={title} hasThumb={false} className="flex h-356 gap-16 px-12 pb-12">
      {films
        ? films.map((film) => (
            <li key={film.id} className="w-200 shrink-0">
              <FilmCard film={film} />
            </li>
          ))
        : [0, 1, 2].map((place) => (
            <li key={place} className="w-200 shrink-0">
              <ShimmerContainer className="size-full rounded-6" />
            </li>
          ))}
    </ScrollStrip>
  </BaseCardWithTitle>
)

/**
 * A component of its own because it calls a hook, which mustn't be called in the callback of a
 * `map` whose length changes.
 */
function FilmCard({ film }: { film: Film }) {
  const open = useFilmPage()
  return (
    <BouncingButton
      scaleFactor={0.98}
      onPressed={() => open(film)}
      className="flex size-full flex-col gap-4 text-left"
    >
      <Poster url={film.poster} className="mb-8 min-h-0 w-full grow rounded-6" />
      <span className="flex w-full items-center gap-6">
        <span className="truncate font-medium text-14 text-utility-ink">{film.title}</span>
        <AgeRating age={film.age} />
      </span>
      <FilmRating rating={film.imdbRating} />
      <span className="text-12 text-utility-muted">{durationAndRelease(film)}</span>
    </BouncingButton>
  )
}
