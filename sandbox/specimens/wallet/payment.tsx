import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import Wallet from '@/wallet/entry'
import { paymentParameters } from '../../answers/wallet/sample-order'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { SpecimenButton } from '../../specimen-button'

const card = { CardInfo: { CardName: 'Visa ', CardNumber: '411111******1111' } }
const web = (path: string) => `https://bank.example/${path}?next=https%3A%2F%2Fshop.example%2Fsuccess`

const orders: Readonly<Record<string, JsonObject>> = {
  'Mã SMS': { ConfirmationType: 1 },
  'Mật khẩu': { ConfirmationType: 2 },
  'Thẻ, có CVV': { ConfirmationType: 6, PaymentMethodTitle: 'Thẻ quốc tế', ...card },
  'Thẻ, không CVV': { ConfirmationType: 7, PaymentMethodTitle: 'Thẻ quốc tế' },
  'Trang ngân hàng': { ConfirmationType: 8, RedirectUrl: web('pay') },
  'Mã của đối tác': { ConfirmationType: 10, PartnerPhoneNumber: '0900000001' },
  'Ứng dụng ngân hàng': {
    ConfirmationType: 12,
    BankID: 4,
    BankName: 'Techcombank',
    RedirectUrl: 'tcb://pay',
  },
  'Google Pay': { ConfirmationType: 13 },
  'Mật khẩu sáu số': { ConfirmationType: 22 },
  'Soft OTP': { ConfirmationType: 23 },
  'Soft OTP lần đầu': { ConfirmationType: 23, ProfileBuyer: { SoftOTPStatus: 0 } },
  'Qelt Pay': { ConfirmationType: 77 },
  'Chuyển khoản': { PaymentMethod: 26, ConfirmationType: 26, PaymentMethodTitle: 'Chuyển khoản' },
  'Không đọc được': { ConfirmationType: 'OTP' },
}

const pay = (order: JsonObject) => {
  connectPhone()
  choose({ network: 'good', failing: '', failsOnce: false })
  const parameters = paymentParameters(order)
  rootNavigator.restart(<Wallet token="" deepLink="" parameters={parameters} />)
}

export default {
  'Paying an order': (
    <div className="flex flex-wrap gap-8">
      {Object.entries(orders).map(([name, order]) => (
        <SpecimenButton key={name} onTap={() => pay(order)}>
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
}
