/*
 * Puts the shown outcome together from three sources: the end that the page was opened with, what
 * useSettled returns, and the latest report fetched for it. The resulting status picks the title,
 * the text, the icon and the buttons. Leaving hands the outcome to leaveWithdrawal at most once,
 * while a retry goes back to the form with the same amount and account.
 */
import { type ReactNode, useRef, useState } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { formatCurrencyD } from '@/platform/format/money'
import { WalletLoading } from '../../base/kit/loading-marks'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { TornEdge } from '../../base/kit/receipt'
import { useSettled } from '../../base/results/use-settled'
import { openPage, type Pages, replacePage } from '../../base/wallet-pages'
import { fetchReport } from './fetch-report'
import { leaveWithdrawal } from './leave-withdrawal'

/** How a withdrawal ended. One that nobody knows of is looked up, and can't be tried again from here. */
export default function WithdrawalResultPage({ end }: Pages['withdraw_result']['arguments']) {
  const { slip, transactionId } = end
  // Starts with the report that came along, if there was one; a later successful fetch takes its
  // place.
  const [last, setLast] = useState(end.report)
  const { status: settled, message: told } = useSettled(end, async () => {
    const answer = await fetchReport(end)
    // A failed fetch yields no status and keeps the last report, so a lost connection isn't
    // mistaken for a failed withdrawal.
    if (!answer.ok) return undefined
    setLast(answer.value)
    return answer.value.status
  })
  // One that says "failed" may have come too early to be believed.
  const report = last?.status === settled ? last : undefined
  // A report that agrees with the settled status and is marked isOrdered shows as a success, even
  // while that status is "unknown". One that disagrees was dropped just before, so neither its
  // isOrdered nor its message counts here.
  const status = report?.isOrdered ? 'success' : settled
  const message = report?.message || told

  // A ref changes at once, without waiting for a render, so a second tap right after the first
  // already finds it true and the app isn't answered twice.
  const isLeft = useRef(false)
  const leave = () => {
    if (isLeft.current) return
    isLeft.current = true
    // Looks at settled rather than status. An end that came as "unknown" and has since settled as
    // "success" is reported with code 1; one that is merely ordered still carries end.errorCode.
    const isSettledSince = settled === 'success' && end.status !== 'success'
    void leaveWithdrawal({
      error_code: isSettledSince ? 1 : end.errorCode,
      pay_withdraw_id: Number(transactionId),
      error_message: message,
    })
  }
  // Hands over only the amount and the account's id, the two arguments that the form takes.
  const retry = () => void replacePage('withdraw', { amount: slip.amount, accountId: slip.accountId })
  // The Record type makes the compiler ask for a text for each status. A success adds the message
  // only when the report is marked isOrdered.
  const texts: Record<typeof status, ReactNode> = {
    success: (
      <>
        Bạn đã rút tiền thành công <b>{formatCurrencyD(slip.amount)}</b> về tài khoản liên kết{' '}
        <b>
          {slip.bankName} {slip.accountNumber}
        </b>
        {report?.isOrdered && message && `. ${message}`}
      </>
    ),
    unknown: message || 'Chưa nhận được kết quả. Vui lòng xem lịch sử giao dịch trước khi rút lại.',
    failure: message,
  }
  // An unknown outcome shows the loading mark instead of an icon. The details get the end with the
  // report filtered above, which replaces end.report even when it is undefined, so both pages go
  // by the same report.
  return (
    <PageFrame
      bar="none"
      onBack={leave}
      isStill
      footer={
        <div className="flex flex-col gap-8">
          {status === 'failure' && <MainButton label="Thực hiện lại" onTap={retry} />}
          <MainButton
            label="Về màn hình chính"
            look={status === 'failure' ? 'plain' : 'filled'}
            onTap={leave}
          />
        </div>
      }
    >
      <div className="flex h-full flex-col pt-64">
        <div className="border-line border-t border-dashed" />
        <div className="flex min-h-0 grow flex-col items-center justify-center overflow-y-auto px-24 text-center">
          {status === 'unknown' ? (
            <WalletLoading className="size-60" />
          ) : (
            <StatusIcon status={status === 'success' ? 'success' : 'error'} size={60} />
          )}
          <h1 className="mt-24 text-16 font-bold">{titles[status]}</h1>
          <p role="status" className="mt-8 text-14 leading-21">
            {texts[status]}
          </p>
          {status !== 'failure' && (
            <button
              type="button"
              onClick={() => void openPage('withdraw_detail', { end: { ...end, report } })}
              className="mt-8 h-44 px-16 text-14 font-medium text-wallet"
            >
              Chi tiết giao dịch
            </button>
          )}
        </div>
        <TornEdge />
      </div>
    </PageFrame>
  )
}

/**
 * Read only while rendering, when the module has long been evaluated, so it can stand below the
 * component.
 */
const titles = {
  success: 'Rút tiền thành công!',
  failure: 'Rút tiền thất bại!',
  unknown: 'Giao dịch đang chờ xử lý!',
}
