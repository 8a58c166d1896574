/*
 * Supplies the special offers of the home: a handler for the deals, one that never answers, and
 * two constants, livestream and strip, which home-blocks.ts sends for the collections of those
 * kinds. The strip is picked from goods once, at load, so its cards carry no quantity_in_cart.
 */
import { delay, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'
import { goods } from './goods'
import { scene } from './home-scenes'

export default [
  http.get('*/flash-sale/c2c', () => ogAnswer({ products: deals })),
  /** For a block that is never done loading. */
  http.get('*/sample/never', () => delay('infinite')),
]

/**
 * Has to come before strip, whose banner link uses it at load.
 */
const site = 'https://zorvo.example/grelby'

/** The show that is on. */
export const livestream: JsonObject = {
  view_count: '1286',
  comment_count: '94',
  reaction_count: '731',
  title: 'Vào bếp cùng cô Hạnh: lẩu Thái chua cay',
  description: 'Chốt đơn trong livestream, giảm thêm 15% cho mọi món trong nồi lẩu.',
  background_image: scene({
    ...{ width: 1080, height: 460, ground: ['#7C2D12', '#F97316'] },
    drawings: [
      ['pot-of-food', 1.15, 0.5, 0.72],
      ['shrimp', 1.72, 0.62, 0.34],
      ['hot-pepper', 0.62, 0.58, 0.3],
    ],
  }),
  live_icon: emoji('red-circle', { width: 64 }),
  deeplink: 'https://zorvo.example/livestream/1',
}

/** The cards of a basic slider: a banner, then products. */
export const strip: readonly JsonObject[] = [
  {
    product_id: 'sample_strip_banner',
    card_type: 'banner',
    banner: {
      text: 'Đồng giá hôm nay',
      price_text: '9K',
      background_color: '#0F9D58',
      background_color_button: '#FFE58A',
      button_text: 'Mua ngay',
      deep_link: `${site}/danh-sach-san-pham`,
    },
  },
  ...goods
    .filter(({ is_support_cold_storage }) => is_support_cold_storage === '1')
    .map((good) => ({ ...good, card_type: 'product' })),
]

/**
 * The last two numbers are the quantity and what remains of it. The rows cover the edge cases:
 * partly sold, nearly gone, untouched (10 of 10) and nothing at all (0 of 0).
 */
const deals = [
  deal('headphone', '99.000đ', 10, 7),
  deal('running-shoe', '149.000đ', 20, 2),
  deal('watch', '79.000đ', 10, 10),
  deal('backpack', '119.000đ', 0, 0),
  deal('lipstick', '39.000đ', 50, 21),
]

/**
 * The price is a finished text and is passed on as it stands; only the two counts are turned into
 * strings.
 */
function deal(picture: string, final_price_text: string, quantity: number, remain: number): JsonObject {
  return {
    image: emoji(picture, { background: '#F2F3F4' }),
    deeplink: 'https://zorvo.example/deal',
    final_price_text,
    quantity: String(quantity),
    remain: String(remain),
  }
}
