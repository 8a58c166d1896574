/*
 * Answers a few unrelated requests of the grocery: voucher suggestions, short links, QR codes and
 * the survey on recommending it. Most answers are fixed; the short link is worked out from the
 * link that was sent, and the suggestion is made anew for each request because it carries a time
 * limit.
 */
import { delay, http } from 'msw'
import { readMap, readText } from '@/platform/json/readers'
import { buyer } from '../../host-state'
import { emoji, icon } from '../../pictures'
import { ogAnswer } from './core'

export default [
  http.get('*/api/v1/customer-wallet/voucher-suggestion', () => ogAnswer(suggestion())),

  http.post('*/api/v2/config/short-link', async ({ request }) => {
    const { metadata } = readMap(await request.json())
    const link = readText(readMap(metadata).share_link)
    // Stands in for the time a real service takes, so that a waiting state can be seen.
    await delay(300)
    // codeOf folds the characters into one number below 2 ** 31, starting at 7, and writes it in
    // base 36: "a" gives 7 * 31 + 97 = 314, so "8q".
    return ogAnswer({ short_link: `https://zorvo.example/s/${codeOf(link)}` })
  }),
  http.post('*/api/v2/config/qr-code', async () => {
    await delay(300)
    return ogAnswer({ qr_code_url: icon('qr-code', { width: 370 }) })
  }),

  http.get('*/api/v1/form/nps', () => ogAnswer(survey)),
  http.post('*/api/v1/form/nps', () => ogAnswer({})),
  http.put('*/api/v1/form/nps', () => ogAnswer({})),
]

/**
 * A function, not a constant: hidden_message_until has to lie one day (86,400 seconds) after the
 * request, not after the module was loaded.
 */
const suggestion = () => ({
  vouchers: [
    voucher('<b>Freeship</b> mọi đơn hôm nay', 'Hết hạn sau <b>5 giờ</b>', 'delivery-truck'),
    voucher('Giảm <b>30.000đ</b> đơn rau củ từ 150.000đ', 'Hết hạn ngày mai', 'leafy-green'),
  ],
  hidden_message: 'Chị xem lại ưu đãi trong Ví voucher nhé.',
  hidden_message_until: String(Math.floor(Date.now() / 1000) + 86_400),
  deeplink: 'https://zorvo.example/grelby/danh-sach-san-pham',
})

const voucher = (voucher_name: string, end_time: string, picture: string) => ({
  ...{ voucher_name, end_time, voucher_icon: emoji(picture) },
  action_icon: emoji('fire', { width: 24 }),
})

/** The same link has the same short form. */
const codeOf = (link: string) =>
  [...link].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 2 ** 31, 7).toString(36)

/**
 * Made once at loading, so the title keeps the first name that the buyer had then.
 */
const survey = {
  is_open: 'true',
  survey_id: '0',
  quarter: '2026-Q1',
  image: emoji('clapping-hands', { width: 200 }),
  title: `${buyer.first_name} ơi!`,
  question: 'Chị có muốn giới thiệu Grelby cho bạn bè và người thân không?',
  description: '0 là chắc chắn không, 10 là chắc chắn có',
  extra_description: 'Điều gì khiến chị chọn số điểm này?',
  reminder_message: 'Chị chọn một số điểm giúp Grelby nhé.',
  thanks_card: {
    image: emoji('red-heart', { width: 420 }),
    title: 'Cảm ơn chị rất nhiều',
    description: 'Ý kiến của chị giúp Grelby phục vụ tốt hơn mỗi ngày.',
  },
}
