/*
 * Answers what the home asks first: its configuration with theme, header and blocks, the rank
 * icon, and whether the station still takes orders. The station comes from the request or, failing
 * that, from the host's state, and its code alone decides between the open and the closed answers.
 * Whether a user is in the host's state changes the greeting, the tracking and the question for
 * the birthday. The configuration carries only the addresses of its blocks, so their contents come
 * from separate requests.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { hostState } from '../../host-state'
import { emoji, icon } from '../../pictures'
import { pinHeader } from './catalogue'
import { ogAnswer } from './core'
import { scene } from './home-scenes'

/** What the server thinks of a station follows from its code: write one of these into the host's payload. */
const closedForGood = 'HN0404'
const closedForNow = 'HN0503'

/**
 * The host's state is read inside the handlers, so a change of user or station shows with the next
 * request, without a reload of this module. The customer update stores nothing, and its answer is
 * wrapped by hand in result and data instead of going through ogAnswer.
 */
export default [
  http.get('*/api/v2/config/app', ({ request }) => ogAnswer(homeConfig(stationOf(request)))),
  http.get('*/api/v2/config/rank', () =>
    ogAnswer({ icon_image: hostState.state.user ? emoji('crown', { width: 48 }) : '' }),
  ),
  http.get('*/api/v1/qestras/validation', ({ request }) => ogAnswer(validationOf(stationOf(request).code))),
  http.post('*/bapi/customer/update', () => HttpResponse.json({ result: { data: {} } })),
]

/** The station that the module shops from. One that the host doesn't know is named by its code. */
function stationOf(request: Request): Readonly<Record<string, string>> {
  const { grelbyStation } = hostState.state
  const code = new URL(request.url).searchParams.get('station_code')
  // A missing or empty code counts as the host's own station. With station_code=HN0503 the answer
  // keeps the other fields of the host's station but carries that code and the name "Trạm HN0503",
  // which is enough to try a closed station without changing the host's payload.
  return !code || code === grelbyStation.code
    ? grelbyStation
    : { ...grelbyStation, code, name: `Trạm ${code}` }
}

function homeConfig(station: JsonObject): JsonObject {
  const { user } = hostState.state
  // The station is spread first so that is_active is '1' whatever the host says. This holds for
  // the two closed codes as well: the configuration still delivers a full home for them, and only
  // the validation request reports them as closed.
  return {
    station_info: { ...station, is_active: '1' },
    home_type: 'standard',
    header: {
      introductions: [
        { icon_url: icon('truck-fill'), text: 'Giao nhanh 2 giờ' },
        { icon_url: icon('leaf-fill'), text: 'Tươi mới mỗi ngày' },
        { icon_url: icon('arrow-u-up-left-bold'), text: 'Đổi trả tận nơi' },
        { icon_url: icon('tag-fill'), text: 'Freeship đơn từ 99K' },
      ],
      user_profile: { display_name: user?.full_name, avatar: emoji('woman', { background: '#FFE9D6' }) },
    },
    theme: summer,
    widgets: blocks,
    tracking_internal: { algo: 'sample', user_type: user ? 'existing' : 'new' },
    pin_header: pinHeader,
    gender_confirm_message: 'Grelby nên gọi mình là gì cho thân thiết ạ?',
    home_popup: {
      interval: '60',
      priorities: [
        ...['title', 'membership_package', 'grelby_wallet', 'notification', 'dob', 'game', 'event'],
        ...['lucky_wheel', 'lucky_money', 'reward_hunter'],
        ...['rating', 'shared_mission', 'affiliate', 'utility'],
      ],
    },
    update_dob_suggestion: user ? updateDobSuggestion : {},
    membership_package: {
      name: 'Gói hội viên',
      icon: emoji('sparkles'),
      is_show: 'true',
      tooltip_message: 'Gói hội viên giúp chị tiết kiệm đến 30% mỗi tuần.',
    },
    affiliate_tooltip: {
      title: 'Mã QR của riêng chị',
      content: 'Đưa mã này cho bạn bè quét để cả hai cùng nhận quà.',
      deep_link: 'https://zorvo.example/grelby/ru-ban',
    },
    shared_info: {
      show_case: {
        title: 'Chia sẻ món ngon, nhận thưởng liền tay',
        image: scene({
          ...{ width: 750, height: 420, ground: ['#FFE3C2', '#FFC59B'], isUpright: true, color: '#7A3B00' },
          ...{ title: 'Rủ bạn đi chợ', line: 'Thưởng đến 10.000đ', size: 0.11 },
          drawings: [['shopping-bags', 1.42, 0.52, 0.5]],
        }),
      },
      in_app_guidance: {
        title: 'Nhiệm vụ chia sẻ',
        content: 'Chạm vào nhãn này để gửi món ngon cho bạn bè và nhận thưởng.',
        image: emoji('wrapped-gift'),
      },
      mission_rule: {
        title: 'Thể lệ nhiệm vụ',
        content: '<p>Mỗi người bạn mua hàng từ link của chị giúp chị nhận thưởng vào ví Grelby.</p>',
      },
    },
  }
}

