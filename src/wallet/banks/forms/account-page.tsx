/*
 * Shows one form for both an account number and a card number, and decides from the digits typed
 * which of the two it holds. That decision sets whether a date is asked for, which length is
 * complete and whether the date is sent. A complete form goes to linkAccount, together with the
 * request runner that drives the loading state.
 */
import { useState } from 'react'
import { Icon } from '@/common/ui/media/icon'
import { nameOnCard } from '../../base/card-check/name-on-card'
import { chooseFromList } from '../../base/kit/choose-from-list'
import { CardDateField } from '../../base/kit/date-field'
import { Field, FixedField } from '../../base/kit/field'
import { showAlert } from '../../base/kit/show-alert'
import { useRequest } from '../../base/kit/use-request'
import { walletSession } from '../../base/session/wallet-session'
import { banks } from '../bank-ids'
import { type BankSettings, type CardSettings, isBanned, isCardOf } from '../choice/bank-settings'
import { unsupported } from '../choice/open-link-form'
import type { Guide } from '../help/guides'
import type { BankCard } from '../link-api'
import { isIdentityNumber, knownIdentity } from './identity'
import { IdentityField } from './identity-field'
import { linkAccount } from './link-account'
import { LinkFormFrame } from './link-form-frame'
import { nations } from './nations'

/**
 * What a linking form needs to know of the chosen bank. The form for domestic cards takes the same
 * properties.
 */
export interface BankToLink {
  bank: CardSettings
  /** As the user knows it. */
  name: string
  settings: BankSettings
}

/** Asks for an account or a card of a bank that links either, and links it. */
export default function AccountPage({ bank, name, settings }: BankToLink) {
  const { isLoading, send } = useRequest()
  // The first nation is preset. With an empty list it would be undefined, and submit then sends an
  // empty id.
  const [nation, setNation] = useState(() => nations()[0])
  // Built once, on the first render: later changes in the session don't overwrite what the user
  // has typed.
  const [card, setCard] = useState<BankCard>(() => ({
    number: '',
    holder: nameOnCard(),
    date: '',
    identity: knownIdentity(walletSession.state),
  }))
  const change = (part: Partial<BankCard>) => setCard((last) => ({ ...last, ...part }))
  const { number, holder, date, identity } = card
  // Settings may lack any of these. A card then counts as 16 digits long, with a date of issue.
  const { bankId = 0, cardLength = 16, hasExpiryDate = false } = bank
  const hasCards = bankId !== banks.vietcombank
  // Needs six digits to compare, so a number of five is still taken for an account. The date field
  // appears or goes as the first six digits change.
  const isCard = hasCards && isCardOf(bank, number)
  // Bans compare seven digits, so the error can't show before the seventh is typed.
  const error = isBanned(settings, number) ? refusedCard : undefined

  const chooseNation = async () => {
    const chosen = await chooseFromList({ title: 'Quốc tịch', items: nations(), chosen: nation?.id })
    if (chosen) setNation(chosen)
  }
  const submit = () => {
    // A missing flag counts as inactive, too. The user learns of it only on submitting.
    if (bank.isActive !== true) return void showAlert({ message: unsupported })
    // A date typed while the number was a card's stays in the state after the number changes to an
    // account's, so it is emptied here.
    const typed = { ...card, date: isCard ? date : '', identity: identity.trim() }
    void linkAccount({ bankId, name }, typed, nation?.id ?? '', send)
  }
  return (
    <LinkFormFrame
      title={`Liên kết ${name}`}
      guide={guides.get(bankId)}
      isLoading={isLoading}
      isComplete={
        !error &&
        (isCard ? number.length === cardLength && date !== '' : number.length >= 4) &&
        holder !== '' &&
        isIdentityNumber(identity)
      }
      onSubmit={submit}
    >
      <Field
        title={hasCards ? 'Số thẻ/Số tài khoản' : 'Số tài khoản'}
        kind="digits"
        maxLength={19}
        value={number}
        onChange={(text) => change({ number: text })}
        error={error}
      />
      <Field
        title="Họ tên chủ thẻ"
        kind="name"
        maxLength={50}
        placeholder="Nhập họ tên chủ thẻ"
        value={holder}
        onChange={(text) => change({ holder: text })}
      />
      {isCard && (
        <CardDateField
          title={hasExpiryDate ? 'Ngày hết hạn' : 'Ngày phát hành'}
          kind={hasExpiryDate ? 'expiry' : 'issue'}
          value={date}
          onChange={(text) => change({ date: text })}
        />
      )}
      <IdentityField value={identity} onChange={(text) => change({ identity: text })} />
      <FixedField
        title="Quốc tịch"
        value={nation?.name}
        onTap={() => void chooseNation()}
        after={<Icon name="chevronDown" className="size-20 text-faint" />}
      />
    </LinkFormFrame>
  )
}

/**
 * Shared by the card forms, so that a refused card reads the same on each.
 */
export const refusedCard = 'Thẻ này chưa được hỗ trợ liên kết'

/**
 * Banks that aren't listed get undefined, and their form has no guide.
 */
const guides = new Map<number, Guide>([
  [banks.mbBank, 'mbBank'],
  [banks.bidv, 'bidv'],
  [banks.tpBank, 'tpBank'],
  [banks.techcombank, 'techcombank'],
  [banks.vietcombank, 'vietcombank'],
  [banks.vpBank, 'vpBank'],
])
