/*
 * Lists accounts as radio buttons, below a line about free withdrawals when some are left. The
 * parent owns the choice: the account whose `bankListID` equals that of `chosen` is checked, and a
 * tap only reports the account through `onChoose`. The phone is taken from the wallet session,
 * because `hiddenNumber` needs it along with the account to write the number.
 */
import { useId } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { BankLogo } from '../base/linked-banks/bank-logo'
import { hiddenNumber } from '../base/linked-banks/bank-texts'
import { walletSession } from '../base/session/wallet-session'
import type { Account } from './withdrawal'

interface AccountListProps {
  accounts: readonly Account[]
  /**
   * Compared by `bankListID`, not by identity, so a freshly fetched object for the same account
   * stays checked.
   */
  chosen: Account | undefined
  onChoose: (account: Account) => void
  /**
   * Called by the button in the header; what adding an account involves is left to the parent.
   */
  onAdd: () => void
  /** How many withdrawals more cost nothing. */
  freeCount?: number | undefined
}

/** The accounts that money can be withdrawn to, and the way to another one. */
export function AccountList({ accounts, chosen, onChoose, onAdd, freeCount = 0 }: AccountListProps) {
  // A name of its own for the radio group, so that a second list in the same document wouldn't
  // share its selection.
  const group = useId()
  const phone = useBloc(walletSession, { select: (session) => session.phone })
  return (
    <section aria-label="Tài khoản/thẻ" className="px-16 pb-16">
      <header className="flex items-center justify-between">
        <h2 className="text-16 font-bold">Tài khoản/thẻ</h2>
        <button type="button" onClick={onAdd} className="-mr-8 h-44 px-8 text-14 font-medium text-wallet">
          Thêm tài khoản
        </button>
      </header>
      {freeCount > 0 && (
        <p className="pb-8 text-12 text-muted">
          Bạn đang có: <b>{freeCount}</b> lượt rút tiền miễn phí
        </p>
      )}
      <div className="flex flex-col gap-12">
        {accounts.map((account) => (
          <label
            key={account.bankListID}
            className="relative flex items-center gap-12 rounded-8 border border-line p-12 has-checked:border-wallet has-focus-visible:outline-2"
          >
            <BankLogo url={account.imageUrl} />
            <span className="min-w-0 grow">
              <b className="block truncate text-14">
                {account.bankName} {hiddenNumber(account, phone)}
              </b>
              {account.userMessage && (
                <span
                  className={`mt-6 inline-block rounded-4 px-6 py-2 text-12 ${account.card === 1 ? 'bg-success-tint text-success' : 'bg-surface text-muted'}`}
                >
                  {account.userMessage}
                </span>
              )}
            </span>
            <input
              type="radio"
              name={group}
              checked={account.bankListID === chosen?.bankListID}
              onChange={() => onChoose(account)}
              className="peer sr-only"
            />
            <Icon name="check" className="invisible size-24 shrink-0 text-brand peer-checked:visible" />
          </label>
        ))}
      </div>
    </section>
  )
}
