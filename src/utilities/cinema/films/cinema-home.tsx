/*
 * Fetches the full list of films and builds the home tab from that single answer: films on show go
 * to a carousel, the others to a strip, with banners around them. The same answer serves the link
 * that led here, since its slug can be matched to a film only after the list has come. Within the
 * carousel card, the place that the carousel reports selects the film whose facts and booking
 * button stand below it.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { RedeemBanner } from '@/common/redeem/redeem-banner'
import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { obtainPathAfterTarget } from '@/platform/navigation/address'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { AdBanners } from '../../base/banners/ad-banners'
import { FetchedView } from '../../base/fetched-view'
import type { TabProps } from '../../base/frame/services'
import { openPage } from '../../base/utility-pages'
import { fetchFilms } from '../cinema-api'
import { type Film, isShowing } from '../film'
import { trackCinemaHome } from '../track-cinemas'
import { durationAndRelease } from '../views/film-facts'
import { FilmRating } from '../views/film-rating'
import { FilmTitle } from '../views/film-title'
import { BookButton, bookFilm } from './book-film'
import { SeeAll, useFilmPage } from './film-links'
import { FilmStrip } from './film-strip'
import { PosterCarousel } from './poster-carousel'

/** The films on show and those to come. A link that names a film opens it above. */
export function CinemaHome({ category, link: { href }, isCurrent }: TabProps) {
  // Asks for films of both kinds at once. The render function splits them with isShowing, so a
  // film lands either in the carousel or in the strip and not in both.
  const fetched = useOwnBloc(() => new Fetched(() => fetchFilms('all')))
  const navigator = useNavigator()
  const route = useRoute()

  // FetchedView hands the films to its render function, but the link is handled outside of it, so
  // the answer is read here as well. It stays undefined for a failed load, and then no link is
  // opened.
  const { answer } = useBloc(fetched)
  const films = answer?.ok ? answer.value : undefined
  useEffect(() => void fetched.load(), [fetched])

  // An effect event sees the latest href, films and isCurrent without making them dependencies. As
  // plain dependencies, a change in one of them would run the effect again and could open the film
  // a second time.
  const openLinked = useEffectEvent(() => {
    const slug = obtainPathAfterTarget(href, 've-xem-phim')
    // Where two films share a slug, the later one in the list wins. A link without a slug, or with
    // one that no film bears, leaves the buyer on this tab.
    const film = slug ? films?.findLast((one) => one.slug === slug) : undefined
    // The buyer may have gone elsewhere meanwhile.
    if (film && isCurrent && navigator.isTop(route)) void openPage('film', { film })
  })
  // The effect depends on this flag and not on the array: a reload that swaps one list for another
  // keeps it true, so the link is not followed again.
  const hasLoaded = films !== undefined
  useEffect(() => {
    if (hasLoaded) openLinked()
  }, [hasLoaded])
  // Runs again when the category or the link changes. The arrow passes on what trackCinemaHome
  // returns, which React takes as the effect's cleanup.
  useEffect(() => trackCinemaHome(category, new URL(href)), [category, href])

  return (
    <FetchedView from={fetched} loading={<HomeSkeleton />}>
      {(films) => (
        <>
          <FilmsOnShow films={films.filter(isShowing)} />
          <div className="mt-12">
            <AdBanners position={category.bannerId ?? 0} />
          </div>
          <RedeemBanner category={category.id ?? 'cinema'} />
          <FilmStrip title="Phim sắp chiếu" films={films.filter((film) => !isShowing(film))} tab="upcoming" />
          <SuggestBanner category="cinema" position="category" />
        </>
      )}
    </FetchedView>
  )
}

function FilmsOnShow({ films }: { films: readonly Film[] }) {
  const [index, setIndex] = useState(0)
  // An empty list has no place 0, so film is undefined and the card shows its text in place of the
  // carousel.
  const film = films[index]
  const openFilm = useFilmPage()
  return (
    <BaseCardWithTitle title="Phim đang chiếu" trailing={<SeeAll tab="showing" />}>
      {film ? (
        <>
          <PosterCarousel films={films} onChange={setIndex} onTap={openFilm} />
          <FilmInfo film={film} />
        </>
      ) : (
        <p className="px-12 pb-24 text-center text-14 text-utility-muted">Chưa có phim nào</p>
      )}
    </BaseCardWithTitle>
  )
}

/**
 * The panel changes when the carousel is moved, away from the reader's focus. The polite live
 * region has screen readers announce the new film once they are idle.
 */
const FilmInfo = ({ film }: { film: Film }) => (
  <div className="flex items-center gap-12 p-12" aria-live="polite">
    <div className="flex min-w-0 grow flex-col gap-6">
      <h4 className="font-medium text-14 text-utility-ink">
        <FilmTitle film={film} />
      </h4>
      <FilmRating rating={film.imdbRating} />
      <span className="text-12 text-utility-muted">{durationAndRelease(film)}</span>
    </div>
    <BookButton onTap={() => bookFilm(film)} />
  </div>
)

/**
 * Follows the shape of the loaded page, a poster above a row with text and a button and then a
 * strip, so that little shifts when the films arrive. The three strip cards are 200 wide and may
 * not shrink; what does not fit is cut off.
 */
const HomeSkeleton = () => (
  <div role="status" aria-label="Đang tải" className="flex flex-col gap-12">
    <div className="flex flex-col items-center gap-12 bg-white p-12">
      <ShimmerContainer className="aspect-242/352 w-3/5 rounded-8" />
      <div className="flex w-full items-center justify-between">
        <div className="flex flex-col gap-8">
          <ShimmerContainer className="h-8 w-140" />
          <ShimmerContainer className="h-8 w-60" />
        </div>
        <ShimmerContainer className="h-40 w-100 rounded-20" />
      </div>
    </div>
    <div className="m-12 flex gap-16 overflow-hidden rounded-4 bg-white p-12">
      {[0, 1, 2].map((place) => (
        <ShimmerContainer key={place} className="h-300 w-200 shrink-0 rounded-6" />
      ))}
    </div>
  </div>
)
