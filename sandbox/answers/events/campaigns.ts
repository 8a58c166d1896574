/*
 * Answers the campaign list, the products of a campaign tab and the event list through msw
 * handlers that match on any host. A tab in the campaign list carries a slot_id, and the product
 * route reads one back together with a page number. That slot_id goes into the product ids, so
 * products of different tabs don't share an id. No state is kept between requests.
 */
import { HttpResponse, http } from 'msw'
import { readMap, readReal, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'

/**
 * Slot ids are the campaign id times ten plus the tab's place, so campaign 2 gets 20, 21 and 22.
 * An eleventh tab would run into the next campaign's ids.
 */
const campaign = (id: number, name: string, picture: string) => ({
  campaign_id: id,
  campaign_name: name,
  landing_background_color: '#FFF1E6',
  landing_text_color: '#0F1E29',
  banner_landing: {
    app: emoji(picture, { background: '#FFD9B8', width: 750, height: 300 }),
    app_with: '750',
    app_height: '300',
  },
  tabs: ['Nhà bếp', 'Rau củ', 'Đồ chơi'].map((name, place) => ({
    name,
    params: { category_id: place + 1, slot_id: id * 10 + place },
  })),
})

const pictures = ['cooking', 'pot-of-food', 'tomato', 'carrot', 'broccoli', 'basket']

export default [
  http.get('*/buyer/campaign/list', () =>
    HttpResponse.json({
      status: 1,
      message: '',
      data: { campaigns: [campaign(1, 'Deal sốc cuối tuần', 'fire'), campaign(2, 'Xả kho', 'rocket')] },
    }),
  ),
  http.post('*/buyer/v1/products/', async ({ request }) => {
    const { slot_id, page } = readMap(await request.json())
    // Pages count from 1 and hold 12 products. Pages 1 and 2 (first 0 and 12) promise another;
    // page 3 (first 24) is the last.
    const first = (readReal(page) - 1) * 12
    return HttpResponse.json({
      status: 1,
      data: {
        next_page: first < 24,
        products: Array.from({ length: 12 }, (_, place) => ({
          id: `${readText(slot_id)}-${first + place}`,
          image: emoji(pictures[place % 6] ?? '', { background: '#F2F3F4', width: 320 }),
          name: `Sản phẩm ${first + place + 1} giá tốt mỗi ngày, giao nhanh`,
          price: 120_000,
          final_price: 89_000 + place * 1000,
          promotion_percent: 25 - place,
          quantity: 50,
          remain: place === 3 ? 0 : 20,
          warehouse_region_name: 'Hà Nội',
          url_key: `https://zorvo.example/san-pham-${first + place + 1}.html`,
        })),
      },
    })
  }),
  http.get('*/event/list', () =>
    HttpResponse.json({
      data: [
        ['sieu-sale', 'Siêu sale giữa tháng', 'shopping-bags', '#FFD9B8'],
        ['di-cho-tai-quay', 'Đi chợ online tại quầy', 'basket', '#FFF3C4'],
      ].map(([uri, name, picture = '', background = '']) => ({
        uri,
        name,
        image: emoji(picture, { background, width: 750, height: 300 }),
      })),
    }),
  ),
]
