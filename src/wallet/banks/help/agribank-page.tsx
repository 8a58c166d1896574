/*
 * Shows fixed instructions and a link to a help article; it sends no request and holds no state.
 * `Section` and `LearnMore` are shared with the direct-link page, so a change to their look or
 * props reaches this page too.
 */
import { PageFrame } from '../../base/kit/page-frame'
import { LearnMore, Section } from './direct-link-page'

/** Accounts at Agribank are linked at its counters only. */
export default function AgribankPage() {
  return (
    <PageFrame title="Liên kết Agribank">
      <Section title="Liên kết tại quầy giao dịch Agribank">
        <p>
          Vui lòng mang CMND/ Hộ chiếu và số điện thoại đăng ký ví Tirsel đến quầy giao dịch Agribank gần nhất
          để giao dịch viên hỗ trợ bạn.
        </p>
        <p className="mt-24 font-bold">Lưu ý:</p>
        <p className="mt-8">
          - Số điện thoại đăng ký ví Tirsel phải trùng với số điện thoại đăng ký nhận OTP với ngân hàng
        </p>
        <p className="mt-8">- CMND/ Hộ chiếu đăng ký tài khoản Agribank của bạn</p>
        <LearnMore path="/ho-tro/lien-ket-agribank" />
      </Section>
    </PageFrame>
  )
}
