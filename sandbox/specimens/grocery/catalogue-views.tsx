/*
 * Draws the smaller parts of the catalogue and search pages without opening a page or sending a
 * request. Shelves and goods come from the sample answers, and small wrappers hold the state that
 * a page would otherwise own: a `TabController` for the bars and a quantity for the product cards.
 */
import { useEffect, useState } from 'react'
import { TabController } from '@/common/ui/frame/tab-controller'
import { IconEntity } from '@/grocery/base/goods/icons'
import { ProductEntity } from '@/grocery/base/goods/product-entity'
import { CateTabBar, CateTabBarLoading } from '@/grocery/catalogue/categories/cate-tab-bar'
import { SubCateList } from '@/grocery/catalogue/categories/sub-cate-list'
import { DishListingLoading } from '@/grocery/catalogue/dishes/dish-listing'
import { DishProductItem, type DishProductLook } from '@/grocery/catalogue/dishes/dish-product-item'
import { SearchHistoryList } from '@/grocery/catalogue/search/search-history-list'
import { findGoods, shelves } from '../../answers/grocery/goods'

const act = () => {}
/**
 * Used both as categories and as sub-parts, and its length sizes both controllers, so bars and
 * controllers agree on the number of tabs.
 */
const icons = shelves.map(({ id, name, image }) => IconEntity.make({ id, name, image }))
/**
 * The second keyword is far longer than the rest, to show how the list treats a text that does not
 * fit.
 */
const keywords = [
  'trứng gà',
  'sữa tươi không đường hộp 1 lít cho cả nhà dùng mỗi sáng',
  'cà phê',
  'gạo',
  'bia',
]

export default {
  'CateTabBar, between two tabs': <Categories />,
  CateTabBarLoading: <CateTabBarLoading />,
  'SubCateList, opened at its fifth part': <Parts />,
  SearchHistoryList: <SearchHistoryList histories={keywords.map((keyword) => ({ keyword }))} onTap={act} />,
  'DishProductItem: an ingredient': <Cards look="dish" />,
  'DishProductItem: a similar product': <Cards look="similar" />,
  DishListingLoading: <DishListingLoading />,
}

function Categories() {
  // The lazy initializer keeps one controller for the life of the component; a new one on each
  // render would lose the position.
  const [tabs] = useState(() => new TabController(icons.length))
  // Runs after mounting and leaves the bar at a fraction, 0.4, between two tabs. React receives
  // what `drag` returns, so that must be nothing or a cleanup function.
  useEffect(() => tabs.drag(0.4), [tabs])
  // The bar's own controller also fills `parts`, and `lists` stays empty: these members only
  // complete the category's shape.
  const categories = icons.map((icon) => ({ icon, lists: [], parts: tabs }))
  return <CateTabBar categories={categories} tabs={tabs} onTap={act} />
}

function Parts() {
  // The second argument is the starting place, counted from zero, so 4 is the fifth part.
  const [parts] = useState(() => new TabController(icons.length, 4))
  return <SubCateList subIcons={icons} controller={parts} />
}

/**
 * Three cards show one product at different quantities. Only the first follows the state; 1 and 12
 * are fixed, yet the buttons of any card step the first one. From 0 a decrease gives max(-1, 0) =
 * 0, so the quantity never turns negative.
 */
function Cards({ look }: { look: DishProductLook }) {
  const [good] = findGoods('bông cải')
  const [quantity, setQuantity] = useState(0)
  const product = ProductEntity.read(good)
  return (
    <div className="flex gap-12 bg-surface">
      {[quantity, 1, 12].map((quantityInCart, place) => (
        <DishProductItem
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
