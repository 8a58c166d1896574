/*
 * Draws the linked banks as one group of radio buttons, followed by a button that opens the page
 * for linking another. The choice itself is held by the parent: a tap hands the bank to
 * `onChoose`, and the mark moves once the parent passes a new `chosen`.
 */
import { useId } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { useBloc } from '@/platform/state/use-bloc'
import { walletSession } from '../session/wallet-session'
import { openPage } from '../wallet-pages'
import { BankLogo } from './bank-logo'
import { hiddenNumber, kindOfLink } from './bank-texts'
import type { LinkedBank } from './linked-banks'

interface BankChoiceProps {
  /** "Nguồn tiền" */
  title: string
  /**
   * `bankListID` is both the key of a row and what `chosen` is compared with, so it has to differ
   * from bank to bank.
   */
  banks: readonly LinkedBank[]
  /** The `bankListID` of the one that is chosen. */
  chosen: number | undefined
  /**
   * Gets the whole bank, while `chosen` is only its id.
   */
  onChoose: (bank: LinkedBank) => void
}

/** The linked accounts and cards, one of which pays, and the way to link another. */
export function BankChoice({ title, banks, chosen, onChoose }: BankChoiceProps) {
  // The radio buttons share this name, which makes them exclude each other. It is unique to each
  // `BankChoice`, so two lists on a page don't clear each other's choice.
  const group = useId()
  // Floating the legend takes it out of the special place that browsers give it in a fieldset's
  // border; `clear-both` then keeps the rows beneath it.
  return (
    <fieldset className="px-16 *:clear-both">
      <legend className="float-left my-8 w-full text-16 font-bold">{title}</legend>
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
        onClick={() => void openPage('bank_linking')}
        className="flex h-56 w-full items-center text-left text-14 font-medium text-wallet"
      >
        <span className="grow">Thêm tài khoản liên kết</span>
        <Icon name="chevronDown" className="size-20 -rotate-90" />
      </button>
    </fieldset>
  )
}

interface BankOptionProps {
  bank: LinkedBank
  group: string
  /**
   * False for every row while `chosen` is undefined.
   */
  isChosen: boolean
  onChoose: () => void
}

/**
 * The label encloses the radio button, so a tap anywhere on the row chooses it, and the row shows
 * the outline when the button has keyboard focus.
 */
function BankOption({ bank, group, isChosen, onChoose }: BankOptionProps) {
  // `hiddenNumber` needs the phone besides the bank.
  const phone = useBloc(walletSession, { select: (session) => session.phone })
  return (
    <label className="flex min-h-64 items-center gap-12 border-line border-b py-10 has-focus-visible:outline-2">
      <BankLogo url={bank.imageUrl} name={bank.bankName} />
      <span className="min-w-0 grow">
        <span className="block text-12 text-muted">{kindOfLink(bank)}</span>
        <span className="mt-3 block truncate text-14 font-medium">{hiddenNumber(bank, phone)}</span>
      </span>
      <input
        type="radio"
        name={group}
        checked={isChosen}
        onChange={onChoose}
        className="size-20 shrink-0 accent-wallet"
      />
    </label>
  )
}
