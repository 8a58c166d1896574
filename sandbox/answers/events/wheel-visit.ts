/*
 * Answers with the products on sale in a time slot, page by page, and with the text of the rules.
 * The products are computed from the slot's number and their place at each request, so the same
 * request brings the same list and nothing is stored.
 */
import { HttpResponse, http } from 'msw'
import { readInt, readMap } from '@/platform/json/readers'
import { emoji } from '../../pictures'

const goods = [
  ['Nồi chiên không dầu 5 lít, lòng chống dính', 'cooking'],
  ['Cà chua Đà Lạt 1kg', 'tomato'],
  ['Bộ nồi inox ba đáy dùng được cho bếp từ', 'pot-of-food'],
  ['Giỏ mây', 'basket'],
  ['Bông cải xanh hữu cơ, thu hoạch trong ngày', 'broccoli'],
] as const

/** Of a hundred each: untouched, half sold, nearly and wholly gone. */
const left = [100, 45, 12, 0]

/** Each slot has 24 products. */
const productsOf = (slot: number) =>
  Array.from({ length: 24 }, (_, place) => {
    // Five goods and four stock levels repeat at different paces, so a product's pairing of the
    // two comes back only after 20 places. Place 7 is the inox pot set with none left.
    const [name, picture] = goods[place % goods.length] ?? goods[0]
    return {
      lucky_sale_id: slot * 100 + place,
      product_id: 9000 + place,
      name,
      image: emoji(picture, { background: '#fff', width: 300, height: 300 }),
      url_key: `https://zorvo.example/san-pham-${9000 + place}.html`,
      final_price: 49_000 + place * 10_000,
      price: 99_000 + place * 20_000,
      promotion_percent: place % 5 === 4 ? 0 : 50,
      quantity: 100,
      remain: left[place % left.length],
      has_video: place === 1,
    }
  })

/** What lies below the sales' wheel, and the rules of both. */
export default [
  http.post('*/lucky-sale/product/buyer/get-list-product', async ({ request }) => {
    // The body may be JSON or a form, and it can be read only once, so it is taken as text and
    // told apart by its first character.
    const text = await request.text()
    const wanted = readMap(
      text.startsWith('{') ? JSON.parse(text) : Object.fromEntries(new URLSearchParams(text)),
    )
    // Pages count from 1. Page 3 starts at 20 and gets the last 4 of the 24 products, and page 4
    // is empty.
    const first = (readInt(wanted.page) - 1) * 10
    const products = productsOf(readInt(wanted.time_slot_id)).slice(first, first + 10)
    return HttpResponse.json({ status: 1, data: { products } })
  }),
  http.get('*/theme-settings/help/zorvo', () =>
    HttpResponse.json({ error: { status: 1, message: '' }, data: { title: 'Thể lệ', body: rules } }),
  ),
]

const rules = `<h2>Cách chơi</h2><ol><li>Mỗi ngày bạn nhận <b>3 lượt quay</b> khi điểm danh.</li><li>Chạm nút ở giữa hoặc vuốt để quay.</li><li>Quà trúng thưởng nằm trong <a href="https://zorvo.example/vi">ví ưu đãi</a>.</li></ol><h2>Giải thưởng</h2><table><tr><th>Quà</th><th>Số lượng</th></tr><tr><td>Voucher 200K</td><td>100</td></tr><tr><td>Voucher 50K</td><td>2.000</td></tr><tr><td>Voucher 10K</td><td>20.000</td></tr></table>${'<p>Voucher có hạn dùng trong khung giờ trúng thưởng và không quy đổi thành tiền mặt.</p>'.repeat(6)}`
