import { catalogueClient } from '@/grocery/core/catalogue-client'
import { ogClient } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { ListProductEntity } from '@/grocery/product/list-product-entity'
import { DishesEntity } from '@/grocery/shared/dishes/dish-entity'
import { segment } from '@/platform/http/address'
import type { JsonObject } from '@/platform/json/json-object'

interface FetchDishesParams {
  /** Of the link that led to the dishes: they choose among them. */
  parameters: JsonObject
  page: number
  /** Of the answer before. */
  apiSession: string
}

export function fetchDishes({ parameters, page, apiSession }: FetchDishesParams) {
  const { source_page_id, ...chosen } = parameters
  return ogClient.get('/dish/dishes', {
    base: OGConfig.OG_URL_V2(),
    query: {
      ...getBaseUrlParams(),
      ...chosen,
      page,
      limit: 20,
      ...(apiSession && { api_session: apiSession }),
    },
    as: DishesEntity,
  })
}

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
