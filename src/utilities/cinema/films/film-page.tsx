/*
 * Presents one film from the object it was opened with: poster and trailer, description, facts and
 * cast are drawn without a request. Only the strip of other films at the bottom loads data, and it
 * drops out quietly if that fails. Booking starts in the header, which first has the location
 * checked and then puts the showings in place of this page. Sections for which the film has no
 * data, such as the description or the cast, are left out, while missing facts are shown as dots.
 */
import { useEffect, useRef } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { FadingAppBar } from '@/common/ui/frame/fading-app-bar'
import { BaseCard, BaseCardWithTitle } from '@/common/ui/kit/base-card'
import { ImageEx } from '@/common/ui/media/image-ex'
import { type VideoHandle, VideoPlayer } from '@/common/ui/media/video-player'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScrollStrip } from '@/common/ui/scroll/scroll-strip'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { checkUserLocationStatus } from '../../base/location/location-request'
import { replacePage } from '../../base/utility-pages'
import { fetchFilms } from '../cinema-api'
import { type Film, isShowing } from '../film'
import { durationText, releaseText } from '../views/film-facts'
import { FilmRating } from '../views/film-rating'
import { ageCodes } from '../views/film-title'
import { BookButton } from './book-film'
import { FilmStrip } from './film-strip'

/** A film with all that there is to know about it. */
export default function FilmPage({ film }: { film: Film }) {
  // An empty description is falsy and drops its card just as a missing one does. The list of
  // actors must be there, if only empty, since its length is read.
  const { title, description, actors } = film
  return (
    <div className="relative size-full bg-[#f2f2f2] text-14 text-utility-ink">
      <Scroller>
        <Header film={film} />
        {description && (
          <BaseCardWithTitle title="Nội dung phim" className="m-12">
            <p className="whitespace-pre-line px-12 pb-12">{description}</p>
          </BaseCardWithTitle>
        )}
        <Facts film={film} />
        {actors.length > 0 && (
          <BaseCardWithTitle title="Diễn viên / Đạo diễn" className="m-12">
            <ScrollStrip label="Diễn viên" hasThumb={false} className="flex h-124 gap-20 px-12">
              {actors.map(({ name, picture }, place) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: one person may play two parts
                <li key={place} className="w-62 shrink-0 text-center text-12">
                  <ImageEx
                    url={picture}
                    fit="cover"
                    className="mb-6 size-62 rounded-full bg-[#eee]"
                    loadingPlaceHolder={<span />}
                  />
                  <span className="line-clamp-2">{name}</span>
                </li>
              ))}
            </ScrollStrip>
          </BaseCardWithTitle>
        )}
        <OtherFilms than={film} />
      </Scroller>
      <div className="absolute inset-x-0 top-0 [--opacity:0]">
        <FadingAppBar
          actionBackground="#22222280"
          leading={<BackButton />}
          title={<span className="sr-only">{title}</span>}
        />
      </div>
    </div>
  )
}

function Header({ film }: { film: Film }) {
  const { title, poster, trailerId, rating } = film
  // Stays null for a film without a trailer, as no player is mounted then. The play button hangs
  // on the same trailerId, so it appears only along with a player that it can start.
  const video = useRef<VideoHandle>(null)
  // Stands for this page in the navigator. It serves twice in book: to ask whether the page is
  // still on top, and to name the page that is to be replaced.
  const route = useRoute()
  const navigator = useNavigator()
  // The showings stand in this page's place: back leads to where the film was found.
  const book = () =>
    checkUserLocationStatus(() => {
      // The location check may end long after the tap. By then the buyer may have left or opened
      // another page, and replacing this one would pull them out of it.
      if (navigator.isTop(route)) void replacePage('filmShowings', { film }, { old: route })
    })
  return (
    <header className="relative min-h-300 overflow-hidden bg-black">
      {trailerId && (
        <div className="absolute inset-0">
          <VideoPlayer ref={video} link={`${trailers}?${new URLSearchParams({ v: trailerId })}`} />
        </div>
      )}
      <ImageEx url={poster} alt={title} className="relative aspect-242/352 w-full" fit="cover" />
      <div className="pointer-events-none absolute inset-0 bg-linear-to-t from-black/87 to-transparent" />
      {trailerId && (
        <BouncingButton
          label="Xem giới thiệu phim"
          scaleFactor={0.9}
          onPressed={() => video.current?.playFullscreen()}
          className="absolute inset-0 m-auto size-64"
        >
          <PlaySign />
        </BouncingButton>
      )}
      <div className="absolute inset-x-12 bottom-24 flex items-end gap-12">
        <div className="flex min-w-0 grow flex-col gap-8">
          <h1 className="font-semibold text-22 text-white">{title}</h1>
          <FilmRating rating={rating} starSize={14} />
        </div>
        {isShowing(film) && <BookButton onTap={book} />}
      </div>
    </header>
  )
}

