import { int, list, or, strict, text } from '@/platform/json/fields'
import { readInt } from '@/platform/json/readers'
import { type Codec, type Field, type Of, record } from '@/platform/json/record'
import { LabelViewEntity, ProductLabelEntity, SavingPackageEntity } from './card-records'
import { MissionLabelEntity, SharedMissionEntity } from './offer-records'
import { ProductEntity } from './product-entity'
import { nested, unlessEmpty } from './product-fields'
import { PromotionInfoEntity } from './promotion-info-entity'

/** One line of what speaks for the product; a tap unfolds the rest of it. */
export const BenefitEntity = record({
  iconUrl: text('icon_url'),
  text: text(),
  label: nested(ProductLabelEntity),
  itemDropdown: list(text(), 'item_dropdown'),
})
export type BenefitEntity = Of<typeof BenefitEntity>

/** A part of a product that is sold as a set. */
export const ComboInfoEntity = record({
  name: text(),
  price: int(),
  finalPrice: int('final_price'),
  labels: list(nested(ProductLabelEntity), 'list_label'),
  quantity: int(),
})
export type ComboInfoEntity = Of<typeof ComboInfoEntity>

/** The flash sale that the product is in; the time is in seconds. */
export const PromotionBannerEntity = record({
  remainingTime: int('remaining_time'),
  backgroundImage: text('background_image'),
  overlayImage: text('overlay_image'),
})
export type PromotionBannerEntity = Of<typeof PromotionBannerEntity>

export type WarningType = 'outOfStock' | 'notHaveStation' | 'preOrderOutOfStock' | 'none'

const warningTypes: Readonly<Record<number, WarningType>> = {
  1: 'outOfStock',
  2: 'notHaveStation',
  5: 'preOrderOutOfStock',
}

const warningType: Field<WarningType> = {
  read: (value) => warningTypes[readInt(value)] ?? 'none',
  write: (value) => value,
}

/** Why the product can't be had as usual, and what the buyer can do about it. */
export const WarningInfoEntity = record({
  type: warningType,
  title: text(),
  content: text(),
  labelButton: text('label_button'),
})
export type WarningInfoEntity = Of<typeof WarningInfoEntity>

/** Another pack of the product; name and saving are HTML. */
export const PackProductEntity = record({
  deeplink: text(),
  name: text(),
  savingMessage: text('saving_message'),
  productId: text('product_id'),
})
export type PackProductEntity = Of<typeof PackProductEntity>

export const PackGroupDetailInfoEntity = record({
  label: text(),
  packGroupProducts: list(nested(PackProductEntity), 'pack_group_products'),
})
export type PackGroupDetailInfoEntity = Of<typeof PackGroupDetailInfoEntity>

/** What sharing the product brings: several labels stand on the picture, the single one in the text. */
export const PDSharedMissionEntity = record({
  ...SharedMissionEntity.fields,
  labels: list(nested(MissionLabelEntity)),
  missionRule: nested(record({ title: text(), content: text() }), 'mission_rule'),
})
export type PDSharedMissionEntity = Of<typeof PDSharedMissionEntity>

const ProductDetail = record({
  // The members of products in lists have the same names here.
  ...ProductEntity.fields,
  description: text(),
  images: or(strict.list(strict.text()), []),
  labelView: {
    key: 'labels',
    read: (rows) => LabelViewEntity.read({ list: rows }),
    write: ({ list }) => LabelViewEntity.fields.list.write(list),
  } satisfies Field<LabelViewEntity>,
  benefits: list(nested(BenefitEntity)),
  promotionInfo: strict.one(
    record({ ...PromotionInfoEntity.fields, banner: unlessEmpty(PromotionBannerEntity) }),
    'promotion_info',
  ),
  warningInfo: unlessEmpty(WarningInfoEntity, 'warning_info'),
  savingPackage: unlessEmpty(SavingPackageEntity, 'saving_package_deal'),
  /** A picture above the page, beside the way back. */
  pinHeader: text('pin_header'),
  glimroAccumulate: text('glimro_accumulate'),
  /** What the request for suggestions wants to know. */
  paramsSuggestProduct: text('params_suggest_product'),
  comboText: text('combo_text'),
  combos: list(nested(ComboInfoEntity), 'combo_infos'),
  packGroupDetailInfo: nested(PackGroupDetailInfoEntity, 'pack_group_detail_info'),
  sharedMission: nested(PDSharedMissionEntity, 'shared_info'),
})

/** A product as its own page shows it. It can stand wherever a product of a list can. */
export type ProductDetailEntity = Of<typeof ProductDetail>

export const ProductDetailEntity: Codec<ProductDetailEntity> = {
  read(value) {
    const detail = ProductDetail.read(value)
    return { ...detail, image: detail.images[0] ?? '' }
  },
  write: ProductDetail.write,
}
