/*
 * Answers the price lists for phone credit, data and game cards, along with a flash sale and
 * banners. The price handler picks a list by the category in the query, and the lists are built
 * from one card shape that the data packs extend. Operators and logos come from telco-orders,
 * whose goods function later reads the price back from a product code. Nothing here changes
 * between requests.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji, icon } from '../../pictures'
import { logoOf, operators } from './telco-orders'

/**
 * Each row holds the provider, original price, flash sale price, quantity and number sold, in the
 * order the flash sale handler unpacks them. The third row has sold nothing and the fourth has
 * sold all 30.
 */
const products = [
  ['Viettel', 50_000, 45_000, 100, 62],
  ['Viettel', 20_000, 17_500, 50, 45],
  ['Mobifone', 100_000, 92_000, 40, 0],
  ['Vinaphone', 50_000, 46_000, 30, 30],
  ['Vietnamobile', 20_000, 18_000, 20, 3],
] as const

/**
 * The discounted price is 3% off, so 50,000 becomes 48,500. Whatever costs 500,000 is out of
 * stock, which covers the V500 pack as well.
 */
const card = (provider: string, price: number, more: JsonObject = {}) => ({
  productId: `${provider}-${price / 1000}`,
  price,
  discountPrice: price * 0.97,
  promoRate: 0.03,
  promoString: '-3%',
  outOfStock: price === 500_000,
  aliasSku: `sku-${provider}-${price / 1000}`,
  ...more,
})

/**
 * Only productId is replaced by one with the pack's code; aliasSku still comes from the price, as
 * in 'sku-viettel-120' for V120.
 */
const pack = (provider: string, code: string, price: number, capacity: string, days: number) =>
  card(provider, price, { productId: `${provider}-${code}`, capacity, package: `${days} ngày` })

/**
 * Keep the digits of a code equal to its price in thousands. goods in telco-orders multiplies them
 * by 1,000, so V90 comes back as 90,000, and a code that broke the pattern would be ordered at
 * another price than the one listed here.
 */
const groupsOf = (id: string) => [
  {
    id: 'month',
    title: 'Theo tháng',
    products: [
      pack(id, 'V90', 90_000, '30GB', 30),
      pack(id, 'V120', 120_000, '60GB', 30),
      pack(id, 'V500', 500_000, '200GB', 90),
    ],
  },
  {
    id: 'day',
    title: 'Theo ngày',
    products: [pack(id, 'V5', 5000, '500MB', 1), pack(id, 'V10', 10_000, '2GB', 1)],
  },
]

/**
 * Category topup-data gets groups of packs in place of products, and any other value gets the six
 * plain amounts. For data-card the productId contains 'data', the mark by which goods in
 * telco-orders tells data from credit. The operator's own promotion is set just for the first in
 * the list.
 */
const telcoPrices = (category: string) =>
  operators.map(([providerId, name], place) => ({
    providerId,
    name,
    logoUrl: logoOf(providerId),
    promoRate: place === 0 ? 0.03 : 0,
    promoString: place === 0 ? '-3%' : '',
    cate4Id: '4421',
    shopId: '77',
    ...(category === 'topup-data'
      ? { groups: groupsOf(providerId) }
      : {
          products: [10_000, 20_000, 50_000, 100_000, 200_000, 500_000].map((price) =>
            card(
              providerId,
              price,
              category === 'data-card'
                ? { productId: `${providerId}-data-${price / 1000}`, description: '5GB / 30 ngày' }
                : {},
            ),
          ),
        }),
  }))

const gamePrices = ['Garena', 'Zing', 'Gate', 'Vcoin'].map((name) => ({
  providerId: name.toLowerCase(),
  name,
  logoUrl: icon('game-controller', { color: '#8179C9', width: 96 }),
  products: [20_000, 50_000, 100_000, 500_000].map((price) => card(name.toLowerCase(), price)),
}))

export default [
  http.get('*/payment/1.1/product/price', ({ request }) => {
    // Without a category this is an empty string, which leads to plain credit for the phone
    // operators and no warning text.
    const category = new URL(request.url).searchParams.get('category') ?? ''
    return HttpResponse.json({
      error: { status: 1 },
      data: category === 'game-card' ? gamePrices : telcoPrices(category),
      warningtext: category.endsWith('-card') ? 'Mỗi lần mua tối đa 20 thẻ' : '',
    })
  }),
  http.put('*/statistics/users/telco', () => HttpResponse.json({ error: { status: 1 } })),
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
