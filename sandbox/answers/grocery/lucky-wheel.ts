/*
 * Runs a wheel of fortune whose results follow a fixed list instead of chance, so a session can be
 * repeated exactly. A play uses up a turn and answers with the next draw; depending on its type,
 * money goes to the wallet or cards are kept until the buyer picks one. The main page reads the
 * same state, so it shows the turns left and any cards still waiting. The state lasts as long as
 * the module stays loaded.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readInt, readMap } from '@/platform/json/readers'
import { hostState } from '../../host-state'
import { emoji } from '../../pictures'
import { ogAnswer, ogRefusal } from './core'
import { addToWallet } from './wallet'
import { wheelPackAddress, wheelParts } from './wheel-pictures'

const campaign = 12
const site = 'https://zorvo.example/grelby'

/** The buyer has a few turns; cards that were won wait until one has been picked. */
const game = { turns: 4, played: 0, lastWinning: undefined as JsonObject | undefined }

export default [
  http.get('*/api/v1/lucky-wheel/set-wheel', () => ogAnswer(mainPage())),

  http.post('*/api/v1/lucky-wheel/play', () => {
    // The remainder starts the list again after its end. With 4 turns and 4 draws a session sees
    // each draw once: money, nothing, a gift, then the cards.
    const draw = draws[game.played % draws.length]
    // Leaves before the state changes, so a play without turns neither lowers the count below 0
    // nor skips a draw.
    if (game.turns === 0 || !draw) return ogAnswer({ index: 1, type: 0, campaign_id: campaign })
    game.turns--
    game.played++
    if (draw.type === '1') game.lastWinning = draw.reward_info
    // The amount is fixed here and also written into the texts of the draw with type '3'; both
    // have to change together.
    if (draw.type === '3') addToWallet(20_000, 'Vòng quay may mắn')
    return ogAnswer({ campaign_id: campaign, ...draw })
  }),

  http.post('*/api/v1/lucky-wheel/pick-reward', async ({ request }) => {
    // The body is read as a map and only its campaign_id is looked at, not which card was chosen.
    // A wrong campaign or no waiting cards leads to a refusal and leaves the state as it was.
    if (readInt(readMap(await request.json()).campaign_id) !== campaign || !game.lastWinning)
      return ogRefusal('Thẻ này không còn hiệu lực')
    // Makes the pick count once: a second request is refused, and the main page no longer offers
    // the cards.
    game.lastWinning = undefined
    return ogAnswer({})
  }),
]

function mainPage(): JsonObject {
  const { user } = hostState.state
  // Without a user the page shows 0 turns and an invitation to sign in, but the count in the game
  // stays untouched, so the turns are there after signing in.
  const turns = user ? game.turns : 0
  return {
    campaign_id: String(campaign),
    err_msg: '',
    err_img: emoji('alarm-clock', { width: 148 }),
    err_buttons: [],
    total_parts: String(wheelParts.length),
    buyer_play_turn: user
      ? `Chị còn <b>${turns} lượt quay</b> hôm nay`
      : 'Đăng nhập để nhận <b>4 lượt quay</b> miễn phí',
    buyer_play_turn_number: String(turns),
    buyer_winnings: [
      'Chị Lan vừa nhận 50.000đ',
      'Anh Minh vừa nhận 1 túi gạo ST25',
      'Chị Hà vừa được hoàn tiền 30%',
      'Anh Tuấn vừa nhận 20.000đ',
    ],
    play_guide: { title: 'Hoàn thành từng bước để có thêm lượt quay', steps: steps(turns) },
    ...(game.lastWinning && { last_winning: game.lastWinning }),
    rules_html: rules,
    resources_image_url: wheelPackAddress,
    resources_image_name: 'wheel-summer',
    theme_config: {},
  }
}

/**
 * Only the step for spinning depends on the turns: its status is 1 while some are left and 0 after
 * the last one. The other steps are fixed.
 */
