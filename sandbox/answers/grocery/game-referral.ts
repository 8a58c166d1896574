/*
 * Answers for the game of inviting friends: landing page, popup, products to share, history,
 * reminders and the opening of the gift. The state is one object, game, which the shake and remind
 * handlers change and the page, popup and history builders read when called. Opening the gift
 * therefore empties the popup in later answers, and a reminder changes that friend's entry.
 * Friends, tabs and products are fixed lists built at load, and the state starts afresh when the
 * module is loaded again.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { emoji, icon } from '../../pictures'
import { ogAnswer, ogRefusal } from './core'
import { gameFlare, gamePictures } from './game-referral-pictures'
import { goods } from './goods'

/*
 * The buyer has one gift to open, which holds 20.000đ. After it, friends are what there is to do: some can be reminded.
 */

const game = { hasGift: true, reminded: new Set<string>() }

export default [
  http.get('*/api/v1/game-referral/landing-page', () => ogAnswer(gamePage())),
  http.get('*/api/v1/game-referral/popup-game', () => ogAnswer(game.hasGift ? gamePopup : {})),
  http.get('*/product/collection/list', ({ request }) =>
    new URL(request.url).searchParams.get('referral_game') ? ogAnswer({ list: productsToShare }) : undefined,
  ),
  http.get('*/api/v1/game-referral/activities-tabs', () => ogAnswer({ tabs: historyTabs })),
  http.get('*/api/v1/game-referral/activities', ({ request }) => {
    // A missing page turns into 0, which is the first page, since pages count from 0 here.
    const { searchParams } = new URL(request.url)
    return ogAnswer(activities(searchParams.get('status'), Number(searchParams.get('page'))))
  }),
  http.post('*/api/v1/game-referral/remind-order', async ({ request }) => {
    // A missing id becomes the text 'undefined', matches no friend and ends in the refusal, before
    // anything is remembered.
    const id = String(readMap(await request.json()).zorvo_id)
    const friend = friends.find(({ zorvo_id }) => zorvo_id === id)
    if (!friend) return ogRefusal('Không tìm thấy bạn này.')
    // Must come before activityOf, which looks in this set: the entry sent back then already says
    // the friend was reminded.
    game.reminded.add(id)
    return ogAnswer({
      activity: activityOf(friend),
      title: 'Đã nhắc bạn',
      message_remind: `${friend.name} sẽ nhận được lời nhắc đi chợ.`,
    })
  }),
  http.post('*/api/v1/game-referral/shake-package', () => {
    // The gift opens once. A second shake gets a normal answer that carries an error, not a
    // refusal.
    if (!game.hasGift) return ogAnswer({ error: { error_title: 'Quà đã được mở' } })
    // From here on the popup request and the page's game_play_popup give an empty object.
    game.hasGift = false
    return ogAnswer({ success_result: gamePopup.success_result })
  }),
]

/**
 * Carries the start and both outcomes together, so the popup's answer already holds the texts for
 * each. The shake handler sends success_result from this same object, which keeps the two in
 * agreement.
 */
export const gamePopup = {
  flare_background: gameFlare,
  game_start: {
    background: gamePictures.start,
    title: 'Chị có một hộp quà trị giá đến',
    value: '50',
    unit: 'K',
    description: 'Mời bạn đi chợ để có thêm quà nhé!',
    guideline_image: emoji('mobile-phone', { width: 128 }),
    guideline_text: 'Lắc điện thoại để mở quà',
    skip_checkbox: { text: 'Không hiện lại trong 3 ngày', day_number: '3' },
  },
  success_result: {
    background: gamePictures.success,
    title: 'Chúc mừng chị đã nhận được',
    value: '20',
    currency: 'K',
    description: 'Tiền thưởng đã vào <b>Ví Grelby</b>, dùng được cho mọi đơn hàng.',
  },
  failure_result: {
    background: gamePictures.failure,
    title: 'Hụt mất rồi!',
    description: 'Hộp quà này đã có người mở trước',
    action: { label: 'Để lần sau' },
  },
}

/**
 * Used twice: for the page itself and for the guideline about the friend's first order.
 */
const rule = {
  title: 'Thể lệ chương trình',
  action_label: 'Thể lệ',
  description: `<h3>Thời gian</h3><p>Từ ngày 1 đến hết ngày 31 tháng 12.</p><h3>Cách nhận thưởng</h3>
<ul><li>Gửi liên kết của chị cho bạn chưa từng đi chợ Grelby.</li><li>Bạn đặt đơn đầu tiên từ 99.000đ.</li>
<li>Khi bạn nhận hàng, tiền thưởng vào ví của chị trong 24 giờ.</li></ul><h3>Lưu ý</h3>
<p>Mỗi người bạn được tính <b>một lần</b>. Tiền thưởng không đổi thành tiền mặt.</p>`,
}

