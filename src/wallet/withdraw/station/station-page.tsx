/*
 * Shows a station's balance, takes the amount and account for a withdrawal, and lists the latest
 * transactions. `fetchOverview` refreshes the shared `partner` first, then gets accounts and
 * transactions together; the balance is read from `partner`, the rest from the overview's answer.
 * The first load, a resume and the refresh and retry buttons all go through `load`. An amount
 * without a fault and an account lead to the confirm page, which receives both along with the
 * expected day.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { TextField } from '@/common/ui/input/text-field'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { InfoButton } from '@/common/ui/kit/info-button'
import { DateTime } from '@/platform/format/date-time'
import { formatCurrencyD, groupDigits } from '@/platform/format/money'
import { hideKeyboard, useLifecycle } from '@/platform/navigation/use-route'
import { ok, type Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { WalletFailure } from '../../base/client/open-answer'
import { AwaitedPage } from '../../base/kit/awaited-page'
import { MainButton } from '../../base/kit/main-button'
import { PageFrame } from '../../base/kit/page-frame'
import { Picture } from '../../base/kit/picture'
import { showWalletSheet } from '../../base/kit/show-wallet-sheet'
import { tellIfSessionOver } from '../../base/kit/tell-failure'
import { hiddenNumber } from '../../base/linked-banks/bank-texts'
import { openPage, type Pages } from '../../base/wallet-pages'
import type { Account } from '../withdrawal'
import { AccountRow, ChoiceRow } from './account-row'
import { fetchStationAccounts } from './accounts-api'
import { faultInRequest } from './amount-fault'
import { EmptyHistory } from './history/empty-history'
import type { Entry } from './history/entry'
import { EntryRow } from './history/entry-row'
import { fetchEntries } from './history/fetch-entries'
import { partner, refreshPartner } from './partner'
import { StationColors, stationColors } from './station-colors'

/** The wallet of who runs a pickup station: what is in it, its last transactions, and the way to the bank. */
export default function StationPage({ types = [] }: Pages['station_withdraw']['arguments']) {
  const overview = useOwnBloc(() => new Fetched(fetchOverview))
  const { isLoading, answer } = useBloc(overview)
  const { balance: exactBalance = 0, requested = 0, expected } = useBloc(partner)
  const [amount, setAmount] = useState<number>()
  const [chosen, setChosen] = useState<Account>()
  // Until an answer is good, `nothing` stands in, so the lines below need no checks of their own.
  const { accounts, entries } = answer?.ok ? answer.value : nothing
  // A choice wins over the account that was used last. Without accounts this is undefined, which
  // disables the main button and shows the row for adding one.
  const account = accounts.length > 0 ? (chosen ?? lastUsed({ accounts, entries })) : undefined

  const load = async () => {
    // The transactions on show are passed along, so a reload that gets the accounts but not the
    // history keeps the old rows.
    const found = await overview.load(() => fetchOverview(entries))
    // From now on it is the buyer's to choose another one, whatever has come by then.
    if (found) setChosen((before) => before ?? lastUsed(found))
  }

  // The effect event sees the latest `load`, which lets the effect run once on mounting with an
  // empty dependency list.
  const begin = useEffectEvent(() => void load())
  useEffect(() => begin(), [])
  useLifecycle({ onResume: () => void load() })

  // Whole đồng are shown, checked and filled in alike: 1500000.75 counts as 1500000 everywhere on
  // this page.
  const balance = Math.trunc(exactBalance)
  // An empty field isn't a fault, though it still disables the main button. A typed 0 is an amount
  // and does get checked.
  const fault = amount === undefined ? undefined : faultInRequest(amount, balance)
  const expectedDay = DateTime.parse(expected)?.format('dd/MM/yyyy') ?? ''

  const chooseAccount = useOneAtATime(async () => {
    // The spread leaves `chosen` out altogether when there is no account, instead of passing
    // undefined.
    const next = await openPage('station_accounts', { accounts, ...(account && { chosen: account }) })
    // Closing the accounts page without a choice keeps the one made before.
    if (next) setChosen(next)
  })
  const addAccount = useOneAtATime(() => openPage('station_choose_bank'))
  const confirm = useOneAtATime(async () => {
    // The main button is disabled in these cases too; here the check also narrows the types for
    // the request below.
    if (!account || amount === undefined) return
    await openPage('station_confirm', { request: { account, amount, expected: expectedDay } })
    // Runs once the confirm page has closed, however that went, so a later request starts from an
    // empty field.
    setAmount(undefined)
  })

  // Covers both the first wait and a failed load. Past this point the accounts are there, but
  // `entries` may still be undefined and gets its own retry button below.
  if (!answer?.ok)
    return (
      <StationColors>
        <AwaitedPage title={title} isLoading={isLoading} onRetry={() => void load()} />
      </StationColors>
    )
  return (
    <StationColors>
      <PageFrame
        title={title}
        bar="blue"
        band="linear-gradient(var(--color-wallet) 30%, var(--color-surface))"
        footer={
          <MainButton
            label="Yêu cầu rút tiền"
            isDisabled={!account || amount === undefined || fault !== undefined}
            onTap={confirm}
          />
        }
      >
        <section className="mx-16 rounded-8 bg-white p-16 text-14 shadow-[0_2px_8px_rgb(0_0_0/12%)]">
          <dl className="grid grid-cols-2 gap-8 text-center">
            <Amount label="Có thể yêu cầu rút" amount={balance} className="text-success" />
            <Amount label="Đã yêu cầu rút *" amount={Math.trunc(requested)}>
              <RefreshButton isLoading={isLoading} onTap={() => void load()} />
            </Amount>
          </dl>
          <p className="mt-12 text-12">
            * Dự kiến nhận tiền chậm nhất ngày <b>{expectedDay}</b>
          </p>
          <div className="mt-16 flex items-center gap-8">
            <b>Số tiền muốn rút</b>
            <InfoButton label="Chú thích" onTap={() => void showAmountNotes()} />
            <button
              type="button"
              onClick={() => {
                // Sets the same state as typing does, so the full balance is checked by
                // `faultInRequest` as well.
                setAmount(balance)
                hideKeyboard()
              }}
              className="-my-12 ml-auto py-12 font-medium text-info"
            >
              Rút tối đa
            </button>
          </div>
          <TextField
            label="Số tiền muốn rút"
            labelClassName="sr-only"
            // What is wrong has a sign in its text.
            className="mt-8 [&_[role=alert]>svg]:hidden [&_input]:font-bold [&_input]:text-24"
            inputMode="numeric"
            placeholder="0đ"
            value={amount === undefined ? '' : groupDigits(String(amount))}
            format={(text) => groupDigits(digitsOf(text))}
            onChange={(text) => setAmount(text ? Number(digitsOf(text)) : undefined)}
            error={fault}
            isClearable
          />
        </section>

        <section className="mx-16 mt-16 text-14">
          <h2 className="mb-8 font-bold">Chọn tài khoản rút tiền</h2>
          {account ? (
            <AccountRow account={account} onTap={chooseAccount} />
          ) : (
            <ChoiceRow
              onTap={addAccount}
              logo={<Picture url="assets/images/no_linked_account.png" width={32} height={32} />}
              title="Bạn chưa có tài khoản nhận tiền"
              text="Thêm thông tin tài khoản nhận tiền"
            />
          )}
        </section>

        <section className="mx-16 mt-16 mb-16 overflow-hidden rounded-8 bg-white text-14">
          <header className="flex h-48 items-center justify-between px-16">
            <h2 className="font-bold">Lịch sử giao dịch</h2>
            <button
              type="button"
              onClick={() => void openPage('station_history', { types })}
              className="h-44 font-medium text-info"
            >
              Xem tất cả
            </button>
          </header>
          {entries === undefined ? (
            <div className="py-24 text-center text-muted">
              Không tải được lịch sử giao dịch.
              <button
                type="button"
                onClick={() => void load()}
                className="mx-auto block h-44 px-16 font-medium text-wallet"
              >
                Thử lại
              </button>
            </div>
          ) : entries.length === 0 ? (
            <EmptyHistory />
          ) : (
            <ul className="divide-y divide-line">
              {entries.slice(0, 10).map((entry, place) => (
                <li key={entry.id ?? `at ${place}`}>
                  <EntryRow entry={entry} types={types} />
                </li>
              ))}
            </ul>
          )}
        </section>
      </PageFrame>
    </StationColors>
  )
}