const steps = (turns: number) => [
  {
    title: 'Vào chơi mỗi ngày',
    description: 'Nhận <b>1 lượt</b> khi mở vòng quay.',
    button_description: { action: '', status: 3, description: 'Đã nhận', deeplink: '' },
  },
  {
    title: 'Quay ngay',
    description: 'Dùng hết lượt trước khi hết giờ.',
    expired_time: '5400',
    button_description: { action: 'spin', status: turns > 0 ? 1 : 0, description: 'Quay', deeplink: '' },
  },
  {
    title: 'Đi chợ từ 200.000đ',
    description: 'Mỗi đơn được thêm <b>1 lượt</b>.',
    expired_date: '<span style="color: #6f787e">Đến hết 31/01</span>',
    button_description: { action: '', status: 1, description: 'Đi chợ', deeplink: `${site}/flash-sale` },
  },
]

/**
 * Has to stand above the draws, which take it up while the module loads. The draw with cards has
 * no such buttons, as it waits for a pick.
 */
const goOn = [
  { label: 'QUAY TIẾP', deeplink: '', is_primary: '1' },
  { label: 'ĐI CHỢ', deeplink: `${site}/flash-sale`, is_primary: '0' },
]

/** What the turns bring, one after the other. */
const draws = [
  {
    index: '2',
    type: '3',
    reward_info: {
      description: 'Chị đã quay trúng <b>20.000đ</b>',
      sub_description: 'Tiền đã vào <b>ví Grelby</b> của chị',
      rewards: [{ id: '1', cash_back_value_description: '20.000đ' }],
      bottom_sheet_info: {
        title: 'Ví Grelby',
        description: 'Tiền trong ví dùng để thanh toán mọi đơn hàng tại Grelby, không có hạn sử dụng.',
      },
      buttons: goOn,
    },
  },
  { index: '5', type: '2', reward_info: {}, err_img: emoji('crossed-fingers', { width: 148 }) },
  {
    index: '0',
    type: '4',
    reward_info: {
      description: 'Chị đã quay trúng <b>một phần quà</b>',
      sub_description: 'Quà sẽ được giao cùng <b>đơn hàng tiếp theo</b>',
      rewards: [
        {
          id: '2',
          gift_image_url: emoji('cooked-rice', { width: 220 }),
          cash_back_value_description: 'Gạo ST25 túi 1kg',
        },
      ],
      bottom_sheet_info: { title: 'Nhận quà', description: 'Quà được giữ cho chị trong <b>7 ngày</b>.' },
      buttons: goOn,
    },
  },
  {
    index: '7',
    type: '1',
    reward_info: {
      description: 'Chọn <b>1 thẻ hoàn tiền</b> cho đơn hàng tiếp theo. Tiền hoàn vào ví sau khi nhận hàng.',
      index_recommend: '1',
      rewards: [
        ['100.000đ', '30.000đ'],
        ['200.000đ', '60.000đ'],
        ['300.000đ', '90.000đ'],
      ].map(([order, cashBack], index) => ({
        id: String(index + 10),
        cash_back_percent: '30',
        order_amount_description: order,
        cash_back_value_description: cashBack,
      })),
    },
  },
]

/**
 * Shown to the buyer as it is; the handlers don't read it. Turns come from the game's count and
 * prizes from the list of draws, so a changed rule here alters nothing in play.
 */
const rules = `<p><b>1. Thời gian</b><br>Từ 01/01 đến hết 31/01.</p>
<p><b>2. Cách chơi</b><br>Mỗi ngày mở vòng quay được 1 lượt. Mỗi đơn từ 200.000đ được thêm 1 lượt.</p>
<p><b>3. Giải thưởng</b></p>
<ul><li>Tiền vào ví Grelby: 20.000đ, 50.000đ</li><li>Quà tặng giao cùng đơn hàng</li><li>Thẻ hoàn tiền 30% cho đơn tiếp theo</li></ul>
<p><b>4. Lưu ý</b><br>Lượt quay hết hạn vào cuối ngày. Thẻ hoàn tiền dùng một lần trong 7 ngày.</p>`
