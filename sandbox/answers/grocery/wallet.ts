/*
 * Keeps the buyer's grocery wallet in memory, two balances and a history, and answers requests
 * about it. addToWallet is the way money comes in: it changes the balance and the history
 * together, so that walletInfo and pageOf tell the same story. The history starts with invented
 * entries that don't add up to the balances. The module also supplies the wallet's pictures by
 * passing addresses made here to the picture handlers.
 */
import { getResponse, http } from 'msw'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD } from '@/platform/format/money'
import type { JsonObject } from '@/platform/json/json-object'
import { readBool, readInt, readMap } from '@/platform/json/readers'
import { emoji, icon, pictureHost } from '../../pictures'
import pictures from '../pictures'
import { ogAnswer } from './core'
import scenes, { scene } from './home-scenes'

/** What the buyer has in the grocery's own wallet: their money, and what promotions have brought. */
export const balances = { main: 60_000, extra: 65_000 }

export const walletTotal = (): string => formatCurrencyD(balances.main + balances.extra)

/** Money arrives in the wallet. */
export function addToWallet(amount: number, name: string): void {
  // Only the main balance grows; the promotional one stays as it is.
  balances.main += amount
  // Put in front because the history runs from newest to oldest and pageOf cuts its pages in that
  // order without sorting.
  history.unshift(transaction(name, amount, { time: DateTime.now() }))
}

/**
 * The keys are the file names, without ".png", under which the pictures are asked for.
 */
const ownSigns = {
  topup_grelbywallet_transfer: emoji('bank', { width: 48 }),
  topup_grelbywallet_online: emoji('credit-card', { width: 48 }),
  topup_grelbywallet_localpoint: emoji('convenience-store', { width: 48 }),
  icon24_badge_number: icon('funnel-simple', { width: 48, color: '#3f4b53' }),
  icon24_filtering: icon('funnel-simple', { width: 48, color: '#ee2624' }),
}

export default [
  http.get('*/grelby-wallet/balance', () => ogAnswer(walletInfo())),
  http.get('*/grelby-wallet/tooltip-info', () =>
    ogAnswer({
      title: 'Ví Grelby',
      description: 'Nạp ví trước, thanh toán trong một chạm.',
      is_show: '1',
    }),
  ),
  http.get('*/grelby-wallet/detail', () =>
    ogAnswer({
      wallet_info: walletInfo(),
      config: {
        faq_url: 'https://zorvo.example/grelby/tin-tuc/vi-grelby?webview=1',
        tc_url: 'https://zorvo.example/grelby/tin-tuc/dieu-khoan-vi?webview=1',
        is_top_up_enable: '1',
      },
      location_top_up: {
        title: 'Tìm điểm nạp hộ gần chị',
        message: 'Cho phép Zorvo dùng vị trí của điện thoại để tìm các điểm nạp tiền quanh đây.',
      },
    }),
  ),
  http.get('*/grelby-wallet/histories', ({ request }) => {
    const asked = new URL(request.url).searchParams
    // What the request leaves out becomes 0, and pageOf reads an end of 0 as now.
    const [start, end, skip] = ['start', 'end', 'skip'].map((name) => Number(asked.get(name) ?? 0))
    return ogAnswer(pageOf({ start, end, skip }))
  }),

  http.post('*/grelby-wallet/top-up', async ({ request }) => {
    const { is_check_before_top_up, amount } = readMap(await request.json())
    // A check beforehand gets just the limits; the amount isn't looked at yet.
    if (readBool(is_check_before_top_up))
      return ogAnswer({ min_amount: '100000', max_amount: '5000000', limit_note: '200' })
    // Exactly 3,000,000 still passes. The answer only confirms that someone will collect the
    // money, so the balance doesn't change.
    return ogAnswer(readInt(amount) > 3_000_000 ? tooMuch : collected(readInt(amount)))
  }),

  // The signs of the wallet and the steps of its guide, which nobody supplies.
  ...Object.entries(ownSigns).map(([name, address]) =>
    http.get(`${pictureHost}/packages/zv_resource/${name}.png`, () =>
      getResponse([...pictures], new Request(address)),
    ),
  ),
  http.get<{ name: string }>(`${pictureHost}/packages/grelby_wallet/:name`, ({ params }) => {
    // The extension has to go first: the keys of steps don't have it, and signOf looks for digits
    // at the very end of the name.
    const name = params.name.replace('.png', '')
    const step = steps[name]
    // A guide step becomes an upright scene; every other name gets a bank's sign.
    const address = step
      ? scene({ width: 444, height: 900, ground: ['#eaf6ee', '#bfe5c9'], isUpright: true, drawings: step })
      : signOf(name)
    return getResponse([...scenes, ...pictures], new Request(address))
  }),
]

/**
 * A function, so that each answer has the balances of that moment. The amount is both together,
 * 125,000 at the start.
 */
export const walletInfo = (): JsonObject => ({
  amount: walletTotal(),
  main_amount: formatCurrencyD(balances.main),
  label_grelby_wallet: 'Ví chính',
  extra_amount: formatCurrencyD(balances.extra),
  label_extra_grelby_wallet: 'Ví khuyến mãi',
  is_created: '1',
  description:
    '<p><b>Ví chính</b> là tiền chị đã nạp hoặc được hoàn, dùng cho mọi đơn hàng.</p><p><b>Ví khuyến mãi</b> là tiền được tặng, trả được đến 20% mỗi đơn và có hạn dùng.</p>',
  type_message: {
    type: 'warning',
    message: '<b>25.000đ</b> trong ví khuyến mãi hết hạn sau 3 ngày.',
    action: { label: 'Chi tiết', value: 'transaction-extra-grelby-wallet' },
  },
})

