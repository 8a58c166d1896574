import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import { showToast } from '@/common/ui/toast/show-toast'
import { formatCurrency } from '@/platform/format/money'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import { WaitingDots } from '../base/kit/loading-marks'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { AmountHeading, Details } from '../base/kit/receipt'
import { showDecision } from '../base/kit/show-decision'
import { useRequest } from '../base/kit/use-request'
import { moveMoney } from '../base/results/sent-money'
import { refreshProfile } from '../base/session/session-api'
import { balanceOf } from '../base/session/wallet-profile'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { type Bills, billsTotal, feeOf, slipOf } from './bills'
import { checkRefundCode, type RefundCode } from './bills-api'
import { type BillsEnd, payBills } from './pay-bills'
import { SourceLine } from './source-line'
import type { BillSource } from './sources'
// Loaded along, as the network may be gone when the result is to be shown.
import './result-page'

/** What is to be paid, and what pays it. */
export default function ConfirmBillsPage({ bills }: { bills: Bills }) {
  const [source, setSource] = useState<BillSource>({ type: 'wallet' })
  const [isPaying, setIsPaying] = useState(false)
  const { refundCode, setRefundCode, check } = useRefundCode(bills)
  const balance = useBloc(walletSession, { select: ({ profile }) => balanceOf(profile) })
  const profile = useRequest()
  const navigator = useNavigator()
  const route = useRoute()
  const total = billsTotal(bills)
  const isShort = source.type === 'wallet' && (balance === undefined || balance < total)

  const begin = useEffectEvent(async () => {
    const answer = await profile.send(refreshProfile)
    const found = answer?.ok ? balanceOf(answer.value) : undefined
    if (found === undefined || found >= total) return
    const other = await showDecision({
      title: 'Số dư trong ví Tirsel không đủ',
      message: 'Số dư Ví điện tử Tirsel không đủ để thanh toán hoá đơn này',
      yes: 'Đổi phương thức thanh toán',
      no: 'Nạp tiền vào ví',
    })
    if (!other) void openPage('topup')
  })
  useEffect(() => void begin(), [])

  const chooseSource = async () => {
    const chosen = await openPage('billing_payment_source', { amount: total, chosen: source })
    if (chosen) setSource(chosen)
  }
  const chooseCode = async () => {
    const code = await openPage('refund_code_listing')
    if (code) void check(code)
  }

  const pay = useOneAtATime(async () => {
    let code = refundCode
    if (code && !code.isValid) {
      const isReviewed = await showDecision({
        title: 'Không thể sử dụng mã hoàn tiền',
        message: code.message ?? '',
        yes: 'Xem lại mã hoàn tiền',
        no: 'Thanh toán không dùng mã',
      })
      if (isReviewed) return
      code = undefined
      setRefundCode(undefined)
    }
    const slip = slipOf(bills, source.type === 'wallet' ? 'Ví Tirsel' : (source.card.bankName ?? ''))
    await moveMoney<BillsEnd>({
      action: 'Thanh toán',
      purpose: `bills ${bills.provider.id} ${bills.list[0]?.customerId}`,
      isLeft: () => !navigator.isOpen(route),
      resultOf: (end) => ({ page: 'billing_payment_result', args: { end, slip } }),
      async move(flow) {
        const cardCode = source.type === 'creditCard' ? await askCardCode(source.card.cardNumber) : undefined
        if (source.type === 'creditCard' && !cardCode) return undefined
        setIsPaying(true)
        try {
          return await payBills({ bills, source, refundCode: code, cardCode }, flow)
        } finally {
          setIsPaying(false)
        }
      },
    })
  })

  const [first] = bills.list
  const fee = feeOf(bills)
  const isChecking = refundCode !== undefined && refundCode.isValid === undefined
  return (
    <PageFrame
      title="Xác nhận thanh toán"
      footer={
        <>
          <div className="-mx-16 -mt-12 mb-12 grid grid-cols-2 divide-x divide-line border-line border-y">
            <button
              type="button"
              disabled={isPaying}
              onClick={() => void chooseSource()}
              className="min-h-64 min-w-0 px-16 py-8 text-left"
            >
              <SourceLine
                source={source}
                balance={balance}
                waiting={profile.isLoading ? 'đang lấy số dư ví...' : 'Không lấy được số dư'}
              />
            </button>
            <button
              type="button"
              disabled={isPaying}
              onClick={() => void chooseCode()}
              className="min-w-0 px-16 py-8 text-left"
            >
              <span className="block text-12 text-muted">Mã hoàn tiền</span>
              <span className="mt-4 flex items-center gap-6 text-14 font-medium">
                <span className="truncate">{refundCode?.code ?? 'Thêm mã hoàn tiền'}</span>
                {isChecking && <WaitingDots size={4} />}
                {refundCode && !isChecking && (
                  <StatusIcon status={refundCode.isValid ? 'success' : 'warning'} size={12} />
                )}
              </span>
            </button>
          </div>
          {isPaying ? (
            <div className="flex h-48 items-center justify-center">
              <WaitingDots />
            </div>
          ) : (
            <MainButton label="Thanh toán" isDisabled={isShort || isChecking} onTap={pay} />
          )}
        </>
      }
    >
      <AmountHeading amount={total} />
      <div className="border-surface border-t-8 p-16">
        <Details
          rows={[
            { label: 'Tên khách hàng', value: first?.customerName },
            { label: 'Mã khách hàng', value: first?.customerId },
            { label: 'Nhà cung cấp', value: bills.provider.name },
            { label: 'Địa chỉ', value: first?.address },
            ...bills.list.map(({ month = '', amount }) => ({
              label: `Kỳ(Tháng) ${month}`,
              value: `${formatCurrency(amount)} đ`,
            })),
            { label: 'Phí', value: fee > 0 ? `${formatCurrency(fee)} đ` : '' },
          ]}
        />
      </div>
    </PageFrame>
  )
}

/** The code that gives back a part of the payment. Of two that were chosen, the last one counts. */
function useRefundCode(bills: Bills) {
  const [refundCode, setRefundCode] = useState<RefundCode>()
  const checked = useRef('')
  const check = async (code: string) => {
    checked.current = code
    setRefundCode({ code })
    const verdict = await checkRefundCode(code, bills)
    if (checked.current !== code) return
    setRefundCode(verdict)
    if (verdict.message)
      showToast(verdict.message, {
        status: verdict.isValid ? 'success' : 'error',
        duration: 5000,
        bottom: 160,
      })
  }
  return { refundCode, setRefundCode, check }
}

/** Typed like a PIN: nothing shows, and no SMS brings it. */
const askCardCode = (cardNumber: string | undefined) =>
  askToConfirm({
    by: 'transactionPin',
    title: cardNumber ? `Thẻ ${cardNumber}` : 'Xác nhận',
    message: 'Nhập 3 số bí mật [CVC/CVN] ở mặt sau thẻ',
    length: 3,
    confirm: async (end) => ({ end }),
  })