const title = 'Rút tiền'

/**
 * Used for the shown text as well as the number, so the two agree. "0012.500" becomes "0012500"
 * and then "12500", while "000" keeps its last zero because the lookahead wants a digit after
 * those removed. Leading zeros go before the cut to 12 digits, or they would use up places. Twelve
 * digits also stay well within what a number holds exactly.
 */
const digitsOf = (text: string): string =>
  text
    .replace(/\D/g, '')
    .replace(/^0+(?=\d)/, '')
    .slice(0, 12)

/**
 * What one load brings. An empty `entries` shows the empty history, whereas an undefined one shows
 * that loading failed, so the two must not be merged.
 */
interface Overview {
  /** The newest first. */
  accounts: readonly Account[]
  /** The last transactions; absent when they couldn't be had. */
  entries: readonly Entry[] | undefined
}

/**
 * With `entries` undefined here, a first load has no known transactions to fall back on.
 */
const nothing: Overview = { accounts: [], entries: undefined }

/**
 * Everything else is asked for by the number of the account, which comes first. `known` are the transactions that stay
 * where they can't be had anew.
 */
async function fetchOverview(known?: readonly Entry[]): Promise<Result<Overview, WalletFailure>> {
  // Besides its result, this fills `partner`, from which `byPartner` takes the account number for
  // the history request. It has to be finished before the requests below start.
  const account = tellIfSessionOver(await refreshPartner())
  if (!account.ok) return account
  // Both run at once, as neither needs the other. Ten entries are as many as the page lists.
  const [accounts, entries] = await Promise.all([fetchStationAccounts(), fetchEntries(1, 10)])
  // The accounts are needed for a withdrawal, so their failure fails the whole overview.
  if (!accounts.ok) return tellIfSessionOver(accounts)
  // A missing history doesn't stand in the way of withdrawing: the transactions known before are
  // used, or undefined if there are none.
  return ok({ accounts: accounts.value, entries: entries.ok ? entries.value : known })
}

