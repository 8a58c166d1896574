import { int, list, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { nested, wholeNumbers } from './product-fields'

/*
 * What decorates a product's card. Colours are the texts of the server: `toColor` makes them CSS.
 */

export const StandardInfo = record({ id: text(), image: text() })
export type StandardInfo = Of<typeof StandardInfo>

/** A chip on a card; its dialog opens when it has a content. */
export const ProductLabel = record({
  iconUrl: text('icon_url'),
  text: text(),
  backgroundColor: text('background_color'),
  textColor: text('text_color'),
  infoContent: nested(record({ title: text(), content: text() }), 'info_content'),
})
export type ProductLabel = Of<typeof ProductLabel>

type LabelRows = readonly (readonly ProductLabel[])[]

const labelRows: Field<LabelRows> = list(list(nested(ProductLabel)))

/** The rows of chips for each way of listing. */
export const LabelView = record({
  list: { ...labelRows, read: (value) => labelRows.read(value).filter((row) => row.length > 0) },
  grid: labelRows,
})
export type LabelView = Of<typeof LabelView>

export const BadgeBottom = record({
  iconUrl: text('icon_url'),
  text: text(),
  textColor: text('text_color'),
  bgColor: text('bg_color'),
})
export type BadgeBottom = Of<typeof BadgeBottom>

/** The addresses of one picture in five sizes; most answers leave some out. */
export const ImageWithSize = record({
  smallest: text(),
  small: text(),
  medium: text(),
  large: text(),
  largest: text(),
})
export type ImageWithSize = Of<typeof ImageWithSize>

/** What a unit costs beyond the promoted ones. */
export const BasePromotion = record({
  promotionPrice: int('promotion_price'),
  promotionPercent: int('promotion_percent'),
})
export type BasePromotion = Of<typeof BasePromotion>

/** What a slider shows in place of a product whose card type is "banner". */
export const BannerEntity = record({
  text: text(),
  priceText: text('price_text'),
  backgroundImage: text('background_image'),
  backgroundColor: text('background_color'),
  buttonText: text('button_text'),
  backgroundColorButton: text('background_color_button'),
  deepLink: text('deep_link'),
})
export type BannerEntity = Of<typeof BannerEntity>

/** An offer that the product takes part in; type 3 is "buy together". */
export const PromotionCardEntity = record({
  campaignIds: wholeNumbers('campaign_ids'),
  type: int(),
  shortDescription: text('short_description'),
  productImages: list(text(), 'product_images'),
  backgroundImage: text('background_image'),
  label: nested(record({ iconUrl: text('icon_url'), text: text() })),
})
export type PromotionCardEntity = Of<typeof PromotionCardEntity>

const green = '#1C8717'

/** Leads to the product's other pack sizes; shown when both its text and its link are there. */
export const PackGroupLabelEntity = record({
  label: text(),
  foregroundColor: textOr(green, 'foreground_color'),
  backgroundColor: textOr('#EAFFE9', 'background_color'),
  deeplink: text(),
})
export type PackGroupLabelEntity = Of<typeof PackGroupLabelEntity>

/** Shown when both its text and its icon are there. */
export const SavingMessageEntity = record({
  message: text(),
  color: textOr(green, 'color'),
  icon: text(),
  value: text(),
})
export type SavingMessageEntity = Of<typeof SavingMessageEntity>

export const PackGroupInfo = record({
  label: nested(PackGroupLabelEntity),
  savingMessage: nested(SavingMessageEntity, 'saving_message'),
  savingBadge: text('saving_badge'),
})
export type PackGroupInfo = Of<typeof PackGroupInfo>

export const SavingPackage = record({
  iconUrl: text('icon_url'),
  text: text(),
  secondaryText: text('secondary_text'),
  backgroundColor: text('background_color'),
  buttonText: text('button_text'),
  deepLink: text('deep_link'),
})
export type SavingPackage = Of<typeof SavingPackage>

/** The offer of a saving package for each way of listing. */
export const SavingPackageView = record({
  grid: nested(SavingPackage),
  list: nested(SavingPackage),
})
export type SavingPackageView = Of<typeof SavingPackageView>

/** Suggests what goes with the product: `paths` are the requests for the suggestions, none without any. */
export const CrossSellEntity = record({
  text: text(),
  background: text(),
  borderColor: text('border_color'),
  paths: list(text()),
})
export type CrossSellEntity = Of<typeof CrossSellEntity>

function textOr(other: string, key: string): Field<string> {
  const field = text(key)
  return { ...field, read: (value) => field.read(value) || other }
}
