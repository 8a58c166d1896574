import { bool, int, list, maybe, object, or, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A picture over a product's own, which tells of a sale. */
export const EventBanner = record({ type: text(), image: text() })

/** A product as the services of sales, brands and event pages tell it. */
export const EventProduct = record({
  /** The deal's own id, which links name. */
  id: text(),
  productId: text('product_id'),
  name: text(),
  image: text(),
  /** The product's page. */
  urlKey: text('url_key'),
  finalPrice: real('final_price'),
  price: real(),
  groupPrice: real('groupbuy_price'),
  /** Whole percents: no page promises more than the deal gives, and all of them the same. */
  promotionPercent: {
    ...real('promotion_percent'),
    read: (value): number => Math.trunc(real().read(value)),
  },
  /** What is taken off besides when one buys in the app. */
  appPercent: int('promotion_app_percent'),
  /** Of the deal: how much there was, and what is left. */
  quantity: int(),
  remain: int(),
  /** How many buyers want to be reminded. */
  reminders: int('reminder'),
  /** How it can be bought: "buy_now", "buy_later" before the sale, "burn" and "no_buy_flash_deal" after it. */
  display: text('product_display'),
  buttonText: { ...text('button_text'), read: (value) => capitalised(text().read(value)) },
  shopType: maybe.int('shoptype'),
  shopLogo: text('shop_type_logo'),
  shopId: text('shop_external_id'),
  buyLimit: int('buy_limit'),
  rating: real('rating_percent'),
  hasVideo: or(maybe.bool('has_video'), true),
  isDevaRore: bool('is_deva_rore'),
  themeColor: text('theme_color'),
  eventFrame: text('event_frame'),
  eventBanners: list(EventBanner, 'event_banners'),
  slotId: maybe.int('slot_id'),
  promotionType: maybe.int('promotion_type'),
  promotionCampaignId: maybe.int('promotion_campaign_id'),
  /** What analytics want to hear of it again. */
  tracking: object('tr'),
})
export type EventProduct = Of<typeof EventProduct>

export const isSoldOut = ({ display }: Pick<EventProduct, 'display'>): boolean =>
  display === 'burn' || display === 'no_buy_flash_deal'

export const isUpcoming = ({ display }: Pick<EventProduct, 'display'>): boolean => display === 'buy_later'

/** How many of a deal are gone, and which share of all. */
export function soldOf({ quantity, remain }: Pick<EventProduct, 'quantity' | 'remain'>) {
  // Stocks are corrected while they sell: more may be left than there were, or less than nothing.
  const count = Math.min(Math.max(quantity - remain, 0), quantity)
  return { count, share: count / (quantity || 1) }
}

const capitalised = (words: string) => words.charAt(0).toUpperCase() + words.slice(1)
