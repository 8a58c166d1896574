/*
 * Keeps the buyer's notification switches and takes a new date of birth. The switches live in
 * sections for as long as the module does: a POST replaces them and answers just as the GET does,
 * with the new state. The date of birth is only judged, not kept.
 */
import { http } from 'msw'
import { readInt, readList, readMap } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { ogAnswer, ogRefusal } from './core'

interface NotificationSwitch {
  /**
   * Unique only together with type: each section counts its ids from 1.
   */
  id: number
  type: number
  status: number
  title: string
  icon: string
}

interface NotificationSection {
  label: string
  icon: string
  config: readonly NotificationSwitch[]
}

let sections: readonly NotificationSection[] = [
  {
    label: 'Đơn hàng',
    icon: emoji('package', { width: 48 }),
    config: [
      { id: 1, type: 1, status: 0, title: 'Tình trạng đơn hàng', icon: emoji('delivery-truck') },
      { id: 2, type: 1, status: 0, title: 'Nhắc nhận hàng tại trạm', icon: emoji('convenience-store') },
      { id: 3, type: 1, status: 1, title: 'Mời đánh giá món đã mua', icon: emoji('star') },
    ],
  },
  {
    label: 'Ưu đãi',
    icon: emoji('wrapped-gift', { width: 48 }),
    config: [
      { id: 1, type: 2, status: 0, title: 'Giờ vàng giá sốc', icon: emoji('fire') },
      { id: 2, type: 2, status: 1, title: 'Mã giảm giá mới, sắp hết hạn', icon: emoji('admission-tickets') },
      { id: 3, type: 2, status: 0, title: 'Món quen của chị đang giảm giá', icon: emoji('leafy-green') },
    ],
  },
  {
    label: 'Bếp nhà Grelby',
    icon: emoji('pot-of-food', { width: 48 }),
    config: [{ id: 1, type: 3, status: 1, title: 'Gợi ý món ngon mỗi ngày', icon: emoji('steaming-bowl') }],
  },
]

const notificationConfig = () =>
  ogAnswer({
    configs: sections,
    allow_noti_title: 'Chị chưa bật thông báo',
    allow_noti_message:
      'Bật thông báo trên điện thoại để Grelby báo ngay khi hàng về trạm và khi có giá tốt nhé.',
  })

/** What the buyer decides on their own pages. */
export default [
  http.get('*/bapi/noti-config', notificationConfig),
  http.post('*/bapi/noti-config', async ({ request }) => {
    const sent = readList(readMap(await request.json()).configs).map(readMap)
    // Only status is taken from the request; titles and icons stay, and unknown switches are
    // ignored. Id and type are compared strictly, so they have to arrive as numbers. A switch that
    // isn't sent doesn't keep its old status, but gets what readInt makes of undefined.
    sections = sections.map((section) => ({
      ...section,
      config: section.config.map((item) => ({
        ...item,
        status: readInt(sent.find(({ id, type }) => id === item.id && type === item.type)?.status),
      })),
    }))
    return notificationConfig()
  }),
  http.post('*/api/v1/profile', async ({ request }) => {
    // The birthday comes in seconds, so it is multiplied for the comparison with Date.now(). It
    // must lie more than 3650 days back, which is ten years without their leap days.
    const born = readInt(readMap(await request.json()).birthday) * 1000
    return born < Date.now() - 10 * 365 * 86_400_000
      ? ogAnswer({ message: 'Đã cập nhật ngày sinh. Hẹn chị một món quà nhỏ nhé!' })
      : ogRefusal('Ngày sinh chưa đúng, chị chọn lại nhé.')
  }),
]
