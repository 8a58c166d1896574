/*
 * Answers the account, feedback and care requests of the sandbox with fixed data. Only the account
 * answer draws on shared state, the buyer of the host.
 */
import { HttpResponse, http } from 'msw'
import { buyer } from '../../host-state'

/**
 * Topics are numbered from 1 under their category's key: the second topic of "app" gets the key
 * "app-2".
 */
const category = (key: string, name: string, ...topics: readonly string[]) => ({
  key,
  name,
  status: '1',
  data: topics.map((topic, place) => ({ key: `${key}-${place + 1}`, name: topic, status: '1' })),
})

export default [
  http.get('*/user/valid', () => {
    const { full_name, phone, email, qelt_id, gender } = buyer
    // The host's qelt_id goes out under the name customer_id.
    const data = { full_name, phone, email, customer_id: qelt_id, gender }
    return HttpResponse.json({ result: { data } })
  }),
  http.get('*/public/category', () =>
    HttpResponse.json({
      result: [
        category('grelby', 'Đi chợ Grelby', 'Chất lượng hàng', 'Giao hàng', 'Điểm nhận hàng'),
        category('app', 'Ứng dụng Zorvo', 'Ứng dụng chậm', 'Khó tìm sản phẩm'),
        category('shop', 'Cửa hàng', 'Thái độ phục vụ'),
      ],
    }),
  ),
  http.post('*/bapi/claim/comment', () => HttpResponse.json({ result: { data: { id: '501' } } })),
  http.post('*/api/chatbot/friendcare', () => HttpResponse.json({ status: 'ok' })),
]
