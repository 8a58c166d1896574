/*
 * Shows how a top-up ended, asking the server again for as long as it is pending. The answer is
 * kept in detail, from which the picture, the texts and the label of the second button are
 * derived. Back is taken over by the page, which closes through that button with 'again' after a
 * failure and 'next' otherwise.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { openPage } from '@/grocery/base/grocery-pages'
import { trackWalletTopup } from '@/grocery/base/tracking/grelby-wallet-events'
import { formatCurrencyD } from '@/platform/format/money'
import { readInt } from '@/platform/json/readers'
import { useBackHandler, useClose } from '@/platform/navigation/use-route'
import { after } from '@/platform/time/timer'
import { getTransactionDetailStatus, type TransactionDetailStatusEntity } from './online-api'

/** The buyer tries the same once more, or begins another top-up. */
export type Continuation = 'again' | 'next'

/** What became of a top-up. The server may need some time for it. */
export function GrelbyWalletCheckoutResultScreen({ orderCode }: { orderCode: string }) {
  const close = useClose<Continuation>()
  // 'unknown' means that the request failed, which says nothing about the money.
  const [detail, setDetail] = useState<TransactionDetailStatusEntity | 'loading' | 'unknown'>('loading')
  useBackHandler(() => true)

  // Asks once and tells whether to ask again. Only status '2' with an order code does: '1', '3' or
  // a failed request ends the series.
  const follow = useEffectEvent(async (isStopped: () => boolean) => {
    const answer = await getTransactionDetailStatus(orderCode)
    // An answer that arrives after unmounting is dropped before it can set state or be tracked.
    if (isStopped()) return false
    setDetail(answer.ok ? answer.value : 'unknown')
    // This event counts a status that couldn't be read. A top-up with status '1' isn't tracked
    // here.
    if (!answer.ok) trackWalletTopup('og_wallet_recharge_failure', { error_code: '500' })
    else if (answer.value.status === '3') trackWalletTopup('og_wallet_recharge_success', {})
    return answer.ok && answer.value.status === '2' && orderCode !== ''
  })
  useEffect(() => {
    let isStopped = false
    let stopWaiting = () => {}
    const ask = async () => {
      // The 3 seconds start after an answer, not after the request, so a slow server never has two
      // requests of this page at once.
      if (await follow(() => isStopped)) stopWaiting = after(3000, () => void ask())
    }
    void ask()
    // Both are needed: the flag covers a request under way, stopWaiting the pause between two.
    return () => {
      isStopped = true
      stopWaiting()
    }
  }, [])

  if (detail === 'loading') return <CentredSpinner />
  // A failed request is shown as pending, like status '2'. Telling the buyer of a failure here
  // could lead them to pay twice.
  const status = typeof detail === 'object' ? detail.status : '2'
  const hasFailed = status === '1'
  return (
    <main className="flex size-full flex-col items-center bg-white px-16 pt-[calc(env(safe-area-inset-top)+64px)] text-center">
      <ZVResourceImage
        image={
          hasFailed ? 'img_payment_failed' : status === '3' ? 'img_chi_dai_success' : 'img_chi_dai_notify'
        }
        width={180}
        height={180}
      />
      <h1 className="mt-24 text-16 font-medium">
        {hasFailed
          ? 'Nạp tiền thất bại'
          : status === '3'
            ? 'Nạp tiền thành công'
            : 'Giao dịch đang chờ xử lý'}
      </h1>
      <p role="status" className="mt-8 leading-20 text-body">
        {typeof detail === 'object' && status === '3' ? (
          <>
            Bạn đã nạp thành công <b>{formatCurrencyD(readInt(detail.topUpAmount))}</b> vào <b>Ví Grelby</b>{' '}
            <b>{detail.buyerPhone}</b> - {detail.buyerName.trim()}
          </>
        ) : typeof detail === 'object' && hasFailed ? (
          detail.errorDescription || 'Đã có lỗi xảy ra, vui lòng thử lại sau'
        ) : (
          'Chờ một chút bạn nhé.'
        )}
      </p>
      <div className="mt-24 flex w-full gap-16">
        <MediumButton
          style="Secondary"
          label="Chi tiết giao dịch"
          onTap={() => void openPage('GrelbyWalletOrderDetail', { orderCode })}
          className="flex-1"
        />
        <MediumButton
          label={hasFailed ? 'Nạp lại' : 'Nạp tiếp'}
          onTap={() => close(hasFailed ? 'again' : 'next')}
          className="flex-1"
        />
      </div>
    </main>
  )
}
