import { list, maybe, or } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { CourseSubject, CourseSupplier } from '../base/orders/payment-records'

/** What the buyer enters on the course's own site. */
export const CourseCode = record({
  code: maybe.text(),
  /** Its password. */
  serial: maybe.text(),
  expiredAt: maybe.date(),
  /** "ACTIVE", "INACTIVE" */
  status: maybe.text(),
})
export type CourseCode = Of<typeof CourseCode>

const SubCategory = record({ id: maybe.int(), name: or(maybe.text(), ''), description: maybe.text() })

export const CourseCategory = record({
  id: maybe.int(),
  name: or(maybe.text(), ''),
  image: maybe.text(),
  subCategories: list(SubCategory),
})
export type CourseCategory = Of<typeof CourseCategory>

/** A code for a course, as the service sells it. */
export const Course = record({
  id: maybe.int(),
  name: or(maybe.text(), ''),
  slug: or(maybe.text(), ''),
  description: or(maybe.text(), ''),
  videoUrl: maybe.text(),
  imageUrl: maybe.text(),
  category: maybe.one(CourseCategory),
  subCategory: maybe.one(SubCategory),
  supplier: maybe.one(CourseSupplier),
  subject: maybe.one(CourseSubject),
  /** The help centre's, about using the code. */
  article: maybe.text(),
  usage: or(maybe.text(), ''),
  originalPrice: maybe.int(),
  price: maybe.int(),
  liked: maybe.bool(),
  code: maybe.text(),
  payment: maybe.one(record({ totalAmount: maybe.int() })),
  codes: list(CourseCode),
  sku: maybe.int('sKU'),
  inventory: maybe.int(),
  /** What codes know the course by. */
  codeProduct: maybe.text('cbId'),
})
export type Course = Of<typeof Course>

/** How many can be bought at once; 0 when the course is sold out. */
export const mostOf = ({ inventory = 10 }: Course): number => Math.max(0, Math.min(inventory, 10))

/** What the price is lowered by, in percent. */
export function discountOf({ price, originalPrice }: Course): number | undefined {
  return price !== undefined && originalPrice ? 100 - Math.round((price * 100) / originalPrice) : undefined
}

/** Some addresses come as "///host/picture.jpg". */
export const pictureOf = ({ imageUrl }: Course): string | undefined =>
  imageUrl?.replace(/^\/\/\//, 'https://')
