/*
 * Describes the records that the host passes in, each as a value that reads and writes JSON and as
 * a type derived from it. Fields carry the host's key where it differs from their own name, so
 * user_id in the JSON is userId in the code. The session keeps the records once they are read.
 * Only the user is read by one set of fields and written by a smaller one.
 */
import { bool, int, list, oneOf, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/* What the host hands over inside its route. */

export const DeviceInfo = record({
  appVersion: text(),
  brand: text(),
  model: text(),
  os: text(),
  osVersion: text(),
  udid: text(),
  deviceId: text(),
  trackId: text(),
  versionCode: text(),
})
/**
 * Keys are the field names themselves here, without underscores. deviceId and trackId have no
 * counterpart in MeasuredDeviceInfo, so they reach the services only through deviceInfoToJson,
 * which spreads this record.
 */
export type DeviceInfo = Of<typeof DeviceInfo>

/**
 * The fields that go both ways. A field added here is read and written; one added to readUser
 * alone is read but never passed on.
 */
const writtenUser = record({
  userId: text('user_id'),
  tirselToken: text('tirsel_token'),
  birthday: text(),
  status: text(),
  email: text(),
  createdTime: text('created_time'),
  gender: text(),
  lastName: text('last_name'),
  firstName: text('first_name'),
  qeltId: text('qelt_id'),
  avatarUrl: text('avatar_url'),
  fullName: text('full_name'),
  phone: text(),
  chatToken: text('chat_token'),
  accessToken: text('access_token'),
  userType: text('user_type'),
  loyaltyPointTotal: text('loyalty_point_total'),
  orderTotal: text('order_total'),
  favoriteProductTotal: text('favorite_product_total'),
  favoriteShopTotal: text('favorite_shop_total'),
  commentTotal: text('comment_total'),
  verifyMyPhone: text('verify_my_phone'),
  canUpdateEmail: text('can_update_email'),
  canUpdatePhone: bool('can_update_phone'),
  tokenOtp: text('token_otp'),
  userName: text('user_name'),
  // Results of our own checks; what the host sends under these names doesn't count.
  message: result(),
  showPopupOtp: result('show_popup_otp'),
  errorCode: result('error_code'),
  genderConfirmed: bool('gender_confirmed'),
  shouldUpdateDob: bool('should_update_dob'),
})

/**
 * Spreads the fields above, so the two sets can't drift apart, and adds the two that are lost
 * again on writing.
 */
const readUser = record({
  ...writtenUser.fields,
  verifyCheckout: bool('verify_checkout'),
  loginState: text('login_state'),
})

/** The signed-in user. The writer leaves out what concerns this device only: checkout and login state. */
export const UserInfo = { ...readUser, write: writtenUser.write }
/**
 * Derived from the reading record, so verifyCheckout and loginState belong to the type although
 * the writer drops them.
 */
export type UserInfo = Of<typeof readUser>

/** The environment, and how often errors are reported, in milliseconds. */
export const ConfigInfo = record({
  environment: text(),
  automationFlag: bool('automation_flag'),
  isDeploy: bool('is_deploy'),
  isLogSentry: bool('is_log_sentry'),
  timeConfigSentry: int('time_config_sentry'),
  timeConfigSentryPriorityHigh: int('time_config_sentry_priority_high'),
})
/**
 * Pass it to configure rather than to the session's cubit alone, or the base addresses stay those
 * of the former environment.
 */
export type ConfigInfo = Of<typeof ConfigInfo>

/** How the marketplace checkout is to start. */
export const CheckoutInfo = record({
  shopId: text('shop_id'),
  itemHash: text('item_hash'),
  groupBuyHash: text('group_buy_hash'),
  affiliate: text(),
  voucherCode: text('voucher_code'),
  cookieOrderSource: text('cookie_order_source'),
  shopVoucher: text('shop_voucher'),
  shippingVoucher: text('shipping_voucher'),
  promotionVoucher: text('promotion_voucher'),
  incrementId: text('increment_id'),
  isInstallment: bool('is_installment'),
  isPaylater: bool('is_paylater'),
  isRepayment: bool('is_repayment'),
  isNewBuyerCheckOut: bool('is_new_buyer_check_out'),
  productHashes: list(text(), 'product_hashes'),
})
export type CheckoutInfo = Of<typeof CheckoutInfo>

/** Which partner wallet apps are on the phone. */
export const InstallationAppsInfo = record({
  zaloAppIsInstalled: oneOf(['BOTH', 'ZALOPAY', 'ZALO', 'NONE'], undefined, 'NONE'),
  momoAppIsInstalled: bool(),
})
/**
 * One app is told by a word, the other by a boolean. NONE is a non-empty string and so truthy:
 * compare the word, don't test it for truth.
 */
export type InstallationAppsInfo = Of<typeof InstallationAppsInfo>

/** The buyer's pickup station. */
export const StationInfo = record({
  stationCode: text('station_code'),
  name: text(),
  id: text(),
  address: text(),
})
export type StationInfo = Of<typeof StationInfo>

/** The station or region that the grocery wing delivers from. */
export const GrelbyStationInfo = record({
  name: text(),
  address: text(),
  code: text(),
  distanceText: text('distance_text'),
  distance: text(),
  partnerId: text('partner_id'),
  partnerCode: text('partner_code'),
  partnerName: text('partner_name'),
  regionId: text('region_id'),
  lat: real(),
  lng: real(),
  isSupportColdStorage: text('is_support_cold_storage'),
  imageUrl: text('image_url'),
  cityName: text('city_name'),
  districtName: text('district_name'),
  wardName: text('ward_name'),
})
/**
 * A change of regionId is what updateGrelbyStationInfo reports. With no station before, the old
 * region counts as empty, so a first station without a regionId is no change. lat and lng are
 * numbers, while distance is text.
 */
export type GrelbyStationInfo = Of<typeof GrelbyStationInfo>

/**
 * A text field under the same key whose reader ignores its input: an error_code of 5 from the host
 * is read as an empty string, while a value set later by the app is still written. It has to stay
 * a function declaration, since writtenUser calls it further up while the module loads.
 */
function result(key?: string) {
  return { ...text(key), read: () => '' }
}
