/*
 * Opens a sheet titled with the dish's name and lists the products needed for it. The sheet owns a
 * ProductListingBloc that carries the page, the tag and the parent dish for its listing, and loads
 * once when the sheet mounts.
 */
import { useEffect } from 'react'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { DishProductListing } from './dish-product-listing'
import { fetchDishProducts } from './dishes-api'
import { ProductSheet } from './product-sheet'

/** The ingredients of a dish. */
export default function DishProductBottomSheet({
  dishId,
  dishName,
  pageId,
  sourcePageId = '',
}: ArgumentsOf<'WidgetDishProductBottomSheet'>) {
  const products = useOwnBloc(
    () =>
      new ProductListingBloc({
        pageId,
        sourcePageId,
        tag: 'dish_product_bottom_sheet',
        parentDishId: dishId,
        // Binds the page and dish here, so the listing bloc can fetch without knowing about
        // dishes.
        fetch: () => fetchDishProducts({ pageId, dishId }),
      }),
  )
  // void makes the effect return nothing; React would otherwise take the promise for a cleanup
  // function.
  useEffect(() => void products.load(), [products])
  return (
    <ProductSheet title={dishName} pageId={pageId}>
      <DishProductListing listing={products} look="dish" />
    </ProductSheet>
  )
}
