import type { JsonObject } from '@/platform/json/json-object'
import { type OrderRatingCommentItem, OrderRatingDetail, type OrderRatingProduct } from './order-rating-api'

/** What an order is rated by. */
export type RatingSubject = 'general' | 'station' | 'product'

export type RatingSections = Readonly<Record<RatingSubject, RatingSection>>

interface RatingSection {
  /** From 1 to 5. */
  star?: number
  /** One for each number of stars. What the buyer told with another number comes back with it. */
  levels: readonly RatingLevel[]
}

export interface RatingLevel {
  comments: readonly (OrderRatingCommentItem & { isSelected?: boolean })[]
  /** Only the products' section has them. */
  products: readonly (OrderRatingProduct & { star?: number })[]
}

/** Nothing is rated yet. Without a form there are stars alone. */
export function sectionsOf({ comments, products } = OrderRatingDetail.make()): RatingSections {
  const section = (subject: RatingSubject): RatingSection => ({
    levels: Object.values(comments[subject]).map((items) => ({
      comments: items,
      products: subject === 'product' ? products : [],
    })),
  })
  return { general: section('general'), station: section('station'), product: section('product') }
}

/** What belongs to the chosen stars of a section. */
export const levelOf = ({ star = 0, levels }: RatingSection): RatingLevel | undefined => levels[star - 1]

/** Who is wholly content needn't say so of the station and the products, too. */
export function chooseStar(sections: RatingSections, subject: RatingSubject, star: number): RatingSections {
  if (!sections[subject].levels[star - 1]) return sections
  const chosen = { ...sections, [subject]: { ...sections[subject], star } }
  if (subject === 'product') return changeLevel(chosen, subject, withOnlyProduct(star))
  if (subject === 'station' || star < 5) return chosen
  const others = (['station', 'product'] as const).filter((other) => chosen[other].star === undefined)
  return others.reduce((all, other) => chooseStar(all, other, star), chosen)
}

export const toggleComment = (sections: RatingSections, subject: RatingSubject, place: number) =>
  changeLevel(sections, subject, (level) => ({
    ...level,
    comments: level.comments.map((comment, at) =>
      at === place ? { ...comment, isSelected: !comment.isSelected } : comment,
    ),
  }))

/** The only product of an order and the products as a whole have the same stars. */
export function rateProduct(sections: RatingSections, place: number, star: number): RatingSections {
  if (levelOf(sections.product)?.products.length === 1) return chooseStar(sections, 'product', star)
  return changeLevel(sections, 'product', (level) => ({
    ...level,
    products: level.products.map((product, at) => (at === place ? { ...product, star } : product)),
  }))
}

/** A section as the service takes it; null when it wasn't rated. */
export function writeSection(sections: RatingSections, subject: RatingSubject): JsonObject | null {
  const { star } = sections[subject]
  const level = levelOf(sections[subject])
  if (!level) return null
  const ids = level.comments.filter(({ isSelected }) => isSelected).map(({ id }) => id)
  const rated = level.products.flatMap(({ productId, star }) =>
    star === undefined ? [] : [{ id: productId, star }],
  )
  return { star, comment_ids: ids, ...(subject === 'product' && { products: rated }) }
}

const withOnlyProduct = (star: number) => (level: RatingLevel) =>
  level.products.length === 1
    ? { ...level, products: level.products.map((product) => ({ ...product, star })) }
    : level

function changeLevel(
  sections: RatingSections,
  subject: RatingSubject,
  change: (level: RatingLevel) => RatingLevel,
): RatingSections {
  const { star = 0, levels } = sections[subject]
  const changed = levels.map((level, at) => (at === star - 1 ? change(level) : level))
  return { ...sections, [subject]: { ...sections[subject], levels: changed } }
}
