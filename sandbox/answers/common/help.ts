/*
 * Serves help articles, promotions and cities from fixed tables. Successful answers share one
 * envelope, while an unknown article gives a bare 404. The tables and the envelope stand below the
 * handlers, which works because they are read only when a request comes.
 */
import { HttpResponse, http } from 'msw'
import { emoji } from '../../pictures'

/** The articles, promotions and cities that the digital goods' shared pages show. */
export default [
  http.get('*/help/:centre/:id', ({ params: { centre, id } }) => {
    // The id must match a key exactly: 115002 is found, but not with the words that follow it in a
    // web link.
    const article = articles[String(id)]
    if (!article) return new HttpResponse(null, { status: 404 })
    // The address is made from the centre and id that were asked, so one article serves each
    // centre.
    return answer({
      id: Number(id),
      html_url: `https://help.${centre}.example/vi/articles/${id}`,
      ...article,
    })
  }),

  http.get('*/product/v2/program/suggestions', ({ request }) => {
    // Changes only the title: "home" has its own, and any other position, or none, gets the one
    // for related offers. The banners are the same.
    const position = new URL(request.url).searchParams.get('position')
    return answer({
      title: position === 'home' ? 'Gợi ý cho bạn' : 'Ưu đãi liên quan',
      isActive: true,
      banners,
    })
  }),

  http.get('*/cinema/1.0/locations', () => answer(cities)),
]

/**
 * Status 1 means success here, although it sits in a field named error.
 */
const answer = (data: unknown) => HttpResponse.json({ error: { status: 1, message: '' }, data })

/**
 * Bodies are HTML with varied content, such as lists, a table, and mail and phone links, for the
 * page to render. Ids without an entry give undefined, which the handler turns into the 404.
 */
const articles: Partial<Record<string, { title: string; body: string }>> = {
  '115001': {
    title: 'Thể lệ Tuần lễ nạp tiền',
    body: `<p>Từ ngày <strong>01/06</strong> đến <strong>07/06</strong>, mỗi lượt nạp từ <strong>50.000đ</strong>
      được hoàn <span style="color: #ee2624">10%</span> vào ví.</p>
      <h3>Điều kiện</h3>
      <ul><li>Mỗi tài khoản nhận tối đa 3 lượt.</li><li>Không áp dụng cùng mã giảm giá khác.</li>
      <li>Tiền hoàn về ví trong 24 giờ.</li></ul>
      <table><tr><th>Mệnh giá</th><th>Hoàn tiền</th></tr><tr><td>50.000đ</td><td>5.000đ</td></tr>
      <tr><td>100.000đ</td><td>10.000đ</td></tr></table>
      <p>Xem thêm <a href="https://help.zorvo.example/vi/articles/115002-cach-lien-ket-vi">cách liên kết ví</a>,
      viết cho <a href="mailto:hotro@zorvo.example,">hotro@zorvo.example</a> hoặc gọi
      <a href="tel:19001234">1900 1234</a>.</p>`,
  },
  '115002': {
    title: 'Cách liên kết ví',
    body: `<ol><li>Mở trang <strong>Tài khoản</strong>.</li><li>Chọn <strong>Liên kết ví</strong>.</li>
      <li>Nhập mã vừa được gửi tới điện thoại.</li></ol>`,
  },
  '115009': {
    title: 'Kích hoạt khoá học',
    body: `<ol><li>Vào <strong>hocvui.example</strong> và đăng nhập.</li><li>Chọn <strong>Kích hoạt</strong>.</li>
      <li>Nhập mã và mật khẩu của mã.</li></ol>`,
  },
  '115010': {
    title: 'Bảo hiểm trễ chuyến',
    body: `<p>Chuyến bay trễ từ <strong>hai giờ</strong> được bồi thường 500.000đ mỗi hành khách.</p>`,
  },
  '115011': {
    title: 'Giao gas và nước',
    body: `<p>Đơn hàng được giao trong <strong>hai giờ</strong>, từ 7:00 đến 21:00 mỗi ngày.</p>`,
  },
  '115012': {
    title: 'Mời bạn, nhận phiếu vận may',
    body: `<p>Mỗi người bạn mua bằng mã của bạn mang thêm <strong>một phiếu</strong>.</p>`,
  },
}

/**
 * The app's picture differs for each banner; the web picture, the links and the button are shared.
 */
const banner = (title: string, picture: string) => ({
  title,
  appBanner: picture,
  webBanner: emoji('wrapped-gift', { width: 750, height: 300, background: '#fde2e1' }),
  link: 'https://help.zorvo.example/vi/articles/115001-tuan-le-nap-tien',
  deeplink: 'https://m.zorvo.example/tien-ich/nap-tien?ref=banner&source_block_id=goi-y',
  actionText: 'Nạp ngay',
})

/**
 * Must stay below banner, which is called while the module loads; placed above, it would throw.
 */
const banners = [
  banner('Nạp tiền hoàn 10%', emoji('mobile-phone', { width: 320, background: '#e7effe' })),
  banner('Vé xem phim đồng giá 49K cả tuần', emoji('popcorn', { width: 320, background: '#fef2f2' })),
  banner(
    'Bay hè, giảm tới 300K cho mọi chặng nội địa',
    emoji('airplane', { width: 320, background: '#eaf6ee' }),
  ),
]

/**
 * The ids are the list's own, from 1, with coordinates in degrees.
 */
const cities = [
  { locationId: 1, cityName: 'Hồ Chí Minh', latitude: 10.7626, longitude: 106.6602 },
  { locationId: 2, cityName: 'Hà Nội', latitude: 21.0285, longitude: 105.8542 },
  { locationId: 3, cityName: 'Đà Nẵng', latitude: 16.0544, longitude: 108.2022 },
  { locationId: 4, cityName: 'Cần Thơ', latitude: 10.0452, longitude: 105.7469 },
  { locationId: 5, cityName: 'Hải Phòng', latitude: 20.8449, longitude: 106.6881 },
]
