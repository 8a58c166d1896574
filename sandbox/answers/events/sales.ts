/*
 * Plays flash deals and a daily sale: slots with filters and banners, pages of deals, and the
 * event's texts. Slots are computed from the current hour, and deals from slot, category and
 * place, so nothing is stored between requests. Both product routes go through page, which settles
 * slot and category, builds the deals and cuts out one page. Slot ids 5 to 9 and category ids 10
 * to 15 tie the handlers together, also inside the banner links.
 */
import { HttpResponse, http } from 'msw'
import { readInt, readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'

const site = 'https://zorvo.example/'

const goods = [
  ['Nồi chiên không dầu 5 lít, lòng chống dính', 'cooking'],
  ['Cà chua Đà Lạt 1kg', 'tomato'],
  ['Bộ nồi inox ba đáy dùng được cho bếp từ', 'pot-of-food'],
  ['Giỏ mây', 'basket'],
  ['Bông cải xanh hữu cơ, thu hoạch trong ngày', 'broccoli'],
  ['Cà rốt baby 500g', 'carrot'],
] as const

const categories = [
  ['Tất cả', 'fire'],
  ['Nhà bếp', 'cooking'],
  ['Rau củ quả', 'carrot'],
  ['Quà tặng & đồ chơi', 'wrapped-gift'],
  ['Đi chợ', 'basket'],
  ['Mua sắm', 'shopping-bags'],
].map(([name, picture = ''], place) => ({
  category_group_id: place + 10,
  name,
  icon_active: emoji(picture),
  icon_inactive: emoji(picture),
  sort_type: 'popular',
}))

const banner = (id: number, picture: string, background: string, redirect_url: string) => ({
  id,
  title: `Ưu đãi ${id}`,
  image_url: emoji(picture, { background, width: 686, height: 240 }),
  image_width: 686,
  image_height: 240,
  redirect_url,
  redirect_type: 1,
})

/** The country's clocks, on whole hours. */
const clock = (moment: number) =>
  `${new Date(moment + 7 * 3_600_000).toISOString().slice(0, 13).replace('T', ' ')}:00:00`

const slot = (place: number) => {
  // Cuts to the whole hour, since clock drops the minutes. At 10:20, place 1 starts at 13:00 and
  // waits 9,600 seconds. Place 0 has already begun, so its wait_time is a fixed 3725 and not a
  // negative number.
  const hour = Math.floor(Date.now() / 3_600_000) * 3_600_000
  const start = hour + ([0, 3, 6, 24, 72][place] ?? 0) * 3_600_000
  return {
    id: 5 + place,
    slot: clock(start),
    wait_time: place === 0 ? 3725 : Math.floor((start - Date.now()) / 1000),
    param_filter: { sort_type: 'popular' },
  }
}

/**
 * Ids stay unique as long as place is below 100 and category below 100: slot 5, category 10, place
 * 3 gives 51003.
 */
const deal = (slotId: number, category: number, place: number) => {
  const [name, picture] = goods[(place + category) % goods.length] ?? goods[0]
  // Slot 5 is the one that has begun; the others answer 'buy_later'. 'burn' falls on place % 6 ===
  // 3, the same places where remain is 0, so the two must stay in step.
  const isSelling = slotId === 5
  return {
    id: slotId * 10_000 + category * 100 + place,
    product_id: 5000 + place,
    name: place % 6 === 1 ? name : `${name}, số ${place + 1}`,
    image: emoji(picture, { background: '#F2F3F4', width: 320 }),
    url_key: `${site}san-pham-${place + 1}.html`,
    price: place % 5 === 4 ? 89_000 + place * 1000 : 120_000 + place * 1000,
    final_price: 89_000 + place * 1000,
    promotion_percent: place % 5 === 4 ? 0 : 25.5,
    groupbuy_price: place % 7 === 2 ? 79_000 : 0,
    event_banners:
      place % 3 === 0 ? [{ type: 'sale', image: emoji('ticket', { background: '#FFE3D3' }) }] : [],
    quantity: 20,
    remain: [20, 14, 3, 0, 18, 9][place % 6],
    reminder: place % 4 === 0 ? 0 : place * 3,
    product_display: isSelling ? (place % 6 === 3 ? 'burn' : 'buy_now') : 'buy_later',
    is_deva_rore: place % 6 === 1 ? 1 : 0,
    has_video: place % 6 === 0,
    buy_limit: place % 3 === 1 ? 1 : 0,
    tr: {
      position: place + 1,
      is_promotion_active: isSelling,
      product_type: 'deal',
      slot_id: slotId,
      category_group_id: category,
      sort_type: 'popular',
    },
  }
}

/** A page of a category with 43 deals; those that the buyer came for stand at the top. */
async function page(request: Request) {
  const asked = readMap(await request.json())
  // The daily sale names its slots by their beginning.
  const ofDay = [0, 1, 2, 3, 4].map(slot).find((one) => one.slot === asked.slot)
  // An explicit slot_id wins, then the slot whose start was named, then 5. With || a slot_id that
  // reads as 0 falls through, which ?? would keep.
  const slotId = readInt(asked.slot_id) || (ofDay?.id ?? 5)
  const category = readInt(asked.category_group_id) || 10
  const all = Array.from({ length: 43 }, (_, place) => deal(slotId, category, place))
  const wanted = readText(asked.flash_deal_ids).split(',')
  const isWanted = ({ id }: { id: number }) => wanted.includes(`${id}`)
  // Moving the wanted deals before slicing brings them to the front without repeating them on a
  // later page. They keep their own order, not that of flash_deal_ids, and an id from another slot
  // or category matches nothing.
  const sorted = [...all.filter(isWanted), ...all.filter((one) => !isWanted(one))]
  const limit = readInt(asked.limit) || 12
  // Page 0 or below counts as page 1. With the default limit, page 4 starts at 36 and holds the
  // last 7 deals; page 5 is empty.
  const first = (Math.max(readInt(asked.page), 1) - 1) * limit
  return HttpResponse.json({
    status: 1,
    data: {
      products: sorted.slice(first, first + limit),
      wait_time: 3725,
      request_id: `answer-${asked.page}`,
    },
  })
}

/**
 * current_slot is a string while slot ids are numbers. Banners go by place % 3: slots 5 and 8 get
 * three, slot 7 gets one, 6 and 9 get none.
 */
export default [
  http.post('*/event/info/detail', async ({ request }) => {
    const isFlash = (await request.formData()).get('key') === 'flash-sale'
    return HttpResponse.json({
      data: {
        event_info: {
          title: isFlash ? 'Flash sale' : 'Deal sốc trong ngày',
          rules:
            '<p><b>Thời gian:</b> mỗi ngày năm khung giờ.</p><ul><li>Mỗi tài khoản mua tối đa 2 sản phẩm cùng loại.</li><li>Giá chỉ áp dụng trong khung giờ.</li></ul>',
          banner: { mobile: emoji('rocket', { background: '#FFD9B8', width: 750, height: 240 }) },
        },
      },
    })
  }),
  http.post('*/flash-deal/buyer/ajax-deal/', () =>
    HttpResponse.json({
      status: 1,
      data: {
        wait_time: 3725,
        current_slot: '5',
        slots: [0, 1, 2, 3, 4].map((place) => ({
          ...slot(place),
          filters: categories,
          banners: [
            [
              banner(1, 'fire', '#FFE3D3', 'flash-sale?slotId=6'),
              banner(2, 'trophy', '#FFF3C4', 'flash-sale?slotId=5&category_group_id=11'),
              banner(3, 'party-popper', '#DCEBFF', 'flash-sale?slotId=5&category_group_id=10'),
            ],
            [],
            [banner(4, 'wrapped-gift', '#E3F6E9', 'flash-sale?slotId=5')],
          ][place % 3],
        })),
      },
    }),
  ),
  http.post('*/flash-deal/daily-sale/ajax-deal', () =>
    HttpResponse.json({
      status: 1,
      data: { wait_time: 3725, current_slot: '5', slots: [slot(0), slot(3), slot(4)] },
    }),
  ),
  http.get('*/flash-deal/category-group', () => HttpResponse.json({ status: 1, data: categories })),
  http.post('*/flash-deal/buyer/ajax-product/', ({ request }) => page(request)),
  http.post('*/flash-deal/daily-sale/', ({ request }) => page(request)),
  http.get('*/flash-deal/reminder', () => HttpResponse.json({ status: 1, message: '', data: {} })),
  http.post('*/flash-deal/impression', () => HttpResponse.json({ status: 1, message: '', data: {} })),
]
