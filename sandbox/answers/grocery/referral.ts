/*
 * Plays the service through which a buyer invites friends and redeems a code. `rewards` is the
 * centre: its keys are the codes that exist, and its functions make what each code brings.
 * Redeeming looks a code up there, remembers it in `redeemed` and, for one code, puts money in the
 * wallet; the condition check then reports that code with its reward. Friends and banners are made
 * once at loading, while vouchers and rewards are made on each request, so that their dates count
 * from that moment.
 */
import { getResponse, HttpResponse, http } from 'msw'
import { DateTime, type Duration } from '@/platform/format/date-time'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap, readText } from '@/platform/json/readers'
import { emoji, pictureHost } from '../../pictures'
import { ogAnswer } from './core'
import scenes, { scene } from './home-scenes'
import { addToWallet } from './wallet'

/*
 * The buyer invites friends, and may redeem one code themselves: BANMOI brings vouchers, VI50 money for the wallet, QUA
 * a gift, and BANCU nothing, which the service warns of.
 */

const banner = (
  title: string,
  line: string,
  look: Pick<Parameters<typeof scene>[0], 'ground' | 'drawings'>,
) => scene({ width: 1050, height: 450, title, line, size: 0.13, ...look })

/**
 * The order matters: after an order is placed only the first banner is shown.
 */
export const banners: readonly JsonObject[] = [
  {
    image_url: banner('Mời bạn đi chợ', 'Cả hai cùng nhận 50.000đ', {
      ground: ['#B91C1C', '#F97316'],
      drawings: [
        ['wrapped-gift', 1.92, 0.42, 0.5],
        ['shopping-cart', 1.6, 0.76, 0.32],
      ],
    }),
    deeplink: '/grelby/uu-dai',
  },
  {
    image_url: banner('Bạn thứ năm có quà', 'Thêm một giỏ trái cây', {
      ground: ['#166534', '#4ADE80'],
      drawings: [
        ['basket', 1.92, 0.54, 0.5],
        ['red-apple', 1.56, 0.78, 0.26],
      ],
    }),
    deeplink: 'https://help.zorvo.example/vi/articles/115003-moi-ban-di-cho',
  },
]

const guide = scene({
  ...{ width: 860, height: 420, ground: ['#FFF7ED', '#FFEDD5'], isUpright: true, color: '#7C2D12' },
  ...{ title: 'Gửi mã · Bạn đi chợ · Cùng nhận quà', size: 0.075 },
  drawings: [
    ['love-letter', 0.34, 0.76, 0.3],
    ['shopping-bags', 1.02, 0.76, 0.3],
    ['wrapped-gift', 1.7, 0.76, 0.3],
  ],
})

const names = ['Lan', 'Hùng', 'Thảo', 'Minh', 'Ngọc', 'Tuấn', 'Hạnh', 'Dũng', 'Mai', 'Quân', 'Yến', 'Phúc']
const families = ['Trần Thị', 'Nguyễn Văn', 'Lê Thu', 'Phạm Đức', 'Vũ Bích']
const faces = ['woman', 'man', 'girl', 'boy', 'old-woman']
/**
 * Twelve names and five families share no factor, so a full name would repeat only after 60 rows
 * and these 23 all differ. Every fourth friend, from index 2 on, has no avatar.
 */
const friends: readonly JsonObject[] = Array.from({ length: 23 }, (_, at) => ({
  id: `friend-${at}`,
  full_name: `${families[at % families.length]} ${names[at % names.length]}`,
  avatar: at % 4 === 2 ? '' : emoji(faces[at % faces.length] ?? 'woman', { background: '#FFE9D6' }),
  referred_at: DateTime.now()
    .minus({ days: at * 3 + 1 })
    .format('dd/MM/yyyy'),
}))

/**
 * Both times are offsets from now, so a negative one lies in the past.
 */
interface VoucherTime {
  starts?: Duration
  ends: Duration
}

/**
 * A voucher without `starts` has been valid for five days already.
 */
