/*
 * Draws two grids of buttons from two tables, one for money and one for services. A tap on a
 * button ends in open, which either runs the action's own function or checks that the buyer is
 * ready for a page and pushes it. A new button therefore needs no more than a new row in a table.
 */
import { Domain } from '@/common/services/domain'
import { router } from '@/platform/navigation/router'
import { isReadyFor } from '../base/session/page-access'
import { type PageType, push } from '../base/wallet-pages'
import { WalletSign, type WalletSignName } from './wallet-sign'

interface HomeAction {
  /**
   * Doubles as the React key, so labels must differ within a table. Signs may repeat.
   */
  label: string
  sign: WalletSignName
  /**
   * A page type is checked for readiness and pushed with empty args, so it has to be a page that
   * can do without them. A function runs as it is, without that check.
   */
  open: PageType | (() => unknown)
}

/** What is done with the wallet's money, below the balance. */
export const MoneyActions = () => (
  <nav aria-label="Giao dịch" className="mt-16 grid grid-cols-4 px-8">
    {moneyActions.map((action) => (
      <ActionButton key={action.label} action={action} signClass="bg-wallet text-white" />
    ))}
  </nav>
)

/** All the rest. */
export const ServiceActions = () => (
  <nav aria-label="Dịch vụ" className="mt-8 grid grid-cols-4 gap-y-8 px-8">
    {serviceActions.map((action) => (
      <ActionButton key={action.label} action={action} signClass="bg-wallet-tint text-wallet" />
    ))}
  </nav>
)

const moneyActions: readonly HomeAction[] = [
  { label: 'Nạp tiền', sign: 'topUp', open: 'topup' },
  { label: 'Rút tiền', sign: 'withdraw', open: 'withdraw' },
  { label: 'Chuyển tiền', sign: 'transfer', open: 'transfer' },
  { label: 'Liên kết ngân hàng', sign: 'bank', open: 'bank_linking' },
]

/**
 * The address for 'Thẻ điện thoại' is put together inside its function, so Domain.WEB_URL() is
 * asked at each tap and not when the module loads.
 */
const serviceActions: readonly HomeAction[] = [
  { label: 'Lịch sử giao dịch', sign: 'history', open: 'transactions' },
  { label: 'Trả sau', sign: 'payLater', open: 'grelby_paylater_register' },
  { label: 'Hóa đơn', sign: 'bill', open: 'billing_payment_input' },
  { label: 'Thẻ điện thoại', sign: 'card', open: () => router.show(`${Domain.WEB_URL()}tien-ich/the-cao`) },
  { label: 'Khuyến mãi', sign: 'promotion', open: 'promotions' },
  { label: 'Liên kết Agribank', sign: 'bank', open: 'agribank_link' },
  { label: 'Xóa liên kết Vietcombank', sign: 'unlink', open: 'vietcombank_remove_help' },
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

async function open({ open: page }: HomeAction): Promise<void> {
  // The string or function in the table decides the path: 'Nạp tiền' holds 'topup', so
  // isReadyFor('topup') is awaited and the page is pushed only if it agrees, while 'Thẻ điện
  // thoại' goes straight to the router. When the check says no, nothing more happens here.
  if (typeof page === 'function') await page()
  else if (await isReadyFor(page)) await push({ page, args: {} })
}
