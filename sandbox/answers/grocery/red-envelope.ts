/*
 * Plays a partner's red envelope, from the closed envelope to its contents. The send address shows
 * the closed one and changes nothing. The other address opens it: the first request for a campaign
 * gets the gift and later ones get a notice that it has been opened, which `opened` remembers
 * while the module stays loaded.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'
import { ogAnswer, ogRefusal } from './core'
import { envelopePictures, goldButton, redButton } from './envelope-pictures'

const site = 'https://zorvo.example/grelby'

/** Each campaign's envelope is opened once. */
const opened = new Set<string>()
/**
 * Requests without a campaign share the empty name, so together they count as one campaign and
 * open one envelope.
 */
const campaignOf = (request: Request) => new URL(request.url).searchParams.get('campaign') ?? ''

export default [
  http.get('*/partner-campaign/red-envelope/send', ({ request }) =>
    campaignOf(request) === 'het-han' ? ogRefusal('Chương trình đã kết thúc') : ogAnswer(redEnvelope),
  ),
  http.get('*/partner-campaign/red-envelope', ({ request }) => {
    const campaign = campaignOf(request)
    if (opened.has(campaign)) return ogAnswer(emptyEnvelope)
    // Reading is what opens the envelope, so even a repeated or reloaded request moves on to the
    // notice. To see the gift again, use another campaign name.
    opened.add(campaign)
    return ogAnswer(received)
  }),
]

/**
 * Holds what both views share; the closed envelope adds a label to it and the opened one a
 * message.
 */
const partner = { name: 'Nông trại Đà Lạt', avatar: emoji('sunflower', { background: '#FFF3D6' }) }

export const redEnvelope: JsonObject = {
  images: envelopePictures,
  action: { text: 'MỞ NGAY', image: goldButton },
  partner: { ...partner, label: 'Bạn có một phong bao từ' },
}

export const received: JsonObject = {
  partner: { ...partner, message: 'Mời chị nếm thử rau củ đầu mùa nhé!' },
  envelope_info: {
    received_amount_text: '30.000đ',
    expiration_date_text: 'Dùng đến hết ngày 31/01',
    usage_condition: 'Cho đơn từ 149.000đ',
  },
  usage_button: { text: 'Đi chợ ngay', image: redButton, action: 'open-cart' },
  view_voucher_action: { text: 'Xem ưu đãi của tôi', action: `${site}/uu-dai` },
  opened_data: ['<b>128 người</b> đã mở phong bao này'],
  opened_users: [
    ['Thu Hà', 'woman', '50.000đ', '2 phút trước'],
    ['Minh Quân', 'man', '10.000đ', '15 phút trước'],
    ['Cô Bảy Cần Thơ', 'old-woman', '30.000đ', '1 giờ trước'],
    ['Anh Tuấn', 'man', '20.000đ', '3 giờ trước'],
  ].map(([name, picture = '', received_amount, received_time]) => ({
    ...{ name, received_amount, received_time },
    avatar: emoji(picture, { background: '#FFE9D6' }),
  })),
}

export const emptyEnvelope: JsonObject = {
  exception_info: {
    message: 'Chị đã mở phong bao này rồi.<br>Hẹn chị dịp khác nhé!',
    action: {
      text: 'ĐI CHỢ TIẾP',
      image: goldButton,
      action: 'go-to-deep-link',
      deep_link: `${site}/flash-sale`,
    },
  },
}
