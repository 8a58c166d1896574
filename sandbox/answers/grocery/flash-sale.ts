/*
 * Answers for the flash sale: the time slots and the goods on offer in each. Slots follow one
 * another without gaps from opening, a moment fixed at load, so the current one is worked out from
 * the clock at each request. Each slot's tabs carry params with its id, and the product list
 * handler reads these back to pick a shelf or the discounted goods. The sample in the link changes
 * how many slots are given, what time is left or which error comes along.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'
import { type Good, goods, pageOfGoods, shelves } from './goods'
import { scene } from './home-scenes'

/** The golden hours. What the link names as its `sample` shows one of the rarer states. */
export default [
  http.get('*/api/v2/flashsale', ({ request }) => {
    const sample = new URL(request.url).searchParams.get('sample') ?? ''
    // With 'ending' the running slot claims 6 seconds, so its end can be seen soon. Three slots
    // are built each time and the list is cut to the wanted number afterwards.
    const slots = slotsAt(Date.now() / 1000, sample === 'ending' ? 6 : undefined)
    return ogAnswer({
      title: { label: 'Giờ vàng giá sốc', icon: emoji('sparkles', { width: 48 }) },
      pop_up: {
        title: 'Khung giờ này đã kết thúc',
        description: 'Khung giờ tiếp theo đã mở, nhiều món ngon đang chờ chị.',
        image: over,
        button_text: 'Xem khung giờ mới',
      },
      algo: 'sample',
      error_info: errors[sample] ?? {},
      list: slots.slice(0, counts[sample] ?? 2),
    })
  }),

  http.get('*/product/collection/list', ({ request }) => {
    const asked = new URL(request.url).searchParams
    // A request without a slot belongs to another handler of this path, so undefined lets msw move
    // on.
    const slot = asked.get('flash_slot')
    if (!slot) return undefined
    const shelf = shelves.find(({ id }) => id === asked.get('shelf'))
    // The tab with id '0' sends no shelf and so gets the discounted goods, as does an unknown
    // shelf.
    const some = shelf ? shelf.goods : cheapIn(slot)
    return ogAnswer({
      ...pageOfGoods(request, some),
      page_id: 'og_flash_sale',
      meta_data: {
        share_link: `https://zorvo.example/grelby/flash-sale?slot_id=${slot}`,
        type: 'flash_sale',
      },
    })
  }),
]

/** How many time slots there are, where it isn't two. */
const counts: Readonly<Record<string, number>> = { empty: 0, closed: 0, single: 1, three: 3 }

/**
 * The length of one slot in seconds, 7200, not a number of hours.
 */
const hours = 2 * 3600

/** The first slot has an hour and a half left, as the home tells. */
const opening = Math.floor((Date.now() / 1000 - 1800) / 300) * 300

/** The one that runs now, and the next ones. */
function slotsAt(now: number, left?: number): readonly JsonObject[] {
  // Steps from opening in whole slots. At 8000 seconds after opening, one full slot has passed, so
  // start is opening + 7200 and 6400 seconds remain. Rounding up keeps the rest at 1 or more while
  // the slot runs.
  const start = opening + Math.floor((now - opening) / hours) * hours
  // The running slot has to come first, as the handler keeps entries from the front.
  return [
    slot(start, {
      ...{ status: '1', status_text: 'Đang diễn ra', remaining_time: left ?? Math.ceil(start + hours - now) },
      banner_url: scene({
        ...{ ...wide, ground: ['#B91C1C', '#FB923C'], title: 'Giá sốc 2 giờ', line: 'Giảm đến 40%' },
        drawings: [
          ['strawberry', 2.35, 0.5, 0.5],
          ['shrimp', 2.85, 0.45, 0.55],
          ['glass-of-milk', 3.3, 0.55, 0.5],
        ],
      }),
    }),
    slot(start + hours, {
      ...{ status: '2', status_text: 'Sắp diễn ra' },
      banner_url: scene({
        ...{ ...wide, ground: ['#9D174D', '#F9A8D4'], title: 'Khung giờ kế', line: 'Hẹn nhắc kẻo lỡ' },
        drawings: [
          ['alarm-clock', 2.5, 0.5, 0.6],
          ['wrapped-gift', 3.15, 0.55, 0.5],
        ],
      }),
      reminder_description: 'Nhận thông báo <b>5 phút</b> trước khi mở bán.',
      reminder: [
        {
          is_on: 'true',
          title: 'Đã hẹn nhắc',
          remind_message: 'Lịch của chị sẽ báo trước <b>5 phút</b> khi khung giờ mở bán.',
        },
      ],
    }),
    slot(start + 2 * hours, { status: '2', status_text: 'Sắp diễn ra' }),
  ]
}

