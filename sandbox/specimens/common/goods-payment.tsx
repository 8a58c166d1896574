/*
 * Shows the screen for choosing a payment source, and its rows on their own, for a small and a
 * large amount. The screen reads shared state, so a button first connects the fake phone and
 * stores a user, then pushes the page. The rows need neither and take their data through props.
 */
import { PaymentMethod } from '@/common/payment/payment-method'
import { LoadingPaymentCard, PaymentMethodItem } from '@/common/payment/payment-method-item'
import { PaymentSourceScreen } from '@/common/payment/payment-source-screen'
import { PaymentMethods } from '@/common/payment/payment-sources'
import { finalUser } from '@/common/session/final-user'
import { rootNavigator } from '@/platform/navigation/navigator'
import { methodsFor } from '../../answers/utilities/payment-methods'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

function open(amount: number, tirselMerchantToken?: string): void {
  connectPhone()
  // One argument fills both token fields. The third button leaves it out, so both are undefined,
  // which is its case of a screen that can't load.
  const user = { userStatus: 'Linked' as const, tirselUserToken: tirselMerchantToken, tirselMerchantToken }
  // Replaces the user but keeps the rest of the shared state. The new user stays after the page
  // closes, until another button sets its own.
  finalUser.update((state) => ({ ...state, user }))
  void rootNavigator.push(<PaymentSourceScreen amount={amount} category="topup" />)
}

const last = PaymentMethod.credit({ savedCard: { id: 'card-4242' } })
/**
 * One flag stands for both partner apps, so the rows show them both installed or both absent. Each
 * raw method is parsed before it is drawn.
 */
const rows = (amount: number, isInstalled: boolean) => (
  <div className="flex w-343 flex-col gap-8">
    {methodsFor(amount).map((method) => (
      <PaymentMethodItem
        key={method.paymentMethodId}
        method={PaymentMethods.read(method)}
        installed={{ isMomoInstalled: isInstalled, isZaloPayInstalled: isInstalled }}
        lastChoice={last}
        onTap={() => {}}
      />
    ))}
  </div>
)

export default {
  'The screen': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => open(50_000, 'merchant')}>50.000đ</SpecimenButton>
      <SpecimenButton onTap={() => open(2_000_000, 'merchant')}>2.000.000đ</SpecimenButton>
      <SpecimenButton onTap={() => open(50_000)}>Không tải được</SpecimenButton>
    </div>
  ),
  'Ways to pay, a card chosen last': rows(50_000, true),
  'Ways to pay, too little money and no partner apps': rows(2_000_000, false),
  'Ways to pay, loading': <LoadingPaymentCard />,
}
