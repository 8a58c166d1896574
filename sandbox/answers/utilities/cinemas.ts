/*
 * Answers cinema requests with msw handlers: the list of films, the cinemas of a city, and
 * schedules by film or by cinema. Nothing is stored between requests; answers are computed from
 * small tables and from positions in them, so repeating a request gives the same data while the
 * module stays loaded. A city number goes through cinemasIn to become cinema records, and
 * showingsOf turns a film, a cinema and a day offset into sessions. For the schedule of one film,
 * chainsOf then groups the cinemas and their sessions by chain.
 */
import { HttpResponse, http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1, message: '' }, data })

const actors = [
  { artistName: 'Nguyễn Thuỳ Dương', charName: 'Mai', avatar: emoji('woman', { background: '#FFE9D6' }) },
  { artistName: 'Trần Quốc Bảo', charName: 'Khang', avatar: emoji('man', { background: '#E1ECFB' }) },
  { artistName: 'Lê Văn Sáu', charName: 'Ông Tư', avatar: emoji('old-man', { background: '#E8F3E1' }) },
  { artistName: 'Phạm Gia Hân', charName: 'Bé Na', avatar: emoji('girl', { background: '#FBE1EC' }) },
  { artistName: 'Đỗ Minh Khôi', charName: 'Tí', avatar: emoji('boy', { background: '#EDE5FB' }) },
]

/** Title, genres, picture, ground, minutes, age, points. */
const showing = [
  ['Rồng lửa trên sông Hồng', 'Phiêu lưu, Thần thoại', emoji('dragon', tall('#8C2F39')), 125, 13, 8.2],
  ['Chuyến tàu ra vũ trụ', 'Khoa học viễn tưởng', emoji('rocket', tall('#1D3461')), 142, 0, 7.9],
  ['Nhà số 13 ngõ vắng lúc nửa đêm', 'Kinh dị', emoji('ghost', tall('#32373B')), 96, 18, 6.4],
  ['Đảo khủng long', 'Hành động', emoji('t-rex', tall('#2E5339')), 118, 13, 7.1],
  ['Ninja làng chài', 'Hài, Hành động', emoji('ninja', tall('#5F4B8B')), 104, 16, 5.8],
] as const
/**
 * These have no points yet. They follow the running films in the joined list, so their places
 * there are 5 to 9 and their ids 305 to 309.
 */
const upcoming = [
  ['Cá mập mùa hè', 'Giật gân', emoji('shark', tall('#1B4965')), 99, 16, 0],
  ['Vương miện cuối cùng', 'Cổ trang', emoji('crown', tall('#A47148')), 151, 13, 0],
  ['Mùa sen nở', 'Tâm lý, Gia đình', emoji('lotus', tall('#D68C9B')), 108, 0, 0],
  ['Trận chung kết', 'Thể thao', emoji('soccer-ball', tall('#386641')), 112, 0, 0],
  ['Tiếng sói gọi bầy', 'Phiêu lưu', emoji('wolf', tall('#6B705C')), 121, 18, 0],
] as const

/**
 * Being a function declaration it is hoisted, which lets the tables above call it while the module
 * loads. The size has to stay in step with the text that films replaces to get a banner; otherwise
 * the banner keeps the poster's size.
 */
function tall(background: string) {
  return { background, width: 484, height: 704 }
}

const today = CalendarDay.today()

/**
 * The place in the joined list decides id, status, dates and gaps. Place 0 is film 300, published
 * nine days ago; place 4 came out five days ago, place 5 is due in 15 days and place 9 in 27. Film
 * 303 has no banner, film 304 no actors.
 */
export const films = [...showing, ...upcoming].map(
  ([name, filmCategory, filmPoster, filmDuration, filmAge, points], place): JsonObject => ({
    filmId: 300 + place,
    filmName: name,
    filmNameVn: name,
    filmPoster,
    filmBanner: place === 3 ? '' : filmPoster.replace('width=484&height=704', 'width=750&height=400'),
    filmAge,
    filmDirector: 'Vũ Hoài An',
    filmCountry: place % 2 === 0 ? 'Việt Nam' : '',
    filmCategory,
    filmDuration,
    filmLanguage: 'Tiếng Việt - phụ đề tiếng Anh',
    filmVersion: '2D, 3D, IMAX',
    filmDescription: `${name} kể về những người bình thường trong một ngày không bình thường. Họ phải chọn giữa nhà và đường xa, giữa lời hứa cũ và người bạn mới.`,
    mediaId: place % 3 === 0 ? 'phim-thu' : '',
    publishDate: today.plus(place < showing.length ? -9 + place : 3 * place).toString(),
    slug: `phim-${300 + place}`,
    statusId: place < showing.length ? 2 : 1,
    imdbPoint: points,
    avgPoint: points,
    filmActors: place === 4 ? [] : actors,
  }),
)

const chains = [
  { pCinemaId: 1, pCinemaName: 'Sao Đêm', pCinemaLogo: emoji('popcorn', { width: 96, height: 72 }) },
  { pCinemaId: 2, pCinemaName: 'Rạp Phố', pCinemaLogo: emoji('cinema', { width: 96, height: 72 }) },
  { pCinemaId: 3, pCinemaName: 'Màn Bạc', pCinemaLogo: emoji('clapper-board', { width: 96, height: 72 }) },
]
/**
 * Name, address, degrees added to the city's latitude (half as many to its longitude), and an
 * index into chains.
 */
