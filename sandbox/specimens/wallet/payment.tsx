import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { setFlavor } from '@/platform/settings/environment'
import { verifyLinkedCard } from '@/wallet/base/card-check/link-card'
import { showAlert } from '@/wallet/base/kit/show-alert'
import { refreshProfile } from '@/wallet/base/session/session-api'
import { updateSession } from '@/wallet/base/session/wallet-session'
import { openPage } from '@/wallet/base/wallet-pages'
import Wallet from '@/wallet/entry'
import { paymentLink, paymentParameters, sampleMerchantToken } from '../../answers/wallet/sample-order'
import { choose } from '../../choices'
import { connectPhone } from '../../connect-phone'
import { DemoShop } from '../../demo-shop/demo-shop'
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

const openWallet = (parameters: JsonObject) => {
  connectPhone()
  choose({ network: 'good', failing: '', failsOnce: false })
  rootNavigator.restart(<Wallet token="" deepLink={paymentLink} parameters={parameters} />)
}

async function checkCard(check: () => Promise<unknown>): Promise<void> {
  connectPhone()
  const end = await check()
  if (end) await showAlert({ message: JSON.stringify(end) })
}

function openTopup(): void {
  connectPhone()
  const source = { bankListID: 9070, card: 3, status: 1, bankName: 'Visa' }
  void openPage('topup_confirm', { topup: { source, amount: 200_000 } })
}

/** The demo shop sells to the wallet's user, and only where nobody pays in earnest. */
async function openShop(): Promise<void> {
  connectPhone()
  setFlavor('staging')
  updateSession({ merchantToken: sampleMerchantToken, walletToken: 'sandbox-wallet-token' })
  await refreshProfile()
  rootNavigator.restart(<DemoShop onOrder={openWallet} />)
}

export default {
  'Paying an order': (
    <div className="flex flex-wrap gap-8">
      {Object.entries(orders).map(([name, order]) => (
        <SpecimenButton key={name} onTap={() => openWallet(paymentParameters(order))}>
          {name}
        </SpecimenButton>
      ))}
    </div>
  ),
  'A saved card, checked by its code': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={openTopup}>Nạp tiền</SpecimenButton>
      <SpecimenButton onTap={() => checkCard(() => verifyLinkedCard(9001))}>Xác thực thẻ</SpecimenButton>
    </div>
  ),
  'A shop to try it from': <SpecimenButton onTap={openShop}>Cửa hàng mẫu</SpecimenButton>,
}
