import { walletSession } from '../base/session/wallet-session'
import { openPage, type PageType, push } from '../base/wallet-pages'
import { WalletSign, type WalletSignName } from './wallet-sign'

interface HomeAction {
  label: string
  sign: WalletSignName
  page: PageType
  /** Money leaves the wallet only with the password for transactions. */
  needsPassword?: boolean
}

/** What is done with the wallet's money, below the balance. */
export const MoneyActions = () => (
  <nav aria-label="Giao dịch" className="mt-16 grid grid-cols-4 px-8">
    {moneyActions.map((action) => (
      <ActionButton key={action.page} action={action} signClass="bg-wallet text-white" />
    ))}
  </nav>
)

/** All the rest. */
export const ServiceActions = () => (
  <nav aria-label="Dịch vụ" className="mt-8 grid grid-cols-4 gap-y-8 px-8">
    {serviceActions.map((action) => (
      <ActionButton key={action.page} action={action} signClass="bg-wallet-tint text-wallet" />
    ))}
  </nav>
)

const moneyActions: readonly HomeAction[] = [
  { label: 'Nạp tiền', sign: 'topUp', page: 'topup' },
  { label: 'Rút tiền', sign: 'withdraw', page: 'withdraw', needsPassword: true },
  { label: 'Chuyển tiền', sign: 'transfer', page: 'transfer', needsPassword: true },
  { label: 'Liên kết ngân hàng', sign: 'bank', page: 'bank_linking' },
]

const serviceActions: readonly HomeAction[] = [
  { label: 'Lịch sử giao dịch', sign: 'history', page: 'transactions' },
  { label: 'Trả sau', sign: 'payLater', page: 'grelby_paylater_register' },
  { label: 'Hóa đơn', sign: 'bill', page: 'billing_payment_input' },
  { label: 'Khuyến mãi', sign: 'promotion', page: 'promotions' },
  { label: 'Liên kết Agribank', sign: 'bank', page: 'agribank_link' },
  { label: 'Xóa liên kết Vietcombank', sign: 'unlink', page: 'vietcombank_remove_help' },
]

interface ActionButtonProps {
  action: HomeAction
  signClass: string
}

const ActionButton = ({ action, signClass }: ActionButtonProps) => (
  <button
    type="button"
    className="flex flex-col items-center gap-8 rounded-8 px-4 py-8 text-center text-12 active:bg-surface"
    onClick={() => void open(action)}
  >
    <span className={`flex size-44 items-center justify-center rounded-16 ${signClass}`}>
      <WalletSign name={action.sign} />
    </span>
    {action.label}
  </button>
)

async function open({ page, needsPassword }: HomeAction): Promise<void> {
  const lacksPassword = needsPassword && walletSession.state.account?.moreInfo?.isActivePwd2 === false
  if (lacksPassword && !(await openPage('create_transaction_password'))) return
  await push({ page, args: {} })
}
