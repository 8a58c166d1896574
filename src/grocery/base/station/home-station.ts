import { bool, text } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { nested } from '../goods/product-fields'

/** What a buyer reads who picks a station with a catch. */
export const PopupInfo = record({
  title: text(),
  subTitle: text('sub_title'),
  text: text(),
  btnText: text('btn_text'),
  secondaryBtnText: text('secondary_btn_text'),
  checkboxText: text('checkbox_text'),
})
export type PopupInfo = Of<typeof PopupInfo>

/** The station that the home was put together for. */
export const HomeStation = record({
  regionId: text('region_id'),
  code: text(),
  name: text(),
  address: text(),
  shareLink: text('share_link'),
  isActive: bool('is_active'),
  isSupportColdStorage: bool('is_support_cold_storage'),
  isShowPopup: bool('is_show_popup'),
  lat: text(),
  lng: text(),
  stationPopup: nested(PopupInfo, 'popup_info'),
  imageUrl: text('image_url'),
})
export type HomeStation = Of<typeof HomeStation>

/** The station as the host and the session take it. */
export function homeStationToJson(station: HomeStation): JsonObject {
  const { code, region_id, name, is_support_cold_storage, lat, lng, image_url } = HomeStation.write(station)
  return { code, region_id, name, is_support_cold_storage, lat, lng, image_url }
}
