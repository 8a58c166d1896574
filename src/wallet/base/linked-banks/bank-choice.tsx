import { useId } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { walletSession } from '../session/wallet-session'
import { openPage } from '../wallet-pages'
import { BankLogo } from './bank-logo'
import { hiddenNumber, kindOfLink } from './bank-texts'
import type { LinkedBank, WithdrawableBank } from './linked-banks'

interface BankChoiceProps<B extends LinkedBank> {
  /** "Nguồn tiền" */
  title: string
  banks: readonly B[]
  /** The `bankListID` of the one that is chosen. */
  chosen: number | undefined
  onChoose: (bank: B) => void
  /** Stands there when nothing is linked. */
  empty?: string
  /** Opens another way to link one; by default the page with all links. */
  onLink?: () => void
}

/** The linked accounts and cards, one of which pays or gets the money, and the way to link another. */
export function BankChoice<B extends LinkedBank | WithdrawableBank>({
  title,
  banks,
  chosen,
  onChoose,
  empty = 'Bạn chưa có tài khoản liên kết',
  onLink = () => void openPage('bank_linking'),
}: BankChoiceProps<B>) {
  const group = useId()
  return (
    <fieldset className="px-16 *:clear-both">
      <legend className="float-left my-8 w-full text-16 font-bold">{title}</legend>
      {banks.length === 0 && <p className="py-12 text-14 text-muted">{empty}</p>}
      {banks.map((bank) => (
        <BankOption
          key={bank.bankListID}
          bank={bank}
          group={group}
          isChosen={bank.bankListID === chosen}
          onChoose={() => onChoose(bank)}
        />
      ))}
      <button
        type="button"
        onClick={onLink}
        className="flex h-56 w-full items-center text-left text-14 font-medium text-wallet"
      >
        <span className="grow">Thêm tài khoản liên kết</span>
        <Icon name="chevronDown" className="size-20 -rotate-90" />
      </button>
    </fieldset>
  )
}

interface BankOptionProps {
  bank: LinkedBank | WithdrawableBank
  group: string
  isChosen: boolean
  onChoose: () => void
}

function BankOption({ bank, group, isChosen, onChoose }: BankOptionProps) {
  const phone = useBloc(walletSession, { select: (session) => session.phone })
  const isForWithdrawal = 'allowWithdraw' in bank
  const isEnabled = !isForWithdrawal || bank.allowWithdraw
  const kind = isForWithdrawal && bank.card !== 1 ? 'Tài khoản ngân hàng' : kindOfLink(bank)
  return (
    <label className="flex min-h-64 items-center gap-12 border-line border-b py-10 has-focus-visible:outline-2">
      <span className={isEnabled ? '' : 'opacity-20'}>
        <BankLogo url={bank.imageUrl} name={bank.bankName} />
      </span>
      <span className="min-w-0 grow">
        <span className={`block text-12 ${isEnabled ? 'text-muted' : 'text-faint'}`}>{kind}</span>
        <span className={`mt-3 block truncate text-14 font-medium ${isEnabled ? '' : 'text-faint'}`}>
          {hiddenNumber(bank, phone)}
        </span>
        {isForWithdrawal && bank.userMessage && (
          <span
            className={`mt-10 line-clamp-2 text-12 ${isEnabled && bank.isWorkingDay && bank.card === 1 ? 'rounded-8 bg-[#bbd3b9] px-8 py-4 font-medium text-[#1c622a]' : 'text-muted'}`}
          >
            {bank.userMessage}
          </span>
        )}
      </span>
      <input
        type="radio"
        name={group}
        checked={isChosen}
        disabled={!isEnabled}
        onChange={onChoose}
        className="size-20 shrink-0 accent-wallet"
      />
    </label>
  )
}
