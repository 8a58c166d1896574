/*
 * Draws two tabs of films over two separate `Fetched` blocs, which the page itself owns. A tab's
 * label and its list read the same bloc, so the count in the label comes with the list's answer
 * and needs no request of its own. Loading starts in an effect of each `FilmList`, not in the
 * page. The tab bar and the view below it share one controller and must hold their tabs in the
 * same order.
 */
import { type ReactNode, useEffect } from 'react'
import { AppBar, redGradient } from '@/common/ui/frame/app-bar'
import { TabBar } from '@/common/ui/frame/tab-bar'
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { CustomDecorateTabIndicator } from '@/common/ui/frame/tab-indicators'
import { useTabs } from '@/common/ui/frame/use-tabs'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { NetworkAware } from '@/platform/device/network-aware'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { FetchedView } from '../../base/fetched-view'
import { fetchFilms } from '../cinema-api'
import { type Film, isShowing } from '../film'
import { durationAndRelease } from '../views/film-facts'
import { FilmRating } from '../views/film-rating'
import { AgeRating } from '../views/film-title'
import { Poster } from '../views/poster'
import { BookButton, bookFilm } from './book-film'
import { useFilmPage } from './film-links'
import { NoShowings } from './no-showings'

/** All films: those on show, and those to come. */
export default function FilmsPage({ tab }: { tab: 'showing' | 'upcoming' }) {
  // Made here and not in the lists, since the labels need the same blocs. The inner function only
  // tells how to fetch.
  const showing = useOwnBloc(() => new Fetched(() => fetchFilms('showing')))
  const upcoming = useOwnBloc(() => new Fetched(() => fetchFilms('upcoming')))
  // The index follows the order of both arrays below: 0 for the films on show, 1 for those to
  // come. `tab` only decides where the page starts.
  const tabs = useTabs(2, tab === 'showing' ? 0 : 1)
  return (
    <div className="relative flex size-full flex-col bg-[#f2f2f2]">
      <AppBar title="Danh sách phim" centerTitle={false} />
      <div style={{ background: redGradient }}>
        <TabBar
          controller={tabs}
          tabClassName="px-16 text-14 text-white aria-selected:font-bold"
          indicator={<CustomDecorateTabIndicator color="#f8e71c" widthRatio={0.3} height={2} />}
        >
          {[
            <Label key="showing" title="Phim đang chiếu" films={showing} />,
            <Label key="upcoming" title="Phim sắp chiếu" films={upcoming} />,
          ]}
        </TabBar>
      </div>
      <div className="min-h-0 grow">
        <TabBarViewClone controller={tabs}>
          {[
            <FilmList key="showing" films={showing} loading={<WideSkeleton />} className="grid-cols-1">
              {(film) => <WideCard film={film} />}
            </FilmList>,
            <FilmList key="upcoming" films={upcoming} loading={<TallSkeleton />} className="grid-cols-2">
              {(film) => <TallCard film={film} />}
            </FilmList>,
          ]}
        </TabBarViewClone>
      </div>
      <NetworkAware />
    </div>
  )
}

type Films = Fetched<readonly Film[]>

function Label({ title, films }: { title: string; films: Films }) {
  const { answer } = useBloc(films)
  // The count needs a good answer: with 12 films the label reads "Phim đang chiếu (12)", with an
  // empty list it ends in "(0)". While loading, and after a failure, the bare title stands.
  return answer?.ok ? `${title} (${answer.value.length})` : title
}

interface FilmListProps {
  films: Films
  /**
   * Only the cells: the list puts them into the same grid as the films, with the same columns.
   */
  loading: ReactNode
  className?: string
  /**
   * Draws what is inside one item; the list adds the `li` and its key.
   */
  children: (film: Film) => ReactNode
}

