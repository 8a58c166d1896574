/*
 * Runs a week of daily check-ins: the landing page, the board of seven gifts, the check-in itself
 * and the reminder switch. Checking in sets a flag and pays into the wallet, and the board is
 * rebuilt from that flag for each answer. The product list answers only requests marked with
 * `check_in`; for others the handler returns nothing, so msw goes on to the next handler that
 * matches. Three fixed picture addresses are answered by passing a drawing's address to the
 * picture handlers.
 */
import { getResponse, http } from 'msw'
import { formatCurrency } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { hostState } from '../../host-state'
import { emoji, icon, pictureHost } from '../../pictures'
import { readBody } from '../../read-body'
import pictures from '../pictures'
import { ogAnswer, ogRefusal } from './core'
import { goods, pageOfGoods } from './goods'
import { scene } from './home-scenes'
import { addToWallet } from './wallet'

const site = 'https://zorvo.example/grelby'

/** What the buyer has done by now: the first three days are behind them. */
const buyer = { hasCheckedIn: false, isReminded: false }

/** A week of gifts, and goods to spend them on. */
export default [
  http.get('*/daily-checkin/landing-page', () => ogAnswer(landingPage)),
  http.get('*/daily-checkin/checkin-board', () => ogAnswer(board())),
  http.post('*/daily-checkin/check-in', () => {
    // Comes first so that a visitor who isn't signed in neither uses up the day nor gets money.
    if (!hostState.state.user) return ogRefusal('Chị chưa đăng nhập.')
    // A second try the same day is a normal answer with an alert inside, not a refusal, and it
    // returns before the wallet is touched.
    if (buyer.hasCheckedIn)
      return ogAnswer({
        error_alert: { title: 'Chị đã điểm danh hôm nay', message: 'Mai quay lại nhận quà tiếp chị nhé.' },
      })
    // Set before the board is built, as the board reads it for its button, its count of days and
    // today's gift. Nothing here resets it, so one check-in holds as long as the module stays
    // loaded.
    buyer.hasCheckedIn = true
    // With `today` at 3 this pays 1,000 and is recorded as day 4, because positions count from 0
    // and labels from 1.
    addToWallet(values[today] ?? 0, `Điểm danh ngày ${today + 1}`)
    return ogAnswer(board())
  }),
  http.post('*/daily-checkin/remind-me', async ({ request }) => {
    const { is_remind_me } = (await readBody(request)) as JsonObject
    // Only a real `true` switches the reminder on; the text "true" or a 1 would switch it off.
    buyer.isReminded = is_remind_me === true
    return ogAnswer(
      buyer.isReminded
        ? {
            title: 'Đã bật nhắc điểm danh',
            message_remind: 'Grelby sẽ nhắc chị lúc <b>8 giờ</b> mỗi sáng.',
            action: { label: 'Xem món ngon hôm nay', action_type: 'buy_now' },
          }
        : { message_remind: 'Đã tắt nhắc điểm danh. Chị nhớ tự ghé mỗi ngày nhé.' },
    )
  }),

  http.get('*/product/collection/list', ({ request }) =>
    new URL(request.url).searchParams.get('check_in')
      ? ogAnswer({
          ...pageOfGoods(
            request,
            goods.filter(({ final_price }) => Number(final_price) < 40_000),
          ),
          collection_info: { title: 'Tiêu xu điểm danh' },
        })
      : undefined,
  ),

  ...Object.entries({
    icon24_grelby_wallet: icon('wallet', { width: 48, color: '#EE2624' }),
    icon24_info: icon('info', { width: 48, color: '#3F4B53' }),
    img_chi_dai_notify: emoji('bell', { width: 400 }),
  }).map(([name, drawing]) =>
    http.get(`${pictureHost}/packages/zv_resource/${name}.png`, () =>
      getResponse(pictures, new Request(drawing)),
    ),
  ),
]

/**
 * The second widget's `check_in=1` is what the product list handler above looks for. Without it
 * the widget's request would pass that handler by and miss the goods under 40,000.
 */
const landingPage: JsonObject = {
  id: '41',
  name: 'Điểm danh nhận tiền',
  description: `
    <h3>Mỗi ngày một lần</h3>
    <p>Ghé Grelby và bấm <b>Điểm danh</b> để nhận tiền vào Ví Grelby. Quà được tính từ 0 giờ đến hết 23 giờ 59 phút.</p>
    <ul>
      <li>Điểm danh đủ 7 ngày, chị mở được hộp quà bí mật.</li>
      <li>Bỏ lỡ một ngày, hành trình bắt đầu lại từ ngày 1.</li>
      <li>Tiền thưởng dùng được cho mọi đơn hàng trong 30 ngày.</li>
    </ul>
    <h3>Ai được tham gia?</h3>
    <p>Mọi khách hàng đã xác thực số điện thoại. Mỗi tài khoản và mỗi thiết bị nhận quà một lần trong ngày.</p>`,
  widget_configs: [
    { type: 'DailyCheckInWidget', params: 'campaign=tuan-nay' },
    {
      type: 'ProductListWidget',
      params: 'check_in=1',
      title: { icon_image: emoji('shopping-cart', { width: 48 }), text_name: 'Tiêu xu điểm danh' },
    },
  ],
}

