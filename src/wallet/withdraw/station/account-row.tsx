/*
 * Draws a tappable box with a logo, two lines and an icon, and a variant of it that is filled from
 * an account. ChoiceRow shows just what it is given, while AccountRow works out the contents and
 * reads the partner from shared state.
 */
import type { ReactNode } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { BankLogo } from '../../base/linked-banks/bank-logo'
import { hiddenNumber } from '../../base/linked-banks/bank-texts'
import type { Account } from '../withdrawal'
import { partner } from './partner'

/**
 * The choice changes the border, the icon and aria-pressed together, so what is seen agrees with
 * what a screen reader tells.
 */
interface RowProps {
  onTap: () => void
  logo: ReactNode
  title: ReactNode
  text: ReactNode
  /** Marks it as the chosen one; the others lead on. */
  isChosen?: boolean
}

/** A box that leads to a choice, or is one. */
export const ChoiceRow = ({ onTap, logo, title, text, isChosen = false }: RowProps) => (
  <button
    type="button"
    aria-pressed={isChosen}
    onClick={onTap}
    className={`flex w-full items-center gap-12 rounded-8 border bg-white p-12 text-left text-14 active:bg-surface ${isChosen ? 'border-wallet' : 'border-line'}`}
  >
    {logo}
    <span className="min-w-0 grow">
      <b className="block truncate">{title}</b>
      <span className="mt-4 block text-12 text-muted">{text}</span>
    </span>
    <Icon
      name={isChosen ? 'check' : 'chevronDown'}
      className={isChosen ? 'size-24 text-wallet' : 'size-16 -rotate-90 text-muted'}
    />
  </button>
)

/**
 * Takes over just these two props, so a caller can't replace the logo or the texts that come from
 * the account.
 */
interface AccountRowProps extends Pick<RowProps, 'onTap' | 'isChosen'> {
  account: Account
}

/** An account that a station's money can go to. */
export function AccountRow({ account, ...row }: AccountRowProps) {
  // hiddenNumber needs the phone besides the account. A missing account name becomes empty text,
  // not the word "undefined".
  const { phone } = useBloc(partner)
  return (
    <ChoiceRow
      {...row}
      logo={<BankLogo url={account.imageUrl} />}
      title={account.bankName}
      text={`${account.bankAccountName ?? ''} ${hiddenNumber(account, phone)}`}
    />
  )
}
