/*
 * Shows the top-up form once an offer of sources and limits has been fetched, and hands the chosen
 * source and amount to the confirmation page. The offer is loaded on mounting and again on each
 * resume, while the balance is read from the shared session. Without a good answer, a waiting page
 * with a retry stands in for the form. Amount and choice are the page's own state, so a reload of
 * the offer leaves them alone.
 */
import { useEffect, useState } from 'react'
import { formatCurrencyD } from '@/platform/format/money'
import { useLifecycle } from '@/platform/navigation/use-route'
import { ok, type Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { WalletFailure } from '../base/client/open-answer'
import { AmountEntry } from '../base/kit/amount-entry'
import { AwaitedPage } from '../base/kit/awaited-page'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { fetchLimits, type LimitRow } from '../base/limits/limits'
import { RaiseLimits } from '../base/limits/raise-limits'
import { BankChoice } from '../base/linked-banks/bank-choice'
import { fetchLinkedBanks, type LinkedBank } from '../base/linked-banks/linked-banks'
import { walletSession } from '../base/session/wallet-session'
import { openPage } from '../base/wallet-pages'
import { faultInAmount } from './amount-rules'
import { unlinkedCards } from './top-up-api'

interface Offer {
  sources: readonly LinkedBank[]
  limits: LimitRow & { kycLevel?: number | undefined }
}

/** Asks how much money comes into the wallet, and from where. */
export default function TopupPage() {
  const offer = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await fetchOffer())))
  const { isLoading, answer } = useBloc(offer)
  const [amount, setAmount] = useState(0)
  const [chosenId, setChosenId] = useState<number>()
  // Zero until the session has a profile with a wallet account.
  const balance = useBloc(walletSession, {
    select: ({ profile }) => profile?.profile?.walletAccount?.amount ?? 0,
  })
  useEffect(() => void offer.load(), [offer])
  // Another bank may have been linked meanwhile.
  useLifecycle({ onResume: () => void offer.load() })

  if (!answer?.ok)
    return <AwaitedPage title="Nạp tiền" isLoading={isLoading} onRetry={() => void offer.load()} />

  const { sources, limits } = answer.value
  // Keeping the id and not the bank itself lets a choice outlive a reload that brings new objects.
  // If nothing was chosen, or the chosen bank has gone from the list, the first source counts;
  // with an empty list there is no source, and the button stays disabled.
  const source = sources.find(({ bankListID }) => bankListID === chosenId) ?? sources[0]
  // Zero means that nothing has been typed, so it shows no fault; the button checks for it
  // separately.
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

/** Only the sources must be known: the service knows the limits, too. */
async function fetchOffer(): Promise<Result<Offer, WalletFailure>> {
  // Both requests go out at once, so the wait is only as long as the slower one.
  const [banks, limits] = await Promise.all([fetchLinkedBanks('topup'), fetchLimits('topup')])
  // Failed limits don't stop the page, failed banks do.
  if (!banks.ok) return banks
  // Only the last row of the limits is used. If there are no rows, spreading undefined adds
  // nothing and just the level remains; if the limits couldn't be fetched, they are an empty
  // object.
  return ok({
    sources: [...banks.value.filter(canPay), ...unlinkedCards],
    limits: limits.ok ? { ...limits.value.rows.at(-1), kycLevel: limits.value.kycLevel } : {},
  })
}

/** Debit cards can't, and credit cards only when they are of an international kind. */
const canPay = ({ card, status, bankListID }: LinkedBank) =>
  bankListID !== undefined && card !== 2 && (card !== 3 || status === 1)