/**
 * Despite its name, percent is a share between 0 and 1: 2 of 3 gives about 0.67, and 1 of 1 gives
 * '1' along with the check mark. The target must not be 0, as it is the divisor.
 */
const mission = (label: string, description: string, done: number, of: number): JsonObject => ({
  label,
  currency: 'K',
  description,
  background_image: gamePictures.mission,
  is_completed: String(done === of),
  progress: {
    label: `<b>${done}</b>/${of}`,
    percent: String(done / of),
    indicator: emoji(done === of ? 'check-mark-button' : 'wrapped-gift', { width: 32 }),
    progress_background: '#EE6C0E',
    background_color: '#FFE3C2',
  },
})

/**
 * The extra fields let a single step carry more than the others, such as the rules.
 */
const step = (name: string, label: string, description: string, more: JsonObject = {}) => ({
  icon: emoji(name, { width: 80 }),
  label,
  description,
  ...more,
})

/**
 * A function and not a constant, because game.hasGift has to be read anew for each answer. The
 * remaining time is a fixed 2 * 24 * 3600 + 4321 = 177121, so it starts over with each load of the
 * page.
 */
export const gamePage = (): JsonObject => ({
  title_page: 'Mời bạn nhận thưởng',
  rule,
  reward_info: { title: 'Tổng giải thưởng', value: '500', currency: 'K', description: 'khi mời đủ 10 bạn' },
  header_image: gamePictures.header,
  decorate_image: gamePictures.decoration,
  game_duration: {
    label: 'Còn lại',
    icon_url: emoji('alarm-clock', { width: 48 }),
    remaining_time: String(2 * 24 * 3600 + 4321),
  },
  missions: [
    mission('20', 'Mời <b>1 bạn</b> đi chợ lần đầu', 1, 1),
    mission('80', 'Mời <b>3 bạn</b> đi chợ lần đầu', 2, 3),
    mission('400', 'Mời <b>10 bạn</b> đi chợ lần đầu', 2, 10),
  ],
  main_button: { label: 'Mời bạn ngay', action_type: 'sharing' },
  guidelines: [
    step('love-letter', 'Gửi lời mời', 'Chia sẻ liên kết của chị qua Zalo, Messenger hoặc Facebook.'),
    step('shopping-cart', 'Bạn đi chợ', 'Bạn đặt đơn đầu tiên từ <b>99.000đ</b>.', { rule }),
    step('money-bag', 'Cùng nhận thưởng', 'Chị nhận đến <b>50.000đ</b>, bạn được giảm <b>30.000đ</b>.'),
  ],
  sharing_bottom_sheet: {
    title: 'Mời bạn bè',
    flare_background: gameFlare,
    popup_background: gamePictures.sharing,
    guide_title: 'Ba bước để cùng nhận quà',
    short_link: 'https://zorvo.example/s/moi-ban',
    guidelines: [
      step('love-letter', '', 'Gửi liên kết cho bạn'),
      step('shopping-cart', '', 'Bạn đi chợ lần đầu'),
      step('money-bag', '', 'Cả hai nhận thưởng'),
    ],
    sharing_methods: [
      { name: 'Zalo', type: '1', icon_url: emoji('speech-balloon', { width: 120 }), progress_type: 'zalo' },
      { name: 'Messenger', type: '2', icon_url: emoji('left-speech-bubble', { width: 120 }) },
      { name: 'Facebook', type: '0', icon_url: emoji('thumbs-up', { width: 120 }), progress_type: 'fb' },
      { name: 'Sao chép', type: '3', icon_url: icon('copy', { width: 120, color: '#3F4B53' }) },
      { name: 'Khác', type: '4', icon_url: icon('share-network', { width: 120, color: '#3F4B53' }) },
    ],
  },
  game_play_popup: game.hasGift ? gamePopup : {},
  tabs: [
    { label: 'Cách chơi', type: '1' },
    { label: 'Hoạt động', type: '2', params: 'status=latest' },
  ],
  widgets: [
    {
      type: 'ProductSliderWidget',
      path: '/api/v2/product/collection/list',
      params: 'referral_game=1',
      title: { text_name: 'Rủ bạn mua cùng', icon_image: emoji('shopping-bags', { width: 48 }) },
    },
  ],
  tracking: { campaign: 'sample-game' },
})

