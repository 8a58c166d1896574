import { openTirsel } from '@/common/payment/open-tirsel'
import { HtmlView } from '@/common/ui/media/html-view'
import { Icon } from '@/common/ui/media/icon'
import { goToInternalDeepLink } from '@/grocery/base/core/grocery-channel'
import type { DetailPaymentGrelbyWallet, PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { showWalletDetail } from '../wallet/show-wallet-detail'

interface PaymentMethodProps {
  method: PaymentMethodEntity
  /** The buyer's token for the e-wallet. */
  merchantToken: string
  /** Why the grocery's wallet can't pay the order. */
  walletDetail: DetailPaymentGrelbyWallet
  onTap: () => void
  /** Offers the ways to put money into the grocery's wallet. */
  onTopUp: () => void
  /** The buyer has settled something in the e-wallet. */
  onReload: () => void
}

/** One way to pay. One that can't be chosen says why, and how to change that. */
export function PaymentMethodRow({ method, onTap, onTopUp, ...error }: PaymentMethodProps) {
  const { paymentTitle, subTitle, logo, isSelected, isDisable, errorMessage, messageTopUp } = method
  return (
    <div
      className={`relative rounded-8 bg-white p-12 ${isSelected ? 'outline-2 -outline-offset-2 outline-info' : ''}`}
    >
      <button
        type="button"
        aria-label={paymentTitle}
        aria-pressed={isSelected}
        disabled={isDisable}
        onClick={onTap}
        className="absolute inset-0"
      />
      <div className="flex items-center gap-12">
        <GroceryPicture
          url={logo}
          alt=""
          width={24}
          height={24}
          fit="contain"
          className="shrink-0 rounded-4"
        />
        <strong className={`min-w-0 grow ${isDisable ? 'text-faint' : ''}`}>{paymentTitle}</strong>
        <MethodMark isSelected={isSelected} isDisable={isDisable} />
      </div>
      <div className="pointer-events-none relative flex flex-col items-start gap-8 pr-24 pl-36 text-12 *:first:mt-4">
        {subTitle && <p className="text-muted">{subTitle}</p>}
        {errorMessage && <ErrorMessage {...error} method={method} onTopUp={onTopUp} />}
        {messageTopUp && (
          <button
            type="button"
            onClick={onTopUp}
            className="pointer-events-auto h-32 rounded-4 bg-line px-12 font-bold text-body"
          >
            {messageTopUp}
          </button>
        )}
      </div>
    </div>
  )
}

/** The end of a row that can be chosen. */
export const MethodMark = ({ isSelected, isDisable }: { isSelected: boolean; isDisable: boolean }) => (
  <Icon
    name={isSelected ? 'check' : 'chevronDown'}
    className={`${isSelected ? 'size-24' : 'mx-4 size-16 -rotate-90'} ${isDisable ? 'text-faint' : isSelected ? 'text-info' : 'text-muted'}`}
  />
)

type ErrorMessageProps = Omit<PaymentMethodProps, 'onTap'>

function ErrorMessage({ method, merchantToken, walletDetail, onTopUp, onReload }: ErrorMessageProps) {
  const { paymentType, errorMessage } = method
  const openLink = async (link: string) => {
    if (!link.includes('/tirsel')) return goToInternalDeepLink(link)
    const { code } = await openTirsel({ merchant_token: merchantToken, deep_link: link })
    if (code === 1) onReload()
  }
  const openDetail = async () => {
    if ((await showWalletDetail(walletDetail)) === 'topUp') onTopUp()
  }
  if (!grelbyWallets.includes(paymentType))
    return (
      <HtmlView
        html={errorMessage}
        onLinkTap={(link) => void openLink(link)}
        className="font-medium text-warning [&_a]:pointer-events-auto"
      />
    )
  return (
    <p className="font-medium text-warning">
      {errorMessage}
      {walletDetail.title && walletDetail.topMessageHtml && (
        <button
          type="button"
          onClick={() => void openDetail()}
          className="pointer-events-auto -my-8 py-8 pl-4 text-info"
        >
          Chi tiết
        </button>
      )}
    </p>
  )
}

const grelbyWallets = [19, 22]
