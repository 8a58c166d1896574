/*
 * Serves the catalogue of payable services and what surrounds it: carrier prefixes and settings,
 * banners, gifts and cheap flights. Three small builders fill in the fields that entries share, so
 * a call names just what differs. `services` is built once at load and exported, so its users and
 * the category handler work on the same objects. Banners, gifts and flights are made anew inside
 * their handlers, which keeps their dates in step with the clock.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji, icon } from '../../pictures'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1, message: 'Successful' }, data })

/**
 * A service starts as its own group under "other-service"; `more` is spread last, so it replaces
 * such defaults or adds fields. The internet bill thus moves to group "bill" under
 * "billing-service" and gains `iconTitle`, while its `_id` stays "internet-bill". The path may
 * carry a query, as the electric bill's does, and goes unchanged into both `link` and `href`.
 */
const service = (
  _id: string,
  path: string,
  name: string,
  shortName: string,
  picture: string,
  more: JsonObject = {},
) => ({
  _id,
  name,
  shortName,
  isActive: true,
  isNew: false,
  isDisplay: true,
  groupId: _id,
  rootGroupId: 'other-service',
  icon: icon(picture, { color: '#0F62FE', width: 48 }),
  link: `https://zorvo.example/tien-ich/${path}`,
  href: `tien-ich/${path}`,
  bannerId: 1,
  rootBannerId: 1,
  checkoutVersion: 'v3',
  ...more,
})
const phone = { rootGroupId: 'telco-service' }
/**
 * Bills alone set `groupId` too, so they stand together in one group; the other presets change the
 * root and leave each service a group of its own.
 */
const bill = { groupId: 'bill', rootGroupId: 'billing-service' }
const delivery = { rootGroupId: 'delivery-service' }
const ticket = { rootGroupId: 'ticket-service' }

/** The utilities' services. */
export const services = [
  service('topup', 'nap-tien', 'Nạp tiền điện thoại', 'Nạp tiền', 'device-mobile', phone),
  service('topup-data', 'nap-data', 'Nạp data 3G/4G', 'Nạp data', 'wifi-high', phone),
  service('scratch-card', 'the-cao', 'Mua mã thẻ điện thoại', 'Mã thẻ', 'ticket', phone),
  service('data-card', 'the-du-lieu', 'Mua mã thẻ data', 'Thẻ data', 'wifi-high', phone),
  service('electric-bill', 'thanh-toan-hoa-don?lhd=electric-bill', 'Hóa đơn điện', 'Điện', 'lightning', bill),
  service('water-bill', 'thanh-toan-hoa-don?lhd=water-bill', 'Hóa đơn nước', 'Nước', 'drop', bill),
  service('internet-bill', 'thanh-toan-hoa-don?lhd=internet-bill', 'Hóa đơn internet', 'Internet', 'globe', {
    ...bill,
    iconTitle: 'Mới',
  }),
  service(
    'cabletv-bill',
    'thanh-toan-hoa-don?lhd=cabletv-bill',
    'Hóa đơn truyền hình',
    'Truyền hình',
    'television',
    bill,
  ),
  service('finance-bill', 'thanh-toan-vay-tieu-dung', 'Vay tiêu dùng', 'Vay', 'hand-coins', bill),
  service('air-ticket', 've-may-bay', 'Vé máy bay nội địa', 'Máy bay', 'airplane-tilt', ticket),
  service(
    'air-ticket-intl',
    've-may-bay-quoc-te',
    'Vé máy bay quốc tế',
    'Quốc tế',
    'globe-hemisphere-east',
    ticket,
  ),
  service('train', 've-tau', 'Vé tàu hỏa', 'Vé tàu', 'train', ticket),
  service('bus-ticket', 've-xe', 'Vé xe khách', 'Vé xe', 'bus', { ...ticket, isNew: true }),
  service('cinema', 've-xem-phim', 'Vé xem phim', 'Vé phim', 'film-slate'),
  service('game-card', 'the-game', 'Thẻ game', 'Thẻ game', 'game-controller'),
  service('course', 'khoa-hoc', 'Khóa học', 'Khóa học', 'graduation-cap'),
  service('gas', 'gas-online', 'Gọi gas', 'Gas', 'fire', delivery),
  service('water-online', 'nuoc-uong', 'Gọi nước uống', 'Nước uống', 'pint-glass', delivery),
  service('flower-online', 'hoa-online', 'Đặt hoa tươi', 'Hoa tươi', 'flower', { isNew: true }),
  service('sodo-1k', 'sodo-1k', 'Săn deal 1K', 'Deal 1K', 'hand-coins'),
  service('lottery', 'mua-ho-vietlott', 'Mua hộ xổ số', 'Xổ số', 'ticket'),
]

/**
 * In seconds, as is `now`; `flight` multiplies by 1000 because `Date` counts milliseconds.
 */
const day = 86_400
/**
 * A function, since a value fixed at load would grow stale while the program stays open.
 */
const now = () => Math.floor(Date.now() / 1000)

/**
 * The period is set around the moment of the request, from one day before to 30 days after, so a
 * banner is current whenever it is asked for. `Color` serves twice, as a field and as the
 * background of the picture.
 */
