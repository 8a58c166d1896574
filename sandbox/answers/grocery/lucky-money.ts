/*
 * Plays a game of saving up: the buyer opens envelopes until the goal is reached and then moves
 * the money into the wallet. One object holds the state, which the main page and the envelope only
 * read, while picking and claiming change it. It lives in memory and starts afresh when the module
 * is loaded again.
 */
import { http } from 'msw'
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji, icon } from '../../pictures'
import { ogAnswer } from './core'
import { envelopePictures, luckyHeader, rulesCoins, rulesGround, soldOut } from './envelope-pictures'
import { addToWallet } from './wallet'

/** The buyer collects until the goal is reached, claims once, and then finds no envelope any more. */
const game = { money: 60_000, hasClaimed: false }
/**
 * The texts below spell out 100.000đ in the steps, the rules and the envelope's condition, so a
 * new goal has to be written there too.
 */
const goal = 100_000
const won = 20_000

export default [
  http.get('*/api/v1/lucky-money/main', () => ogAnswer(mainPage())),
  http.get('*/api/v1/lucky-money/set-package', () => ogAnswer(luckyPackage())),
  http.post('*/api/v1/lucky-money/pick-package', () => {
    if (game.hasClaimed) return ogAnswer({ err_msg: 'out_of_stock', ...soldOut })
    // Capped at the goal, so that the progress never exceeds 1 and the missing amount never falls
    // below 0. From 60.000 two envelopes lead to 80.000 and 100.000; a third would add nothing.
    game.money = Math.min(game.money + won, goal)
    return ogAnswer({ err_msg: '', display_msg: '' })
  }),
  http.post('*/api/v1/lucky-money/claim', () => {
    if (game.money < goal)
      return ogAnswer({ err_msg: 'not_enough', display_msg: 'Chị chưa tích đủ lì xì để nhận tiền.' })
    // The wallet has to be credited before the reset, which sets the money to 0. A second claim
    // then fails at the check above, as 0 is below the goal.
    addToWallet(game.money, 'Lì xì tích lũy')
    Object.assign(game, { money: 0, hasClaimed: true })
    return ogAnswer({ err_msg: '', display_msg: 'Tiền lì xì đã vào ví Grelby.' })
  }),
]

/**
 * Whether the goal is reached decides the text, the first button, the current step and the status
 * together. The progress is a fraction in a string: 60.000 of 100.000 gives '0.6'.
 */
export function mainPage(): JsonObject {
  const isFull = game.money >= goal
  const missing = formatCurrencyD(goal - game.money)
  const action = isFull
    ? { label: 'Nhận tiền', action_type: 'claim' }
    : { label: 'Mở lì xì', action_type: 'open_package' }
  return {
    title_header: 'Lì xì của chị',
    expiration_date: 'Hạn nhận: 31/01',
    number_money: String(game.money),
    image_header: luckyHeader,
    description_progress: isFull
      ? '<b>Chúc mừng chị!</b> Lì xì đã đầy, nhận tiền về ví ngay.'
      : `Thêm <b>${missing}</b> nữa là nhận được tiền về ví.`,
    percent_progress: String(game.money / goal),
    image_progress: emoji('money-bag', { width: 48 }),
    title_progress: `${formatCurrencyD(game.money)} / ${formatCurrencyD(goal)}`,
    play_guide: { title: 'Cách chơi', steps: steps(isFull ? 2 : 1) },
    rules_html: rules,
    img_bg_rules: rulesGround,
    img_bg_rules_coin: rulesCoins,
    actions: [action, { label: 'Đi chợ', deep_link: 'https://zorvo.example/grelby/flash-sale' }],
    status: isFull ? 'CLAIM' : 'IN_GAME',
  }
}

/**
 * Steps up to the current one are red, counted from 0, but only the current one is selected. With
 * 1 the first two are coloured; with 2 all three.
 */
const steps = (current: number) =>
  [
    ['shopping-cart-fill', 'Đi chợ mỗi ngày', 'Mỗi đơn từ <b>99.000đ</b> được một bao lì xì.', ''],
    [
      'envelope-open-fill',
      'Mở lì xì',
      'Tiền trong bao được cộng dồn vào lì xì tích lũy của chị.',
      '<i>Mỗi ngày mở tối đa 3 bao.</i>',
    ],
    ['wallet-fill', 'Nhận tiền về ví', 'Tích đủ 100.000đ là nhận được ngay.', ''],
  ].map(([name = '', title, description, sub_description], place) => ({
    image: icon(name, { width: 44, color: place <= current ? '#EE2624' : '#6F787E' }),
    title,
    description,
    sub_description,
    is_step_selected: String(place === current),
  }))

const rules = `<h3>Thời gian</h3><p>Từ ngày 1 đến hết ngày 31 tháng 1.</p>
<h3>Cách nhận lì xì</h3><ul><li>Mỗi đơn hàng từ 99.000đ đã nhận được tặng một bao lì xì.</li>
<li>Bao lì xì chưa mở hết hạn sau 24 giờ.</li><li>Mỗi ngày mở được tối đa 3 bao.</li></ul>
<h3>Nhận tiền</h3><p>Khi tích đủ <b>100.000đ</b>, tiền được chuyển vào ví Grelby. Mỗi người nhận một lần trong chương trình.</p>
<p>Lì xì không đổi thành tiền mặt và không chuyển cho người khác.</p>`

/**
 * Shows the result of an envelope before it is picked: at 60.000 it announces 80.000 and '0.8' but
 * leaves the game as it is. The sum has to match the one in pick-package, or the main page would
 * show another amount afterwards. Asked again after the pick, it already counts the next envelope.
 */
export function luckyPackage(): JsonObject {
  const total = Math.min(game.money + won, goal)
  return {
    campaign_id: '12',
    package_id: '3401',
    lucky_money_images: envelopePictures,
    title: 'Chị nhận được',
    display_value: formatCurrencyD(won),
    condition: 'Tích đủ <b>100.000đ</b> để nhận tiền về ví',
    percent_progress: String(total / goal),
    total_value: `Đã có <b>${formatCurrencyD(total)}</b>`,
    action: 'Xem lì xì của tôi',
    background_colors: ['#FFF3C4', '#FFFFFF'],
    deep_link: 'https://zorvo.example/grelby/chi-tiet-li-xi',
    greeting_msg: 'Chúc chị năm mới an khang, đi chợ thật vui!',
    is_openned: 'false',
    err_msg: '',
  }
}
