/*
 * Answers for the event programmes, the goods they cover and the vouchers for new buyers. A
 * programme's record lists widgets whose params carry its code, and the product list handler reads
 * that code back to choose from collections. Saving a voucher adds its id to saved, and voucher()
 * looks there each time the list is built, so a later list shows the change. Both saved and the
 * end of the countdown live as long as the loaded module.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { hostState } from '../../host-state'
import { emoji } from '../../pictures'
import { readBody } from '../../read-body'
import { ogAnswer, ogRefusal } from './core'
import { type Good, goods, pageOfGoods, shelves } from './goods'

const site = 'https://zorvo.example/grelby'

/** The programmes by the code in their link; "het-han" has ended, and any other isn't known. */
export default [
  http.get('*/api/v1/program/detail/event', ({ request }) => {
    // A link without a code becomes an empty text, which matches no programme and so ends in the
    // refusal.
    const code = new URL(request.url).searchParams.get('code') ?? ''
    const programme = programmes[code]
    return programme ? ogAnswer(programme) : ogRefusal('Không tìm thấy chương trình.')
  }),

  http.get('*/product/collection/list', ({ request }) => {
    // Other handlers answer this same path and tell themselves apart by their own query parameter.
    // Without a known programme this one returns undefined, and msw tries the next match.
    const chosen = collections[new URL(request.url).searchParams.get('programme') ?? '']
    if (!chosen) return undefined
    const { description, products } = chosen
    return ogAnswer({
      ...pageOfGoods(request, products),
      collection_info: { title: 'Sản phẩm áp dụng', description },
    })
  }),

  http.post('*/api/v1/voucher/add', async ({ request }) => {
    // Saving needs a signed-in user; the check comes first, so a refused call changes nothing.
    if (!hostState.state.user) return ogRefusal('Chị chưa đăng nhập.')
    const { scheme_id } = (await readBody(request)) as JsonObject
    // The comparison is strict and numeric: the number 904 is turned down, while 901 is saved. The
    // set holds texts, hence the conversion before adding. A voucher that has run out still gets a
    // normal answer, with is_success 'false'.
    const isGiven = scheme_id !== Number(refused)
    if (isGiven) saved.add(String(scheme_id))
    return ogAnswer({
      is_success: String(isGiven),
      message_snackbar: isGiven
        ? 'Đã lưu ưu đãi. Chị nhớ dùng trước khi hết hạn nhé.'
        : 'Ưu đãi này vừa hết lượt. Chị thử lại sau {time} nhé.',
      timestamp_remain: isGiven ? '' : '600',
    })
  }),
]

/**
 * Built once at load. A programme has either widgets, shown in the order of the list, or an error.
 */
const programmes: Readonly<Record<string, JsonObject>> = {
  'ban-moi': {
    id: '31',
    name: 'Quà chào bạn mới',
    page_id: 'og_event_new_buyer',
    user_type: 'new',
    description: `
      <p>Dành cho khách mua hàng lần đầu tại Grelby, từ ngày 1 đến hết ngày 31 của tháng.</p>
      <ul>
        <li>Mỗi khách được lưu mỗi ưu đãi một lần.</li>
        <li>Mỗi đơn hàng dùng được một ưu đãi.</li>
        <li>Không áp dụng cho thẻ cào và đồ uống có cồn.</li>
      </ul>
      <p>Xem thêm tại <a href="${site}/uu-dai">trang ưu đãi</a>.</p>`,
    widget_configs: [
      vouchersOf('ban-moi'),
      productsOf('ban-moi', 'wrapped-gift', 'Món ngon cho đơn đầu tiên'),
    ],
  },
  'hai-san': {
    id: '32',
    name: 'Hải sản về bến',
    page_id: 'og_event_seafood',
    widget_configs: [
      productsOf('hai-san', 'fish', 'Tươi từ biển về bếp'),
      { type: 'BannerWidget', params: 'position=event' },
      vouchersOf('hai-san'),
    ],
  },
  'het-han': {
    id: '33',
    name: 'Tết sum vầy',
    error: {
      error_title: 'Chương trình đã kết thúc',
      error_description: '<p>Cảm ơn chị đã quan tâm.<br>Nhiều ưu đãi khác đang chờ chị đó.</p>',
      error_image_url: emoji('hourglass-done', { width: 400 }),
      actions: [
        { label: 'Về trang chủ', color: '#3F4B53', deep_link: site },
        { label: 'Xem ưu đãi khác', color: '#EE2624', deeplink: `${site}/chuong-trinh?code=ban-moi` },
      ],
    },
  },
}