/**
 * The header appends the trailer's id as the v parameter. URLSearchParams escapes it, so an id
 * such as a&b becomes v=a%26b and cannot add a parameter of its own.
 */
const trailers = setting('addresses.trailers', 'https://www.youtube.com/watch')

/**
 * Hidden from screen readers, as the button around it carries the label. The triangle's corners
 * are (26,20), (46,32) and (26,44); their mean x is about 32.7, so its weight sits near the
 * circle's centre at 32 although its box reaches further to the right.
 */
const PlaySign = () => (
  <svg viewBox="0 0 64 64" aria-hidden="true">
    <circle cx="32" cy="32" r="30" fill="#00000066" stroke="white" strokeWidth="3" />
    <path d="M26 20l20 12-20 12z" fill="white" />
  </svg>
)

function Facts({ film }: { film: Film }) {
  const { director, genres, formats, country, language, age } = film
  // The const assertion keeps each row a pair, so label and value keep their own types when taken
  // apart. The labels also serve as React keys and must stay distinct.
  const rows = [
    ['Đạo diễn', director],
    ['Thể loại', genres],
    ['Định dạng', formats],
    ['Quốc gia', country],
    ['Khởi chiếu', releaseText(film)],
    ['Thời lượng', durationText(film)],
    ['Ngôn ngữ', language],
  ] as const
  // The wrappers use display: contents, so that each dt and dd becomes a cell of the two-column
  // grid. A value is replaced by dots when it is empty as well as when it is missing. The age
  // comes last and outside the rows, because its left cell holds a code and not a fixed label.
  return (
    <BaseCard className="m-12">
      <dl className="grid grid-cols-[minmax(max-content,1fr)_3fr] gap-x-8 gap-y-8 p-12">
        {rows.map(([label, value]) => (
          <div key={label} className="contents">
            <dt className="font-bold">{label}</dt>
            <dd>{value || '...'}</dd>
          </div>
        ))}
        <dt className="font-bold text-primary">{ageCodes.get(age) ?? '...'}</dt>
        <dd>{ageTexts.get(age) ?? '...'}</dd>
      </dl>
    </BaseCard>
  )
}

/**
 * The key type admits undefined so that a film without an age can be looked up directly. An age of
 * 16 gives the text with 16 in it; one that is not listed, such as 12, finds nothing and appears
 * as dots.
 */
const ageTexts = new Map<number | undefined, string>([
  [0, 'PHIM DÀNH CHO MỌI ĐỐI TƯỢNG'],
  ...[13, 16, 18].map((age) => [age, `PHIM CẤM KHÁN GIẢ DƯỚI ${age} TUỔI`] as const),
])

/** The others on show; this one only where it is alone. They are an extra: without an answer the page does without. */
function OtherFilms({ than }: { than: Film }) {
  const fetched = useOwnBloc(() => new Fetched(() => fetchFilms('showing')))
  useEffect(() => void fetched.load(), [fetched])
  const { answer } = useBloc(fetched)
  // Past this line the answer is either still awaited or a success with at least one film. While
  // it is awaited, films is undefined and FilmStrip is rendered all the same.
  if (answer && (!answer.ok || answer.value.length === 0)) return
  // Removing this film from a list that holds just it would leave an empty strip, so a single film
  // passes unfiltered. With this film and two more, the two remain; with this film alone, it
  // stays.
  const films = answer?.value
  return (
    <FilmStrip
      title="Phim đang chiếu"
      films={films && films.length > 1 ? films.filter(({ id }) => id !== than.id) : films}
      tab="showing"
    />
  )
}
