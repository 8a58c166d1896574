import { catalogueClient } from '@/grocery/base/core/catalogue-client'
import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { Dishes } from '@/grocery/base/dishes/dish-entity'
import { ListProduct } from '@/grocery/base/goods/list-product'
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
  return groceryClient.get('/dish/dishes', {
    base: groceryAddresses.OG_URL_V2(),
    query: {
      ...getBaseUrlParams(),
      ...chosen,
      page,
      limit: 20,
      ...(apiSession && { api_session: apiSession }),
    },
    as: Dishes,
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
    as: ListProduct,
  })
