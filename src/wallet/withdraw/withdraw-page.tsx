/*
 * Lets the user choose an amount and a linked account, then hands both to the confirmation page;
 * nothing is sent to withdraw money here. The accounts, free count and limits are loaded together
 * as one offer, while the balance comes from the wallet session. The chosen account and the fault
 * in the amount are worked out anew on each render, so a reloaded offer or a changed balance takes
 * effect at once.
 */
import { useEffect, useState } from 'react'
import { useLifecycle } from '@/platform/navigation/use-route'
import { ok, type Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { WalletFailure } from '../base/client/open-answer'
import { AwaitedPage } from '../base/kit/awaited-page'
import { MainButton } from '../base/kit/main-button'
import { PageFrame } from '../base/kit/page-frame'
import { Picture } from '../base/kit/picture'
import { SecurityNote } from '../base/kit/security-note'
import { tellIfSessionOver } from '../base/kit/tell-failure'
import { useNetworkNotice } from '../base/kit/use-network-notice'
import { fetchLimits, type LimitRow } from '../base/limits/limits'
import { RaiseLimits } from '../base/limits/raise-limits'
import { walletSession } from '../base/session/wallet-session'
import { openPage, type Pages } from '../base/wallet-pages'
import { AccountList } from './account-list'
import { AmountField } from './amount/amount-field'
import { faultInAmount } from './amount/amount-rules'
import { BalanceLine } from './balance-line'
import { fetchAccounts, fetchFreeWithdrawals } from './withdraw-api'
import { type Account, inListOrder, isDirect, newestOf } from './withdrawal'

/**
 * `freeCount` is undefined when it could not be fetched, which differs from 0, where none is left.
 * `limits` may be an empty object for the same reason.
 */
interface Offer {
  accounts: readonly Account[]
  freeCount: number | undefined
  limits: LimitRow & { kycLevel?: number | undefined }
}

/** Asks how much money leaves the wallet, and to which account. */
export default function WithdrawPage(before: Pages['withdraw']['arguments']) {
  // `fetchOffer` returns failures as results, and they pass through `tellIfSessionOver` on their
  // way into the bloc.
  const offer = useOwnBloc(() => new Fetched(async () => tellIfSessionOver(await fetchOffer())))
  const { isLoading, answer } = useBloc(offer)
  // 0 stands for an empty field: it shows no fault, yet keeps the button disabled.
  const [amount, setAmount] = useState(before.amount ?? 0)
  // Holds an id rather than the account, so the choice survives a reload that brings new account
  // objects.
  const [chosenId, setChosenId] = useState(before.accountId)
  // Fractions are cut off, so 1500.7 counts as 1500 and never rounds up to more than there is.
  // Without a profile the balance is 0.
  const balance = useBloc(walletSession, {
    select: ({ profile }) => Math.trunc(profile?.profile?.walletAccount?.amount ?? 0),
  })

  useNetworkNotice()
  // `void` makes the effect return undefined; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void offer.load(), [offer])
  // Another account may have been linked meanwhile.
  useLifecycle({ onResume: () => void offer.load() })

  // Covers both the first load and a failed one. The hooks must stay above this return, since
  // their order may not change between renders.
  if (!answer?.ok)
    return <AwaitedPage title={title} isLoading={isLoading} onRetry={() => void offer.load()} />

  const { accounts, freeCount, limits } = answer.value
  const addAccount = async () => {
    // Only directly linked banks are passed on; an account of the other sort doesn't put its bank
    // in this list.
    const linked = accounts.filter(isDirect).map(({ bankID = 0 }) => bankID)
    // The new one is chosen.
    if (await openPage('withdraw_choose_bank', { linked })) setChosenId(undefined)
  }
  if (accounts.length === 0) return <NoAccount onAdd={() => void addAccount()} />

  // Falls back to the highest `bankListID`: with 9004 and 9015 and no choice made, 9015 is taken.
  // Clearing `chosenId` after linking relies on this, together with the reload on resume that
  // brings the new account.
  const account = accounts.find(({ bankListID }) => bankListID === chosenId) ?? newestOf(accounts)
  // Skipped at 0, so that an untouched field isn't marked as wrong.
  const fault = amount > 0 ? faultInAmount({ amount, balance, limits }) : undefined
  return (
    <PageFrame
      title={title}
      band="linear-gradient(white, #bad3fb)"
      footer={
        <MainButton
          label="Rút tiền"
          isDisabled={!account || amount === 0 || fault !== undefined}
          onTap={() => account && void openPage('withdraw_confirm', { withdrawal: { account, amount } })}
        />
      }
    >
      <div className="mx-16 mb-16 rounded-8 bg-white">
        <BalanceLine balance={balance} />
        <AmountField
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
        />
      </div>
      <div className="min-h-full bg-white pt-8">
        <AccountList
          accounts={accounts}
          chosen={account}
          onChoose={({ bankListID }) => setChosenId(bankListID)}
          onAdd={() => void addAccount()}
          freeCount={freeCount}
        />
        <div className="px-16">
          <SecurityNote />
        </div>
      </div>
    </PageFrame>
  )
}

const title = 'Rút tiền'

const NoAccount = ({ onAdd }: { onAdd: () => void }) => (
  <PageFrame title={title} isStill footer={<MainButton label="Thêm tài khoản" onTap={onAdd} />}>
    <div className="flex h-full flex-col items-center justify-center px-24 text-center">
      <Picture url="assets/images/no_linked_account.png" width={200} height={160} />
      <h2 className="mt-24 text-16 font-bold">Bạn chưa có tài khoản liên kết</h2>
      <p className="mt-8 text-14 leading-21 whitespace-pre-line text-muted">
        {'Vui lòng liên kết tài khoản ngân hàng để\nthực hiện chức năng rút tiền'}
      </p>
    </div>
  </PageFrame>
)

/** Only the accounts must be known: the service knows the limits, and what is free. */
async function fetchOffer(): Promise<Result<Offer, WalletFailure>> {
  // Run side by side, so the page waits for the slowest of the three and not for their sum.
  const [accounts, free, limits] = await Promise.all([
    fetchAccounts(),
    fetchFreeWithdrawals(),
    fetchLimits('withdraw'),
  ])
  // Without accounts there is nothing to choose from, so this failure becomes that of the whole
  // page.
  if (!accounts.ok) return accounts
  // Failures of the other two are dropped. The last limit row is used; if there are no rows,
  // `at(-1)` is undefined and spreading it adds nothing, leaving just the `kycLevel`.
  return ok({
    accounts: inListOrder(accounts.value),
    freeCount: free.ok ? free.value : undefined,
    limits: limits.ok ? { ...limits.value.rows.at(-1), kycLevel: limits.value.kycLevel } : {},
  })
}
