import { useState } from 'react'
import type { BankEntity, PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { MoreToggle } from '@/grocery/base/ui/more-toggle'
import { MethodMark } from './payment-method-row'

interface PaymentMethodVnPayProps {
  method: PaymentMethodEntity
  banks: readonly BankEntity[]
  onSelectBank: (bank: BankEntity) => void
}

/** VNPay with the banks through which it pays. */
export function PaymentMethodVnPay({ method, banks, onSelectBank }: PaymentMethodVnPayProps) {
  const { paymentTitle, logo, rightIcon, errorMessage, isDisable } = method
  const [isExpanded, setIsExpanded] = useState(false)
  const isLong = banks.length > shownAtFirst
  const color = isDisable ? 'text-faint' : ''
  return (
    <section aria-label={paymentTitle} className="rounded-8 bg-white px-12">
      <div className="flex items-center gap-12 py-12">
        <GroceryPicture url={logo} alt="" width={32} height={32} fit="contain" className="shrink-0" />
        <h3 className={`line-clamp-2 min-w-0 grow font-bold ${color}`}>{paymentTitle}</h3>
        {rightIcon && (
          <GroceryPicture url={rightIcon} alt="" height={24} fit="contain" className="shrink-0" />
        )}
      </div>
      {errorMessage && <p className="pb-12 pl-44 text-12 font-medium text-warning">{errorMessage}</p>}
      <ul className="divide-y divide-line border-t border-line">
        {(isLong && !isExpanded ? banks.slice(0, shownAtFirst) : banks).map((bank) => (
          <li key={bank.bankId}>
            <button
              type="button"
              disabled={isDisable}
              aria-pressed={bank.isSelected}
              onClick={() => onSelectBank(bank)}
              className="flex w-full items-center gap-12 py-12 text-left"
            >
              <BankLogo bank={bank} className={isDisable ? 'opacity-40' : ''} />
              <span className={`min-w-0 grow truncate ${color}`}>{bank.bankCode}</span>
              <MethodMark isSelected={bank.isSelected} isDisable={isDisable} />
            </button>
          </li>
        ))}
      </ul>
      {isLong && !isDisable && (
        <MoreToggle isExpanded={isExpanded} onToggle={() => setIsExpanded(!isExpanded)} />
      )}
    </section>
  )
}

const shownAtFirst = 3

export const BankLogo = ({ bank, className = '' }: { bank: BankEntity; className?: string }) => (
  <GroceryPicture
    url={bank.logoLink}
    alt=""
    width={32}
    height={32}
    fit="contain"
    className={`shrink-0 ${className}`}
  />
)