/** Asks the buyer for the date of birth. */
export const updateDobSuggestion = {
  title: 'Sinh nhật chị là ngày nào ạ?',
  message: 'Cho Grelby biết ngày sinh để nhận một phần quà nhỏ trong ngày đặc biệt nhé.',
  button: { label: 'Cập nhật ngày sinh' },
}

/**
 * The header pictures repeat one colour to hold it solid and fade late, because the stops of a
 * ground are spread evenly. Eight green stops and a transparent one put the last green at 7/8, so
 * only the lowest 85 of 680 fade; with six green ones it is the last sixth, about 53 of 320. The
 * scale of 0.48 shrinks the texts only, not the fruit, whose places still count in parts of the
 * full height.
 */
const summer: JsonObject = {
  theme_color: '#FFFFFF',
  background_colors: ['#0B8A66', '#BFF0DA', '#F4FCF8'],
  // The green belongs to the header: further down the blocks have dark headings.
  background_image: scene({
    ...{ width: 860, height: 1600, isUpright: true },
    ground: ['#DDF5EA', '#E9F9F1', '#F4FCF8'],
  }),
  expanded_header_image: scene({
    ...{
      width: 860,
      height: 680,
      isUpright: true,
      ground: [...Array(8).fill('#0B8A66'), '#0B8A6600'],
    },
    ...{ title: 'Hè mát lành', line: 'Trái cây giảm đến 40%', scale: 0.48 },
    drawings: [
      ['watermelon', 1.0, 0.27, 0.3],
      ['tropical-drink', 1.16, 0.2, 0.23],
      ['pineapple', 0.86, 0.34, 0.16],
    ],
  }),
  collapsed_header_image: scene({
    ...{
      width: 860,
      height: 320,
      isUpright: true,
      ground: [...Array(6).fill('#0B8A66'), '#0B8A6600'],
    },
  }),
  petals: [emoji('cherry-blossom', { width: 48 }), emoji('leaf-fluttering-in-wind', { width: 48 })],
  switch_button: { background_color: '#0B8A66', logo_color: '#FFFFFF', track_color: '#BFF0DA' },
  slider: {
    icon_color: '#FFFFFF',
    border_color: '#BFF0DA',
    background_color: '#06513C',
    background_color_opacity: '0.4',
  },
  search_bar: { right_image: emoji('lemon', { width: 76 }) },
}

/**
 * Has to stand above the list of blocks: title reads it while that list is being built, at the
 * load of the module. The functions block and title may follow below, since function declarations
 * are hoisted.
 */
const site = 'https://zorvo.example/grelby'

