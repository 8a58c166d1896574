/*
 * Shows the catalogue's tab bar, list of parts, search history and product cards, with icons and
 * goods taken from the sandbox's own answers. Examples that need a controller or a changing
 * quantity are small components, since those must survive a redraw; the others are plain elements.
 */
import { useEffect, useState } from 'react'
import { TabController } from '@/common/ui/frame/tab-controller'
import { WidgetCateTabBar, WidgetCateTabBarLoading } from '@/grocery/catalogue/categories/widget-cate-tab-bar'
import { WidgetSubCateListV2 } from '@/grocery/catalogue/categories/widget-sub-cate-list-v2'
import { WidgetDishListingLoading } from '@/grocery/catalogue/dishes/widget-dish-listing'
import {
  type DishProductLook,
  WidgetDishProductItem,
} from '@/grocery/catalogue/dishes/widget-dish-product-item'
import { WidgetSearchHistoryList } from '@/grocery/catalogue/search/widget-search-history-list'
import { IconEntity } from '@/grocery/product/icons-entity'
import { ProductEntity } from '@/grocery/product/product-entity'
import { findGoods, shelves } from '../answers/grocery/goods'

const act = () => {}
const icons = shelves.map(({ id, name, image }) => IconEntity.make({ id, name, image }))
const keywords = [
  'trứng gà',
  'sữa tươi không đường hộp 1 lít cho cả nhà dùng mỗi sáng',
  'cà phê',
  'gạo',
  'bia',
]

export default {
  'WidgetCateTabBar, between two tabs': <Categories />,
  WidgetCateTabBarLoading: <WidgetCateTabBarLoading />,
  'WidgetSubCateListV2, opened at its fifth part': <Parts />,
  WidgetSearchHistoryList: (
    <WidgetSearchHistoryList histories={keywords.map((keyword) => ({ keyword }))} onTap={act} />
  ),
  'WidgetDishProductItem: an ingredient': <Cards look="dish" />,
  'WidgetDishProductItem: a similar product': <Cards look="similar" />,
  WidgetDishListingLoading: <WidgetDishListingLoading />,
}

function Categories() {
  // Made once and kept, as a new controller at each render would lose the position set below.
  const [tabs] = useState(() => new TabController(icons.length))
  // A parent's effects run after those of its children, so the bar has mounted and run its own
  // effects before the controller is moved to 0.4, between the first two tabs.
  useEffect(() => tabs.drag(0.4), [tabs])
  // Every category borrows the same controller for its parts and has no lists, as only the bar is
  // drawn here.
  const categories = icons.map((icon) => ({ icon, lists: [], parts: tabs }))
  return <WidgetCateTabBar categories={categories} tabs={tabs} onTap={act} />
}

function Parts() {
  // Places count from 0, so 4 opens the fifth part, and the shelves must number at least five.
  const [parts] = useState(() => new TabController(icons.length, 4))
  return <WidgetSubCateListV2 subIcons={icons} controller={parts} />
}

function Cards({ look }: { look: DishProductLook }) {
  const [good] = findGoods('bông cải')
  // Only the first card follows this number; the others stay at 1 and 12. Their step buttons still
  // change it, so a tap on any card shows on the first. It never falls below 0: a step down from 0
  // gives max(-1, 0), which is 0.
  const [quantity, setQuantity] = useState(0)
  const product = ProductEntity.read(good)
  return (
    <div className="flex gap-12 bg-surface">
      {[quantity, 1, 12].map((quantityInCart, place) => (
        <WidgetDishProductItem
          // biome-ignore lint/suspicious/noArrayIndexKey: they keep their places
          key={place}
          look={look}
          product={{ ...product, quantityInCart }}
          onTap={act}
          onStep={(isIncrease) => setQuantity(Math.max(quantity + (isIncrease ? 1 : -1), 0))}
        />
      ))}
    </div>
  )
}