function slot(start: number, more: JsonObject): JsonObject {
  // Counted from opening, so a slot keeps its id when it moves from next to running: the one
  // starting 7200 seconds after opening is '2' throughout.
  const id = String((start - opening) / hours + 1)
  return {
    slot_id: id,
    name: 'Giờ vàng',
    start_at: String(start),
    end_at: String(start + hours),
    time_range: `${clock(start)} - ${clock(start + hours)}`,
    tabs: [
      { id: '0', name: 'Tất cả', params: `flash_slot=${id}` },
      ...shelves
        .slice(0, 6)
        .map((shelf) => ({ id: shelf.id, name: shelf.name, params: `flash_slot=${id}&shelf=${shelf.id}` })),
    ],
    ...more,
  }
}

/** Every slot begins with other goods; the first one as the home does. */
function cheapIn(slot: string): readonly Good[] {
  // A good without a readable percentage gives NaN, which fails the comparison and drops it.
  const cheap = goods.filter(({ promotion_percent }) => Number(promotion_percent) >= 10)
  // Each slot starts five goods further and wraps around. With 12 goods, slot 2 starts at place 5
  // and slot 4 at 15 % 12 = 3. A slot that isn't a number gives NaN, which slice takes as 0, so
  // the order stays as it is.
  const first = ((Number(slot) - 1) * 5) % cheap.length
  return [...cheap.slice(first), ...cheap.slice(0, first)]
}

/**
 * Takes seconds, while Date wants milliseconds. The hour shown is that of the local time zone.
 */
const clock = (time: number) =>
  new Date(time * 1000).toLocaleTimeString('vi-VN', { hour: '2-digit', minute: '2-digit' })

const wide = { width: 1280, height: 360, size: 0.2 }

/**
 * Has to stand above errors, which reads it while the module loads.
 */
const over = scene({
  ...{ width: 796, height: 400, ground: ['#FEE2E2', '#FFEDD5'] },
  drawings: [
    ['hourglass-done', 0.8, 0.5, 0.6],
    ['sparkles', 1.3, 0.35, 0.25],
  ],
})

const site = 'https://zorvo.example/grelby'
const action = (label: string, path: string, more: JsonObject = {}) => ({
  ...{ label, deep_link: `${site}/${path}` },
  ...more,
})

/**
 * 'closed' also has a count of 0, so its message comes with an empty list. 'notice' has no count
 * and comes along with the usual two slots.
 */
const errors: Readonly<Record<string, JsonObject>> = {
  closed: {
    title: 'Giờ vàng tạm nghỉ',
    description: 'Khung giờ tiếp theo mở lúc 8 giờ sáng mai. Trong lúc chờ, mời chị xem các ưu đãi khác.',
    image: over,
    actions: [action('Về trang chủ', ''), action('Xem ưu đãi', 'danh-sach-san-pham', { is_primary: 'true' })],
  },
  notice: {
    ...{ type: 'popup', title: 'Trạm đang đông khách', image: over },
    description: 'Đơn giờ vàng hôm nay có thể giao <b>chậm hơn 30 phút</b>.',
    actions: [action('Xem danh mục', 'danh-sach-san-pham', { remaining_time: '5' })],
  },
}
