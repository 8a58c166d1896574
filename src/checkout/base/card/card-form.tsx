import { type ReactNode, useRef, useState } from 'react'
import { nameError } from '@/address/book/form/address-rules'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { TextField } from '@/common/ui/input/text-field'
import type { Field } from '@/common/ui/input/use-typing'
import { InfoButton } from '@/common/ui/kit/info-button'
import { DateTime } from '@/platform/format/date-time'
import {
  formatCode,
  formatExpiry,
  formatNumber,
  isCodeRight,
  isExpiryRight,
  isNumberRight,
  schemeOf,
  type TypedCard,
} from './card-rules'

interface CardFormProps {
  card: TypedCard
  onChange: (card: TypedCard) => void
}

/** The fields of a card. A full field passes the cursor on; a wrong one says so when it is left. */
export function CardForm({ card, onChange }: CardFormProps) {
  const fields = useRef<Partial<Record<keyof TypedCard, Field | null>>>({})
  const [left, setLeft] = useState<Partial<TypedCard>>({})

  const field = (name: keyof TypedCard, isRight: (text: string) => boolean, next?: keyof TypedCard) => ({
    value: card[name],
    onChange: (text: string) => {
      onChange({ ...card, [name]: text })
      if (next && text.length > card[name].length && isRight(text)) fields.current[next]?.focus()
    },
    ref: (element: Field | null) => {
      fields.current[name] = element
    },
    onBlur: () => setLeft({ ...left, [name]: card[name] }),
    // Browsers would offer to keep what they take for a card.
    autoComplete: 'off',
  })
  const errorOf = (name: keyof TypedCard, isRight: boolean, text: string, length = 0) => {
    const isDone = left[name] === card[name] || card[name].length === length
    return card[name] !== '' && isDone && !isRight ? text : undefined
  }

  const isInTime = (expiry: string) => isExpiryRight(expiry, DateTime.now())
  return (
    <div className="flex flex-col gap-16 text-14">
      <TextField
        {...field('name', () => false)}
        label="Tên chủ thẻ"
        placeholder="Nhập họ & tên ghi trên thẻ"
        autoCapitalize="characters"
        enterKeyHint="next"
        isClearable
        error={card.name === '' ? undefined : nameError(card.name)}
      />
      <TextField
        {...field('number', isNumberRight, 'expiry')}
        label="Số thẻ"
        placeholder="Nhập số thẻ"
        format={formatNumber}
        inputMode="numeric"
        after={<Scheme>{schemeOf(card.number)}</Scheme>}
        error={errorOf('number', isNumberRight(card.number), 'Số thẻ chưa chính xác. Vui lòng nhập lại.', 19)}
      />
      <div className="grid grid-cols-2 items-start gap-16">
        <TextField
          {...field('expiry', isInTime, 'code')}
          label="Ngày hết hạn"
          placeholder="MM/YY"
          format={formatExpiry}
          inputMode="numeric"
          error={errorOf('expiry', isInTime(card.expiry), 'Ngày hết hạn chưa chính xác.', 5)}
        />
        <TextField
          {...field('code', isCodeRight)}
          label="Nhập mã bảo mật"
          placeholder="CVV"
          format={formatCode}
          type="password"
          inputMode="numeric"
          after={<InfoButton label="Mã bảo mật là gì?" onTap={explainCode} />}
          error={errorOf('code', isCodeRight(card.code), 'Nhập mã bảo mật 3 chữ số.')}
        />
      </div>
    </div>
  )
}

const Scheme = ({ children }: { children: ReactNode }) =>
  children && <b className="shrink-0 text-12 text-info italic">{children}</b>

const explainCode = () =>
  void showBilvoDialog({
    overlay: true,
    title: 'Mã bảo mật (CVV)',
    content: 'Là 3 chữ số cuối in ở mặt sau thẻ, cạnh ô chữ ký.',
    singleButtonBuilder: { buttonText: 'Đã hiểu' },
  })
