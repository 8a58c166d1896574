/*
 * Shows the end of a confirmed request in the same view as the history, with buttons for going on
 * or leaving. `useSettled` works out the status from the given end and from `fetchRequestReport`,
 * while the report is kept here for its message and time.
 */
import { useState } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { MainButton } from '../../../base/kit/main-button'
import { useSettled } from '../../../base/results/use-settled'
import { leaveWallet } from '../../../base/session/leave-wallet'
import { goHome, type Pages, popUntil, replacePage } from '../../../base/wallet-pages'
import { TransactionView } from '../history/transaction-view'
import { fetchRequestReport, type RequestReport } from './request-api'

/** How a request for a station's money ended. While that isn't known, the service is asked. */
export default function RequestResultPage({ end }: Pages['station_result']['arguments']) {
  const [report, setReport] = useState<RequestReport>()
  const { status, message: told } = useSettled(end, async () => {
    const answer = await fetchRequestReport(end.transactionId, end.at)
    // No answer means no news about the status, not that the request failed.
    if (!answer.ok) return undefined
    setReport(answer.value)
    return answer.value.status
  })
  // One that says "failed" may have come too early to be believed.
  const { message, at } = report?.status === status ? report : { message: told, at: end.slip.at }
  // Fills in when the status is unknown and no message came, so that nobody withdraws twice
  // without looking at the history.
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

const isOpen = (page: string) => rootNavigator.state.some(({ name }) => name === page)

/**
 * Goes back to the station's page if it is in the stack; otherwise that page takes the place of
 * this one.
 */
const goOn = () =>
  isOpen('station_withdraw') ? popUntil('station_withdraw') : void replacePage('station_withdraw')

const leave = () => (isOpen('app_in_app_home') ? goHome() : void leaveWallet())
