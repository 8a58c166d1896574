/*
 * Answers the request for the buyer's profile page with one sample profile: name, tier, three menu
 * sections and a pointer to the notification settings. The menu arrays are built once, when the
 * module loads, out of the small helpers above them, so those helpers have to stay above the
 * arrays that call them. The profile object around them is put together anew for each request. A
 * second handler answers the address of the default background picture by passing a drawn scene's
 * address on to the scene handlers.
 */
import { getResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji, icon, pictureHost } from '../../pictures'
import { ogAnswer } from './core'
import { updateDobSuggestion } from './home'
import scenes, { scene } from './home-scenes'

/** The marketplace, which the host opens. */
const shop = 'https://m.zorvo.example'

/** The buyer's own page. */
export default [
  http.get('*/api/v1/profile', () => ogAnswer(profile())),

  // Whoever has no rank yet stands before the firm's own picture.
  http.get(`${pictureHost}/packages/zv_resource/img_bg_profile_default.png`, () =>
    getResponse(scenes, new Request(ground('#9CA8B0', '#CFD2D4'))),
  ),
]

/**
 * A function rather than a constant, because `ground` and the three menu arrays are constants
 * declared further down: reading them while the module loads would throw. By the time a request
 * comes in they are set.
 */
export const profile = (): JsonObject => ({
  profile: {
    name: 'Nguyễn Thị Mai',
    avatar: emoji('woman', { background: '#FFE9D6' }),
    tier_name: 'HẠNG VÀNG',
    tier_icon_image: emoji('crown', { width: 48 }),
    background_image: ground('#B45309', '#F59E0B', '#FCD34D'),
    text_color: '#FFFFFF',
  },
  menu: [
    { name: 'Thành viên', type: 'loyalty', items: membership },
    { name: 'Mua sắm', type: 'shopping', items: shopping },
    { name: 'Cài đặt', type: 'setting', items: settings },
  ],
  setting_notification_guidance: {
    title: 'Chọn thông báo chị muốn nhận',
    message: 'Bật tắt từng loại thông báo: đơn hàng, giờ vàng, món ngon mỗi ngày.',
    image_url: scene({
      ...{ width: 900, height: 400, ground: ['#E7EFFE', '#BFD6FE'] },
      drawings: [
        ['bell', 1.12, 0.5, 0.6],
        ['package', 0.5, 0.55, 0.34],
        ['wrapped-gift', 1.74, 0.55, 0.34],
      ],
    }),
  },
  update_dob_suggestion: updateDobSuggestion,
})

const ground = (...colors: readonly string[]) => scene({ width: 860, height: 360, ground: colors })

/**
 * `more` is spread last, so its fields join the common ones and would replace one of the same
 * name, such as `icon`.
 */
const item = (type: string, name: string, sign: string, more: JsonObject = {}): JsonObject => ({
  type,
  name,
  icon: icon(sign, { width: 48, color: '#EE2624' }),
  ...more,
})

/**
 * The badge comes wrapped in its own key, so that a caller can spread it among an item's other
 * fields.
 */
const badge = (text: string, text_color: string, background_color: string): JsonObject => ({
  badge: { text, text_color, background_color },
})

/**
 * `path` is only the last part of the link: 've-xe' ends up behind the marketplace address and
 * /tien-ich/.
 */
const tile = (text: string, drawing: string, background_color: string, path: string): JsonObject => ({
  text,
  icon_url: emoji(drawing, { width: 88 }),
  background_color,
  deeplink: `${shop}/tien-ich/${path}`,
})

const membership = [
  item('utility', 'Tiện ích', 'squares-four', {
    deeplink: `${shop}/tien-ich`,
    tooltip_message: 'Nạp điện thoại, đóng tiền điện nước ngay tại đây chị nhé.',
    sub_items: [
      tile('Nạp điện thoại', 'mobile-phone', '#E7EFFE', 'nap-dien-thoai'),
      tile('Tiền điện', 'light-bulb', '#FEF6E1', 'hoa-don-dien'),
      tile('Tiền nước', 'droplet', '#E3F6FD', 'hoa-don-nuoc'),
      tile('Vé máy bay', 'airplane', '#EAF6EE', 've-may-bay'),
      tile('Vé xe', 'bus', '#FEF2F2', 've-xe'),
    ],
  }),
  item('membership_package', 'Gói hội viên', 'crown-simple', {
    sub_name: 'Tiết kiệm đến <b>120.000đ</b> mỗi tháng',
    ...badge('Mới', '#FFFFFF', '#EE2624'),
  }),
  item('referral_sharing', 'Mời bạn đi chợ', 'users-three', { sub_name: 'Cả hai cùng nhận <b>50.000đ</b>' }),
  item('referral_code', 'Nhập mã giới thiệu', 'ticket'),
]

/**
 * Where the type is empty, here and in `settings`, the entry carries a deeplink of its own.
 */
const shopping = [
  item('', 'Ví Grelby', 'wallet', {
    deeplink: 'https://zorvo.example/grelby/vi-grelby?source_page_id=og_profile',
    sub_name: 'Nạp tiền, xem lịch sử giao dịch',
  }),
  item('order_evaluation', 'Đánh giá của tôi', 'star'),
  item('pay_later', 'Mua trước trả sau', 'calendar-check', {
    deeplink: `${shop}/vi/tra-sau`,
    payload: 'sample-merchant',
    ...badge('Còn 2.000.000đ', '#1C8717', '#EAF6EE'),
  }),
  item('payment', 'Liên kết thanh toán', 'credit-card', {
    deeplink: `${shop}/vi/lien-ket`,
    payload: 'sample-merchant',
  }),
  item('gift_card', 'Thẻ quà tặng', 'gift', {
    message: 'Thẻ quà tặng đang bảo trì, chị quay lại sau <b>20:00</b> nhé.',
  }),
]

const settings = [
  item('notification', 'Cài đặt thông báo', 'bell'),
  item('qr', 'Quét mã QR', 'qr-code'),
  item('', 'Trung tâm trợ giúp', 'question', {
    deeplink: 'https://zorvo.example/grelby/tin-tuc/tro-giup?webview=1',
  }),
]
