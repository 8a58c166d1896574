import { session } from '@/common/session/session'
import { useBackHandler } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { checkout } from '../checkout-session'
import { ErrorPage } from './error-page'

export default function BlockedBuyer() {
  useBackHandler(() => true)
  const { name = '', telephone = '' } = useBloc(checkout).model?.shop ?? {}
  const buyer = useBloc(session.user)?.fullName.trim() ?? ''
  return (
    <ErrorPage
      title="Thanh toán không thành công"
      heading="Số điện thoại bị hạn chế mua hàng"
      buttonText="Tiếp tục mua sắm"
    >
      <p>Chào {buyer}</p>
      <p className="mt-8">Số điện thoại của bạn đã bị hạn chế mua hàng tại {name}</p>
      <p className="mt-8">
        Vui lòng liên hệ: {telephone} của shop {name} để được giải đáp thắc mắc.
      </p>
    </ErrorPage>
  )
}
