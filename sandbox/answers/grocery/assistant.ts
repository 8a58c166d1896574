/*
 * Describes the floating helper: its picture, its menu of errands, its passing messages and, on
 * request, a tutorial. The description is put together anew for each request from hostState, so
 * signing in or out changes it. The picture at its image address is answered here too, by fetching
 * an emoji drawing and setting it into a round frame.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { hostState } from '../../host-state'
import { emoji, icon, pictureHost } from '../../pictures'
import { sampleVideoAddress } from '../common/sample-video'
import { ogAnswer } from './core'

const site = 'https://zorvo.example/grelby'

/** The helper that floats above the home. */
export default [
  http.get('*/api/v2/config/fab', ({ request }) =>
    ogAnswer({
      ...assistant(),
      ...(new URL(request.url).searchParams.has('is_show_tutorial') && { tutorial }),
    }),
  ),
  http.get(`${pictureHost}/assistant/face.svg`, async () => {
    const drawing = await (await fetch(`/sandbox/pictures/emoji/${chick}.svg`)).text()
    return new HttpResponse(face(drawing), { headers: { 'content-type': 'image/svg+xml' } })
  }),
]

/**
 * A guest gets only the last item, so daily_check_in has to stay at the end of items. The '3' is
 * the sum of the items' own counts, 1 for payment and 2 for delivery, and doesn't follow them by
 * itself.
 */
export const assistant = (): JsonObject => ({
  is_show: 'true',
  image: `${pictureHost}/assistant/face.svg`,
  notification_count: hostState.state.user ? '3' : '0',
  items: hostState.state.user ? items : items.slice(-1),
  notifications,
  item_notification_interval: '5',
  loop_notification_interval: '20',
})

/**
 * The raw texts are the messages without tags: 'Nhận ngay <b>5.000đ</b>' becomes 'Nhận ngay
 * 5.000đ'. The pattern must not be greedy, or it would take the amount between the tags as well.
 */
const item = (type: string, primary: string, secondary: string, more: JsonObject): JsonObject => ({
  type,
  primary_message: primary,
  raw_primary_message: primary.replace(/<.*?>/g, ''),
  secondary_message: secondary,
  raw_secondary_message: secondary.replace(/<.*?>/g, ''),
  ...more,
})

const items = [
  item('waiting_for_payment', '<b>Đơn chờ thanh toán</b>', '1 đơn hàng', {
    icon: emoji('credit-card', { background: '#FFE9D6' }),
    notification_count: '1',
    remaining_time: '1725',
    remaining_time_text: 'Còn',
    deeplink: `${site}/danh-sach-don-hang?tab=0`,
  }),
  item('delivery_today', '<b>Hôm nay nhận hàng</b>', 'Trạm Kim Mã, 17:00 – 19:00', {
    icon: emoji('delivery-truck', { background: '#DDF5EA' }),
    notification_count: '2',
    deeplink: `${site}/danh-sach-don-hang?tab=1`,
  }),
  item('order_rating', '<b>Đánh giá món đã mua</b>', 'Nhận ngay <b>5.000đ</b>', {
    icon: emoji('star', { background: '#FEF6E1' }),
    deeplink: `${site}/danh-gia-cua-toi`,
  }),
  item('daily_check_in', '<b>Điểm danh nhận tiền</b>', 'Quà mới mỗi ngày', {
    icon: icon('calendar-check-fill', { color: '#EE2624' }),
    deeplink: `${site}/diem-danh-nhan-tien`,
  }),
]

const notifications: readonly JsonObject[] = [
  {
    message: 'Giờ vàng giá sốc',
    icon: emoji('high-voltage', { background: '#FEF2F2' }),
    type: 'flash_sale',
    action_type: 'go_to_deeplink',
    deeplink: `${site}/flash-sale`,
    remaining_time: '5400',
    remaining_time_text: 'Còn',
  },
  {
    message: 'Chị có đơn sắp đến trạm',
    icon: emoji('delivery-truck', { background: '#DDF5EA' }),
    type: 'delivery_today',
    action_type: 'open_menu',
  },
]

const tutorial = {
  title: 'Trợ lý đi chợ của chị',
  description:
    'Chạm vào bé gà để xem đơn chờ thanh toán, giờ nhận hàng và quà mỗi ngày. Vướng tay thì kéo bé sang bên.',
  video: sampleVideoAddress,
}

const chick = 'hatching-chick'

/**
 * The drawing is embedded because an SVG shown as an image can't load other files. Encoding is
 * needed since a quote in it would end the attribute and a # would cut off the address.
 */
const face = (drawing: string) => `<svg xmlns="http://www.w3.org/2000/svg" width="136" height="136">
  <linearGradient id="ground" x2="0" y2="1"><stop stop-color="#FFD166"/><stop offset="1" stop-color="#F3822F"/></linearGradient>
  <circle cx="68" cy="70" r="60" fill="#0F1E29" opacity=".16"/>
  <circle cx="68" cy="66" r="58" fill="url(#ground)" stroke="#fff" stroke-width="6"/>
  <image x="26" y="22" width="84" height="84" href="data:image/svg+xml,${encodeURIComponent(drawing)}"/>
</svg>`
