import { fetchProductDetail } from '@/grocery/base/goods/product-detail-api'

/** All that there is to know of a product of the order. */
export const getProductDetail = (productId: string) => fetchProductDetail({ productId })