/** The account that the last transaction went to, or else the newest. */
function lastUsed({ accounts, entries: [last] = [] }: Overview): Account | undefined {
  // Takes the first entry, if there is one. An empty or missing account number carries through as
  // a falsy value.
  const number = last?.bankAccountNo && hiddenNumber(last)
  // Compares the hidden forms of both numbers, so accounts whose hidden forms are the same can't
  // be told apart and the first in the list is taken. Without a number nothing matches and the
  // first account is used; an empty list gives undefined.
  return accounts.find((account) => number && hiddenNumber(account) === number) ?? accounts[0]
}

interface AmountProps {
  label: string
  amount: number
  className?: string
  children?: ReactNode
}

/**
 * One framed amount with its label; `children` go beside the label, which is where the refresh
 * button sits.
 */
const Amount = ({ label, amount, className, children }: AmountProps) => (
  <div className="min-w-0 rounded-8 border border-line px-8 py-12">
    <dt className="flex items-center justify-center gap-4 text-12">
      <span className="truncate">{label}</span>
      {children}
    </dt>
    <dd className={`mt-4 text-16 font-bold ${className}`}>{formatCurrencyD(amount)}</dd>
  </div>
)

/** Asks for both amounts anew. */
const RefreshButton = ({ isLoading, onTap }: { isLoading: boolean; onTap: () => void }) =>
  isLoading ? (
    <CircularLoading size={14} lineWidth={2} color="var(--color-wallet)" />
  ) : (
    <button type="button" aria-label="Cập nhật" onClick={onTap} className="-m-12 shrink-0 p-12 text-muted">
      <svg
        viewBox="0 0 16 16"
        className="size-14"
        fill="none"
        stroke="currentColor"
        strokeWidth="1.5"
        aria-hidden="true"
      >
        <path d="M13.5 8A5.5 5.5 0 1 1 11.6 3.8M12 1v3.2H8.8" />
      </svg>
    </button>
  )

/**
 * The limits are written out here as plain text and aren't tied to the checks in `faultInRequest`,
 * so a change to one has to be made in the other by hand.
 */
const showAmountNotes = () =>
  showWalletSheet(
    <ul className="list-disc py-16 pr-16 pl-32 text-14 leading-21">
      <li>Số tiền tối đa bạn có thể rút trong một ngày là 100.000.000đ.</li>
      <li>Số tiền tối thiểu bạn có thể rút trong một lần là 10.000đ</li>
    </ul>,
    { title: 'Chú thích', isCloseLeft: true, className: stationColors },
  )
