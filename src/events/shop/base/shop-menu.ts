import { list, maybe, or, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { LinkTarget, type ShopBlock, ShopBlocks } from './shop-blocks'

const layout: Field<readonly ShopBlock[]> = { key: 'layout', ...ShopBlocks }

/** An entry of a shop's menu: one of the page's tabs, or a link. */
export const MenuItem = record({
  ...LinkTarget.fields,
  /** "menu_item_home", "…_product", "…_collection", "…_today_sale", "…_zor_live" or "…_link". */
  type: text(),
  name: text(),
  isActive: or(maybe.bool('is_active'), true),
  blocks: layout,
})
export type MenuItem = Of<typeof MenuItem>

export const MenuContent = record({ items: list(MenuItem) })

/** What a shop's page is made of. */
export interface ShopMenu {
  tabs: readonly MenuItem[]
  links: readonly MenuItem[]
}

export function menuOf(items: readonly MenuItem[]): ShopMenu {
  const shown = items.filter(({ isActive, type }) => isActive && type !== '')
  return {
    tabs: shown.filter(({ type }) => type !== 'menu_item_link'),
    links: shown.filter(({ type }) => type === 'menu_item_link'),
  }
}

/** The tab that a segment of an address stands for. */
const tabsBySegment = new Map([
  ['bo-suu-tap', 'menu_item_collection'],
  ['today-sale', 'menu_item_today_sale'],
  ['san-pham', 'menu_item_product'],
  ['zor-live', 'menu_item_zor_live'],
])

/** The type of the tab that an address names; empty when it names none, or several. */
export function tabTypeIn(path: readonly string[]): string {
  const named = path.flatMap((segment) => tabsBySegment.get(segment) ?? [])
  return named.length === 1 ? (named[0] ?? '') : ''
}
