/*
 * Shows one category: a strip of its parts, if it has some, above the list of the chosen part.
 * Strip and pages share one controller, so a choice in the strip turns the page below it, which
 * can't be swiped.
 */
import { TabBarViewClone } from '@/common/ui/frame/tab-bar-view-clone'
import { CateProductListing } from './cate-product-listing'
import type { CateProducts } from './listing-category-bloc'
import { SubCateList } from './sub-cate-list'

interface CateProductTabViewProps {
  category: CateProducts
  sourcePageId: string
}

/** A category's products, or its parts with the products of each. */
export function CateProductTabView({ category, sourcePageId }: CateProductTabViewProps) {
  // A category without parts still has exactly one list, so the view below has a page even when
  // the strip is left out.
  const { icon, lists, parts } = category
  return (
    <div className="flex size-full flex-col">
      {icon.subIcons.length > 0 && <SubCateList subIcons={icon.subIcons} controller={parts} />}
      <div className="min-h-0 grow">
        <TabBarViewClone controller={parts} isSwipeable={false}>
          {lists.map((listing, place) => (
            <CateProductListing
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
