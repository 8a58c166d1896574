/*
 * Lays out one category: a row of chips for its parts, if it has any, above the product listings.
 * The chips and the tab view share the controller in parts, so choosing a chip switches the
 * listing. Swiping is off.
 */
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import type { CateProducts } from './listing-category-bloc'
import { WidgetCateProductListing } from './widget-cate-product-listing'
import { WidgetSubCateListV2 } from './widget-sub-cate-list-v2'

interface WidgetCateProductTabViewProps {
  category: CateProducts
  sourcePageId: string
}

/** A category's products, or its parts with the products of each. */
export function WidgetCateProductTabView({ category, sourcePageId }: WidgetCateProductTabViewProps) {
  // Position ties these together: chip 2 moves the controller to 2, which stands for lists[2], so
  // subIcons and lists must keep the same order.
  const { icon, lists, parts } = category
  return (
    <div className="flex size-full flex-col">
      {icon.subIcons.length > 0 && <WidgetSubCateListV2 subIcons={icon.subIcons} controller={parts} />}
      <div className="min-h-0 grow">
        <TabBarViewClone controller={parts} isSwipeable={false}>
          {lists.map((listing, place) => (
            <WidgetCateProductListing
              // biome-ignore lint/suspicious/noArrayIndexKey: a list belongs to its part
              key={place}
              listing={listing}
              sourcePageId={sourcePageId}
            />
          ))}
        </TabBarViewClone>
      </div>
    </div>
  )
}
