/*
 * Draws the page for paying by bank transfer and turns its taps into calls on a TransferPayment,
 * which does all the asking and ends the payment by itself. What is shown follows from that
 * object's state: an error with a retry, the account, or a loading mark. When a bank link comes
 * instead of an account, the loading mark stays, and the footer is the buyer's way on. The list of
 * banks is fetched apart from the payment and only serves the views.
 */
import { useEffect, useState } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { showTransferBanks } from '../../base/bank-transfer/show-transfer-banks'
import { fetchTransferBanks, type TransferBank } from '../../base/bank-transfer/transfer-banks'
import { WalletLoading } from '../../base/kit/loading-marks'
import { askUser } from '../../base/kit/show-alert'
import type { Payment } from '../payment'
import { PaymentFrame } from '../payment-frame'
import { RedButton } from '../red-button'
import { useStart } from '../use-start'
import { TransferAccountView } from './transfer-account-view'
import { TransferPayment } from './transfer-payment'

interface TransferStepProps {
  payment: Payment
  /** The payment was begun before the module was loaded anew. */
  isOpenedAgain: boolean
}

/** Pays an order by a bank transfer, to an account of its own. */
export default function TransferStep({ payment, isOpenedAgain }: TransferStepProps) {
  const transfer = useOwnBloc(() => new TransferPayment(payment, isOpenedAgain))
  // `readyAt` is set only together with an account. With a bank link it falls back to 0, a moment
  // long past, so there is nothing to wait for.
  const { account, deadline, readyAt = 0, bankLink, hasFailed } = useBloc(transfer)
  // Stays empty when the fetch fails. The footer's first button is then disabled, unless there is
  // a bank link, which needs no list.
  const [banks, setBanks] = useState<readonly TransferBank[]>([])
  const [isBusy, setIsBusy] = useState(false)
  // A second start would clear the state and ask for the account again, so it must not follow from
  // React running effects twice. The retry below calls `start` directly, where that is wanted.
  useStart(() => void transfer.start())
  useEffect(() => {
    // The page does without them.
    void fetchTransferBanks().then((answer) => answer.ok && setBanks(answer.value))
  }, [])

  const during = async (action: Promise<void>) => {
    setIsBusy(true)
    await action
    setIsBusy(false)
  }
  const check = useOneAtATime(() => during(transfer.check()))
  // `cancel` marks the payment as being left at once, and its countdown and later questions stop
  // for good. So the buyer is asked first: after a "no" everything goes on as before.
  const leave = useOneAtATime(async () => {
    const message = 'Bạn có chắc chắn muốn hủy thanh toán đơn hàng này?'
    if (await askUser({ message, yes: 'Có', no: 'Không' })) await during(transfer.cancel())
  })
  // `hasFailed` is looked at first. A retry begins by emitting an empty state, which takes the
  // error away and brings back the loading mark.
  return (
    <PaymentFrame
      payment={payment}
      title="Thanh toán chuyển khoản"
      band="linear-gradient(90deg, #ee6c0e, #ee2624)"
      onBack={leave}
      isStill
      isLoading={isBusy}
      className={account ? '' : 'bg-white'}
      footer={
        (account || bankLink) && (
          <div className="flex gap-12">
            <button
              type="button"
              disabled={!bankLink && banks.length === 0}
              onClick={() =>
                bankLink ? transfer.openBank() : void showTransferBanks(banks, { canSearch: true })
              }
              className="h-48 flex-1 rounded-8 border border-line-strong px-4 font-medium text-13 disabled:text-faint"
            >
              Mở ứng dụng ngân hàng
            </button>
            <div className="flex-[1.3]">
              <SentButton readyAt={readyAt} onTap={check} />
            </div>
          </div>
        )
      }
    >
      {hasFailed ? (
        <ErrorLoadingPage onRetry={() => void transfer.start()} />
      ) : account ? (
        <TransferAccountView payment={payment} account={account} deadline={deadline} banks={banks} />
      ) : (
        <WalletLoading />
      )}
    </PaymentFrame>
  )
}

/** A transfer takes some seconds: before that there is nothing to ask for. */
function SentButton({ readyAt, onTap }: { readyAt: number; onTap: () => void }) {
  // Counted in milliseconds and shown in seconds: 7000 left gives 7 and the label ends in "(07s)".
  // At 0 the ending goes and the button can be tapped.
  const left = useCountdown(readyAt) / 1000
  const wait = left > 0 ? ` (${String(left).padStart(2, '0')}s)` : ''
  return <RedButton label={`Tôi đã chuyển khoản${wait}`} isDisabled={left > 0} onTap={onTap} />
}