const banner = (Id: string, Title: string, picture: string, Color: string) => ({
  Id,
  Title,
  Color,
  Image: emoji(picture, { background: Color, width: 343, height: 120 }),
  Url: 'https://m.zorvo.example/tien-ich/topup',
  Type: 'image',
  Start_date: now() - day,
  End_date: now() + 30 * day,
  Is_Active: 1,
  Platform: 2,
  Position: 1,
  Current_time: now(),
})

/**
 * Departure is counted from today and cut to the date in UTC: 12 days from 2024-06-05 gives
 * "2024-06-17". `basePrice` lies 150,000 above `price`, so 890,000 goes with 1,040,000. The
 * departure city is fixed, so `to` alone keeps the `_id` apart and must differ between flights.
 */
const flight = (to: string, toLocationName: string, price: number, daysAhead: number) => ({
  _id: `SGN-${to}`,
  category: 'air-ticket',
  fromLocation: 'SGN',
  fromLocationName: 'Hồ Chí Minh',
  fromLocationShortName: 'TP.HCM',
  toLocation: to,
  toLocationName,
  toLocationShortName: toLocationName,
  appBanner: emoji('airplane', { background: '#D8F0FF', width: 160, height: 90 }),
  basePrice: price + 150_000,
  price,
  departureDate: new Date(Date.now() + daysAhead * day * 1000).toISOString().slice(0, 10),
  adult: 1,
  child: 0,
  infant: 0,
  intl: false,
})

/**
 * The banner handler returns a bare array, while the others wrap their data with `good`, so the
 * two need different reading. In the settings, an old prefix is listed under the same carrier as
 * the one it turns into, "0162" beside "032", so a number finds its carrier before and after
 * conversion; the two tables have to change together.
 */
export default [
  http.get('*/payment/config', () =>
    good({
      telcoPrefix: [
        {
          name: 'viettel',
          list: ['096', '097', '098', '086', '032', '033', '034', '035', '036', '037', '0162'],
        },
        { name: 'mobifone', list: ['090', '093', '089', '070', '079', '077', '076', '078'] },
        { name: 'vinaphone', list: ['091', '094', '088', '083', '084', '085', '081', '082', '0123'] },
        { name: 'vietnamobile', list: ['092', '052', '058', '056'] },
      ],
      newPhoneConversion: { '0123': '083', '0162': '032' },
      serviceConfig: {
        TIRSELID_EXP: 60,
        C0RE_EXP: 600,
        RECENT_ORDER_HISTORY_COUNT: 10,
        MAX_NUM_CARD: 10,
        HELP_EMAIL_ZORVO: 'hotro@zorvo.example',
        HELP_INTRODUCTION: 'https://help.zorvo.example/articles/5-lien-ket-vi',
        PAYMENT_TERMS_URL: 'https://help.zorvo.example/dieu-khoan-thanh-toan',
        TRAIN_PAYMENT_TERMS_URL: 'https://help.zorvo.example/dieu-khoan-ve-tau',
        HELP_PHONE_BUYER: '19000000',
      },
      EXPORT_INVOICE: 'https://help.zorvo.example/hoa-don',
      telcoGuild: [
        {
          name: 'viettel',
          guideline: { title: 'Nạp thẻ Viettel', steps: ['Bấm *100*mã thẻ#', 'Nhấn phím gọi'] },
        },
        {
          name: 'VinaPhone',
          guideline: {
            title: 'Thuê bao trả sau cần liên kết EZPay',
            subTitle: 'Làm một lần trước khi nạp tiền',
            steps: ['mobile-phone', 'check-mark-button'].map((picture) => emoji(picture, { width: 160 })),
            seeMore: { txt: 'Xem chi tiết', app_link: 'https://help.zorvo.example/vi/articles/115001-ezpay' },
          },
        },
      ],
    }),
  ),
  http.get('*/payment/1.1/category', () => good(services)),
  http.get('*/m/mob/home/banner-dc3', () =>
    HttpResponse.json([
      banner('1', 'Nạp tiền hoàn 10%', 'mobile-phone', '#FFE5D6'),
      banner('2', 'Vé xe về quê', 'bus', '#DDF5E4'),
    ]),
  ),
  http.get('*/statistics/v1/gifts', () =>
    good({
      title: 'Quà tặng cho bạn',
      content: 'Cảm ơn bạn đã thanh toán',
      items: [
        {
          title: 'Mã giảm giá',
          content: 'Giảm 20.000đ cho vé xe',
          txtColor: '#EE2624',
          btnText: 'Dùng ngay',
          type: 'voucher',
          code: 'VEXE20',
          dueDate: now() + 7 * day,
          description: 'Cho đơn từ 200.000đ',
        },
        {
          title: 'Trò chơi',
          content: 'Một lượt quay may mắn',
          bgImage: emoji('wrapped-gift', { background: '#FFF3C4', width: 343, height: 96 }),
          btnText: 'Chơi ngay',
          type: 'game',
          deeplink: 'https://m.zorvo.example/tro-choi',
        },
      ],
    }),
  ),
  http.get('*/product/v2/program/hot_journeys', () =>
    good({
      title: 'Vé máy bay giá tốt',
      promotions: [
        flight('HAN', 'Hà Nội', 890_000, 12),
        flight('DAD', 'Đà Nẵng', 590_000, 20),
        flight('PQC', 'Phú Quốc', 450_000, 9),
      ],
      warning: 'Giá chưa gồm thuế và phí',
      isActive: true,
    }),
  ),
]
