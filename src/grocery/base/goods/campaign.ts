import { bool, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { listedProducts, withListAlgo } from './list-product'
import { MetaData } from './meta-data'
import { nested, rows } from './product-fields'

/** Why a collection can't be shown; it can as long as the type is empty. */
export const CollectionErrorInfo = record({
  title: text(),
  description: text(),
  image: text(),
  type: text(),
})
export type CollectionErrorInfo = Of<typeof CollectionErrorInfo>

export const CollectionInfo = record({
  title: text(),
  description: text(),
  shareLink: text('share_link'),
  bannerUrl: text('banner_url'),
  icon: text(),
  errorInfo: nested(CollectionErrorInfo, 'error_info'),
})
export type CollectionInfo = Of<typeof CollectionInfo>

/** The notice of a station that is closed. */
export const CampaignStation = record({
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
export type CampaignStation = Of<typeof CampaignStation>

/** A part of the products; `params` ask for them, as "key=value" pairs joined by "&". */
export const CampaignTab = record({ name: text(), params: text(), isSelected: bool('is_selected') })
export type CampaignTab = Of<typeof CampaignTab>

/** One page of a campaign's or a collection's products. */
export const Campaign = withListAlgo(
  record({
    ...listedProducts,
    collectionInfo: nested(CollectionInfo, 'collection_info'),
    stationInfo: nested(CampaignStation, 'station_info'),
    pageId: text('page_id'),
    userType: text('user_type'),
    apiSession: text('api_session'),
    nextCursor: text('next_cursor'),
    metaData: nested(MetaData, 'meta_data'),
    tabs: rows(nested(CampaignTab)),
  }),
)
export type Campaign = Of<typeof Campaign>