function voucher(code: string, name: string, { starts = { days: -5 }, ends }: VoucherTime): JsonObject {
  const seconds = (from: Duration) => String(Math.floor(DateTime.now().plus(from).epoch / 1000))
  // The type hangs on the first word of the name: 'Hoàn 30.000đ' is cashback, 'Giảm 50.000đ' a
  // discount, and 'Miễn phí giao hàng' falls through to a benefit. Rewording a name can therefore
  // change its type, and with it the second label.
  const type = name.startsWith('Hoàn') ? 'cashback_og' : name.startsWith('Giảm') ? 'zorvo_og' : 'benefit'
  return {
    voucher_code: code,
    voucher_type: type,
    voucher_name: name,
    voucher_labels: [
      { type: 'text', value: 'Đơn từ 150K' },
      { type: 'text', value: type === 'cashback_og' ? 'Vào ví Grelby' : 'Mọi món tươi' },
    ],
    label_end_date: 'Hạn dùng:',
    value_end_date: `<strong>${DateTime.now().plus(ends).format('dd/MM/yyyy')}</strong>`,
    label_button: 'Dùng ngay',
    start_date_timestamp: seconds(starts),
    end_date_timestamp: seconds(ends),
  }
}

/**
 * The first five cover the cases of time: long valid, ending in 30 hours, ending in 5 hours,
 * starting only in six days, and ended two days ago. The generated ones run from 5.000đ to 40.000đ
 * and bring the list to 13, enough for a second page of three.
 */
export const vouchers = (): JsonObject[] => [
  voucher('BAN50K', 'Giảm 50.000đ', { ends: { days: 20 } }),
  voucher('HOAN30', 'Hoàn 30.000đ', { ends: { hours: 30 } }),
  voucher('FREESHIP', 'Miễn phí giao hàng', { ends: { hours: 5 } }),
  voucher('TET100', 'Giảm 100.000đ', { starts: { days: 6 }, ends: { days: 30 } }),
  voucher('BANCU20', 'Giảm 20.000đ', { ends: { days: -2 } }),
  ...Array.from({ length: 8 }, (_, at) =>
    voucher(`BAN${at + 1}`, `Giảm ${(at + 1) * 5}.000đ`, { ends: { days: 10 + at } }),
  ),
]

/**
 * Meant to be spread into a reward, which then gets its expiry label, day and colour together.
 */
const date = (days: number) => ({
  label_end_date: 'Hạn dùng:',
  value_end_date: DateTime.now().plus({ days }).format('dd/MM/yyyy'),
  color_end_date: '#F1514F',
})

/**
 * Keys are in capitals because the redeeming handler raises the typed code before it looks here.
 * The values are functions so that expiry days are worked out when the answer is made.
 */
export const rewards: Readonly<Record<string, () => JsonObject>> = {
  // Takes the first three by position, so reordering `vouchers` changes this reward. As they
  // stand, all three can be used at once.
  BANMOI: () => ({ vouchers: vouchers().slice(0, 3) }),
  // These entries only describe the money. The wallet itself is credited in the redeeming handler.
  VI50: () => ({
    top_up_grelby_wallets: [
      { top_up_name: '50.000đ vào ví khuyến mãi', ...date(14), label_button: 'Đi chợ ngay' },
      { top_up_name: '20.000đ cho đơn thứ hai', ...date(30), label_button: 'Đi chợ ngay' },
    ],
  }),
  QUA: () => ({
    gift: {
      gift_name: 'Một hộp dâu tây Mộc Châu',
      ...date(7),
      label_start_date: 'Áp dụng từ:',
      value_start_date: DateTime.now().format('dd/MM/yyyy'),
      description: 'Quà đi cùng đơn hàng đầu tiên từ 99.000đ.',
      label_button: 'Đi chợ nhận quà',
    },
  }),
  // An empty reward still makes the code a known one: it can be redeemed and the answer simply has
  // no reward fields. Without this entry it would be refused as nonexistent.
  BANCU: () => ({}),
}
/**
 * A code that isn't listed gets '2' in `infoOf`, which covers both the one with vouchers and the
 * one that brings nothing.
 */
const issueTypes: Readonly<Record<string, string>> = { VI50: '1', QUA: '3' }

const infoOf = (code: string): JsonObject => ({
  referral_code: code,
  partner_full_name: 'trần thu lan',
  issue_type: issueTypes[code] ?? '2',
  issue_top_desc: 'Tiền tự trừ vào đơn hàng của chị.',
  issue_bottom_desc: 'Quà chỉ dành cho đơn hàng thực phẩm tươi sống.',
})

/** What the buyer has redeemed. */
let redeemed = ''

/**
 * Pages count from 1 and hold ten rows: page 3 of the 23 friends takes rows 20 to 22. `name`
 * becomes the key of the list, since the two callers need different ones. Without a page number
 * the list is empty.
 */
