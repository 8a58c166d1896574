import { useEffect, useEffectEvent, useState } from 'react'
import { buyerPreferences } from '@/common/session/buyer'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { formatCurrencyD } from '@/platform/format/money'
import { useBloc } from '@/platform/state/use-bloc'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { refreshProfile } from '../base/session/session-api'
import { balanceOf } from '../base/session/wallet-profile'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { WalletSign } from './wallet-sign'

/** What the buyer can spend. They may hide it, and it stays hidden the next time. */
export function BalanceCard() {
  const profile = useBloc(walletSession, { select: (session) => session.profile })
  const [isHidden, setIsHidden] = useState(() => buyerPreferences.flag(hiddenKey))
  const balance = balanceOf(profile)
  const cashback = profile?.profile?.walletAccount?.cashbackWallet?.availableBalance

  const [hasFailed, setHasFailed] = useState(false)
  const load = async () => {
    setHasFailed(false)
    const answer = tellIfSessionOver(await refreshProfile())
    setHasFailed(!answer.ok || balanceOf(answer.value) === undefined)
  }
  const isKnown = balance !== undefined
  const loadFirst = useEffectEvent(() => void load())
  useEffect(() => {
    if (!isKnown) loadFirst()
  }, [isKnown])

  const toggle = () => {
    buyerPreferences.set(hiddenKey, !isHidden)
    setIsHidden(!isHidden)
  }
  return (
    <section aria-label="Số dư ví" className="rounded-12 bg-white p-16 shadow-[0_4px_16px_#0000001f]">
      <div className="flex items-center justify-between text-13 text-muted">
        Số dư ví
        <button
          type="button"
          aria-label={isHidden ? 'Hiện số dư' : 'Ẩn số dư'}
          className="-m-12 p-12 text-wallet"
          onClick={toggle}
        >
          <WalletSign name={isHidden ? 'eyeClosed' : 'eye'} className="size-20" />
        </button>
      </div>
      {!isKnown ? (
        <div className="mt-4 flex h-32 items-center gap-8 text-14">
          {hasFailed ? (
            <>
              Chưa xem được số dư.
              <button
                type="button"
                className="-my-12 py-12 font-medium text-wallet"
                onClick={() => void load()}
              >
                Thử lại
              </button>
            </>
          ) : (
            <ShimmerContainer className="h-20 w-120 rounded-4" />
          )}
        </div>
      ) : (
        <p className="mt-4 h-32 text-24 font-bold">{isHidden ? '••••••' : formatCurrencyD(balance)}</p>
      )}
      <div className="mt-8 flex items-center justify-between border-line border-t pt-12 text-13">
        <span className="text-muted">
          {cashback !== undefined && !isHidden && `Gồm ${formatCurrencyD(cashback)} hoàn tiền`}
        </span>
        <button
          type="button"
          className="-my-12 flex items-center gap-2 py-12 font-medium text-wallet"
          onClick={() => void openPage('wallet_info')}
        >
          Thông tin ví
          <WalletSign name="next" className="size-16" />
        </button>
      </div>
    </section>
  )
}

const hiddenKey = 'isHidentAmount'
