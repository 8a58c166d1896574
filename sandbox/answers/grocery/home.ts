import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { buyer, hostState } from '../../host-state'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'
import { feedOfGoods, findGoods, type Good, goods, pageOfGoods, shelves } from './goods'
import { scene } from './home-scenes'

/** What the server thinks of a station is told by its code, so that each case can be chosen in the sandbox. */
const closedForGood = 'HN0404'
const closedForNow = 'HN0503'

export default [
  http.get('*/api/v2/config/app', () => ogAnswer(homeConfig())),
  http.get('*/api/v2/config/rank', () =>
    ogAnswer({ icon_image: hostState.state.user ? emoji('crown', { width: 48 }) : '' }),
  ),
  http.get('*/api/v1/qestras/validation', () => ogAnswer(validationOf(hostState.state.grelbyStation.code))),

  http.get('*/config/slide-info', () => ogAnswer(slideInfo())),
  http.get('*/icon/list', () =>
    ogAnswer({ list: icons, algo: 'sample', pin_header: 'Tìm món ngon hôm nay' }),
  ),
  http.get('*/icon/group', () =>
    ogAnswer({
      list: [
        { title: 'Đi chợ mỗi ngày', icons: icons.slice(0, 8) },
        { title: 'Khác', icons },
      ],
    }),
  ),
  http.get('*/config/banner', () => ogAnswer({ banners, auto_play_interval: '4000' })),
  http.get('*/product/collection/list', ({ request }) =>
    ogAnswer(pageOfGoods(request, collectionOf(request))),
  ),
  http.get('*/product/recommend/list', ({ request }) => ogAnswer(pageOfGoods(request))),
  http.get('*/product/feed', ({ request }) => ogAnswer(feed(request))),
  http.get('*/saving-campaigns/list', () => ogAnswer({ list: savingPacks, api_session: 'sample-session' })),
  http.get('*/voucher/new-buyer', () => ogAnswer(vouchers())),
  http.get('*/api/v2/dish/recommend', () => ogAnswer({ list: dishes, api_session: 'sample-session' })),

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
  http.post('*/bapi/customer/update', () => Response.json({ result: { data: {} } })),
]