export const tooMuch: JsonObject = {
  is_validate_error: true,
  title: 'Chưa thu được số tiền này',
  message: 'Trên 3.000.000đ chị gọi <a href="tel:19001000">1900 1000</a> để hẹn giờ nhé.',
}

export const collected = (amount: number): JsonObject => ({
  title: 'Đã gửi yêu cầu nạp tiền',
  message: `Nhân viên sẽ gọi chị trong 30 phút để hẹn giờ đến thu <b>${formatCurrencyD(amount)}</b>.`,
  image: emoji('delivery-truck', { width: 210 }),
  hotline: 'Cần giúp đỡ? Gọi <a href="tel:19001000">1900 1000</a>',
  action: [
    { label: 'Về trang chủ', value: 'back-to-home', position: '2' },
    { label: 'Xem ví', value: 'back-to-home-grelby-wallet', position: '1' },
  ],
})

interface Transaction extends JsonObject {
  /** Seconds since 1970. */
  time: number
}

interface Details {
  time: DateTime
  hasFailed?: boolean
  isExtra?: boolean
  message?: JsonObject
}

/**
 * The sign is written apart from the formatted absolute value, so -84000 shows a minus and 200000
 * a plus. A failed transaction keeps its sign; only the result and the success flag tell that it
 * failed. Without a message the field type_message is left out altogether.
 */
function transaction(name: string, amount: number, details: Details): Transaction {
  const { time, hasFailed = false, isExtra = false, message } = details
  return {
    time: Math.floor(time.epoch / 1000),
    group_month_year: time.format('MM/yyyy'),
    transaction_name: name,
    transaction_value: `${amount < 0 ? '-' : '+'}${formatCurrencyD(Math.abs(amount))}`,
    transaction_result: hasFailed ? 'Thất bại' : 'Thành công',
    transaction_time: time.format('HH:mm dd/MM/yyyy'),
    is_transaction_success: !hasFailed,
    is_extra_wallet: isExtra,
    ...(message && { type_message: message }),
  }
}

/**
 * Negative amounts are payments. These entries are for show and never touch the balances.
 */
const kinds: readonly [name: string, amount: number, details?: Omit<Details, 'time'>][] = [
  ['Thanh toán đơn hàng rau củ và trứng', -84_000],
  [
    'Quà điểm danh mỗi ngày',
    25_000,
    { isExtra: true, message: { type: 'warning', message: 'Hết hạn sau <b>3 ngày</b>.' } },
  ],
  ['Nạp tiền từ chuyển khoản', 200_000],
  [
    'Nạp tiền trực tuyến',
    100_000,
    { hasFailed: true, message: { type: 'info', message: 'Ngân hàng hoàn tiền trong <b>24 giờ</b>.' } },
  ],
  ['Hoàn tiền xoài cát Hòa Lộc', 45_000],
  ['Thanh toán đơn hàng sữa và bánh mì', -126_000],
  ['Tặng bạn mới đi chợ', 40_000, { isExtra: true }],
]

/** A transaction every few days, over four months. */
const history: Transaction[] = Array.from({ length: 34 }, (_, index) => {
  // The seven kinds repeat, so entry 7 is the first kind again, at an earlier time.
  const [name, amount, details] = kinds[index % kinds.length] ?? ['', 0]
  const time = DateTime.now().minus({ hours: 5 + index * 83, minutes: index * 17 })
  return transaction(name, amount, { ...details, time })
})

/**
 * Gives up to twelve transactions between start and end, both in seconds and both included. With
 * the 34 entries of the start, skip 0 answers with skip "12", then comes "24", and the third page
 * holds the last ten and answers "0", which means that nothing follows.
 */
export function pageOf({ start = 0, end = 0, skip = 0 }) {
  // The end that was used goes back in the answer. Sent again with the next page, it keeps out
  // transactions made since and so stops the pages from shifting.
  const until = end || Math.floor(Date.now() / 1000)
  const found = history.filter(({ time }) => time >= start && time <= until)
  const next = skip + 12
  return {
    data: found.slice(skip, next),
    start: String(start),
    end: String(until),
    skip: String(next < found.length ? next : 0),
    total: String(found.length),
  }
}

/**
 * Taken from scene's own parameter, so the steps follow when scene changes.
 */
type Drawings = Parameters<typeof scene>[0]['drawings']

const steps: Readonly<Record<string, Drawings>> = {
  guide_choose_way: [['purse', 0.25, 0.5, 0.28]],
  guide_online_amount: [['money-bag', 0.25, 0.5, 0.28]],
  guide_online_confirm: [['mobile-phone', 0.25, 0.5, 0.28]],
  guide_online_methods: [['credit-card', 0.25, 0.5, 0.28]],
  guide_transfer_account: [['bank', 0.25, 0.5, 0.28]],
}

const signs = ['star', 'flower-lotus', 'plant', 'sun', 'moon', 'leaf', 'drop', 'mountains', 'bird', 'fish']
const colors = ['#EE2624', '#0F62FE', '#1C8717', '#EE6C0E', '#133096']

/**
 * Picks a sign and a color by the number at the end of the name, counted from 1. A name ending in
 * 12 has place 11, so it gets signs[1] and colors[1]; a name without a number counts as 1. A final
 * 0 gives place -1, which is in neither list, and the fallbacks apply.
 */
function signOf(name: string): string {
  const place = Number(/\d+$/.exec(name)?.[0] ?? 1) - 1
  return icon(signs[place % signs.length] ?? 'star', {
    color: colors[place % colors.length] ?? '',
    width: 48,
  })
}
