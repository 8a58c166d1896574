import { useEffect, useEffectEvent, useState } from 'react'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { formatCurrencyD } from '@/platform/format/money'
import { useLifecycle } from '@/platform/navigation/use-route'
import { ok, type Result } from '@/platform/result/result'
import { useBloc } from '@/platform/state/use-bloc'
import { isSessionOver, type WalletFailure } from '../base/client/open-answer'
import { AmountEntry } from '../base/kit/amount-entry'
import { WaitingDots } from '../base/kit/loading-marks'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { useRequest } from '../base/kit/use-request'
import { fetchLimits, type LimitRow } from '../base/limits/limits'
import { RaiseLimits } from '../base/limits/raise-limits'
import { BankChoice } from '../base/linked-banks/bank-choice'
import { fetchLinkedBanks, type LinkedBank } from '../base/linked-banks/linked-banks'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { faultInAmount } from './amount-rules'
import { unlinkedCard } from './top-up-api'

interface Loaded {
  sources: readonly LinkedBank[]
  limits: LimitRow & { kycLevel?: number | undefined }
}

/** Asks how much money comes into the wallet, and from where. */
export default function TopupPage() {
  const [loaded, setLoaded] = useState<Loaded>()
  const [amount, setAmount] = useState(0)
  const [chosenId, setChosenId] = useState<number>()
  const { isLoading, send } = useRequest()
  const balance = useBloc(walletSession, {
    select: ({ profile }) => profile?.profile?.walletAccount?.amount ?? 0,
  })

  const load = async () => {
    const answer = await send(fetchAll, { isTold: (failure) => !isSessionOver(failure) })
    if (answer?.ok) setLoaded(answer.value)
  }
  const begin = useEffectEvent(() => void load())
  useEffect(() => begin(), [])
  // Another bank may have been linked meanwhile.
  useLifecycle({ onResume: () => void load() })

  if (!loaded)
    return (
      <PageFrame title="Nạp tiền" isStill>
        {isLoading ? (
          <div className="flex h-full items-center justify-center">
            <WaitingDots />
          </div>
        ) : (
          <ErrorLoadingPage onRetry={() => void load()} />
        )}
      </PageFrame>
    )

  const { sources, limits } = loaded
  const source = sources.find(({ bankListID }) => bankListID === chosenId) ?? sources[0]
  const fault = amount > 0 ? faultInAmount({ amount, balance, limits }) : undefined
  return (
    <PageFrame
      title="Nạp tiền"
      footer={
        <MainButton
          label="Tiếp tục"
          isDisabled={!source || amount === 0 || fault !== undefined}
          onTap={() => source && void openPage('topup_confirm', { topup: { source, amount } })}
        />
      }
    >
      <AmountEntry
        title="Số tiền nạp"
        amount={amount}
        onChange={setAmount}
        error={
          fault && (
            <>
              {fault.message}
              {fault.isLimit && <RaiseLimits kycLevel={limits.kycLevel} />}
            </>
          )
        }
        note={`Số dư ví hiện tại: ${formatCurrencyD(balance)}`}
        autoFocus
      />
      <div className="border-surface border-t-8 pt-8">
        <BankChoice
          title="Nguồn tiền"
          banks={sources}
          chosen={source?.bankListID}
          onChoose={({ bankListID }) => setChosenId(bankListID)}
        />
      </div>
    </PageFrame>
  )
}

async function fetchAll(): Promise<Result<Loaded, WalletFailure>> {
  const [banks, limits] = await Promise.all([fetchLinkedBanks('topup'), fetchLimits('topup')])
  if (!banks.ok) return banks
  if (!limits.ok) return limits
  const { kycLevel, rows } = limits.value
  return ok({ sources: [...banks.value.filter(canPay), unlinkedCard], limits: { ...rows.at(-1), kycLevel } })
}

/** Debit cards can't, and credit cards only when they are of an international kind. */
const canPay = ({ card, status, bankListID }: LinkedBank) =>
  bankListID !== undefined && card !== 2 && (card !== 3 || status === 1)
