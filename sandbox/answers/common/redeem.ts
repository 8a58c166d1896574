/*
 * Answers the calls that list, redeem and release codes for utility payments, and the one that
 * suggests offers. Listing and redeeming read the same array, so a code that is shown can also be
 * typed in. No call changes anything: a code can be redeemed again and again. Success and refusal
 * both travel with HTTP status 200 and differ in error.status.
 */
import { HttpResponse, http } from 'msw'
import { readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })
/**
 * The message stands both beside the status and in the data; further fields, such as termsLink,
 * are added to the data only.
 */
const refused = (message: string, data = {}) =>
  HttpResponse.json({ error: { status: 0, message }, data: { message, ...data } })

const day = 86_400
/**
 * Whole seconds, as in the dates of the codes. Those dates are worked out once, when the module
 * loads: the first code began a day before that moment and ends two days after it, the second ends
 * after three.
 */
const now = () => Math.floor(Date.now() / 1000)
const link = 'https://m.zorvo.example/tien-ich'

/**
 * Splits the pairs into two lists in the same order, so an id and its name share an index: topup
 * and bus give the ids topup and bus-ticket.
 */
const inServices = (...names: readonly (readonly [string, string])[]) => ({
  category: names.map(([id]) => id),
  category_name: names.map(([, name]) => name),
})
/**
 * Without "as const" this would be a plain string array, which inServices doesn't accept as a
 * pair.
 */
const topup = ['topup', 'Nạp tiền'] as const
const bus = ['bus-ticket', 'Vé xe khách'] as const
const train = ['train', 'Vé tàu hỏa'] as const

/** The codes of the sample buyer, by what is typed. */
const codes = [
  {
    code: 'CB_HOAN10',
    type: 'cashback',
    cashback_type: 'percent',
    percent: 10,
    max_voucher_discount_amount: 50_000,
    min_order_amount: 100_000,
    labels: [
      { type: 'icon', value: 'momo' },
      { type: 'text', value: 'Lần đầu thanh toán' },
    ],
    ...inServices(topup, bus, train),
  },
  {
    code: 'GIAM20K',
    type: 'voucher',
    amount: 20_000,
    min_order_amount: 200_000,
    labels: [{ type: 'text', value: 'Chỉ hôm nay' }],
    ...inServices(bus),
  },
  { code: 'FREESHIP', type: 'freeship', amount: 15_000, min_order_amount: 0, ...inServices(topup) },
].map((code, place) => ({
  _id: `code-${place}`,
  title: 'Ưu đãi tiện ích',
  description: 'Mỗi khách hàng dùng một lần.\nKhông áp dụng cùng ưu đãi khác.',
  link: `${link}?ref=voucher&source_block_id=${place}`,
  group: [],
  amount: 0,
  percent: 0,
  start_date: now() - day,
  due_date: now() + (place + 2) * day,
  ...code,
}))

/**
 * The very array that the handlers answer with, so a change made to it elsewhere would show in
 * their answers.
 */
export const sampleCodes = codes

/** Codes for the payments of the utilities. "HETLUOT" is used up; unknown ones don't exist. */
export default [
  http.get('*/cashback/actions/1.2/list-cashback-checkout', () => good({ result: codes })),

  http.post('*/cashback/v2/actions/redeem', async ({ request }) => {
    // Capitals don't matter: giam20k finds GIAM20K.
    const typed = readText(readMap(await request.json()).voucherCode).toUpperCase()
    const code = codes.find((own) => own.code === typed)
    // This code isn't in the list, so it has to be tested before the check for unknown codes,
    // which would otherwise claim it.
    if (typed === 'HETLUOT')
      return refused('Mã đã hết lượt sử dụng.', {
        termsLink: 'https://help.zorvo.example/articles/77-the-le',
      })
    if (!code) return refused('Mã ưu đãi không tồn tại.')
    // The value in the reply is written out, not read from the code, and has to be kept equal to
    // the amount of GIAM20K by hand.
    if (code.type === 'voucher')
      return good({
        message: 'Giảm 20.000đ vào đơn hàng này',
        voucherValue: 20_000,
        voucherType: 'discount_voucher',
      })
    // Cashback and freeship codes both end here, with the same fixed amount.
    return good({ message: 'Tiền hoàn được cộng sau khi thanh toán', cbAmount: 10_000, isValid: true })
  }),

  http.post('*/cashback/actions/1.2/unhold_locking_vouchers', () => good(null)),

  http.get('*/cashback/v2/actions/vouchers', () =>
    good({
      type: 'suggestion',
      title: 'Gợi ý cho bạn',
      isActive: true,
      readMoreLink: link,
      banners: [
        ['Nạp tiền hoàn 10%', 'mobile-phone'],
        ['Vé xe về quê từ 99.000đ', 'bus'],
        ['Vé xem phim 49.000đ', 'clapper-board'],
      ].map(([title = '', picture = '']) => ({
        title,
        appBanner: emoji(picture, { background: '#fef2f2', width: 296, height: 296 }),
        link: 'https://help.zorvo.example/articles/12-uu-dai',
        deeplink: link,
      })),
    }),
  ),
]