/**
 * A function declaration, as is productsOf, because programmes calls both while the module loads,
 * above the place where they stand.
 */
function vouchersOf(programme: string): JsonObject {
  return { type: 'VoucherListWidget', params: `programme=${programme}` }
}

function productsOf(programme: string, picture: string, text_name: string): JsonObject {
  const title = { icon_image: emoji(picture, { width: 48 }), text_name }
  return { type: 'ProductListWidget', params: `programme=${programme}`, title }
}

/**
 * The filter drops every third product beginning with the second: places 0, 2, 3 and 5 stay, 1 and
 * 4 go. If no shelf has the id '104', the seafood list is empty.
 */
const collections: Readonly<Record<string, { description: string; products: readonly Good[] }>> = {
  'ban-moi': {
    description: 'Ưu đãi được trừ khi thanh toán.',
    products: goods.filter((_, index) => index % 3 !== 1),
  },
  'hai-san': { description: '', products: shelves.find(({ id }) => id === '104')?.goods ?? [] },
}

/** What the buyer has saved by now. */
const saved = new Set(['902'])
/**
 * Used by the handler and by the list below, so the voucher that looks available is the one that
 * can't be saved.
 */
const refused = '904'
/**
 * Fixed at load, two and a half hours ahead. An hour later 5400 seconds are left, and after the
 * end the list reports 0 instead of a negative number.
 */
const end = Date.now() + 2.5 * 3600 * 1000

/** The vouchers for new buyers. Programmes count down to their end. */
export const newBuyerVouchers = (request: Request): JsonObject => ({
  title: 'Ưu đãi dành cho bạn mới',
  icon: emoji('ticket', { width: 48 }),
  description: 'Lưu ngay kẻo hết',
  timestamp_remain: String(Math.max(0, Math.round((end - Date.now()) / 1000))),
  message_remain: 'Còn {time}',
  ending_message: 'Chương trình đã kết thúc, hẹn chị lần sau nhé.',
  is_countdown_save_voucher: String(new URL(request.url).searchParams.has('programme')),
  vouchers: [
    voucher('901', 'Giảm 30K', 'Đơn từ 99K'),
    voucher('902', 'Freeship', 'Mọi đơn hàng'),
    voucher('903', 'Giảm 50K', 'Đơn từ 299K'),
    voucher(refused, 'Giảm 15%', 'Trái cây, rau củ'),
    voucher('905', 'Giảm 100K', 'Đơn từ 500K', { remaining_quantity: '0', button: { label: 'Hết lượt' } }),
  ],
})

/**
 * The extra fields come last and replace whole values, not parts of them. Voucher '905' passes a
 * button with just a label, so its button has no link.
 */
function voucher(scheme_id: string, name: string, sub_title: string, more: JsonObject = {}): JsonObject {
  const isSaved = saved.has(scheme_id)
  return {
    scheme_id,
    title: name,
    sub_title,
    is_saved: String(isSaved),
    is_used: 'false',
    remaining_quantity: '120',
    button: { label: isSaved ? 'Dùng ngay' : 'Lưu', value: `${site}/chuong-trinh?code=ban-moi` },
    detail: {
      title: `${name} cho bạn mới`,
      sub_title: `${sub_title}. Mỗi khách lưu được một lần.`,
      voucher_title: name,
      voucher_sub_title: '31/12/2026',
      voucher_label: [
        { type: 'image', image_url: emoji('shopping-cart', { width: 40 }) },
        { type: 'text', value: 'Đi chợ online' },
        { type: 'text', value: 'Đơn đầu tiên' },
      ],
    },
    ...more,
  }
}
