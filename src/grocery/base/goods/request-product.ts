import { segment } from '@/platform/http/address'
import { groceryClient } from '../core/grocery-client'

export interface ProductQuestion {
  productId: string
  regionId?: string
  /** The parameters of the link that led to the page. */
  urlParams?: string
}

/** Asks for a product's details. What reads them comes with the page that shows them. */
export const requestProduct = ({ productId, regionId = '', urlParams = '' }: ProductQuestion) =>
  groceryClient.get(`/product/${segment(productId)}/detail`, {
    query: {
      ...(regionId && { region_id: regionId.trim() }),
      ...(urlParams && { url_params: urlParams }),
    },
  })
