import { useEffect, useEffectEvent, useState } from 'react'
import { session } from '@/common/session/session'
import { WideButton } from '@/common/ui/kit/buttons'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { Scroller } from '@/common/ui/scroll/scroller'
import { priceValue } from '@/grocery/base/core/price-value'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { trackWalletTopup } from '@/grocery/base/tracking/grelby-wallet-events'
import { PageBar } from '@/grocery/base/ui/page-bar'
import { isAppInstalled } from '@/platform/device/installed-apps'
import { filterPhone } from '@/platform/format/text'
import { rootNavigator } from '@/platform/navigation/navigator'
import { hideKeyboard, useBackHandler, useClose, useRoute } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { AmountFields } from './amount-fields'
import { type ConfirmedTopup, ConfirmTopupPage } from './confirm-topup-page'
import { lostTopups } from './create-topup'
import { RecipientCubit } from './recipient-cubit'
import { RecipientFields } from './recipient-fields'
import { type Continuation, TopupStatusPage } from './topup-status-page'

const leastAmount = 1000

/** Puts money into the wallet of the buyer, or of somebody else, with the e-wallet. */
export default function TopupFormPage({
  title = 'Nạp tiền trực tuyến',
  header,
  onBack,
  isWithinWallet = false,
  amountMissing = '',
  disableChangePhoneNumber = false,
}: ArgumentsOf<'GrelbyWalletTopup'>) {
  const recipient = useOwnBloc(() => new RecipientCubit())
  const { selected } = useBloc(recipient)
  const [amount, setAmount] = useState(() => priceValue(amountMissing) ?? 0)
  const [isKept, setIsKept] = useState(false)
  const close = useClose<string>()
  const route = useRoute()
  useBackHandler(() => {
    onBack?.()
    return onBack !== undefined
  })
  const start = useEffectEvent(() => {
    trackWalletTopup('og_wallet_recharge_view', {})
    void recipient.setPhone(filterPhone(session.user.state?.phone ?? ''))
  })
  useEffect(() => start(), [])

  const trackSubmit = (status: 'Pass' | 'Fail', error_code = '') => {
    const { accounts, selected } = recipient.state
    trackWalletTopup('og_wallet_recharge_submit', {
      ...{ phone: selected?.phone ?? '', recharge_amount: amount, status, error_code },
      ...(selected && { user_id: selected.userId }),
      user_num: String(accounts.length),
      ...(accounts.length > 1 && {
        user_pos: String(accounts.findLastIndex(({ userId }) => userId === selected?.userId)),
      }),
    })
  }
  useSignal(recipient.failed, (code) => trackSubmit('Fail', code))

  const topUp = useOneAtATime(async () => {
    if (!selected) return
    hideKeyboard()
    trackSubmit('Pass')
    const isInstalledQuilo = await isAppInstalled('Quilo')
    // The buyer has turned back meanwhile.
    if (!rootNavigator.isTop(route)) return
    const isForOrder = !isWithinWallet
    const request = { account: selected, amount, isAddPhoneBook: isKept, isInstalledQuilo }
    const topup = await rootNavigator.push<ConfirmedTopup>(
      <ConfirmTopupPage request={request} isForOrder={isForOrder} />,
    )
    if (!topup) return
    if (topup === 'notLinked') return close()
    const { hasArrived, ...begun } = topup
    if (hasArrived) {
      void lostTopups.show([begun.orderCode])
      return close('success')
    }
    const next = await rootNavigator.push<Continuation>(
      <TopupStatusPage {...begun} isForOrder={isForOrder} />,
    )
    if (!next) return close()
    if (next === 'order') return close('success')
    if (isKept) recipient.keep()
    setIsKept(false)
    if (next === 'next') {
      setAmount(0)
      if (!disableChangePhoneNumber) void recipient.setPhone('')
    }
  })

  return (
    <main className="flex size-full flex-col bg-white">
      <PageBar
        title={title}
        showBottomBorder
        {...(onBack && { onBack })}
        actions={[
          <button
            key="history"
            type="button"
            aria-label="Lịch sử nạp tiền"
            onClick={() => {
              trackWalletTopup('og_wallet_recharge_history', {})
              void openPage('GrelbyWalletTopupHistory')
            }}
            className="flex size-44 items-center justify-center"
          >
            <ZVResourceImage image="icon32_receipt" width={24} height={24} />
          </button>,
        ]}
      />
      <Scroller className="min-h-0 grow">
        {header}
        <div className="flex flex-col gap-16 p-16">
          <RecipientFields
            recipient={recipient}
            isLocked={disableChangePhoneNumber}
            isToBeKept={isKept}
            onKeep={setIsKept}
          />
          <AmountFields amount={amount} least={leastAmount} onChange={setAmount} />
          <p className="text-center text-12 text-body">
            Điều khoản và Chính sách Ví Grelby.{' '}
            <button type="button" onClick={() => void goToUrl(rules())} className="-m-8 p-8 text-info">
              Tìm hiểu thêm
            </button>
          </p>
        </div>
      </Scroller>
      <footer className="shrink-0 border-t border-line px-16 pt-12 pb-[calc(env(safe-area-inset-bottom)+12px)]">
        <WideButton
          style={selected && amount >= leastAmount ? 'Primary' : 'Disable'}
          label="Nạp tiền"
          onTap={topUp}
        />
      </footer>
    </main>
  )
}

const rules = () =>
  setting('addresses.walletRules', 'https://help.zorvo.example/hc/vi/articles/12052820833049')
