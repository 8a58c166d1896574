/*
 * Answers the requests of the wallet's home with msw handlers over data held in memory: banners,
 * promotions, devices and notifications. The handlers stand above the data and read it only when a
 * request comes in, by which time the module has loaded. Banners, promotions and devices stay as
 * they are. Notifications are shared state: marking them read changes the same objects that the
 * list and the unread count are made from, and that lasts until the module is loaded again.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readList } from '@/platform/json/readers'
import { icon } from '../../pictures'
import { scene } from '../grocery/home-scenes'
import { walletAnswer } from './core'

/** What the wallet's home shows beside the balance. */
export default [
  http.post('*/api/mobile/account/get-banner', () => walletAnswer({ Data: banners })),
  http.get('*/payment/khuyen-mai', () => walletAnswer(promotions)),
  http.get('*/api/users/devices', () =>
    walletAnswer({ currentDevice: devices[0], devices: devices.slice(1) }),
  ),
  http.get('*/notification/notifications/unread', () =>
    walletAnswer({ quantity: notifications.filter(({ is_read }) => !is_read).length }),
  ),
  http.get('*/notification/notifications', ({ request }) => {
    // Pages count from 1. With 23 notifications and a size of 10, page 3 takes slice(20, 30),
    // which holds the last 3, and total_page is 3.
    const query = new URL(request.url).searchParams
    // A parameter that is left out becomes 0, and the slice is then empty.
    const [page, size] = [Number(query.get('page')), Number(query.get('pageSize'))]
    return walletAnswer({
      total: notifications.length,
      total_page: Math.ceil(notifications.length / size),
      last_id: '',
      notifications: notifications.slice((page - 1) * size, page * size),
    })
  }),
  http.put('*/notification/notifications/mark-read', async ({ request }) => {
    // A truthy `all` marks everything and leaves `ids` unread; an id that matches nothing is
    // passed over.
    const { ids, all } = (await request.json()) as JsonObject
    for (const notification of notifications)
      if (all || readList(ids).includes(notification.id)) notification.is_read = true
    return walletAnswer()
  }),
]

/**
 * Index follows the order of the array, so keep the two in step when adding a banner.
 */
const banners = [
  {
    BannerID: 1,
    ImageUrl: scene({
      ...{ width: 860, height: 344, ground: ['#0058da', '#3f9bff'] },
      ...{ title: 'Nạp tiền nhanh', line: 'Miễn phí từ mọi ngân hàng' },
      drawings: [['money-bag', 2.1, 0.5, 0.6]],
    }),
    Link: 'https://www.tirsel.example/uu-dai',
    Status: 1,
    Index: 1,
  },
  {
    BannerID: 2,
    ImageUrl: scene({
      ...{ width: 860, height: 344, ground: ['#0a7d5a', '#35c08e'] },
      ...{ title: 'Hoàn tiền 5%', line: 'Khi thanh toán hóa đơn điện, nước' },
      drawings: [['light-bulb', 2.1, 0.5, 0.6]],
    }),
    Link: '',
    Status: 1,
    Index: 2,
  },
]

/**
 * The last one has no code, so readers must take that field as optional.
 */
const promotions = [
  { _id: 'p1', title: 'Hoàn tiền', code: 'NAPVI50', subtitle: 'Hoàn 50.000đ cho lần nạp đầu từ 500.000đ.' },
  { _id: 'p2', title: 'Hóa đơn', code: 'DIENNUOC', subtitle: 'Giảm 5% hóa đơn điện, nước, tối đa 30.000đ.' },
  { _id: 'p3', title: 'Thông tin', subtitle: 'Thanh toán bằng ví vào thứ Sáu được nhân đôi Glimro.' },
]

/**
 * Must stay above `devices`, which calls it while the module loads.
 */
const device = (name: string, ip: string, updatedAt: string) => ({
  _id: ip,
  os: { name, version: '15' },
  browser: { name: 'Chrome', version: '128.0', major: '128' },
  ip,
  updatedAt,
  duration: { unit: 'day' },
})
/**
 * The first is answered as the current device and the rest as the others, so the order matters.
 */
const devices = [
  device('Android', '113.161.20.5', ''),
  device('iOS', '113.161.20.5', '12/12/2025 20:14'),
  device('Windows', '27.72.98.14', '02/12/2025 08:31'),
]

/**
 * `as const` keeps each row a tuple of four, so it can be taken apart by position and the first
 * row is known to exist.
 */
const notificationTexts = [
  ['Nạp tiền thành công', 'Bạn đã nạp 500.000đ vào ví từ VietinBank.', 'deposit_success', 'topup'],
  ['Chuyển tiền thành công', 'Bạn đã chuyển 120.000đ cho Trần Văn Nam.', 'transfer_user', 'transfer'],
  ['Cập nhật thông tin tài khoản', 'Thông tin tài khoản của bạn đã được duyệt.', 'account_update_info', ''],
  ['Đăng nhập trên thiết bị mới', 'Tài khoản vừa đăng nhập trên Windows.', 'warning_login', ''],
] as const

/**
 * Newest first. The first three start unread, so the unread count begins at 3.
 */
const notifications = Array.from({ length: 23 }, (_, place) => {
  // The texts repeat: place 5 takes row 5 % 4 = 1. The remainder is always in range, so the
  // fallback only satisfies the type checker.
  const [title, body, kind, transType] =
    notificationTexts[place % notificationTexts.length] ?? notificationTexts[0]
  // Each is nine hours older than the one before. The time is in UTC, which is why created_at can
  // cut off the milliseconds and the Z and add +0000.
  const time = new Date(Date.now() - place * 9 * 3_600_000)
  return {
    id: `n${place + 1}`,
    title,
    body,
    icon_url: icon(transType ? 'wallet' : 'user-circle', { color: '#0058DA', width: 80 }),
    notification_type: 'wallet',
    notification_sub_type: kind,
    created_at: `${time.toISOString().slice(0, 19)}+0000`,
    is_read: place > 2,
    additional_info: {
      order_id: '',
      trans_type: transType,
      trans_id: transType && `T${1000 + place}`,
      payment_source_type: '1',
      flow_type: '',
    },
  }
})