/** The blocks as the configuration lists them; each has an address, so that any of them can be left out or moved. */
const blocks: readonly JsonObject[] = [
  block('SlideInfoWidget', '/api/v2/config/slide-info'),
  block('CategoryWigdet', '/api/v2/icon/list'),
  block('BannerWidget', '/api/v2/config/banner', { params: 'position=home_top' }),
  block('ProductSliderWidget', '/api/v2/product/collection/list', {
    params: 'collection=flash_sale',
    title: title('Giờ vàng giá sốc', 'high-voltage', 'Xem thêm', 'flash-sale'),
    background_color: ['#FFF1E6', '#FFFFFF'],
    remaining_time: '5400',
  }),
  block('ProductCardsWidget', '/api/v2/product/collection/list', {
    params: 'collection=top_sell&page_id=og_home',
    title: title('Bán chạy trong tuần', 'trophy', 'Xem thêm', 'bo-suu-tap?collection_id=top_sell'),
    background_color: ['#E4F6ED', '#F4FCF8'],
    tracking_internal: { block_id: 'og_top_sell', algo: 'sample' },
  }),
  block('MembershipPackageWidget', '/api/v2/saving-campaigns/list', {
    title: title('Gói tiết kiệm', 'money-bag', 'Tất cả', 'danh-sach-goi-hoi-vien'),
    background_color: ['#EAF8F1'],
  }),
  block('VoucherSlideWidget', '', {
    title: title('Ưu đãi dành cho bạn mới', 'ticket', 'Xem thêm', 'chuong-trinh?code=ban-moi'),
  }),
  block('LiveStreamWidget', '/api/v2/product/collection/list', {
    params: 'collection=livestream',
  }),
  block('ProductSliderBasicWidget', '/api/v2/product/collection/list', {
    params: 'collection=cold',
    title: title('Tươi ngon mỗi sáng', 'leafy-green', 'Xem thêm', 'feed?page_id=og_fresh'),
    background_color: ['#F0FAEF', '#FFFFFF'],
  }),
  block('RecommendedDishWidget', '/api/v2/dish/recommend', {
    title: title('Hôm nay ăn gì?', 'pot-of-food', 'Thêm món', 'danh-sach-mon-an'),
  }),
  block('GoodPriceDailyWidget', '/api/v2/product/collection/list', {
    params: 'collection=cheap',
    title: title('Giá tốt mỗi ngày', 'label', 'Xem thêm', 'bo-suu-tap?collection_id=cheap'),
    background_color: ['#FFF8E1', '#FFFFFF'],
  }),
  block('FeedListWidget', '/api/v2/product/feed', { title: title('Gợi ý cho chị', 'sparkles', '', '') }),
]

/**
 * The extra fields come last and replace the defaults whole, without merging. The block of top
 * sellers, for example, brings its own tracking_internal and so loses sample_ProductCardsWidget as
 * its block_id; a block that passes only a title keeps the empty params and the default tracking.
 */
function block(type: string, path: string, more: JsonObject = {}): JsonObject {
  return {
    type,
    path,
    params: '',
    tracking_internal: { block_id: `sample_${type}`, algo: 'sample' },
    ...more,
  }
}

/**
 * The link is given without a leading slash and is appended to the site, so 'flash-sale' becomes
 * the site's address followed by /flash-sale. An empty link stays empty instead of turning into
 * the address of the home, as for the feed at the end of the list, which has no text for more
 * either.
 */
function title(text_name: string, picture: string, more_text: string, link: string): JsonObject {
  return {
    icon_image: emoji(picture, { width: 48 }),
    text_name,
    text_color: '#0F1E29',
    more_text,
    more_text_color: '#0F62FE',
    more_text_link: link && `${site}/${link}`,
  }
}

/**
 * An empty object means that nothing is wrong with the station; an undefined code gets it too.
 * Both closed codes get a notice that recommends another station, made from the host's own with a
 * new code and name.
 */
function validationOf(code: string | undefined): JsonObject {
  if (code !== closedForGood && code !== closedForNow) return {}
  const isForGood = code === closedForGood
  const station = { ...hostState.state.grelbyStation, code: 'HN0051', name: 'Trạm Láng Hạ' }
  const change = { text: 'Đổi điểm nhận hàng', action: 'change_station', type: isForGood ? 'primary' : '' }
  // The two cases differ in what the buyer may still do. A station closed for good (HN0404) leaves
  // only the choice of the recommended one, while a station closed for now (HN0503) offers a
  // change and also lets the buyer go on shopping.
  return {
    validated_station_info: {
      is_show: 'true',
      is_active: 'false',
      title: isForGood ? 'Điểm nhận hàng đã ngừng hoạt động' : 'Điểm nhận hàng tạm nghỉ hôm nay',
      description: '<p>Chị vui lòng chọn điểm nhận hàng khác để tiếp tục mua sắm.</p>',
      recommended_stations: [station],
      action_buttons: isForGood
        ? [{ text: 'Chọn trạm này', action: 'select_station', type: 'primary' }]
        : [change, { text: 'Tiếp tục mua', action: 'continue_shopping', type: 'primary' }],
    },
  }
}
