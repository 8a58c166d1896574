import { useState } from 'react'
import { redeemPayment } from '@/common/redeem/redeem-payment'
import { AnimatedSize } from '@/common/ui/kit/animated-size'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { InfoButton } from '@/common/ui/kit/info-button'
import { Icon } from '@/common/ui/media/icon'
import { formatCurrencyD } from '@/platform/format/money'
import { Cubit } from '@/platform/state/cubit'
import { useBloc } from '@/platform/state/use-bloc'
import type { Checkout } from '../../frame/checkout'
import { showValueOrFreeText } from '../../orders/goods-texts'
import { feeRowsOf, showFeeSheet } from './fee-sheet'
import { canPay, choiceOf, type Payment, type PaymentState } from './payment'

interface PayBarProps {
  payment: Payment
  isAgreed: boolean
  onPay: () => void
}

const noRefusal = new Cubit<string | undefined>(undefined)

/** What the buyer pays and for what, and the button that does it. */
export function PayBar({ payment, isAgreed, onPay }: PayBarProps) {
  const state = useBloc(payment)
  const { takesCodes = true, refusal = noRefusal } = payment.checkout
  useBloc(refusal)
  // A code that was refused, or isn't worth anything known yet, would change the price afterwards.
  const code = useBloc(redeemPayment, { select: ({ id }) => (takesCodes ? id : 'Prompt') })
  const isReady = isAgreed && code !== 'Error' && code !== 'Loading' && canPay(state, payment.checkout)
  return (
    <footer className="bg-white pb-[max(14px,env(safe-area-inset-bottom))]">
      <Details state={state} checkout={payment.checkout} />
      {code === 'Error' && (
        <p role="status" className="px-16 pt-8 text-12 text-brand">
          Mã ưu đãi chưa dùng được. Bạn vui lòng đổi hoặc xoá mã để thanh toán.
        </p>
      )}
      <div className="flex items-center px-16 pt-8">
        <p className="w-2/5 text-12 text-utility-muted">
          Tổng thanh toán
          <b className="block text-18 text-brand">{formatCurrencyD(payment.amount)}</b>
        </p>
        <button
          type="button"
          aria-label="Thanh toán"
          disabled={!isReady}
          aria-busy={state.isLocked}
          onClick={onPay}
          className="flex h-48 w-3/5 items-center justify-center rounded-4 bg-brand font-bold text-14 text-white disabled:bg-surface disabled:text-faint"
        >
          {state.isLocked ? <CircularLoading size={24} /> : 'Thanh toán'}
        </button>
      </div>
    </footer>
  )
}

function Details({ state, checkout }: { state: PaymentState; checkout: Checkout }) {
  const [isExpanded, setIsExpanded] = useState(false)
  const { quote } = state
  const { voucherValue = 0, spFeeTxt } = quote ?? {}
  return (
    <AnimatedSize>
      <button
        type="button"
        aria-expanded={isExpanded}
        onClick={() => setIsExpanded(!isExpanded)}
        className="flex h-40 w-full items-center justify-center gap-8 text-12 text-utility-muted"
      >
        <Icon name="chevronDown" className={`size-16 ${isExpanded ? '' : 'rotate-180'}`} />
        {isExpanded ? 'Thu gọn' : 'Chi tiết thanh toán'}
      </button>
      {isExpanded && (
        <div className="max-h-[40vh] overflow-y-auto overscroll-contain border-line border-b pb-8 text-14">
          {checkout.lines(choiceOf(state)).map(({ type, title, details }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: sections have no ids, and some no title
            <section key={place}>
              {type === 'HasTitle' && <h3 className="bg-surface px-16 py-8 text-12 text-muted">{title}</h3>}
              {[...details].map(([name, value]) => (
                <Row key={name} name={name} value={showValueOrFreeText(value, spFeeTxt)} />
              ))}
            </section>
          ))}
          {voucherValue > 0 && <Row name="Mã giảm giá" value={`-${formatCurrencyD(voucherValue)}`} />}
          <FeeRow state={state} checkout={checkout} />
        </div>
      )}
    </AnimatedSize>
  )
}

const Row = ({ name, value }: { name: string; value: string }) => (
  <p className="flex justify-between gap-16 px-16 py-8 text-utility-ink">
    <span>{name}</span>
    <b className="text-right">{value}</b>
  </p>
)

/** The fee, and what it consists of. */
function FeeRow({ state: { quote, newPrices }, checkout }: { state: PaymentState; checkout: Checkout }) {
  const fee = newPrices?.totalMarkup ?? quote?.totalMarkup
  const text = fee === undefined ? '...' : showValueOrFreeText(formatCurrencyD(fee), quote?.spFeeTxt)
  const rows = quote && feeRowsOf(quote, checkout, newPrices)
  const { feeName = text === 'Miễn phí' || !rows ? 'Phí giao dịch' : 'Phí dịch vụ' } = checkout
  if (!quote || !rows) return <Row name={feeName} value={text} />
  return (
    <div className="flex items-center justify-between gap-16 px-16 text-utility-ink">
      <span className="flex items-center gap-4">
        {feeName}
        <InfoButton label="Chi tiết phí dịch vụ" onTap={() => void showFeeSheet(rows, quote)} />
      </span>
      <b>{text}</b>
    </div>
  )
}
