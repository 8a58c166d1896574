import { useState } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { MainButton } from '../../../base/kit/main-button'
import { useSettled } from '../../../base/results/use-settled'
import { leaveWallet } from '../../../base/session/leave-wallet'
import { goHome, type Pages, popUntil, replacePage } from '../../../base/wallet-pages'
import type { Slip } from '../history/transaction'
import { TransactionView } from '../history/transaction-view'
import { fetchRequestReport } from './request-api'
import { awaitedRequest } from './withdrawal-request'

/** How a request for a station's money ended. While that isn't known, the service is asked. */
export default function RequestResultPage({ end }: Pages['station_result']['arguments']) {
  const [{ message, at }, setReport] = useState({ message: end.message, at: end.slip.at })
  const status = useSettled(end.status, async () => {
    if (awaitedRequest.isUnderWay()) return 'unknown'
    const answer = await fetchRequestReport(end.slip)
    if (!answer.ok || (answer.value.status === 'failure' && isFresh(end.slip))) return 'unknown'
    setReport(answer.value)
    return answer.value.status
  })
  const unheard =
    status === 'unknown' ? 'Chưa nhận được kết quả. Vui lòng xem lịch sử giao dịch trước khi rút lại.' : ''
  return (
    <TransactionView
      transaction={{ ...end.slip, at, status, message: message || unheard }}
      footer={
        <div className="grid grid-cols-2 gap-12">
          <MainButton label="Rút tiếp" look="plain" className="bg-surface! text-ink!" onTap={goOn} />
          <MainButton label="Về trang chủ" onTap={leave} />
        </div>
      }
    />
  )
}

/** A request counts as failed before it is confirmed, and a confirmation that was cut off may still be at work. */
const isFresh = ({ at }: Slip): boolean => Math.abs(Date.now() - at) < 10_000

const isOpen = (page: string) => rootNavigator.state.some(({ name }) => name === page)

const goOn = () =>
  isOpen('station_withdraw') ? popUntil('station_withdraw') : void replacePage('station_withdraw')

const leave = () => (isOpen('app_in_app_home') ? goHome() : void leaveWallet())
