/*
 * Answers for the buyer's loyalty pages: the tabs of the ranks, the conditions and earnings of
 * each rank, and the history of points. The first three come from one table of tiers, so a changed
 * threshold or percentage reaches them together. The history is derived from the delivered orders
 * in the order store at the time of the request. One flag is kept between requests, so that the
 * greeting appears once.
 */
import { http } from 'msw'
import { CalendarDay } from '@/platform/format/calendar-day'
import { formatCurrency } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt } from '@/platform/json/readers'
import { buyer } from '../../host-state'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'
import { scene } from './home-scenes'
import { type Order, orders } from './order-store'
import { fillOrders } from './sample-orders'

/** The buyer's points and rank. */
export default [
  http.get('*/api/v1/loyalty/loyalty-network-rank', () => ogAnswer(network())),
  http.get('*/api/v1/loyalty/qelt-tier-detail', () => ogAnswer(tierDetail)),
  http.get('*/api/v1/loyalty/glimro-earn-tier', () => ogAnswer(earnTiers)),
  http.get('*/api/v1/loyalty/trans-history-list', ({ request }) => {
    // Pages count from 1 and hold 20 entries: page 2 takes the entries 20 to 39. The total is that
    // of the whole list, not of the page.
    const page = Number(new URL(request.url).searchParams.get('page'))
    const list = transactions()
    return ogAnswer({ total: list.length, list: list.slice((page - 1) * 20, page * 20) })
  }),
]

/**
 * Sorted from the lowest threshold up, and the order matters: network drops the first entry and
 * takes the next one as the buyer's own rank. The values fresh and other are percentages.
 */
const tiers = [
  {
    ...{ name: 'Bạc', picture: emoji('2nd-place-medal'), needed: 0, fresh: 1, other: 0 },
    ...{ colors: ['#B8C4CE', '#8896A3'], ground: ['#F2F5F7', '#D5DDE4'] },
  },
  {
    ...{ name: 'Vàng', picture: emoji('crown'), needed: 1000, fresh: 2, other: 1 },
    ...{ colors: ['#F2B84B', '#C9851B'], ground: ['#FFF8E6', '#FFE0A3'] },
  },
  {
    ...{ name: 'Bạch kim', picture: emoji('trophy'), needed: 3000, fresh: 3, other: 2 },
    ...{ colors: ['#7A8FB8', '#4E6391'], ground: ['#F1F5FD', '#CBD8F2'] },
  },
  {
    ...{ name: 'Kim cương', picture: emoji('gem-stone'), needed: 8000, fresh: 5, other: 3 },
    ...{ colors: ['#4FB6D9', '#1C7DA6'], ground: ['#EAF8FD', '#B4E3F3'] },
  },
]
type Tier = (typeof tiers)[number]

/** The buyer has the golden rank; the silver one lies behind them. */
function network(): JsonObject {
  // The flag is read before it is set, so only the first answer after the module has loaded
  // carries the popup.
  const isFirst = !isGreeted
  isGreeted = true
  return { list: tiers.slice(1).map(tabOf), ...(isFirst && { popup: greeting }) }
}

let isGreeted = false

const points = readInt(buyer.loyalty_point_total)

/**
 * The place counts from the golden rank, because network has cut off the silver one: 0 is the
 * buyer's own tab. It also sets the free deliveries, place + 2, which makes 2 for gold, 3 for
 * platinum and 4 for diamond, and the priority delivery starts with place 1.
 */
function tabOf({ name, picture, needed, fresh, other, ground }: Tier, place: number): JsonObject {
  const isOwn = place === 0
  return {
    tab_name: name,
    tier_name: `HẠNG ${name.toUpperCase()}`,
    tier_url: picture,
    internal_banner_url: scene({ width: 860, height: 320, ground }),
    glimro_amount: String(points),
    point_html: `Cần thêm <b>${formatCurrency(needed - points)} điểm</b>`,
    expiration_label: isOwn
      ? 'Giữ hạng đến <b>31/12</b>'
      : `Từ <b>${formatCurrency(needed)} điểm</b> trong 12 tháng`,
    notify_message: isOwn ? '<b>200 Glimro</b> sắp hết hạn cuối tháng này, chị dùng ngay nhé.' : '',
    notify: { glimro_earn: isOwn ? '1500' : '0' },
    description: isOwn
      ? 'Mỗi lần đi chợ, chị tích Glimro để giảm tiền cho lần sau: 1 Glimro bằng 1đ.'
      : `Đi chợ đều tay để lên hạng ${name} và nhận thêm nhiều quyền lợi.`,
    title_info: `Quyền lợi hạng ${name}`,
    informations: [
      `Tích <b>${fresh}%</b> giá trị thực phẩm tươi sống thành Glimro.`,
      `Tích <b>${other}%</b> với các mặt hàng Grelby khác.`,
      `Tặng <b>${place + 2} mã miễn phí giao hàng</b> mỗi tháng.`,
      'Quà sinh nhật gửi tận nhà trong tháng sinh nhật.',
      ...(place > 0 ? ['Ưu tiên giao trước trong khung giờ cao điểm.'] : []),
    ].map((sub_description) => ({ sub_description })),
  }
}

