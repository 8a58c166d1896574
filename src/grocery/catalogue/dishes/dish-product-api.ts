import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { ListProductEntity } from '@/grocery/product/list-product-entity'
import { segment } from '@/platform/http/address'
import { catalogueClient } from '../catalogue-client'

interface DishProductParams {
  /** Where the buyer looks at the dish. */
  pageId: string
  dishId: string
}

/** The store's products that a dish needs. */
export const fetchDishProducts = ({ pageId, dishId }: DishProductParams) =>
  catalogueClient.get(`/dish/ingredients/${segment(dishId)}`, {
    query: { ...getBaseUrlParams(), page_id: pageId, source_parent_dish_id: dishId },
    as: ListProductEntity,
  })
