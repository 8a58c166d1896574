import { int, list, maybe, object, one, or, real, text } from '@/platform/json/fields'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { type Codec, type Of, record } from '@/platform/json/record'

const CategoryMembers = record({
  id: int('category_group_id'),
  name: text(),
  iconActive: text('icon_active'),
  iconInactive: text('icon_inactive'),
  viewType: int('view_type'),
  sortType: text('sort_type'),
})

/** A group of a sale's products. */
export interface SaleCategory extends Of<typeof CategoryMembers> {
  /** What its products are asked for with: all that the service says of it, but for its looks. */
  readonly parameters: JsonObject
}

export const SaleCategory: Codec<SaleCategory> = {
  read(value) {
    const { name, icon_active, icon_inactive, ...parameters } = isJsonObject(value) ? value : {}
    return { ...CategoryMembers.read(value), parameters }
  },
  write: ({ parameters, ...members }) => ({ ...parameters, ...CategoryMembers.write(members) }),
}

export const SlotBanner = record({
  id: text(),
  title: text(),
  image: text('image_url'),
  width: real('image_width'),
  height: real('image_height'),
  url: text('redirect_url'),
  /** 1 leads to a place in the sale, 2 to a page. */
  linkType: maybe.int('redirect_type'),
  isDefault: or(maybe.bool('is_default'), true),
})
export type SlotBanner = Of<typeof SlotBanner>

/** A time slot of a sale. */
export const SaleSlot = record({
  id: maybe.int(),
  /** When it begins, on the clocks of the country: "2021-05-06 09:00:00". */
  start: text('slot'),
  /** Seconds until it begins, or ends if it is selling now. */
  waitTime: int('wait_time'),
  shareLink: text('share_link'),
  /** What its products are asked for with. */
  parameters: object('param_filter'),
  banners: list(SlotBanner),
  categories: list(SaleCategory, 'filters'),
})
export type SaleSlot = Of<typeof SaleSlot>

/** The slots of a sale, and when they change. */
export const SaleSession = record({
  /** Seconds until then. */
  waitTime: int('wait_time'),
  /** The slot that is selling now, which is the first one then; empty between sales. */
  currentSlot: text('current_slot'),
  slots: list(SaleSlot),
})
export type SaleSession = Of<typeof SaleSession>

/** What a sale says of itself. */
export const SaleInfo = record({
  title: text(),
  /** HTML. */
  rules: text(),
  banner: one(record({ link: text('mobile') })),
  seo: one(record({ image: text() })),
})
export type SaleInfo = Of<typeof SaleInfo>
