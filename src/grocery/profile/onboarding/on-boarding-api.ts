/*
 * Loads the texts of the introduction and the regions a new buyer can choose from, which come in
 * one answer. The records describe how that answer is read, and the exported types are derived
 * from them. getOnBoarding keeps what it loaded in the module, and getRegionSelection uses that
 * before it turns to the network, then to a built-in list. A failed load shows as undefined,
 * without its reason.
 */
import { assetAddress } from '@/common/ui/media/picture-address'
import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryStatusClient } from '@/grocery/base/core/grocery-client'
import { list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/**
 * The record and its type share a name: one exists at run time, the other only for the compiler,
 * so a field added here is in both.
 */
const AppKeywordEntity = record({
  badge: text(),
  keyword: text(),
  descriptions: list(text()),
  /** Their marks. */
  suppliers: list(text()),
})
export type AppKeywordEntity = Of<typeof AppKeywordEntity>

const FirstScreen = record({
  logo: text(),
  /** HTML. */
  title: text(),
  appKeywords: list(AppKeywordEntity, 'app_keywords'),
})
export type FirstScreen = Of<typeof FirstScreen>

const ProcedureEntity = record({
  title: text(),
  steps: list(record({ badge: text(), description: text() })),
})
export type ProcedureEntity = Of<typeof ProcedureEntity>

const SecondScreen = record({ logo: text(), title: text(), procedures: list(ProcedureEntity) })
export type SecondScreen = Of<typeof SecondScreen>

const ThirdScreen = record({ illustration: text(), title: text(), descriptions: list(text()) })
export type ThirdScreen = Of<typeof ThirdScreen>

/**
 * The second argument gives the name in the answer where it differs from the property, as
 * region_id for id.
 */
const RegionSelectionEntity = record({
  image: text(),
  headerText: text('header_text'),
  upperText: text('upper_text'),
  lowerText: text('lower_text'),
  regions: list(record({ name: text('region_name'), id: text('region_id') })),
})
export type RegionSelectionEntity = Of<typeof RegionSelectionEntity>

/** What a new buyer is told: three screens, and the regions to choose from. */
const OnBoarding = record({
  firstScreen: one(FirstScreen, 'first_screen'),
  secondScreen: one(SecondScreen, 'second_screen'),
  thirdScreen: one(ThirdScreen, 'third_screen'),
  regionSelection: one(RegionSelectionEntity, 'region_selection'),
})
export type OnBoarding = Of<typeof OnBoarding>

/** What was loaded last for the introduction; the choice of the region after it needs no request. */
let saved: OnBoarding | undefined

export async function getOnBoarding(): Promise<OnBoarding | undefined> {
  const content = await fetchOnBoarding()
  // A failed load leaves the earlier content in place, so the regions from it can still be used.
  if (content) saved = content
  return content
}

/** The regions to choose from. There always are some: the buyer has no other way on. */
export async function getRegionSelection(): Promise<RegionSelectionEntity> {
  // What is fetched here is not kept, so without an earlier getOnBoarding each call sends a
  // request.
  const selection = (saved ?? (await fetchOnBoarding()))?.regionSelection
  // An empty list is treated like a failed load. Saved content without regions also ends here,
  // with no new request.
  return selection && selection.regions.length > 0 ? selection : localRegionSelection
}

async function fetchOnBoarding(): Promise<OnBoarding | undefined> {
  const answer = await groceryStatusClient.get('/onboarding', {
    base: groceryAddresses.OG_URL_V2(),
    query: getBaseUrlParams(),
    as: OnBoarding,
  })
  return answer.ok ? answer.value : undefined
}

/**
 * The ids are text, as in the loaded list, so both kinds of selection can be handled alike.
 */
const localRegionSelection: RegionSelectionEntity = {
  image: assetAddress('select_region.png', 'grocery'),
  headerText: 'Chọn khu vực đi chợ',
  upperText: 'Mời anh/chị chọn 1 trong 2 khu vực Grelby đang phục vụ để bắt đầu đi chợ nhé.',
  lowerText: 'Nếu sinh sống ở khu vực khác, anh/chị thông cảm đến Zorvo để mua sắm hàng tiêu dùng nhé.',
  regions: [
    { name: 'Hà Nội và lân cận', id: '2' },
    { name: 'TP. HCM và lân cận', id: '1' },
  ],
}
