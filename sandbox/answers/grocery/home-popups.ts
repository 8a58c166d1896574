/*
 * Answers the requests for the popups on the home: event and sharing pictures, the daily game, a
 * hint to turn on notifications, and a rating of a delivered order. The pictures aren't files:
 * scene packs a description into an address, and the drawing happens when that address is fetched.
 * The handlers refer to constants declared further down, which works because their arrow functions
 * run only on a request, after the whole module has been evaluated.
 */
import { http } from 'msw'
import { ogAnswer } from './core'
import { findGoods } from './goods'
import { scene } from './home-scenes'

const site = 'https://zorvo.example/grelby'

/** What the home's popups ask for. */
export default [
  http.get('*/api/v2/config/popup', () => ogAnswer({ popups: eventPopups })),
  http.get('*/api/v1/game/popup-info', () => ogAnswer(games)),
  http.get('*/api/v1/config/suggest-turn-on-notification', () =>
    ogAnswer({
      snackbar: {
        icon: '',
        text: 'Bật thông báo để không bỏ lỡ giờ vàng giá sốc nhé!',
        primary_btn_text: 'Bật ngay',
        secondary_btn_text: 'Để sau',
        later_text: 'Chị có thể bật lại trong phần Cài đặt.',
        reminder_time: '86400',
        is_show_message: 'true',
      },
    }),
  ),
  http.get('*/api/v1/rating/order/home', () => ogAnswer({ rating_stations: [deliveredOrders()] })),
]

/**
 * Built anew for each request, from the first good that findGoods returns for a name. A name
 * without a match adds no product, so the order may list fewer than three, but it never holds an
 * empty entry.
 */
const deliveredOrders = () => ({
  title: 'Chị thấy đơn hàng ở Trạm Kim Mã thế nào?',
  station_code: 'HN0042',
  delivery_text: 'Đã nhận hàng hôm qua lúc 18:20',
  rating_orders: [
    {
      order_number: '240600123',
      products: ['Trứng gà', 'Cà chua', 'Sữa tươi'].flatMap((name) =>
        findGoods(name)
          .slice(0, 1)
          .map((good) => ({ product_image: good.image, product_name: good.product_name })),
      ),
    },
  ],
})

/**
 * Drawings are placed in parts of the height, also across. The middle of this width is therefore
 * 0.43, as 0.43 × 1000 = 430 is half of 860; a new height would shift the drawings sideways too.
 */
const tall = { width: 860, height: 1000, isUpright: true }

const eventPopups = [
  {
    id: 'summer_party',
    type: 'event',
    deeplink: `${site}/danh-sach-san-pham?event=summer`,
    image: scene({
      ...{ ...tall, ground: ['#FF8A5B', '#FFD36E'] },
      drawings: [
        ['watermelon', 0.43, 0.34, 0.5],
        ['tropical-drink', 0.2, 0.72, 0.3],
        ['ice-cream', 0.66, 0.72, 0.3],
      ],
    }),
    display_limit: '2',
    hide_days: '3',
    tracking_info: { popup: 'summer_party' },
  },
  {
    id: 'share_party',
    type: 'sharing',
    deeplink: site,
    image: scene({
      ...{ ...tall, ground: ['#7C5CFC', '#C4B5FD'] },
      drawings: [
        ['party-popper', 0.43, 0.35, 0.45],
        ['wrapped-gift', 0.43, 0.76, 0.25],
      ],
    }),
    display_limit: '1',
    button_image: scene({
      width: 860,
      height: 120,
      ground: ['#EE2624', '#FF6B5E'],
      title: 'Chia sẻ ngay',
      size: 0.4,
    }),
    button_name: 'share_now',
    meta_data: { share_link: `${site}?event=share`, type: 'event' },
    tracking_info: { popup: 'share_party' },
  },
]

/**
 * In the wide banner below, the wheel at 2.2 has its middle at 2.2 × 420 = 924, close to the right
 * edge at 1080 and clear of the title on the left.
 */
const games = {
  game_priority: ['daily_spin'],
  games: [
    {
      type: 'daily_spin',
      data: {
        background_image: scene({ ...tall, ground: ['#3B1D8F', '#1B0B4B'] }),
        image: scene({
          ...{ ...tall, ground: ['#5B3BD1', '#2C1474'] },
          drawings: [
            ['ferris-wheel', 0.43, 0.42, 0.6],
            ['coin', 0.25, 0.82, 0.2],
            ['coin', 0.6, 0.82, 0.2],
          ],
        }),
        deeplink: `${site}/vong-xoay-may-man`,
      },
      tracking: { game: 'daily_spin' },
    },
  ],
  image_url: scene({
    ...{
      width: 1080,
      height: 420,
      ground: ['#B91C1C', '#F59E0B'],
      title: 'Vòng quay may mắn',
      line: 'Quay là trúng',
    },
    drawings: [['ferris-wheel', 2.2, 0.5, 0.7]],
  }),
  deeplink: `${site}/vong-xoay-may-man`,
}
