import { HttpResponse, http } from 'msw'
import { emoji, icon } from '../../pictures'

const products = [
  ['Viettel', 50_000, 45_000, 100, 62],
  ['Viettel', 20_000, 17_500, 50, 45],
  ['Mobifone', 100_000, 92_000, 40, 0],
  ['Vinaphone', 50_000, 46_000, 30, 30],
  ['Vietnamobile', 20_000, 18_000, 20, 3],
] as const

/** The sale of mobile credit. */
export default [
  http.get('*/api/v1/promotions/flashsale', ({ request }) =>
    HttpResponse.json({
      status: 1,
      message: '',
      data: {
        slot_id: 'slot-1',
        layout: { title: 'Giờ vàng nạp thẻ', bg_color: 'F4A66E,EE6C0E', clock_color: '0F1E29' },
        remain_time: 5400,
        product_list: products.map(([provider, original_price, flash_sale_price, quantity, sold], place) => ({
          product_id: place,
          product_code: `${provider}-${original_price}`,
          category: new URL(request.url).searchParams.get('category'),
          provider,
          image: icon('device-mobile', { color: '#0F62FE', width: 96 }),
          original_price,
          flash_sale_price,
          quantity,
          sold_quantity: sold,
        })),
      },
    }),
  ),
  http.post('*/api/v1/promotions/flashsale/validate-buying', () =>
    HttpResponse.json({
      data: { is_in_flash_sale: true, flash_sale_error: { error_message: '', is_available: true } },
    }),
  ),
  http.get('*/product/v2/banner', () =>
    HttpResponse.json({
      error: { status: 1 },
      data: ['fire', 'wrapped-gift'].map((picture, index) => ({
        id: index,
        index,
        bannerUrl: emoji(picture, { background: '#fef2f2', width: 750, height: 305 }),
        deepLink: 'https://m.zorvo.example/tien-ich/1k',
      })),
    }),
  ),
]
