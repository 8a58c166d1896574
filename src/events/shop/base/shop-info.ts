import { bool, int, list, maybe, one, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { obtainPathAfterTarget } from '@/platform/navigation/address'

/** Who a shop is. The device keeps it for the next visit. */
export const ShopInfo = record({
  /** Addresses, analytics and most services know the shop by it. */
  merchantId: text('merchant_id'),
  /** By which the app's chats know it. */
  chatId: text('shop_qelt_id'),
  name: text(),
  logo: text('shop_logo'),
  cover: text('shop_cover'),
  /** The shop's web page. */
  url: text('shop_url'),
  followers: int('like'),
  /** Of five stars; 0 without any. */
  rating: real(),
  /** 2 for shops of the mall. */
  type: int('shop_type'),
  /** 3 to 5 for trusted shops. */
  level: int('shop_level'),
  isDevaRore: bool('is_deva_rore'),
  onlineStatus: text('online_status'),
})
export type ShopInfo = Of<typeof ShopInfo>

/** An entry of the menu behind the three dots. */
export const ActionEntry = record({
  /** "share" shares the shop; "dropdown_menu_item_cart" stands beside the menu as the cart's button. */
  type: text(),
  title: text(),
  link: text(),
  icon: text(),
})
export type ActionEntry = Of<typeof ActionEntry>

/** A way to sort the shop's products. */
export const SortOption = record({
  name: text(),
  type: text(),
  query: text(),
  /** The query of each direction, where both are offered. */
  directions: maybe.one(record({ increase: text(), decrease: text() }), 'option'),
})
export type SortOption = Of<typeof SortOption>

export const ShopDetails = record({
  info: one(ShopInfo),
  /** Nothing where the shop leaves its menu to us. */
  actions: maybe.list(ActionEntry, 'dropdown_menu'),
  searchSorts: list(SortOption, 'search_sort'),
})
export type ShopDetails = Of<typeof ShopDetails>

/** What the shop is called in its web address; empty where that doesn't tell. */
export const shopNameIn = (url: string): string => obtainPathAfterTarget(url, 'shop') ?? ''