const places = [
  ['Nguyễn Trãi', 'Tầng 5, 271 Nguyễn Trãi', 0.012, 0],
  ['Bờ Hồ', '12 Đinh Tiên Hoàng', -0.004, 1],
  ['Cầu Giấy', 'Tầng 4, 302 Cầu Giấy, cạnh công viên, vào bằng cổng sau 22 giờ', 0.034, 0],
  ['Bến Thành', '98 Lê Lợi', 0.021, 2],
  ['Thủ Đức', '216 Võ Văn Ngân', 0.088, 0],
  ['Vườn Lài', '3 Hoà Bình', 0.047, 1],
] as const
const cities: Partial<Record<number, readonly [latitude: number, longitude: number]>> = {
  1: [10.7626, 106.6602],
  2: [21.0285, 105.8542],
  3: [16.0544, 108.2022],
}

/** The cinemas of a city; the smaller ones have none. */
function cinemasIn(locationId: number): readonly JsonObject[] {
  // A city that is not in the table gives two undefined values here and so an empty list.
  const [latitude, longitude] = cities[locationId] ?? []
  if (latitude === undefined || longitude === undefined) return []
  // The id packs city and place: place 3 in city 2 is cinema 203. The schedule by cinema undoes
  // this with a division by 100, so the list of places must stay below 100.
  return places.map(([name, address, away, chain], place) => ({
    ...chains[chain],
    cinemaId: locationId * 100 + place,
    cinemaName: `${chains[chain]?.pCinemaName} ${name}`,
    // One of the chains keeps it under another key.
    [chain === 1 ? 'address' : 'cinemaAddress']: address,
    cinemaLatitude: String(latitude + away),
    cinemaLongitude: String(longitude + away / 2),
    locationId,
  }))
}

const clocks = ['09:15', '11:30', '13:45', '15:20', '17:00', '18:40', '20:15', '21:50', '23:10']

function showingsOf(film: number, cinema: JsonObject, day: number): readonly JsonObject[] {
  const cinemaId = readInt(cinema.cinemaId)
  const versions = [
    { versionId: 2, isDub: false },
    { versionId: 2, isDub: true },
    { versionId: [1, 3, 41][film % 3], isDub: false },
  ]
  // The filter drops two or three of the nine clocks, and place counts those that remain. For film
  // 300 in cinema 100 on day 0 the sum is 400 plus the clock's index, so 09:15, 17:00 and 23:10 go
  // and 11:30 gets place 0. Its session id is 10003000: cinema, one digit for the day, three for
  // the film, one for the place. A longer week or more clocks would need wider digits to keep ids
  // distinct.
  return clocks
    .filter((_, clock) => (film + cinemaId + clock + day) % 4 !== 0)
    .map((clock, place) => ({
      ...versions[place < 5 ? 0 : place % 3],
      sessionId: ((cinemaId * 10 + day) * 1000 + film) * 10 + place,
      sessionTime: `${today.plus(day)}T${clock}:00`,
      statusId: 1,
      filmId: film,
      pCinemaId: cinema.pCinemaId,
      cinemaId,
      roomId: 1 + (place % 4),
      roomName: `Phòng ${1 + (place % 4)}`,
      locationId: cinema.locationId,
    }))
}

const week = [0, 1, 2, 3, 4, 5, 6]

export default [
  http.get('*/cinema/1.0/films', ({ request }) => {
    // Status 3 asks for all films. Without the parameter the number is 0, which no film has, so
    // the list is empty.
    const status = Number(new URL(request.url).searchParams.get('status'))
    return good(films.filter(({ statusId }) => status === 3 || statusId === status))
  }),

  http.post('*/cinema/1.0/cinemas', async ({ request }) => {
    const { locationId } = readMap(await request.json())
    return good(cinemasIn(readInt(locationId)))
  }),

  http.post('*/cinema/1.0/films/scheduled_by_film', async ({ request }) => {
    const { locationId, filmId } = readMap(await request.json())
    const film = Number(readText(filmId))
    const cinemas = cinemasIn(readInt(locationId))
    return good(
      week.map((day) => ({
        date: today.plus(day).toString(),
        // The film pauses for a day.
        pCinemas: day === 4 ? [] : chainsOf(cinemas, film, day),
      })),
    )
  }),

  http.post('*/cinema/1.0/films/scheduled_by_cinema', async ({ request }) => {
    const { cinemaId } = readMap(await request.json())
    const id = readInt(cinemaId)
    // Cinema 203 leads back to city 2. An id without a cinema becomes an empty object, not
    // undefined, because showingsOf reads fields from it.
    const cinema = cinemasIn(Math.floor(id / 100)).find((one) => one.cinemaId === id) ?? {}
    return good(
      week
        .filter((day) => day !== 5)
        .map((day) => ({
          date: today.plus(day).toString(),
          films: films
            .filter(({ statusId }, place) => statusId === 2 && (place + day) % 3 !== 2)
            .map(({ filmId }) => ({ filmId, schedules: showingsOf(readInt(filmId), cinema, day) })),
        })),
    )
  }),
]

/**
 * Chains without a cinema in the city stay in the answer with an empty list. On day 2 the last
 * filter keeps just the first chain.
 */
function chainsOf(cinemas: readonly JsonObject[], film: number, day: number): readonly JsonObject[] {
  return chains
    .map((chain) => ({
      ...chain,
      cinemas: cinemas
        .filter(({ pCinemaId }) => pCinemaId === chain.pCinemaId)
        .map((cinema) => ({ ...cinema, scheduleds: showingsOf(film, cinema, day) })),
    }))
    .filter((_, place) => day !== 2 || place === 0)
}
