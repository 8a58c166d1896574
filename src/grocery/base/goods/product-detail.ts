import { int, list, or, strict, text } from '@/platform/json/fields'
import { readInt } from '@/platform/json/readers'
import { type Codec, type Field, type Of, record } from '@/platform/json/record'
import { LabelView, ProductLabel, SavingPackage } from './card-records'
import { MissionLabelEntity, SharedMissionEntity } from './offer-records'
import { ProductEntity } from './product-entity'
import { nested, unlessEmpty } from './product-fields'
import { PromotionInfo } from './promotion-info'

/** One line of what speaks for the product; a tap unfolds the rest of it. */
export const Benefit = record({
  iconUrl: text('icon_url'),
  text: text(),
  label: nested(ProductLabel),
  itemDropdown: list(text(), 'item_dropdown'),
})
export type Benefit = Of<typeof Benefit>

/** A part of a product that is sold as a set. */
export const ComboInfo = record({
  name: text(),
  price: int(),
  finalPrice: int('final_price'),
  labels: list(nested(ProductLabel), 'list_label'),
  quantity: int(),
})
export type ComboInfo = Of<typeof ComboInfo>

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
export const WarningInfo = record({
  type: warningType,
  title: text(),
  content: text(),
  labelButton: text('label_button'),
})
export type WarningInfo = Of<typeof WarningInfo>

/** Another pack of the product; name and saving are HTML. */
export const PackProduct = record({
  deeplink: text(),
  name: text(),
  savingMessage: text('saving_message'),
  productId: text('product_id'),
})
export type PackProduct = Of<typeof PackProduct>

export const PackGroupDetailInfo = record({
  label: text(),
  packGroupProducts: list(nested(PackProduct), 'pack_group_products'),
})
export type PackGroupDetailInfo = Of<typeof PackGroupDetailInfo>

/** What sharing the product brings: several labels stand on the picture, the single one in the text. */
export const PDSharedMission = record({
  ...SharedMissionEntity.fields,
  labels: list(nested(MissionLabelEntity)),
  missionRule: nested(record({ title: text(), content: text() }), 'mission_rule'),
})
export type PDSharedMission = Of<typeof PDSharedMission>

const DetailRecord = record({
  // The members of products in lists have the same names here.
  ...ProductEntity.fields,
  description: text(),
  images: or(strict.list(strict.text()), []),
  labelView: {
    key: 'labels',
    read: (rows) => LabelView.read({ list: rows }),
    write: ({ list }) => LabelView.fields.list.write(list),
  } satisfies Field<LabelView>,
  benefits: list(nested(Benefit)),
  promotionInfo: strict.one(
    record({ ...PromotionInfo.fields, banner: unlessEmpty(PromotionBannerEntity) }),
    'promotion_info',
  ),
  warningInfo: unlessEmpty(WarningInfo, 'warning_info'),
  savingPackage: unlessEmpty(SavingPackage, 'saving_package_deal'),
  /** A picture above the page, beside the way back. */
  pinHeader: text('pin_header'),
  glimroAccumulate: text('glimro_accumulate'),
  /** What the request for suggestions wants to know. */
  paramsSuggestProduct: text('params_suggest_product'),
  comboText: text('combo_text'),
  combos: list(nested(ComboInfo), 'combo_infos'),
  packGroupDetailInfo: nested(PackGroupDetailInfo, 'pack_group_detail_info'),
  sharedMission: nested(PDSharedMission, 'shared_info'),
})

/** A product as its own page shows it. It can stand wherever a product of a list can. */
export type ProductDetail = Of<typeof DetailRecord>

export const ProductDetail: Codec<ProductDetail> = {
  read(value) {
    const detail = DetailRecord.read(value)
    return { ...detail, image: detail.images[0] ?? '' }
  },
  write: DetailRecord.write,
}
