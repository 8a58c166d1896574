import { int, list, text } from '@/platform/json/fields'
import { type Codec, type Of, record } from '@/platform/json/record'
import { ClientSourcingInfo } from '../cart/client-sourcing-info'
import { nested } from '../goods/product-fields'

/** A product that earns points. */
const GlimroProduct = record({
  productName: text('product_name'),
  productImage: text('product_image'),
  totalPriceHtml: text('total_price_html'),
  glimroHtml: text('glimro_html'),
  clientSourcingInfo: nested(ClientSourcingInfo, 'client_sourcing_info'),
})
export type GlimroProduct = Of<typeof GlimroProduct>

/** The points that an order uses and earns. */
export const Glimro = record({
  titleUse: text('title_use'),
  glimroUse: int('glimro_use'),
  glimroUseString: text('glimro_use_string'),
  glimroMoney: text('glimro_money'),
  titleUsageGuide: text('title_usage_guide'),
  descriptionUsageHtml: text('description_usage_html'),
  titleEarnGlimro: text('title_earn_glimro'),
  glimroProducts: list(nested(GlimroProduct), 'glimro_products'),
  titleGlimroEarn: text('title_glimro_earn'),
  totalGlimroEarn: int('total_glimro_earn'),
  totalGlimroEarnString: text('total_glimro_earn_string'),
  infoGlimroEarnHtml: text('info_glimro_earn_html'),
})
export type Glimro = Of<typeof Glimro>

const answer = record({
  glimro: nested(Glimro),
  /** What the points in use take off the order, in đồng. */
  glimroDiscount: int('glimro_discount'),
  /** The same as the server has last applied it: đồng, although its name says points. */
  useGlimroAmount: int('use_glimro_amount'),
  /** The most points that the order takes, and what one is worth in đồng. */
  glimroMax: int('glimro_max'),
  glimroMaxString: text('glimro_max_string'),
  glimroVndConvert: int('glimro_vnd_convert'),
  /** Why points can't be used. */
  messageHideUseGlimro: text('message_hide_use_glimro'),
  glimroBenefit: nested(record({ title: text(), content: text() }), 'glimro_benefit'),
})

/** The checkout's points. */
export type GlimroInfo = Omit<Of<typeof answer>, 'glimro'> & Glimro

export const GlimroInfo: Codec<GlimroInfo> = {
  read(value) {
    const { glimro, ...checkout } = answer.read(value)
    return { ...checkout, ...glimro }
  },
  write: () => undefined,
}
