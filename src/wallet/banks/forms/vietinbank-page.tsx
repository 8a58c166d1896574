/*
 * Keeps the typed card as one BankCard value and hands it to `linkVietinBank`, which does the
 * rest. The holder and the identity start from what the wallet knows; the number and the date
 * start empty. The button works only once the fields pass the checks given to the frame, and
 * `isLoading` follows the requests made through the same `send`.
 */
import { useState } from 'react'
import { nameOnCard } from '../../base/card-check/name-on-card'
import { CardDateField } from '../../base/kit/date-field'
import { Field } from '../../base/kit/field'
import { useRequest } from '../../base/kit/use-request'
import { walletSession } from '../../base/session/wallet-session'
import type { BankCard } from '../link-api'
import { isIdentityNumber, knownIdentity } from './identity'
import { IdentityField } from './identity-field'
import { LinkFormFrame } from './link-form-frame'
import { linkVietinBank } from './link-vietinbank'

/** Asks for a card of VietinBank's, and links it. */
export default function VietinBankPage() {
  const { isLoading, send } = useRequest()
  // Given as a function, so that the known name and identity are read on the first render only and
  // don't overwrite what is typed later.
  const [card, setCard] = useState<BankCard>(() => ({
    number: '',
    holder: nameOnCard(),
    date: '',
    identity: knownIdentity(walletSession.state),
  }))
  // Merges into the latest state, not the card of this render, so two changes in quick succession
  // both stay.
  const change = (part: Partial<BankCard>) => setCard((last) => ({ ...last, ...part }))
  // The number must have exactly 16 characters, while holder and date need only be filled. The
  // identity is trimmed on submit, not while it is typed.
  const { number, holder, date, identity } = card
  return (
    <LinkFormFrame
      guide="vietinbank"
      isLoading={isLoading}
      isComplete={number.length === 16 && holder !== '' && date !== '' && isIdentityNumber(identity)}
      onSubmit={() => void linkVietinBank({ ...card, identity: identity.trim() }, send)}
    >
      <Field
        title="Số thẻ"
        kind="atmCard"
        maxLength={16}
        placeholder="Nhập số thẻ của bạn"
        value={number}
        onChange={(text) => change({ number: text })}
      />
      <Field
        title="Họ tên chủ thẻ"
        kind="name"
        maxLength={50}
        placeholder="Nhập họ tên chủ thẻ"
        value={holder}
        onChange={(text) => change({ holder: text })}
      />
      <div className="grid grid-cols-2 divide-x divide-line">
        <CardDateField
          title="Ngày phát hành"
          kind="issue"
          value={date}
          onChange={(text) => change({ date: text })}
        />
        <IdentityField value={identity} onChange={(text) => change({ identity: text })} />
      </div>
    </LinkFormFrame>
  )
}