function homeConfig(): JsonObject {
  const { grelbyStation, user } = hostState.state
  return {
    station_info: { ...grelbyStation, is_active: '1' },
    home_type: 'standard',
    header: {
      introductions: [
        { icon_url: '', text: 'Giao nhanh 2 giờ' },
        { icon_url: '', text: 'Tươi mới mỗi ngày' },
        { icon_url: '', text: 'Đổi trả tận nơi' },
        { icon_url: '', text: 'Freeship đơn từ 99K' },
      ],
      user_profile: { display_name: user?.full_name, avatar: emoji('woman', { background: '#FFE9D6' }) },
    },
    theme: summer,
    widgets: blocks,
    tracking_internal: { algo: 'sample', user_type: user ? 'existing' : 'new' },
    pin_header: 'Tìm món ngon hôm nay',
    gender_confirm_message: 'Grelby nên gọi mình là gì cho thân thiết ạ?',
    home_popup: {
      interval: '60',
      priorities: [
        ...['title', 'membership_package', 'grelby_wallet', 'notification', 'game', 'event', 'lucky_wheel'],
        ...['rating', 'shared_mission', 'affiliate', 'utility'],
      ],
    },
    membership_package: {
      name: 'Gói hội viên',
      icon: emoji('sparkles'),
      is_show: 'true',
      tooltip_message: 'Gói hội viên giúp chị tiết kiệm đến 30% mỗi tuần.',
    },
    affiliate_tooltip: {
      title: 'Mã QR của riêng chị',
      content: 'Đưa mã này cho bạn bè quét để cả hai cùng nhận quà.',
      deep_link: 'https://zorvo.example/grelby/ma-qr',
    },
    shared_info: {
      show_case: {
        title: 'Chia sẻ món ngon, nhận thưởng liền tay',
        image: scene({
          ...{ width: 750, height: 420, ground: ['#FFE3C2', '#FFC59B'], isUpright: true, color: '#7A3B00' },
          ...{ title: 'Rủ bạn đi chợ', line: 'Thưởng đến 10.000đ mỗi món' },
          drawings: [['shopping-bags', 1.4, 0.6, 0.5]],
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

const summer: JsonObject = {
  theme_color: '#FFFFFF',
  background_colors: ['#0C8F6B', '#BFF0DA', '#FFFFFF'],
  background_image: scene({
    ...{ width: 860, height: 1600, isUpright: true },
    ground: ['#0B8A66', '#13A57B', '#7FD9B6', '#E9FAF2', '#FFFFFF'],
  }),
  expanded_header_image: scene({
    ...{ width: 860, height: 480, ground: ['#0B8A66', '#1DB584'] },
    ...{ title: 'Hè mát lành', line: 'Trái cây giảm đến 40%' },
    drawings: [
      ['watermelon', 1.32, 0.5, 0.4],
      ['tropical-drink', 1.6, 0.42, 0.32],
      ['pineapple', 1.08, 0.66, 0.24],
    ],
  }),
  collapsed_header_image: scene({
    ...{ width: 860, height: 200, ground: ['#0B8A66', '#1DB584'] },
    drawings: [
      ['watermelon', 3.9, 0.72, 0.5],
      ['tropical-drink', 3.35, 0.8, 0.4],
    ],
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
    title: title('Bán chạy trong tuần', 'trophy', 'Xem thêm', 'danh-sach-san-pham'),
    tracking_internal: { block_id: 'og_top_sell', algo: 'sample' },
  }),
  block('MembershipPackageWidget', '/api/v2/saving-campaigns/list', {
    title: title('Gói tiết kiệm', 'money-bag', 'Tất cả', 'goi-tiet-kiem'),
    background_color: ['#EAF8F1'],
  }),
  block('VoucherSlideWidget', '', { title: title('Ưu đãi dành cho bạn mới', 'ticket', '', '') }),
  block('LiveStreamWidget', '/api/v2/product/collection/list', {
    params: 'collection=livestream',
    background_color: ['#FFF0F3', '#FFFFFF'],
  }),
  block('ProductSliderBasicWidget', '/api/v2/product/collection/list', {
    params: 'collection=cold',
    title: title('Tươi ngon mỗi sáng', 'leafy-green', 'Xem thêm', 'danh-sach-san-pham'),
    background_color: ['#F0FAEF', '#FFFFFF'],
  }),
  block('RecommendedDishWidget', '/api/v2/dish/recommend', {
    title: title('Hôm nay ăn gì?', 'pot-of-food', 'Thêm món', 'goi-y-mon-an'),
  }),
  block('GoodPriceDailyWidget', '/api/v2/product/collection/list', {
    params: 'collection=cheap',
    title: title('Giá tốt mỗi ngày', 'label', 'Xem thêm', 'danh-sach-san-pham'),
    background_color: ['#FFF8E1', '#FFFFFF'],
  }),
  block('C2CDealWidget', '/api/v2/flash-sale/c2c'),
  block('FeedListWidget', '/api/v2/product/feed', { title: title('Gợi ý cho chị', 'sparkles', '', '') }),
]

function block(type: string, path: string, more: JsonObject = {}): JsonObject {
  return {
    type,
    path,
    params: '',
    tracking_internal: { block_id: `sample_${type}`, algo: 'sample' },
    ...more,
  }
}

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

function slideInfo(): JsonObject {
  const { user, grelbyStation } = hostState.state
  return {
    is_login: String(!!user),
    slide_infos: [
      {
        type: 'wallet_glimro',
        wallet_info: {
          icon_image: emoji('purse', { width: 32 }),
          title: 'Ví Grelby',
          balance: '125.000đ',
          deep_link: `${site}/vi-grelby`,
        },
        glimro_info: {
          icon_image: emoji('coin', { width: 32 }),
          title: 'Glimro',
          balance: buyer.loyalty_point_total,
          deep_link: `${site}/glimro`,
        },
      },
      { type: 'station_info', title: grelbyStation.name, station_code: grelbyStation.code },
    ],
  }
}

const icons: readonly JsonObject[] = [
  ...shelves.map(({ id, name, image }) => icon(id, name, image)),
  icon('201', 'Giờ vàng', emoji('high-voltage', { background: '#FFF3D6' }), emoji('fire', { width: 32 })),
  icon('202', 'Gợi ý món', emoji('pot-of-food', { background: '#FDEBE3' })),
  icon('203', 'Gói tiết kiệm', emoji('money-bag', { background: '#E8F7EC' })),
  icon('204', 'Quà hôm nay', emoji('wrapped-gift', { background: '#FCE8F0' })),
]

function icon(id: string, name: string, image: string, label_image = ''): JsonObject {
  const deep_link = `${site}/danh-sach-san-pham?icon_id=${id}`
  return { id, name, image, label_image, deep_link, params: `icon_id=${id}`, tabs: [], type: 'icon' }
}

const wide = { width: 1080, height: 304 }

const banners: readonly JsonObject[] = [
  banner('1', 'Chợ sớm giảm 20%', {
    ...{
      ...wide,
      ground: ['#14532D', '#4ADE80'],
      title: 'Chợ sớm giảm 20%',
      line: 'Rau củ trước 9 giờ sáng',
    },
    drawings: [
      ['leafy-green', 2.5, 0.55, 0.6],
      ['carrot', 3.05, 0.5, 0.5],
      ['tomato', 2.85, 0.75, 0.3],
    ],
  }),
  banner('2', 'Hải sản về bến', {
    ...{ ...wide, ground: ['#0C4A6E', '#7DD3FC'], title: 'Hải sản về bến', line: 'Tôm tươi từ 99.000đ' },
    drawings: [
      ['shrimp', 2.5, 0.5, 0.6],
      ['crab', 3.1, 0.55, 0.55],
    ],
  }),
  banner('3', 'Bữa sáng no nê', {
    ...{ ...wide, ground: ['#9A3412', '#FDBA74'], title: 'Bữa sáng no nê', line: 'Trứng, sữa và bánh mì' },
    drawings: [
      ['egg', 2.45, 0.5, 0.5],
      ['glass-of-milk', 2.9, 0.5, 0.6],
      ['baguette-bread', 3.25, 0.6, 0.45],
    ],
  }),
]

function banner(id: string, name: string, picture: Parameters<typeof scene>[0]): JsonObject {
  const isRule = id === '3'
  return {
    banner_id: id,
    banner_url: scene(picture),
    priority: id,
    banner_type: isRule ? 'BOTTOM_SHEET' : 'DEEP_LINK',
    url: `${site}/danh-sach-san-pham?banner=${id}`,
    bottom_sheet_content: isRule ? '<p>Áp dụng mỗi sáng từ 6 đến 9 giờ, tại mọi trạm.</p>' : '',
    name,
  }
}

function collectionOf(request: Request): readonly Good[] | undefined {
  switch (new URL(request.url).searchParams.get('collection')) {
    case 'flash_sale':
      return goods.filter(({ promotion_percent }) => Number(promotion_percent) >= 10).slice(0, 12)
    case 'top_sell':
      return goods.filter((_, index) => index % 4 === 2)
    case 'cold':
      return goods.filter(({ is_support_cold_storage }) => is_support_cold_storage === '1')
    case 'cheap':
      return goods.filter(({ final_price }) => Number(final_price) < 30_000)
    default:
      return undefined
  }
}

/** All goods, with a banner and a collection among those of the first page. */
function feed(request: Request): JsonObject {
  const { list, ...page } = feedOfGoods(request)
  const isFirst = !new URL(request.url).searchParams.get('cursor')
  if (!isFirst) return { ...page, list }
  const collections = shelves.slice(0, 4).map(({ name, image }) => ({
    title: name,
    more_text: 'Xem ngay',
    image,
    background_color: '#F1F8E2',
    tracking_internal: { deeplink: `${site}/danh-sach-san-pham` },
  }))
  const cells = [...list]
  cells.splice(3, 0, { type: 'banner', data: { banners } })
  cells.splice(8, 0, { type: 'collection', data: { collections } })
  return { ...page, list: cells }
}

const savingPacks = [
  pack('1', 'Gói trứng sữa 4 tuần', 'Trứng', 'Sữa tươi', 'Phô mai'),
  pack('2', 'Gói rau sạch mỗi sáng', 'Bông cải', 'Cà rốt', 'Cà chua'),
  pack('3', 'Gói trái cây cả nhà', 'Táo', 'Chuối', 'Xoài'),
]

function pack(id: string, name: string, ...contents: readonly string[]): JsonObject {
  const products = contents.flatMap((content) => findGoods(content).slice(0, 1))
  const price = products.reduce((sum, { final_price }) => sum + Number(final_price), 0)
  return {
    id,
    name,
    saving_icon: emoji('money-bag', { width: 32 }),
    saving_text: `Tiết kiệm ${10 + Number(id) * 5}%`,
    product_images: products.map(({ image }) => image),
    products: products.map(({ image, final_price }) => ({ image, final_price })),
    original_price: String(price * 4),
    final_price: String(Math.round((price * 3.4) / 1000) * 1000),
    promotion_percent: '15',
    order_number: '',
    tracking_internal: { deeplink: `${site}/goi-tiet-kiem/${id}` },
  }
}

const vouchers = () => ({
  title: 'Ưu đãi dành cho bạn mới',
  icon: emoji('ticket', { width: 48 }),
  description: 'Lưu ngay kẻo hết',
  timestamp_remain: '7200',
  message_remain: 'Kết thúc sau {time}',
  is_countdown_save_voucher: 'false',
  vouchers: [
    voucher('901', 'Giảm 30K', 'Đơn từ 99K', false),
    voucher('902', 'Freeship', 'Mọi đơn hàng', true),
    voucher('903', 'Giảm 50K', 'Đơn từ 299K', false),
  ],
})

function voucher(scheme_id: string, name: string, sub_title: string, is_saved: boolean): JsonObject {
  return {
    scheme_id,
    title: name,
    sub_title,
    is_saved: String(is_saved),
    is_used: 'false',
    remaining_quantity: '120',
    button: { label: is_saved ? 'Dùng ngay' : 'Lưu', value: `${site}/danh-sach-san-pham` },
    detail: { title: name, sub_title, voucher_title: name, voucher_sub_title: sub_title, voucher_label: [] },
  }
}

const dishes = [
  dish('1', 'Canh cải nấu tôm', 'pot-of-food', 'Dễ nấu'),
  dish('2', 'Trứng chiên cà chua', 'cooking'),
  dish('3', 'Mì xào bò', 'steaming-bowl', '15 phút'),
  dish('4', 'Salad trái cây', 'green-salad'),
  dish('5', 'Cà ri gà', 'curry-rice', 'Cuối tuần'),
]

function dish(id: string, name: string, picture: string, badge?: string): JsonObject {
  return {
    id,
    name,
    image: emoji(picture, { background: '#FFF3E6', width: 320 }),
    tracking_internal: { block_id: 'sample_dishes' },
    ...(badge && { badge_info: { text: badge, text_color: '#FFFFFF', background_color: '#E4572E' } }),
  }
}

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
    button_image: scene({ width: 860, height: 120, ground: ['#EE2624', '#FF6B5E'], title: 'Chia sẻ ngay' }),
    button_name: 'share_now',
    meta_data: { share_link: `${site}?event=share`, type: 'event' },
    tracking_info: { popup: 'share_party' },
  },
]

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
        deeplink: `${site}/vong-quay`,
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
  deeplink: `${site}/vong-quay`,
}

function validationOf(code: string | undefined): JsonObject {
  if (code !== closedForGood && code !== closedForNow) return {}
  const isForGood = code === closedForGood
  const station = { ...hostState.state.grelbyStation, code: 'HN0051', name: 'Trạm Láng Hạ' }
  const change = { text: 'Đổi điểm nhận hàng', action: 'change_station', type: isForGood ? 'primary' : '' }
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
