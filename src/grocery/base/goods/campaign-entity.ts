import { bool, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { listedProducts, withListAlgo } from './list-product-entity'
import { MetaDataEntity } from './meta-data-entity'
import { nested } from './product-fields'

/** Why a collection can't be shown; it can as long as the type is empty. */
export const CollectionErrorInfoEntity = record({
  title: text(),
  description: text(),
  image: text(),
  type: text(),
})
export type CollectionErrorInfoEntity = Of<typeof CollectionErrorInfoEntity>

export const CollectionInfoEntity = record({
  title: text(),
  description: text(),
  shareLink: text('share_link'),
  bannerUrl: text('banner_url'),
  icon: text(),
  errorInfo: nested(CollectionErrorInfoEntity, 'error_info'),
})
export type CollectionInfoEntity = Of<typeof CollectionInfoEntity>

/** The notice of a station that is closed. */
export const CampaignStationEntity = record({
  isShowPopup: bool('is_show_popup'),
  popupInfo: nested(
    record({
      title: text(),
      subTitle: text('sub_title'),
      text: text(),
      btnText: text('btn_text'),
      checkboxText: text('checkbox_text'),
      secondaryBtnText: text('secondary_btn_text'),
    }),
    'popup_info',
  ),
})
export type CampaignStationEntity = Of<typeof CampaignStationEntity>

/** A part of the products; `params` ask for them, as "key=value" pairs joined by "&". */
export const CampaignTabEntity = record({ name: text(), params: text(), isSelected: bool('is_selected') })
export type CampaignTabEntity = Of<typeof CampaignTabEntity>

/** One page of a campaign's or a collection's products. */
export const CampaignEntity = withListAlgo(
  record({
    ...listedProducts,
    collectionInfo: nested(CollectionInfoEntity, 'collection_info'),
    stationInfo: nested(CampaignStationEntity, 'station_info'),
    pageId: text('page_id'),
    userType: text('user_type'),
    apiSession: text('api_session'),
    nextCursor: text('next_cursor'),
    metaData: nested(MetaDataEntity, 'meta_data'),
    tabs: list(nested(CampaignTabEntity)),
  }),
)
export type CampaignEntity = Of<typeof CampaignEntity>
