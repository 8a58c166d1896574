/*
 * Shows the wallet's total with its main and extra parts, a switch that hides the amounts, and a
 * button to the transaction history. The three amounts go through one component, which decides
 * between a placeholder for loading, the text and a mask. Whether they are hidden is kept in
 * shared grocery state rather than here, so the choice outlives this component.
 */
import type { ReactNode } from 'react'
import { InfoButton } from '@/common/ui/kit/info-button'
import { Icon } from '@/common/ui/media/icon'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import type { GrelbyWalletInfo } from '@/grocery/base/grelby-wallet/wallet-balance'
import { openPage } from '@/grocery/base/grocery-pages'
import { trackWalletShowBalance } from '@/grocery/base/tracking/grelby-wallet-events'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { useBloc } from '@/platform/state/use-bloc'

/** What is in the wallet, which the buyer may hide. Without `info` it is still loading. */
export function WalletBalances({ info }: { info: GrelbyWalletInfo | undefined }) {
  const isShown = useBloc(groceryShared.isShowWalletBalance)
  // isShown is still the value from this render, even after the update. If the amounts are hidden
  // it is false: the state becomes true and 'True' is tracked, which is the new state and not the
  // old one.
  const toggle = () => {
    groceryShared.isShowWalletBalance.update(!isShown)
    trackWalletShowBalance({ action: isShown ? 'False' : 'True' })
  }
  // The two parts tell loading from empty. Without info the text is undefined and shimmers; an
  // empty amount becomes '----' and counts as shown even when balances are hidden, since there is
  // nothing to conceal. An amount such as '50.000' is masked as usual.
  return (
    <section className="overflow-hidden rounded-10 border border-[#3aaa35] bg-white">
      <div className="flex items-center py-12 pr-4 pl-16">
        <div className="min-w-0 grow">
          <h2 className="flex items-center gap-4 text-12 text-body">
            <ZVResourceImage image="icon24_grelby_wallet" width={16} height={16} />
            Tổng tiền
          </h2>
          <div className="mt-4 flex h-32 items-center gap-4">
            <Amount
              text={info?.amount}
              isShown={isShown}
              hiddenLabel="grelby_wallet_hidden_amount_label"
              className="text-24"
            />
            <button
              type="button"
              aria-label={isShown ? 'Ẩn số dư' : 'Hiện số dư'}
              onClick={toggle}
              className="-my-8 flex size-40 shrink-0 items-center justify-center"
            >
              <ZVResourceImage
                image={isShown ? 'icon16_eye_open' : 'icon16_eye_close'}
                width={16}
                height={16}
              />
            </button>
          </div>
        </div>
        <button
          type="button"
          aria-label="Lịch sử giao dịch"
          onClick={() => void openPage('ogListTransactionGrelbyWallet', { tab: 0 })}
          className="flex size-48 shrink-0 items-center justify-center text-muted"
        >
          <Icon name="chevronDown" className="size-20 -rotate-90" />
        </button>
      </div>
      <dl className="grid grid-cols-2 divide-x divide-white bg-success-tint">
        <Balance label={info?.labelGrelbyWallet}>
          <Amount
            text={info && (info.mainAmount || '----')}
            isShown={isShown || info?.mainAmount === ''}
            hiddenLabel="grelby_wallet_hidden_main_amount_label"
            className="text-16"
          />
        </Balance>
        <Balance
          label={info?.labelExtraGrelbyWallet}
          onInfoTap={() =>
            void showHtmlContentBottomSheet({
              title: 'Thông tin Ví Grelby',
              content: info?.description,
              buttonText: 'Đã hiểu',
              buttonStyle: 'Secondary',
            })
          }
        >
          <Amount
            text={info && (info.extraAmount || '----')}
            isShown={isShown || info?.extraAmount === ''}
            hiddenLabel="grelby_wallet_hidden_extra_amount_label"
            className="text-16"
          />
        </Balance>
      </dl>
    </section>
  )
}

interface BalanceProps {
  label: string | undefined
  /**
   * Without it the label stands alone, as it does for the main balance.
   */
  onInfoTap?: () => void
  children: ReactNode
}

/**
 * The labels come from info, so they are undefined while it loads and default to an empty string.
 * The info button waits for the label too; otherwise it would stand alone and open a sheet whose
 * content isn't there yet.
 */
const Balance = ({ label = '', onInfoTap, children }: BalanceProps) => (
  <div className="min-w-0 px-16 py-10">
    <dt className="flex h-16 items-center gap-4 text-12 text-body">
      <span className="truncate">{label}</span>
      {label && onInfoTap && <InfoButton label="Thông tin Ví Grelby" onTap={onInfoTap} />}
    </dt>
    <dd className="mt-4 flex h-20 items-center">{children}</dd>
  </div>
)

interface AmountProps {
  /**
   * Undefined means still loading. An empty string is a finished value and doesn't bring the
   * placeholder back.
   */
  text: string | undefined
  /**
   * The caller may force this to true for a text that needs no hiding, such as '----'.
   */
  isShown: boolean
  /** What automated tests know it by while it is hidden. */
  hiddenLabel: string
  className: string
}

function Amount({ text, isShown, hiddenLabel, className }: AmountProps) {
  // Comes before the mask, so a hidden balance also shimmers until it is loaded. After that the
  // mask has six stars whatever the amount, so its length gives nothing away, and the test id is
  // present only while the mask is.
  if (text === undefined) return <Shimmer className="h-16 w-100 rounded-4" />
  return (
    <strong data-testid={isShown ? undefined : hiddenLabel} className={`truncate ${className}`}>
      {isShown ? text : '******'}
    </strong>
  )
}
