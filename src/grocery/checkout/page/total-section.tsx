import type { ReactNode } from 'react'
import { InfoButton } from '@/common/ui/kit/info-button'
import { SectionHeader } from '@/common/ui/kit/section-header'
import { HtmlView } from '@/common/ui/media/html-view'
import { GlimroBadge } from '@/grocery/base/glimro/glimro-badge'
import { showGlimroDetailEarn } from '@/grocery/base/glimro/show-glimro-detail-earn'
import { openPage } from '@/grocery/base/grocery-pages'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import type { TotalDetail } from '@/grocery/base/orders/total-info'
import { voucherInfoCanRedeem } from '@/grocery/base/orders/voucher-records'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'

/** What makes up the price. Some rows explain themselves. */
export function TotalSection({ info }: { info: CheckoutInfoEntity }) {
  const { totalDetail = [] } = info.totalInfo ?? {}
  if (totalDetail.length === 0) return null
  return (
    <section className="bg-white px-16 pb-16">
      <SectionHeader style="Header02" title="CHI TIẾT THANH TOÁN" />
      <ul className="flex flex-col gap-8">
        {totalDetail.map((detail, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows have no ids, and their order is the server's
          <li key={place} className="flex items-start justify-between gap-10">
            <Row detail={detail} info={info} />
          </li>
        ))}
      </ul>
    </section>
  )
}

function Row({ detail, info }: { detail: TotalDetail; info: CheckoutInfoEntity }) {
  const { label, value } = detail
  const { voucherInfo, glimroInfoEntity: glimro, grelbyWalletCashbackPopup: cashback } = info
  const redeemed = voucherInfo?.promotionVoucher.voucherApplyDetail
  const amount = value && <HtmlView html={value} className="min-w-0 text-right font-bold" />

  if (detail.isVoucher && value && voucherInfo && redeemed?.voucherForProduct.voucherProducts.length) {
    const voucher = voucherInfoCanRedeem(voucherInfo)
    const explain = () => void openPage('VoucherRedeemPage', { voucher, detail: redeemed })
    return <Explained label={label} amount={amount} onExplain={explain} />
  }
  if (detail.isGlimro && value && glimro && glimro.glimroProducts.length > 0) {
    const points = <GlimroBadge text={value} />
    return <Explained label={label} amount={points} onExplain={() => void showGlimroDetailEarn(glimro)} />
  }
  if (detail.isCashbackGrelbyWallet && label) {
    const { title, description: content, buttonText = '' } = cashback ?? {}
    const explain = () =>
      void showHtmlContentBottomSheet({ title, content, buttonText, buttonClassName: 'p-16' })
    return <Explained label={label} amount={amount} onExplain={explain} />
  }
  return (
    <>
      <HtmlView html={label} className="min-w-0" />
      {amount}
    </>
  )
}

interface ExplainedProps {
  label: string
  amount: ReactNode
  onExplain: () => void
}

const Explained = ({ label, amount, onExplain }: ExplainedProps) => (
  <>
    <span className="flex min-w-0 items-center gap-4">
      <HtmlView html={label} className="min-w-0" />
      <InfoButton label="Xem chi tiết" onTap={onExplain} />
    </span>
    {amount}
  </>
)