/** Asks for its films when its tab is first seen. */
function FilmList({ films, loading, className = '', children }: FilmListProps) {
  // `void` makes the effect return undefined, as React would take any other returned value for a
  // cleanup function. It depends on the bloc alone, so drawing the list again doesn't load it
  // again.
  useEffect(() => void films.load(), [films])
  return (
    <Scroller>
      <FetchedView from={films} loading={<div className={`${grid} ${className}`}>{loading}</div>}>
        {(found) =>
          found.length > 0 ? (
            <ul className={`${grid} ${className}`}>
              {found.map((film) => (
                <li key={film.id}>{children(film)}</li>
              ))}
            </ul>
          ) : (
            <div className="pt-12">
              <NoShowings>Chưa có phim nào</NoShowings>
            </div>
          )
        }
      </FetchedView>
    </Scroller>
  )
}

const grid = 'grid gap-12 p-12'
/**
 * Shared by the cards and their skeletons, so that both have the same padding and outline.
 */
const card = 'rounded-4 bg-white p-12 shadow-[0_4px_4px_#0000001f]'

function WideCard({ film }: { film: Film }) {
  const open = useFilmPage()
  // The booking button lies over the card's large button and not inside it: nested buttons aren't
  // valid HTML, and a tap on the inner one would also reach the outer one and open the film's
  // page. `pr-124` keeps the text clear of it, and is left out where there is nothing to book.
  // Without a banner the picture gets a fixed height of 175 in place of its 15/8 shape.
  return (
    <div className={`relative ${card}`}>
      <BouncingButton onPressed={() => open(film)} className="block w-full text-left">
        <Poster url={film.banner} className={`w-full rounded-6 ${film.banner ? 'aspect-15/8' : 'h-175'}`} />
        <span className={`mt-12 flex flex-col gap-6 ${isShowing(film) ? 'pr-124' : ''}`}>
          <NameAndAge film={film} />
          {isShowing(film) && <FilmRating rating={film.rating} />}
          <span className="text-12 text-utility-muted">{durationAndRelease(film)}</span>
        </span>
      </BouncingButton>
      {isShowing(film) && (
        <div className="absolute right-12 bottom-20">
          <BookButton onTap={() => bookFilm(film)} />
        </div>
      )}
    </div>
  )
}

function TallCard({ film }: { film: Film }) {
  const open = useFilmPage()
  // The whole card is one button, as nothing can be booked from here. It shows `imdbRating`, where
  // the wide card shows `rating`.
  return (
    <BouncingButton
      onPressed={() => open(film)}
      className={`flex size-full flex-col gap-6 text-left ${card}`}
    >
      <Poster url={film.poster} className="mb-6 aspect-187/271 w-full rounded-6" />
      <NameAndAge film={film} />
      <FilmRating rating={film.imdbRating} />
      <span className="text-12 text-utility-muted">{durationAndRelease(film)}</span>
    </BouncingButton>
  )
}

/**
 * A long title is cut short with dots, which leaves room for the age beside it.
 */
const NameAndAge = ({ film }: { film: Film }) => (
  <span className="flex w-full items-center gap-6">
    <span className="truncate font-medium text-14 text-utility-ink">{film.title}</span>
    <AgeRating age={film.age} />
  </span>
)

/**
 * Its grey picture is 175 high, as is that of a wide card without a banner.
 */
const WideSkeleton = () =>
  [0, 1, 2].map((place) => (
    <div key={place} className={card}>
      <ShimmerContainer className="h-175 rounded-6" />
      <div className="mt-12 flex items-center justify-between">
        <div className="flex flex-col gap-8">
          <ShimmerContainer className="h-8 w-150" />
          <ShimmerContainer className="h-8 w-50" />
        </div>
        <ShimmerContainer className="h-40 w-100 rounded-20" />
      </div>
    </div>
  ))

/**
 * Four cells fill two rows of the two columns. The picture has the 187/271 shape of the tall
 * card's poster, so it doesn't jump when the films come.
 */
const TallSkeleton = () =>
  [0, 1, 2, 3].map((place) => (
    <div key={place} className={card}>
      <ShimmerContainer className="aspect-187/271 rounded-6" />
      <ShimmerContainer className="mt-12 h-8" />
      <ShimmerContainer className="mt-12 h-8 w-50" />
    </div>
  ))