const greeting = {
  title: 'Chúc mừng chị lên hạng Vàng!',
  description: 'Từ hôm nay chị tích <b>gấp đôi Glimro</b> với mọi món tươi sống.',
  header_image: scene({
    ...{ width: 796, height: 360, ground: ['#FFE7B0', '#FFB63D'] },
    drawings: [
      ['crown', 1.1, 0.5, 0.66],
      ['coin', 0.55, 0.62, 0.3],
      ['wrapped-gift', 1.68, 0.62, 0.34],
    ],
  }),
}

/**
 * Shared by the two constants below, which call it while the module loads; it has to stay above
 * them.
 */
const look = ({ name, picture, colors }: Tier): JsonObject => ({
  tier_name: name,
  tier_icon: picture,
  tier_bg: colors[0],
  tier_bg_end: colors[1],
  text_color: '#FFFFFF',
})

/**
 * The lowest tier needs 0 points, which counts as false here, so it gets the text "below 1.000"
 * instead of "from 0". That number is written out and has to follow the golden threshold.
 */
const tierDetail = {
  conditions: tiers.map((tier) => ({
    ...look(tier),
    nvm: tier.needed ? `Từ ${formatCurrency(tier.needed)} điểm` : 'Dưới 1.000 điểm',
  })),
  notify_description: 'Hạng được xét lại vào ngày đầu mỗi tháng, theo điểm của 12 tháng gần nhất.',
}

/**
 * Turns percentages into Glimro for each 1.000đ: 2% of 1.000đ is 20đ, and with 1 Glimro worth 1đ
 * that is 2 × 10 = 20.
 */
const earnTiers = {
  title: 'Glimro là gì?',
  description:
    'Glimro là điểm thưởng của khách hàng Grelby, <b>1 Glimro = 1đ</b>. Điểm được cộng khi đơn hàng hoàn tất và dùng được trong 6 tháng.',
  title_information: 'Glimro nhận được trên mỗi 1.000đ',
  informations: tiers.map((tier) => ({
    ...look(tier),
    fresh: String(tier.fresh * 10),
    non_fresh: String(tier.other * 10),
  })),
}

/** Every received order has earned points; some were paid with them. */
function transactions(): readonly JsonObject[] {
  // Has to run before the orders are read below.
  fillOrders()
  return orders
    .filter(({ isDelivered, pack }) => isDelivered && !pack)
    .flatMap((order, place) => {
      // The days are spaced so that the list runs from new to old without sorting. Order 0 earns 2
      // days ago and could have entries 3 and 4 days ago; order 1 follows at 6 days ago. A step of
      // less than 4 days could mix up neighbouring orders.
      const day = CalendarDay.today().plus(-2 - place * 4)
      // A fiftieth is the 2% of the golden rank: an order of 250.000đ earns 5.000.
      const earned = transaction(day, 'Tích điểm đơn hàng', emoji('shopping-bags'), order.grandTotal / 50)
      const spent = transaction(day.plus(-1), 'Dùng Glimro đi chợ', emoji('coin'), -200 - place * 10)
      const gift = transaction(day.plus(-2), 'Quà đánh giá đơn hàng', emoji('glowing-star'), 100)
      // The details are spread last, so their three lines replace the single line that transaction
      // has put into informations. The gift keeps its own line, as it belongs to no order page.
      return [
        { ...earned, ...detailsOf(order) },
        ...(place % 3 === 1 ? [{ ...spent, ...detailsOf(order) }] : []),
        ...(place % 4 === 2 ? [gift] : []),
      ]
    })
}

/**
 * The sign of the amount only chooses between 'used' and 'received'; the amount itself is sent
 * rounded and without a sign, so -210 becomes 210 of the type 'used'. The time of day is fixed
 * text inside the date pattern.
 */
const transaction = (day: CalendarDay, name: string, picture: string, amount: number): JsonObject => ({
  group_month_year: day.format('MM/yyyy'),
  transaction_image: picture,
  transaction_name: name,
  transaction_date: day.format('dd/MM/yyyy'),
  transaction_time: day.format("'09:30' dd/MM/yyyy"),
  transaction_result: 'Thành công',
  glimro_amount: Math.abs(Math.round(amount)),
  glimro_type: amount < 0 ? 'used' : 'received',
  informations: [{ label: 'Nội dung', value: name }],
})

const detailsOf = ({ number, grandTotal }: Order): JsonObject => ({
  order_details: `/grelby/thong-tin-don-hang?order_number=${number}`,
  informations: [
    { label: 'Mã đơn hàng', value: number, is_order_detail: 'true' },
    { label: 'Giá trị đơn hàng', value: `${formatCurrency(grandTotal)}đ` },
    { label: 'Hạn dùng Glimro', value: '6 tháng' },
  ],
})
