import type { WalletPaymentMethod } from '@/grocery/base/orders/wallet-payment-info'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'

/** A source of money with what the server says about it. */
export const PaymentMethodLabel = ({ method }: { method: WalletPaymentMethod }) => (
  <span className="flex min-w-0 grow items-start gap-12">
    <GroceryPicture url={method.logo} alt="" width={24} height={24} fit="contain" className="shrink-0" />
    <span className="flex min-w-0 flex-col gap-4 pt-4">
      <span className={method.isDisable ? 'text-faint' : ''}>{method.paymentTitle}</span>
      {method.subTitle && <span className="text-12 text-muted">{method.subTitle}</span>}
      {method.errorMessage && <span className="text-12 text-warning">{method.errorMessage}</span>}
    </span>
  </span>
)
