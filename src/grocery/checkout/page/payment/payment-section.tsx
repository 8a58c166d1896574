import { type ReactNode, useRef } from 'react'
import { type Status, StatusIcon } from '@/common/ui/kit/status-icon'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { openPage } from '@/grocery/base/grocery-pages'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import type { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { voucherInfoCanRedeem } from '@/grocery/base/orders/voucher-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useProvided } from '@/platform/state/provide'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { CheckoutBloc } from '../checkout-bloc'
import { choosePaymentMethod } from './choose-payment-method'
import { PopupWarning } from './popup-warning'
import { VoucherEntry } from './voucher-entry'

interface PaymentSectionProps {
  info: CheckoutInfoEntity
  isForPackages: boolean
}

/** How the order is paid, and with which voucher. */
export function PaymentSection({ info, isForPackages }: PaymentSectionProps) {
  const checkout = useProvided(CheckoutBloc)
  const isPaymentMethodRequired = useBloc(checkout, { select: (state) => state.isPaymentMethodRequired })
  const section = useRef<HTMLElement>(null)
  useSignal(checkout.moments, ({ kind }) => {
    if (kind === 'PaymentMethodMissing')
      section.current?.scrollIntoView({ block: 'center', behavior: 'smooth' })
  })
  const { paymentInfo, voucherInfo } = info
  const method = paymentInfo?.currentPaymentMethod
  const { errorMessage, infoMessage } = voucherInfo?.promotionVoucher ?? {}
  const error = errorMessage || voucherInfo?.errorMessage
  const voucher = voucherInfo && voucherInfoCanRedeem(voucherInfo)
  return (
    <section ref={section} className="relative bg-white px-16 pt-16 pb-16">
      {isPaymentMethodRequired && <PopupWarning text="Bạn cần chọn phương thức thanh toán trước." />}
      <div className="grid grid-cols-2 gap-x-16 text-12 font-medium text-muted">
        <h2>THANH TOÁN</h2>
        <h2>ƯU ĐÃI</h2>
      </div>
      <div className="relative mt-12 grid grid-cols-2 items-center gap-x-16 before:absolute before:inset-y-2 before:left-1/2 before:border-l before:border-line">
        <button
          type="button"
          data-testid="payment_method_label"
          className="min-w-0 text-left"
          onClick={() => void choosePaymentMethod(checkout, info)}
        >
          {method?.paymentTitle ? (
            <PaymentMethodMinimal method={method} />
          ) : (
            <span className="block truncate py-8 text-info">Chọn phương thức</span>
          )}
        </button>
        {isForPackages ? (
          <p className="truncate text-faint">Không áp dụng ưu đãi</p>
        ) : (
          !info.isPackage && <VoucherEntry info={info} />
        )}
      </div>
      {error && (
        <VoucherNote status="error" message={error}>
          {voucher?.voucherCode && (
            <button
              type="button"
              className="-m-8 shrink-0 p-8 text-12 text-info"
              onClick={() => void openPage('VoucherDetailPage', { voucher })}
            >
              Chi tiết
            </button>
          )}
        </VoucherNote>
      )}
      {infoMessage && <VoucherNote status="information" message={infoMessage} />}
    </section>
  )
}

const PaymentMethodMinimal = ({ method }: { method: PaymentMethodEntity }) => (
  <span className="flex h-34 items-center gap-8 rounded-4 px-8 shadow-[0_0_4px_rgb(158_158_158/40%)]">
    <GroceryPicture url={method.logo} alt="" width={24} height={24} fit="contain" className="shrink-0" />
    <span className={`min-w-0 grow truncate text-13 font-bold ${method.isDisable ? 'text-faint' : ''}`}>
      {method.paymentTitle}
    </span>
    <Icon name="check" className="size-16 text-brand" />
  </span>
)

interface VoucherNoteProps {
  status: Extract<Status, 'error' | 'information'>
  message: string
  children?: ReactNode
}

/** A bubble below the voucher. */
const VoucherNote = ({ status, message, children }: VoucherNoteProps) => {
  const color = status === 'error' ? 'bg-brand-tint' : 'bg-info-tint'
  return (
    <div className="pt-8">
      <div className={`ml-auto mr-16 h-8 w-16 [clip-path:polygon(50%_0,100%_100%,0_100%)] ${color}`} />
      <div
        role={status === 'error' ? 'alert' : 'status'}
        className={`flex items-center gap-12 rounded-8 p-12 ${color}`}
      >
        <StatusIcon status={status} />
        <HtmlView html={message} className="min-w-0 grow text-12 text-body" />
        {children}
      </div>
    </div>
  )
}
