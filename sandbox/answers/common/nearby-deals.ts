import { HttpResponse, http } from 'msw'
import { readList, readMap } from '@/platform/json/readers'
import { goodsOf, wanted } from '../storefront/shops'

export default [
  // The event pages ask for their deals at the same address: they get theirs from the answers that follow.
  http.post('*/flash-deal/buyer/ajax-product/', async ({ request }) => {
    const { source_page, store_cate } = readMap(await request.clone().json())
    if (source_page !== 'shop-tavix') return undefined
    const products = wanted(readList(store_cate).map(String)).flatMap((kind) =>
      goodsOf(kind, Number(kind.id) / 10).map((product, place) => ({
        ...product,
        id: Number(`${kind.id}${place}`),
        image: product.product_image,
        has_video: place === 1,
        distance: `${(0.4 + place * 0.3).toFixed(1)} km`,
        event_banners: [],
      })),
    )
    const data = { products, wait_time: 5400, total_page: 1, request_id: 'sandbox' }
    return HttpResponse.json({ status: 1, message: '', data })
  }),
]
