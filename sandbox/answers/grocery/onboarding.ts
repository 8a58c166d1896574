/*
 * Answers the onboarding request with one fixed object that holds three intro screens and a choice
 * of regions. The object is built once, when the module loads, and its pictures are made by emoji
 * at that moment. The handler at the end wraps that same object with ogAnswer on each request,
 * reading nothing from the request and changing nothing. Because the object is also exported and
 * shared, code that imports it must not write to it, or later answers would change too.
 */
import { http } from 'msw'
import { emoji } from '../../pictures'
import { ogAnswer } from './core'

/**
 * The parameter names become the keys of the answer through the shorthand, so renaming one here
 * renames the field that the client receives.
 */
const step = (badge: string, description: string) => ({ badge, description })

/** What a new buyer is told, and the regions to choose from. */
export const onBoarding = {
  first_screen: {
    logo: emoji('shopping-cart', { width: 168, height: 128 }),
    title: 'Đi chợ online cùng <b>Grelby</b><br>Tươi ngon, giá tốt, gần nhà',
    app_keywords: [
      {
        badge: emoji('money-bag'),
        keyword: 'Giá tốt mỗi ngày',
        descriptions: ['Mua tận gốc, không qua trung gian.', 'Không mất phí vận chuyển.'],
        suppliers: [],
      },
      {
        badge: emoji('leafy-green'),
        keyword: 'Nguồn gốc rõ ràng',
        descriptions: ['Hàng từ các nhà cung cấp uy tín.'],
        suppliers: [emoji('glass-of-milk'), emoji('fish'), emoji('egg'), emoji('tomato'), emoji('bread')],
      },
      {
        badge: emoji('convenience-store'),
        keyword: 'Nhận hàng gần nhà',
        descriptions: ['Ghé điểm nhận lúc nào tiện cho mình.'],
        suppliers: [],
      },
    ],
  },
  second_screen: {
    logo: emoji('package'),
    title: 'Mua hôm nay, nhận ngày mai',
    procedures: [
      {
        title: 'Đặt hàng',
        steps: [
          step(emoji('convenience-store'), 'Chọn điểm nhận hàng gần nhà.'),
          step(emoji('shopping-cart'), 'Chọn món và đặt trước 22 giờ.'),
        ],
      },
      {
        title: 'Giao hàng',
        steps: [step(emoji('delivery-truck'), 'Grelby giao đến điểm nhận ngay trong đêm.')],
      },
      {
        title: 'Nhận hàng',
        steps: [step(emoji('package'), 'Ghé lấy hàng khi có tin nhắn báo.')],
      },
    ],
  },
  third_screen: {
    illustration: emoji('shopping-bags', { width: 860, height: 800, background: '#fef2f2' }),
    title: 'Bắt đầu đi chợ nào!',
    descriptions: ['Hàng nghìn món tươi ngon đang chờ.', 'Đơn đầu tiên được giảm 30.000đ.'],
  },
  region_selection: {
    image: emoji('world-map'),
    header_text: 'Chọn khu vực đi chợ',
    upper_text: 'Bạn chọn khu vực gần mình nhất để xem đúng món và đúng giá nhé.',
    lower_text: 'Khu vực của bạn chưa có ở đây? Grelby sẽ sớm đến thôi.',
    regions: [
      { region_name: 'Hà Nội và lân cận', region_id: '1' },
      { region_name: 'TP. HCM và lân cận', region_id: '2' },
    ],
  },
}

/**
 * The leading star lets the path match on whatever host the client calls. The object is read when
 * a request comes in, not copied beforehand.
 */
export default [http.get('*/api/v2/onboarding', () => ogAnswer(onBoarding))]
