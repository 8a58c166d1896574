import type { ReactNode } from 'react'
import { launchUrl } from '@/platform/device/launch-url'
import { setting } from '@/platform/settings/setting'
import { ResultPage, type ResultPageProps } from '../kit/result-page'

interface PaymentResultProps extends Omit<ResultPageProps, 'title' | 'message'> {
  /** What was done, as it stands in a sentence: "thanh toán hóa đơn điện". */
  action: string
  /** What has been paid, for a payment that went well. */
  paid: ReactNode
}

/** How a payment from the wallet ended. */
export const PaymentResult = ({ action, paid, ...page }: PaymentResultProps) => (
  <ResultPage {...page} title={titles[page.status]} message={messageOf(page.status, action, paid)} />
)

const titles = {
  success: 'Thanh toán thành công!',
  failure: 'Thanh toán thất bại!',
  unknown: 'Giao dịch đang được xử lý',
}

function messageOf(status: ResultPageProps['status'], action: string, paid: ReactNode): ReactNode {
  if (status === 'success') return paid
  if (status === 'unknown')
    return 'Bạn chờ Tirsel chút nhé, giao dịch đang được xử lý nhanh nhất có thể. Thời gian xử lý có thể từ 1 phút đến 4 giờ làm việc. Xin lỗi bạn vì sự bất tiện này.'
  const address = supportAddress()
  return (
    <>
      Đã có lỗi xảy ra khi {action} của bạn . Vui lòng thực hiện lại hoặc liên hệ email{' '}
      <button type="button" className="text-wallet" onClick={() => void launchUrl(`mailto:${address}`)}>
        {address}
      </button>
    </>
  )
}

const supportAddress = () => setting('wallet.supportAddress', 'hotro@tirsel.example')
