import { useState } from 'react'
import { linkCard } from '../../base/card-check/link-card'
import { CardDateField } from '../../base/kit/date-field'
import { Field } from '../../base/kit/field'
import { banks } from '../bank-ids'
import { type BankSettings, isBanned } from '../choice/bank-settings'
import type { Guide } from '../help/guides'
import { endLink, linkedInternationally, showLinkPending } from '../link-end'
import { refusedCard } from './account-page'
import { nameOnCard } from './identity'
import { linkByQeltPay } from './link-by-qeltpay'
import { LinkFormFrame } from './link-form-frame'

interface InternationalCardPageProps {
  /** Which kind of card was chosen. */
  cardId: number
  settings: BankSettings
}

/** Asks for an international card, and links it. */
export default function InternationalCardPage({ cardId, settings }: InternationalCardPageProps) {
  const [isLoading, setIsLoading] = useState(false)
  const [number, setNumber] = useState('')
  const [date, setDate] = useState('')
  const [code, setCode] = useState('')
  const [holder, setHolder] = useState(nameOnCard())
  const error = isBanned(settings, number) ? refusedCard : undefined

  const submit = async () => {
    const [month = '', year = ''] = date.split('/')
    const isQeltPay = settings.banks?.some(
      ({ bankId, ways }) => bankId === cardId && ways?.includes('QeltPay'),
    )
    setIsLoading(true)
    const link = isQeltPay ? linkByQeltPay : linkCard
    const card = await link({ holder, number, month, year: `20${year}`, code })
    setIsLoading(false)
    if (card === 'unknown') showLinkPending()
    else if (card) await endLink(linkedInternationally(card))
  }
  return (
    <LinkFormFrame
      guide={guides.get(cardId)}
      isLoading={isLoading}
      isComplete={number.length === 16 && !error && date !== '' && code.length === 3 && holder !== ''}
      onSubmit={() => void submit()}
    >
      <Field
        title="Số thẻ"
        kind="card"
        maxLength={16}
        placeholder="Nhập số ở mặt trước thẻ"
        value={number}
        onChange={setNumber}
        error={error}
      />
      <div className="grid grid-cols-2 divide-x divide-line">
        <CardDateField title="Ngày hết hạn" kind="expiry" value={date} onChange={setDate} />
        <Field
          title="CVV"
          kind="digits"
          maxLength={3}
          placeholder="Nhập mã bảo mật"
          value={code}
          onChange={setCode}
        />
      </div>
      <Field
        title="Họ và tên"
        kind="name"
        maxLength={50}
        placeholder="Nhập họ và tên"
        value={holder}
        onChange={setHolder}
      />
    </LinkFormFrame>
  )
}

const guides = new Map<number, Guide>([
  [banks.visa, 'visa'],
  [banks.mastercard, 'mastercard'],
  [banks.jcb, 'jcb'],
])