/**
 * A position in `values`, so 3 means the fourth day and three days already behind. The board's
 * texts spell out "1.000đ" and the counts 3 and 4, so they have to change along with it.
 */
const today = 3
/**
 * One amount per day. The last one is the special gift wherever the list ends, and its 50,000 is
 * written out again in the popup's text.
 */
const values = [500, 500, 1000, 1000, 2000, 2000, 50_000]

/**
 * A function, not a constant, because it depends on what the buyer has done by now. The flags are
 * sent as the texts "true" and "false", not as booleans.
 */
const board = (): JsonObject => ({
  button_label: buyer.hasCheckedIn ? 'Mai quay lại chị nhé' : 'Điểm danh nhận 1.000đ',
  description: `<b>Chị đã điểm danh ${buyer.hasCheckedIn ? 4 : 3} ngày liên tiếp</b><br>Đủ 7 ngày, mở ngay hộp quà bí mật!`,
  is_remind: String(buyer.isReminded),
  is_show_remind_widget: 'true',
  gifts: values.map((value, day) => gift(value, day)),
  notification_config_alert: {
    title: 'Bật thông báo để được nhắc',
    description: 'Điện thoại đang chặn thông báo của Grelby. Chị cho phép thì mỗi sáng Grelby mới nhắc được.',
    actions: [
      { label: 'Để sau', action_type: '' },
      { label: 'Bật thông báo', action_type: 'notification_on', is_primary: 'true' },
    ],
  },
  reminder_guidance: {
    title: 'Bật nhắc để không lỡ quà',
    message: 'Mỗi sáng Grelby nhắc chị điểm danh một lần, <b>đủ 7 ngày</b> là có hộp quà bí mật.',
    image: scene({
      ...{ width: 900, height: 390, ground: ['#E3F7E4', '#9ADFA0'] },
      drawings: [
        ['bell', 0.6, 0.5, 0.5],
        ['coin', 1.2, 0.52, 0.4],
        ['wrapped-gift', 1.78, 0.5, 0.56],
      ],
    }),
  },
})

/**
 * Before today's check-in, positions 0 to 2 are received and position 3 is current but open.
 * Afterwards position 3 is both current and received, and later days stay open.
 */
function gift(value: number, day: number): JsonObject {
  // Tested before the amount when choosing the picture, so the last day shows a wrapped gift and
  // not the money bag that 2,000 or more would give. Only this day carries the popup and the
  // description.
  const isSpecial = day === values.length - 1
  return {
    label: day === today ? 'Hôm nay' : `Ngày ${day + 1}`,
    value: formatCurrency(value),
    is_current: String(day === today),
    is_received: String(day < today || (day === today && buyer.hasCheckedIn)),
    reward_type: isSpecial ? '2' : '1',
    gift_image: emoji(isSpecial ? 'wrapped-gift' : value >= 2000 ? 'money-bag' : 'coin', { width: 120 }),
    ...(isSpecial && { special_gift_popup: specialGiftPopup, special_gift_desc: specialGiftDesc }),
  }
}

/**
 * Built once at load. It may stand below `gift`, which reads it only when a board is requested.
 * The ground passed for the coins is transparent, unlike the dark one of the background picture.
 */
export const specialGiftPopup: JsonObject = {
  title: '<b>Chúc mừng chị!</b><br>Hộp quà bí mật có',
  value: '50.000đ',
  description: 'Tiền đã vào Ví Grelby,<br>dùng được cho đơn hàng kế tiếp.',
  gift_image: emoji('money-bag', { width: 400 }),
  background_image: scene({
    ...{ width: 430, height: 932, ground: ['#7C5A1E', '#3A2A10', '#000000'], isUpright: true },
    drawings: [
      ['sparkles', 0.09, 0.15, 0.07],
      ['confetti-ball', 0.23, 0.1, 0.06],
      ['sparkles', 0.37, 0.84, 0.07],
      ['confetti-ball', 0.1, 0.86, 0.06],
    ],
  }),
  coin_image: scene({
    ...{ width: 700, height: 560, ground: ['transparent', 'transparent'] },
    drawings: [
      ['coin', 0.08, 0.12, 0.14],
      ['coin', 1.17, 0.3, 0.16],
      ['coin', 0.09, 0.72, 0.17],
      ['coin', 1.19, 0.88, 0.12],
    ],
  }),
  actions: [
    { label: 'Đi chợ ngay', action_type: 'buy_now', is_primary: 'true' },
    { label: 'Xem Ví Grelby', deep_link: `${site}/vi-grelby` },
  ],
}

/**
 * Explains the box before it is opened, so it speaks of a range up to 50,000, while the popup
 * names the amount won.
 */
export const specialGiftDesc: JsonObject = {
  gift_image: emoji('wrapped-gift', { width: 240 }),
  prize_desc: '<b>Trong hộp có gì?</b><p>Tiền mặt từ 10.000đ đến 50.000đ, vào thẳng Ví Grelby của chị.</p>',
  how_to_get_desc:
    '<b>Làm sao để mở?</b><ul><li>Điểm danh đủ 7 ngày liên tiếp.</li><li>Ngày thứ 7, bấm nút điểm danh như mọi ngày.</li></ul>',
  note: 'Bỏ lỡ một ngày, hành trình bắt đầu lại từ đầu.',
}