const pageOf = (request: Request, name: string, all: readonly JsonObject[]) => {
  const page = Number(new URL(request.url).searchParams.get('page'))
  return ogAnswer({
    [name]: all.slice(page * 10 - 10, page * 10),
    pagination: { total_records: String(all.length), current_page: String(page) },
  })
}

export default [
  http.get('*/referral/config', () =>
    ogAnswer({
      enable: '1',
      referral_landing_page: {
        banner_url: banner('Đi chợ cùng bạn', 'Quà cho cả hai', {
          ground: ['#1D4ED8', '#38BDF8'],
          drawings: [['handshake', 1.85, 0.52, 0.56]],
        }),
        default_error_message: 'Mã giới thiệu chưa dùng được, chị thử lại sau nhé.',
        error_messages: [{ code: -402, message: 'Chị đã dùng mã giới thiệu trước đó rồi.' }],
      },
    }),
  ),
  http.get('*/referral/info', () =>
    ogAnswer({
      referral_code: 'MAI2468',
      referral_type: 'buyer',
      share_template:
        'Đi chợ Grelby cùng mình: nhập mã [referral_code] để nhận 50.000đ cho đơn đầu tiên nhé! [share_link]',
      referral_share_link: 'https://ref.grelby.example/MAI2468',
      zma_id: '2468013579',
      referral_guideline_image: guide,
      referral_guideline_zendesk: 'https://help.zorvo.example/vi/articles/115003-moi-ban-di-cho',
    }),
  ),
  http.get('*/referral/banners', ({ request }) => {
    const isAfterOrder = new URL(request.url).searchParams.get('position') === 'og_thankyoupage'
    return ogAnswer({ enable: '1', banners: isAfterOrder ? banners.slice(0, 1) : banners })
  }),
  http.get('*/referral/redeem-users', ({ request }) => pageOf(request, 'redeem_users', friends)),
  http.get('*/referral/rewards', ({ request }) => pageOf(request, 'vouchers', vouchers())),

  http.get('*/referral/check-condition', () => {
    // Before anything is redeemed the lookup finds no function, `?.()` gives undefined, and
    // spreading that adds nothing. The object is then left unused, as the next line answers with
    // the banners alone.
    const data = { ref_info: infoOf(redeemed), ...rewards[redeemed]?.(), banners }
    // Once a code is redeemed the answer carries -402, the number for which the configuration
    // above holds the message that a code was used before. The data comes along, so the reward can
    // still be shown.
    return redeemed ? HttpResponse.json({ code: '-402', data }) : ogAnswer({ banners })
  }),
  http.get('*/referral/check-redeem', ({ request }) =>
    ogAnswer({
      message:
        new URL(request.url).searchParams.get('referral_code')?.toUpperCase() === 'BANCU'
          ? 'Mã này dành cho khách đi chợ lần đầu. Chị vẫn nhập được mã, nhưng sẽ không có quà.'
          : '',
    }),
  ),
  http.post('*/referral/redeem', async ({ request }) => {
    // Small letters are accepted: 'vi50' is looked up as 'VI50'. The check above raises its code
    // in the same way, so both treat one spelling alike.
    const code = readText(readMap(await request.json()).referral_code).toUpperCase()
    const reward = rewards[code]
    const error = { code: '7', message: 'Mã giới thiệu không tồn tại. Chị kiểm tra lại nhé.' }
    // Returns before `redeemed` is touched, so a mistyped code neither counts as used nor replaces
    // an earlier one.
    if (!reward) return HttpResponse.json({ code: '0', error })
    redeemed = code
    // The amount is written separately from the 50.000đ in the reward's text, so a change to one
    // has to be made in the other too.
    if (code === 'VI50') addToWallet(50_000, 'Quà từ mã giới thiệu')
    return ogAnswer({ referral_info: infoOf(code), ...reward(), banners })
  }),

  http.get('*/help/:centre/115003', () =>
    HttpResponse.json({
      error: { status: 1, message: '' },
      data: {
        id: 115003,
        title: 'Mời bạn đi chợ',
        body: '<ol><li>Gửi mã của chị cho bạn bè.</li><li>Bạn nhập mã trước đơn hàng đầu tiên.</li><li>Cả hai nhận quà khi đơn được giao.</li></ol>',
      },
    }),
  ),

  // The ground that the buyer's code stands on.
  http.get(`${pictureHost}/packages/zv_resource/img_chia_se_referral.png`, () =>
    getResponse(
      scenes,
      new Request(scene({ width: 860, height: 200, ground: ['#FFFFFF', '#FFEDD5'], isUpright: true })),
    ),
  ),
]
