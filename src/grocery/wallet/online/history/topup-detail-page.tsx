import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { showConfirmDialog } from '@/grocery/base/dialogs/show-confirm-dialog'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { copyWithNotice } from '@/grocery/base/ui/copy-with-notice'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose, useRoute } from '@/platform/navigation/use-route'
import { lostTopups } from '../create-topup'
import { topupFailureText } from '../online-api'
import { getTransactionDetailInfo, type TransactionDetailInfo } from './history-api'
import { transactionStatus } from './transaction-status'
import { transactionTime } from './transaction-time'

/** One top-up: what it cost, who got it, and what it has earned. */
export default function TopupDetailPage({ orderCode }: ArgumentsOf<'GrelbyWalletOrderDetail'>) {
  const close = useClose()
  const route = useRoute()
  const [detail, setDetail] = useState<TransactionDetailInfo>()
  const start = useEffectEvent(async () => {
    const answer = await getTransactionDetailInfo(orderCode)
    if (answer.ok) {
      void lostTopups.show([orderCode])
      return setDetail(answer.value)
    }
    // The buyer has turned back meanwhile.
    if (!rootNavigator.isOpen(route)) return
    const description = topupFailureText(answer.failure)
    await showConfirmDialog({ title: 'Thông báo', description, buttonText: 'OK' })
    close()
  })
  useEffect(() => void start(), [])

  return (
    <main className="flex size-full flex-col bg-surface">
      <PageBar title="Chi tiết giao dịch" showBottomBorder />
      {detail ? (
        <Scroller className="min-h-0 grow">
          <TransactionDetail detail={detail} />
        </Scroller>
      ) : (
        <CentredSpinner />
      )}
    </main>
  )
}

export function TransactionDetail({ detail }: { detail: TransactionDetailInfo }) {
  const { transactionId, topUpFee, paymentLogo } = detail
  const status = transactionStatus(detail.transactionStatus)
  const copy = () =>
    copyWithNotice(transactionId, { message: `Bạn đã sao chép ${transactionId}`, duration: 1000 })
  return (
    <div className="flex flex-col gap-8 pb-[calc(env(safe-area-inset-bottom)+16px)]">
      <section className="flex flex-col items-center gap-8 bg-white px-16 py-20">
        <span className="rounded-8 bg-surface p-8">
          <ZVResourceImage image="icon24_grelby_wallet" width={24} height={24} />
        </span>
        <h2 className="font-bold">Nạp tiền Ví Grelby</h2>
        <b className="text-20 text-brand">{formatCurrencyD(detail.topUpAmount)}</b>
        {status && (
          <b
            className="rounded-10 px-12 py-2 text-12"
            style={{ color: status.color, background: status.background }}
          >
            {status.title}
          </b>
        )}
      </section>
      <Block title="Thông tin chung">
        <Row label="Mã giao dịch">
          <button
            type="button"
            onClick={() => void copy()}
            className="-my-12 flex min-w-0 items-center gap-6 py-12 text-info"
          >
            <span className="min-w-0 break-all">{transactionId}</span>
            <ZVResourceImage image="icon16_blue_copy" alt="Sao chép" width={16} height={16} />
          </button>
        </Row>
        <Row label="Thời gian">{transactionTime(detail.transactionDate)}</Row>
        <Row label="Phí giao dịch">{topUpFee < 1 ? 'Miễn phí' : formatCurrencyD(topUpFee)}</Row>
        <Row label="Nguồn tiền">
          {paymentLogo && <GroceryPicture url={paymentLogo} alt="" width={24} height={24} />}
          <b>{detail.paymentTypeName}</b>
        </Row>
        <Row label="Tổng thanh toán">
          <b>{formatCurrencyD(detail.totalAmount)}</b>
        </Row>
      </Block>
      <Block title="Thông tin người nhận">
        <Row label="Người nhận">{detail.buyerName}</Row>
        <Row label="Số điện thoại">{detail.buyerPhoneNumber}</Row>
      </Block>
      {detail.isPartner && (
        <Block title="Tiền hoa hồng">
          <Row label="Hoa hồng ước tính">{formatCurrencyD(detail.commissionAmount)}</Row>
        </Block>
      )}
    </div>
  )
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="bg-white">
    <h2 className="flex h-40 items-center bg-[#fafafa] px-16 text-12 font-bold text-body uppercase">
      {title}
    </h2>
    <dl className="mx-16 divide-y divide-line">{children}</dl>
  </section>
)

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <div className="flex min-h-44 items-center justify-between gap-16 py-8">
    <dt className="shrink-0 text-body">{label}</dt>
    <dd className="flex min-w-0 items-center gap-8 text-right">{children}</dd>
  </div>
)
