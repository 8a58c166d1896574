/*
 * Shows what a dish is made of, under the dish's name, in a sheet above the page. It creates a
 * listing bloc for the dish, loads it on mounting and leaves the drawing of each state to the
 * listing component.
 */
import { useEffect } from 'react'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { fetchDishProducts } from './dishes-api'
import { WidgetDishProductListing } from './widget-dish-product-listing'
import { WidgetProductSheet } from './widget-product-sheet'

/** The ingredients of a dish. */
export default function WidgetDishProductBottomSheet({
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
        // Takes no page from the bloc, so each load asks for the same list again.
        fetch: () => fetchDishProducts({ pageId, dishId }),
      }),
  )
  // The void keeps the promise from being returned, as React accepts only a cleanup function from
  // an effect.
  useEffect(() => void products.load(), [products])
  return (
    <WidgetProductSheet title={dishName} pageId={pageId}>
      <WidgetDishProductListing listing={products} look="dish" />
    </WidgetProductSheet>
  )
}
