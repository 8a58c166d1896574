import { useEffect, useEffectEvent, useState } from 'react'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import type { ReportedPayment } from '@/grocery/base/orders/fetch-checkout-result'
import { trackWalletTopup } from '@/grocery/base/tracking/grelby-wallet-events'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { readInt } from '@/platform/json/readers'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { after } from '@/platform/time/timer'
import { awaitedTopups, lostTopups } from './create-topup'
import { arrived, getTransactionDetailStatus, type TransactionDetailStatus } from './online-api'

/**
 * The buyer tries the same once more, or begins another top-up; or the order goes on by itself. Nothing for who leaves.
 */
export type Continuation = 'again' | 'next' | 'order'

export interface TopupEnd {
  orderCode: string
  /** How the payment ended, as far as the e-wallet has told. */
  told?: ReportedPayment | undefined
}

interface TopupStatusProps extends TopupEnd {
  /** Closes as soon as the money has arrived. */
  isForOrder: boolean
}

/** For a top-up whose form is gone; the buyer may go on with another one. */
export async function showTopupStatus(topup: TopupEnd): Promise<void> {
  const next = await rootNavigator.push<Continuation>(<TopupStatusPage {...topup} isForOrder={false} />)
  if (next) void openPage('GrelbyWalletTopup', { isWithinWallet: true })
}

/** What became of a top-up. The server decides that, whatever the e-wallet has said, and may need some time for it. */
export function TopupStatusPage({ orderCode, told, isForOrder }: TopupStatusProps) {
  const walletError = told?.code === 0 ? told.message : undefined
  const isUnpaid = told !== undefined && told.code !== 200 && !told.isUndecided
  const close = useClose<Continuation>()
  const [isLoading, setIsLoading] = useState(true)
  const [detail, setDetail] = useState<TransactionDetailStatus>()
  useBackHandler(() => true)
  const hasFailed = detail?.status === failed
  const hasArrived = detail?.status === arrived

  const learn = useEffectEvent((next: TransactionDetailStatus) => {
    setDetail(next)
    void lostTopups.show([orderCode])
    if (next.status !== arrived) return
    // The e-wallet may still keep silent on it.
    for (const sent of awaitedTopups.open((what) => what.orderCode === orderCode)) sent.settle()
    const { commissionAmount } = next
    if (commissionAmount >= 1)
      showSnackBar({
        type: 'info',
        message: `Tiền hoa hồng ước tính cho bạn là ${formatCurrencyD(commissionAmount)}`,
        duration: 3000,
      })
    trackWalletTopup('og_wallet_recharge_success', {})
    pubSub.refreshGrelbyWalletBalance.send()
    if (isForOrder) close('order')
  })
  useEffect(() => {
    let isStopped = false
    let isFailureTold = false
    let stopWaiting = () => {}
    const doubts = isUnpaid || orderCode === '' ? [] : [3000, 5000]
    const ask = async () => {
      const answer = await getTransactionDetailStatus(orderCode, walletError)
      if (isStopped) return
      // The service may hear of the money after the buyer.
      const doubt = answer.ok && answer.value.status === failed && doubts.shift()
      if (doubt) {
        setIsLoading(false)
        stopWaiting = after(doubt, () => void ask())
        return
      }
      if (answer.ok) learn(answer.value)
      else if (!isFailureTold) trackWalletTopup('og_wallet_recharge_failure', { error_code: '500' })
      isFailureTold ||= !answer.ok
      setIsLoading(false)
      const isSettled = answer.ok && [failed, arrived].includes(answer.value.status)
      if (!isSettled && orderCode !== '') stopWaiting = after(3000, () => void ask())
    }
    void ask()
    return () => {
      isStopped = true
      stopWaiting()
    }
  }, [orderCode, walletError, isUnpaid])

  const leave = (next?: Continuation) => {
    // It may arrive when nobody looks here any more.
    if (!hasFailed && !hasArrived) pubSub.refreshGrelbyWalletBalance.send()
    close(next)
  }
  const topUpAgain = useOneAtATime(async () => {
    const choice = isUnpaid ? 'positive' : await askToPayAgain()
    if (choice === 'positive') leave('again')
    // Who heeds the warning is done here, and the phone's back does nothing.
    if (choice === 'negative') leave()
  })
  const showDetail = useOneAtATime(async () => {
    await openPage('GrelbyWalletOrderDetail', { orderCode })
    // An order waits for the money here, unless that has failed.
    if (!isForOrder || hasFailed) leave()
  })

  if (isLoading) return <CentredSpinner />
  return (
    <main className="flex size-full flex-col items-center bg-white px-16 pt-[calc(env(safe-area-inset-top)+64px)] text-center">
      <ZVResourceImage
        image={hasFailed ? 'img_payment_failed' : hasArrived ? 'img_chi_dai_success' : 'img_chi_dai_notify'}
        width={180}
        height={180}
      />
      <h1 className="mt-24 text-16 font-medium">
        {hasFailed ? 'Nạp tiền thất bại' : hasArrived ? 'Nạp tiền thành công' : 'Giao dịch đang chờ xử lý'}
      </h1>
      <p role="status" className="mt-8 leading-20 text-body">
        {hasArrived ? (
          <>
            Bạn đã nạp thành công <b>{formatCurrencyD(readInt(detail.topUpAmount))}</b> vào <b>Ví Grelby</b>{' '}
            <b>{detail.buyerPhone}</b> - {detail.buyerName.trim()}
          </>
        ) : hasFailed ? (
          detail.errorDescription || 'Đã có lỗi xảy ra, vui lòng thử lại sau'
        ) : (
          'Chờ một chút bạn nhé.'
        )}
      </p>
      <div className="mt-24 flex w-full gap-16">
        <MediumButton style="Secondary" label="Chi tiết giao dịch" onTap={showDetail} className="flex-1" />
        <MediumButton
          label={hasFailed ? 'Nạp lại' : 'Nạp tiếp'}
          onTap={hasFailed ? topUpAgain : () => leave('next')}
          className="flex-1"
        />
      </div>
    </main>
  )
}

/** The e-wallet may have taken the money, though the service calls the top-up failed. */
const askToPayAgain = () =>
  showActionDialog({
    title: 'Nạp tiền lại?',
    message: 'Lần trước có thể đã thành công. Nếu nạp lại, bạn có thể trả tiền hai lần.',
    labelNegative: 'Để sau',
    labelPositive: 'Nạp lại',
  })

/** The server's code. After any other than this and `arrived`, it is still under way. */
const failed = '1'