/**
 * Each good keeps its own fields and gains a share link made from its product_id; meta_data
 * replaces one the good may have had.
 */
const productsToShare = goods.slice(0, 8).map((good) => ({
  ...good,
  meta_data: { share_link: `https://zorvo.example/grelby/san-pham/${good.product_id}`, type: 'product' },
}))

/**
 * The params come back as the query of the activities request, so each status must be one that
 * activities() can tell apart. 'latest' isn't among them; it comes from the page's own tab.
 */
const historyTabs = [
  { label: 'Tất cả', type: '2', params: 'status=all' },
  { label: 'Chờ đi chợ', type: '2', params: 'status=waiting' },
  { label: 'Đã nhận thưởng', type: '2', params: 'status=rewarded' },
  { label: 'Hết hạn', type: '2', params: 'status=expired' },
]

/**
 * isWaiting means the friend has accepted but not yet bought; when it is false, the reward has
 * been paid.
 */
interface Friend {
  zorvo_id: string
  name: string
  day: string
  isWaiting: boolean
}

/**
 * Eight names serve 24 friends, so each turns up three times. Friends must be told apart by
 * zorvo_id.
 */
const names = ['Thu Lan', 'Văn Hùng', 'Bích Thảo', 'Đức Minh', 'Như Ngọc', 'Anh Tuấn', 'Mỹ Hạnh', 'Trí Dũng']
/**
 * Six friends fall on each day: places 0 to 5 are today, and 18 to 23 run past the list of three
 * and get the fallback. Every third friend, from place 2 on, has bought, which makes 16 waiting
 * and 8 rewarded.
 */
const friends: readonly Friend[] = Array.from({ length: 24 }, (_, place) => ({
  zorvo_id: `friend-${place}`,
  name: names[place % names.length] ?? '',
  day: ['Hôm nay', 'Hôm qua', 'Tuần trước'][Math.floor(place / 6)] ?? 'Tháng trước',
  isWaiting: place % 3 !== 2,
}))

/**
 * Filters first, then cuts out the page, then groups by day, so a page's size counts friends and
 * not days.
 */
function activities(status: string | null, page: number): JsonObject {
  // An unknown or missing status lets everyone through, just as 'all' and 'latest' do; 'expired'
  // lets nobody through.
  const found = friends.filter(({ isWaiting }) =>
    status === 'waiting' ? isWaiting : status === 'rewarded' ? !isWaiting : status !== 'expired',
  )
  const size = status === 'latest' ? 4 : 10
  // The 16 waiting friends fill page 0 with ten and page 1 with six. After page 0, 16 > 10 gives
  // next_page '1'; after page 1, 16 > 20 fails and it is empty. 'latest' shows four and offers no
  // further page.
  const shown = found.slice(page * size, (page + 1) * size)
  // The set keeps the days in order of first appearance. A day can be split: with 'all', page 0
  // holds four friends of yesterday, and page 1 opens with the same heading and the other two.
  return {
    next_page: status !== 'latest' && found.length > (page + 1) * size ? String(page + 1) : '',
    histories: [...new Set(shown.map(({ day }) => day))].map((day) => ({
      title: day,
      activities: shown.filter((friend) => friend.day === day).map(activityOf),
    })),
    empty_history: {
      title: 'Chưa có hoạt động nào',
      description: 'Mời bạn đi chợ để nhận đến <b>50.000đ</b> mỗi người nhé!',
    },
  }
}

/**
 * Shared by the history and the reminder's answer, so both show a friend in the same form.
 */
function activityOf({ zorvo_id, name, isWaiting }: Friend): JsonObject {
  // The reward is tested first, so a friend who has bought shows it even after a reminder. Only a
  // waiting friend not yet reminded gets an action, which removes the button once it has been
  // used.
  const status = !isWaiting
    ? { label: '<span style="color:#3AAA35">+50.000đ</span>' }
    : game.reminded.has(zorvo_id)
      ? { label: 'Đã nhắc' }
      : { label: 'Nhắc bạn', background_color: '#FFE3C2', action: { action_type: 'remind_order' } }
  return {
    icon: emoji(isWaiting ? 'hourglass-not-done' : 'money-bag', { width: 48 }),
    title: name,
    description: isWaiting ? 'Đã nhận lời mời, chưa đi chợ' : 'Đã nhận đơn đầu tiên',
    status,
    zorvo_id,
  }
}
