/*
 * Shows the lists and filters of the cinema pages: posters, film strips, chains, days of a week
 * and showings. Films are read once from the answers that the sandbox also keeps for its cinemas,
 * and the specimens with a count cut shorter lists from the same samples to try the edge cases of
 * one and two. Selections live in the small components.
 */
import { useState } from 'react'
import { CalendarDay } from '@/platform/format/calendar-day'
import { Chain } from '@/utilities/cinema/cinema'
import { Film } from '@/utilities/cinema/film'
import { ChainFilter } from '@/utilities/cinema/films/chain-filter'
import { FilmStrip } from '@/utilities/cinema/films/film-strip'
import { NoShowings } from '@/utilities/cinema/films/no-showings'
import { PosterCarousel } from '@/utilities/cinema/films/poster-carousel'
import { ShowingList } from '@/utilities/cinema/films/showing-list'
import { WeekDays } from '@/utilities/cinema/films/week-days'
import { Showing } from '@/utilities/cinema/showing'
import { FilmRow } from '@/utilities/cinema/views/film-row'
import { films as samples } from '../../answers/utilities/cinemas'
import { emoji } from '../../pictures'

const films = samples.map(Film.read)

function Posters({ count }: { count: number }) {
  // The carousel gets a shortened list but the title is looked up in the full one. The index fits
  // both because the cut starts at 0.
  const [index, setIndex] = useState(0)
  return (
    <>
      <PosterCarousel films={films.slice(0, count)} onChange={setIndex} onTap={() => {}} />
      <p className="text-center text-14">{films[index]?.title}</p>
    </>
  )
}

/**
 * Ids are the positions 0, 1 and 2, so 0 is a real chain. No selection must be told by undefined,
 * not by a falsy value.
 */
const chains = ['Sao Đêm', 'Rạp Phố có tên rất dài', 'Màn Bạc'].map((name, id) =>
  Chain.make({ id, name, logo: emoji('popcorn', { width: 96, height: 72 }) }),
)

function Chains({ count }: { count: number }) {
  const [selected, setSelected] = useState<number | undefined>(0)
  return <ChainFilter chains={chains.slice(0, count)} selected={selected} onSelect={setSelected} />
}

function Week() {
  const [selected, setSelected] = useState(2)
  const first = new CalendarDay(2024, 12, 28)
  // The week runs from 28 December 2024 to 3 January 2025, across a New Year. Place 4, 1 January,
  // is left undefined and not removed, so the days after it keep their places.
  const days = Array.from({ length: 7 }, (_, place) => (place === 4 ? undefined : first.plus(place)))
  return <WeekDays days={days} selected={selected} onSelect={setSelected} />
}

/**
 * Six versions, one of them unknown, each with and without dubbing, make 12 kinds.
 */
const versions = [1, 2, 3, 4, 41, undefined].flatMap((versionId) => [
  { versionId, isDubbed: false },
  { versionId, isDubbed: true },
])
/**
 * Six more of the first kind bring the list to 18. The hour is 10 + id % 13, so it stays between
 * 10 and 22 and always has two digits; id 13 starts again at 10:05, the time of id 0, and as both
 * are of the same kind only the id tells them apart.
 */
const showings = [...versions, ...Array.from({ length: 6 }, () => ({ versionId: 1, isDubbed: false }))].map(
  (version, id) => Showing.make({ ...version, id, time: `2024-12-30T${10 + (id % 13)}:05:00` }),
)

export default {
  'Posters in a circle': <Posters count={5} />,
  'Two posters': <Posters count={2} />,
  'One poster': <Posters count={1} />,
  'Films side by side': <FilmStrip title="Phim đang chiếu" films={films} tab="showing" />,
  'Films that are being loaded': <FilmStrip title="Phim đang chiếu" films={undefined} tab="showing" />,
  'A film in short': films[2] && <FilmRow film={films[2]} />,
  'A film of which nothing is known': <FilmRow film={Film.make()} />,
  'A week, one day of which is unreadable': <Week />,
  'Showings in all versions': <ShowingList showings={showings} onTap={() => {}} />,
  'Three chains of cinemas': <Chains count={3} />,
  'Two chains': <Chains count={2} />,
  'One chain': <Chains count={1} />,
  'A day without showings': <NoShowings>Chưa có lịch chiếu vào ngày 30/12</NoShowings>,
}
