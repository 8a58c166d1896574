/*
 * Asks the bus service about an operator and its trips, and says how the answers are read. The
 * records name the fields the sheet uses and, where the service calls them otherwise, the
 * service's own name; their types are derived from them, so a field is changed in one place. The
 * fetch functions pass a record as `as` and leave loading states and failures to their callers.
 */
import { goodsClient } from '@/common/services/goods-client'
import { segment } from '@/platform/http/address'
import { int, list, map, maybe, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const Photo = record({ file: one(record({ url: text() }), 'files') })

const Amenity = record({ icon: text('icon_url'), name: text(), description: text() })

/** What giving a ticket back costs, by the time left. */
const CancellationPolicy = record({
  steps: list(record({ time: text('content'), fee: text('feeContent') }), 'detail'),
  note: text(),
})

/**
 * `stars` may be missing, so whoever draws a score needs a fallback for it.
 */
const Score = record({ label: text(), stars: maybe.real('rv_main_value'), count: int() })

export const OperatorScores = record({
  overall: one(Score),
  criteria: list(Score, 'rating'),
  /** How many reviews there are by their stars, "1" to "5", and in "total". */
  reviews: map(int(), 'statisticsReview'),
})
export type OperatorScores = Of<typeof OperatorScores>

const Review = record({
  id: maybe.int(),
  name: text(),
  comment: text(),
  writtenAt: maybe.date('created_at'),
  stars: maybe.real('rating'),
})
export type Review = Of<typeof Review>

/**
 * `page` and `pages` decide whether more can be asked for: page 2 of 3 has a next one, page 3 of 3
 * has none.
 */
const ReviewPage = record({
  page: int(),
  pages: int('total_pages'),
  total: int(),
  reviews: list(Review, 'items'),
})
export type ReviewPage = Of<typeof ReviewPage>

/**
 * `company(7, '/reviews')` gives "bus-ticket/v1/bus/company/7/reviews"; without a part it is the
 * address of the scores.
 */
const company = (id: number, part = '') => `bus-ticket/v1/bus/company/${id}${part}`

export const fetchPhotos = (companyId: number) =>
  goodsClient.get(company(companyId, '/image'), { as: list(Photo) })

export const fetchAmenities = (companyId: number, seatTemplateId: number) =>
  goodsClient.get(company(companyId, `/utility/${seatTemplateId}`), { as: list(Amenity) })

/**
 * The code is free text within a path, so it goes through `segment`; the ids elsewhere are
 * numbers.
 */
export const fetchCancellationPolicy = (tripCode: string) =>
  goodsClient.get(`bus-ticket/v1/bus/cancellation/${segment(tripCode)}/policy`, { as: CancellationPolicy })

export const fetchScores = (companyId: number) => goodsClient.get(company(companyId), { as: OperatorScores })

/** Those with so many stars, or all of them. */
export const fetchReviews = (companyId: number, stars: number | undefined, page: number) =>
  goodsClient.get(company(companyId, '/reviews'), {
    query: { page, pageSize: 10, fromRating: stars ?? 0, toRating: stars ?? 5 },
    as: ReviewPage,
  })
