import { bool, int, list, maybe, real, text } from '@/platform/json/fields'
import { type Of, type RecordOf, record } from '@/platform/json/record'

const Listed = record({
  productId: text(),
  price: int(),
  /** What is left to pay after the operator's own discount. */
  discountPrice: maybe.int(),
  /** The discount as a share of the price. */
  promoRate: real(),
  /** The same for the buyer's eyes: "-2%". */
  promoString: text(),
  isSoldOut: bool('outOfStock'),
  description: text(),
  /** How long a pack of data lasts, and what it holds. */
  package: maybe.text(),
  capacity: maybe.text(),
  aliasSku: text(),
})
export interface Price extends Of<typeof Listed> {}

/** A card, a top-up or a pack of data. Amounts are in đồng. What comes without a price can't be had. */
export const Price: RecordOf<Price> = {
  ...Listed,
  read(value) {
    const price = Listed.read(value)
    return price.price > 0 ? price : { ...price, isSoldOut: true }
  },
}

const PackGroup = record({ id: text(), title: text(), products: list(Price) })

/** A mobile operator, or who sells cards for games. */
export const Provider = record({
  id: text('providerId'),
  name: text(),
  logoUrl: text(),
  promoRate: real(),
  promoString: text(),
  products: list(Price),
  /** Packs of data stand in these. */
  groups: list(PackGroup),
  categoryId: text('cate4Id'),
  shopId: text(),
})
export type Provider = Of<typeof Provider>

/** What one piece costs. */
export const finalPrice = ({ discountPrice, price }: Price): number => discountPrice ?? price

/** Whether two texts name the same operator: "Viettel", "viettel". */
export const isSameName = (one: string, other: string): boolean =>
  one.trim().toLowerCase() === other.trim().toLowerCase()

/** An operator by its id or its name. */
export const providerNamed = (providers: readonly Provider[], name = ''): Provider | undefined =>
  name === '' ? undefined : providers.find((one) => isSameName(one.id, name) || isSameName(one.name, name))
