/*
 * Keeps what is typed about a card in component state, draws the inputs for it, and builds a
 * NewCard from the same values on each render. The card stays undefined until every check holds,
 * so a caller can take its presence as the sign that the form is complete.
 */
import { useState } from 'react'
import { CardDateField } from '../kit/date-field'
import { Field } from '../kit/field'
import type { NewCard } from './link-card'
import { nameOnCard } from './name-on-card'

/**
 * The fields for an international card, and the card once they are complete. `faultIn` tells what is wrong with a number.
 * Never log or save what is typed.
 */
export function useCardForm({ faultIn }: { faultIn?: (number: string) => string | undefined } = {}) {
  const [number, setNumber] = useState('')
  const [date, setDate] = useState('')
  const [code, setCode] = useState('')
  // Only the first render's name is kept, so a later change in the session doesn't overwrite what
  // was typed.
  const [holder, setHolder] = useState(nameOnCard())
  // Runs on every render, so `faultIn` gets the empty and the half-typed number, too.
  const error = faultIn?.(number)
  const [month = '', year = ''] = date.split('/')
  const isComplete = number.length === 16 && !error && date !== '' && code.length === 3 && holder !== ''
  // A date of "09/27" gives month "09" and year "2027".
  const card: NewCard | undefined = isComplete
    ? { holder, number, month, year: `20${year}`, code }
    : undefined
  const fields = (
    <>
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
    </>
  )
  return { card, fields }
}
