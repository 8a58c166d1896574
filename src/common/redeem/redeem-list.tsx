import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBloc } from '@/platform/state/use-bloc'
import type { RedeemCode } from './redeem-code'
import { RedeemItem } from './redeem-item'
import { redeemPayment } from './redeem-payment'

interface RedeemListProps {
  /** None while they are loaded. */
  codes: readonly RedeemCode[] | undefined
  onApply: (code: RedeemCode) => void
  onRule: (code: RedeemCode) => void
  isNew?: boolean
  /** Marks the code that is chosen for the payment: its button is idle. */
  markSelected?: boolean
}

/** Codes as tickets, one below the other, in all the height there is. */
export function RedeemList({ codes, onApply, onRule, isNew = false, markSelected = false }: RedeemListProps) {
  const selected = useBloc(redeemPayment, { select: ({ couponCode }) => couponCode })
  if (!codes) return <LoadingIndicator height={300} />
  if (codes.length === 0) return <NoCodes>Nhập mã khác hoặc &quot;săn&quot; ưu đãi cùng Zorvo</NoCodes>
  return (
    <ul className="flex h-full flex-col gap-18 overflow-y-auto overscroll-contain px-12 pt-4 pb-58">
      {codes.map((code, place) => (
        <li key={code.id ?? code.couponCode ?? place}>
          <RedeemItem
            code={code}
            isNew={isNew}
            isSelected={markSelected && selected !== undefined && code.couponCode === selected}
            onApply={() => onApply(code)}
            onRule={() => onRule(code)}
          />
        </li>
      ))}
    </ul>
  )
}

/** Says that there are none, and what can be done about it. */
export const NoCodes = ({ children }: { children?: string }) => (
  <div className="flex h-full min-h-300 flex-col items-center justify-center px-16 text-center">
    <ImageEx url="assets/cashback/bg_empty_voucher.png" className="h-120 w-full" />
    <p className="mt-24 text-16 font-medium">Chưa có mã giảm giá</p>
    {children && <p className="mt-8 text-14 text-muted">{children}</p>}
  </div>
)
