/*
 * Builds fragments of a product in the services' form, which goods.ts spreads into the details of
 * a row. There they are laid over the product's defaults, so a cart_type from here replaces
 * 'normal'. The spreads are shallow: when two fragments in one row share a key, such as
 * promotion_info, the later one wins whole. The helpers at the end, promotion and card, are
 * constants, so they may be called only from functions that run once the module has loaded.
 */
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'

/*
 * What makes the sample goods lively: labels, promotions and special ways of selling, in the form of the services.
 */

export const label = (text: string, background_color: string, text_color: string): JsonObject => ({
  text,
  background_color,
  text_color,
  icon_url: '',
})

/**
 * A string, not a boolean: the cold strip of the home picks its products by comparing this flag
 * with '1'.
 */
export const cold = { is_support_cold_storage: '1' }

export const preOrder = { cart_type: 'pre_order' }

/** So many units are left at the promotion's price. */
export const flashSale = (left: number, of: number) => ({
  promotion_info: promotion({ promotion_remain: String(left), promotion_quantity: String(of) }),
  progress_bar: {
    icon: emoji('fire'),
    text: `Còn ${left} suất`,
    progress: String(left / of),
    progress_bar_color: '#F47C7B',
    background_color: '#FBD0CF',
    text_color: '#7A1210',
  },
  message_info: { content: `Chỉ ${Math.min(left, 5)} sản phẩm đầu tiên có giá ưu đãi.` },
  over_buy_popup_text: 'Sản phẩm thêm vào sẽ được tính theo giá thường.',
})

/** So many units at each price. */
export const tiers = (...prices: readonly (readonly [price: number, units: number])[]) => ({
  promotion_info: promotion({
    promotion_prices: prices.map(([price, units]) => ({ price: String(price), buy_limit: String(units) })),
    buy_limit_remain: '9',
  }),
})

/** The first unit for 1.000đ, if the buyer is new and chooses this product. */
export const newBuyer = (price: number) => ({
  cart_type: 'first_shopper_type',
  promotion_info: promotion({
    promotion_prices: [
      { price: '1000', buy_limit: '1' },
      { price: String(price), buy_limit: '49' },
    ],
    buyer_limit_remain_new_user: '1',
    message_info: { content: 'Giá 1.000đ chỉ dành cho 1 sản phẩm.' },
  }),
})

/**
 * Pictures keep their order and may repeat: naming 'ear-of-corn' twice draws it twice.
 */
export const buyAGetB = (short_description: string, ...pictures: readonly string[]) => ({
  promotion_cards: [
    { ...card('Mua là có quà', pictures), campaign_ids: ['4001'], type: '1', short_description },
  ],
})

/** One more product at half its price, from 100.000đ on. */
export const buyTogether = (campaign_id: number, ...pictures: readonly string[]) => ({
  promotion_cards: [
    {
      ...card('Ưu đãi mua kèm', pictures),
      campaign_ids: [campaign_id],
      type: '3',
      short_description: 'Mua từ 100.000đ, chọn thêm 1 món giảm 50%',
    },
  ],
  offers_info: {
    campaign_id: String(campaign_id),
    label: 'Ưu đãi mua kèm',
    bg_color: '#E8F8F8',
    constraint: { total_price_need_to_buy: '100000' },
  },
})

export const mission = (reward: string) => ({
  shared_mission: {
    label: { icon: emoji('wrapped-gift'), message: 'Chia sẻ nhận', value: reward },
    deeplink: '/grelby/nhiem-vu/7',
    content: {
      title: `Chia sẻ để nhận ${reward}`,
      sharing_message: 'Món này ngon lắm, mua thử nhé!',
      icon: emoji('wrapped-gift'),
    },
    meta_data: { mission_id: 7 },
  },
})

/**
 * Both texts are shown as given; the saving is not worked out from the product's price.
 */
export const packOf = (pack: string, saving: string) => ({
  pack_group_info: {
    label: { label: pack, deeplink: '/grelby/mua-chung?pack_group_id=31' },
    saving_message: { message: saving, icon: emoji('package') },
  },
})

export const over18 = {
  warning_popup: {
    is_show: '1',
    text: 'Bạn cần đủ 18 tuổi để xem sản phẩm này.',
    secondary_text: 'Bạn cần đủ 18 tuổi để mua sản phẩm này.',
    btn_text: 'Tôi đã đủ 18 tuổi',
    secondary_btn_text: 'Để sau',
  },
}

/**
 * Leaves the stock alone: the milk tea that uses it still has a quantity of '50', and only
 * cart_type marks it as unavailable. The similar products are those of category 106, the drinks
 * shelf, so goods of another shelf would need other params.
 */
export const soldOutForNow = {
  cart_type: 'temp_sold_out',
  d2_popup: {
    title: 'Tạm hết hàng',
    message: 'Sản phẩm sẽ có lại vào ngày mai. Bạn muốn đặt trước hay xem món tương tự?',
    action: [
      { label: 'Xem món tương tự', value: 'choose-similar-product', metadata: { params: 'category=106' } },
      { label: 'Đặt trước', value: '' },
    ],
  },
}

/**
 * The caller's members come last and win: flashSale(12, 60) replaces promotion_remain with '12'
 * but keeps buy_limit '5', while tiers keeps promotion_remain '50'.
 */
const promotion = (more: JsonObject) => ({
  promotion_remain: '50',
  buy_limit: '5',
  buy_limit_remain: '5',
  ...more,
})

const card = (text: string, pictures: readonly string[]) => ({
  label: { icon_url: emoji('wrapped-gift'), text },
  product_images: pictures.map((name) => emoji(name, { background: '#FFFFFF' })),
  background_image: '',
})
