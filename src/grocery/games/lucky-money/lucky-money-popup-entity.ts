import { nested } from '@/grocery/base/goods/product-fields'
import { bool, int, list, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const LuckyMoneyImagesEntity = record({
  /** The glow behind the envelope. */
  bgFlare: text('bg_flare'),
  buttonOpen: text('button_open'),
  boxBottom: text('box_bottom'),
  boxTop: text('box_top'),
  boxBack: text('box_back'),
  progressIndicator: text('progress_indicator'),
  iconCoin: text('icon_coin'),
})

/** An envelope with lucky money, and the card inside it. */
export const LuckyMoneyPopupEntity = record({
  campaignId: int('campaign_id'),
  packageId: int('package_id'),
  images: nested(LuckyMoneyImagesEntity, 'lucky_money_images'),
  title: text(),
  /** HTML, as the button's label and the total. */
  condition: text(),
  action: text(),
  displayValue: text('display_value'),
  totalValue: text('total_value'),
  /** From 0 to 1. */
  percentProgress: real('percent_progress'),
  backgroundColors: list(text(), 'background_colors'),
  /** Why there is no envelope. */
  errMsg: text('err_msg'),
  deepLink: text('deep_link'),
  isOpened: bool('is_openned'),
  greetingMsg: text('greeting_msg'),
})
export type LuckyMoneyPopupEntity = Of<typeof LuckyMoneyPopupEntity>
