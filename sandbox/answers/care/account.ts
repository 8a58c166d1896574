/*
 * Plays the service that deletes an account: its policy, the request for a code and the check of
 * that code. Nothing is remembered between requests, so what the body holds alone decides each
 * reply. Errors come with HTTP status 200 and are told by `has_error` in the data.
 */
import { HttpResponse, http } from 'msw'
import { readMap } from '@/platform/json/readers'
import { emoji } from '../../pictures'
import { readBody } from '../../read-body'

const answer = (data: object) => HttpResponse.json({ status: '200', message: '', data })

/** The code 000000 is wrong, and 999999 was one try too many. */
export default [
  http.get('*/account-delete/policies', () =>
    answer({
      policy: `<p><b>Khi xoá tài khoản, bạn sẽ mất:</b></p>
<ul><li>Lịch sử đơn hàng và đánh giá</li><li>Mã giảm giá và điểm thưởng chưa dùng</li><li>Tin nhắn với cửa hàng</li></ul>
<p>Bạn không thể lấy lại tài khoản sau khi xoá. Các đơn hàng đang giao cần được hoàn tất trước.</p>`,
    }),
  ),
  http.post('*/account-delete/otp', async ({ request }) => {
    const { is_confirm } = readMap(await readBody(request))
    // Without `is_confirm` the reply carries a popup that warns of lost points and requires a
    // tick. A request that sends it gets an empty popup.
    const popup = is_confirm
      ? {}
      : {
          title: 'Bạn còn 1.250 điểm',
          message: '<p>Điểm thưởng sẽ mất khi tài khoản được xoá. Bạn vẫn muốn tiếp tục?</p>',
          is_require_tick: true,
        }
    return answer({ is_send_otp: true, is_disable_otp: false, login_token: 'deletion-1', popup })
  }),
  http.post('*/account-delete/otp/validation', async ({ request }) => {
    const { otp } = readMap(await readBody(request))
    // Compared as text, so a code sent as a number would pass as right.
    if (otp === '000000') return answer({ has_error: true, error_message: 'Mã xác thực không đúng' })
    if (otp === '999999') {
      const error_message = 'Bạn đã nhập sai quá nhiều lần. Vui lòng thử lại sau 24 giờ.'
      // Unlike a merely wrong code, this one also sets `is_disable_otp`.
      return answer({ has_error: true, is_disable_otp: true, error_message })
    }
    // Reached with whatever other code is sent, even none.
    return answer({
      title: 'Yêu cầu đã được ghi nhận',
      message: 'Tài khoản của bạn sẽ được xoá trong <b>7 ngày</b>.',
      image_url: emoji('waving-hand', { width: 750, height: 420, background: '#FEF6F1' }),
      button: { name: 'Thoát ứng dụng', action: 'logout' },
    })
  }),
]
