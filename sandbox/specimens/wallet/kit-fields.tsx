import { type ReactNode, useState } from 'react'
import { StatusIcon } from '@/common/ui/kit/status-icon'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { AmountEntry } from '@/wallet/base/kit/amount-entry'
import { CodeCells } from '@/wallet/base/kit/code-cells'
import { CardDateField, DayField } from '@/wallet/base/kit/date-field'
import { Field, type FieldProps, FixedField } from '@/wallet/base/kit/field'
import { PasswordField, PasswordRule } from '@/wallet/base/kit/password-field'
import { ResendCode } from '@/wallet/base/kit/resend-code'

export default {
  Field: (
    <>
      <Text title="Họ tên trên thẻ" kind="name" value="NGUYEN THI MAI" />
      <Text title="Số thẻ" kind="atmCard" value="9704361234567890" maxLength={19} />
      <Text title="Số thẻ quốc tế" kind="card" value="4111111111111111" />
      <Text title="Số điện thoại" kind="digits" placeholder="Nhập số điện thoại" />
      <Text title="Email" value="mai@" error="Email không hợp lệ" after={<StatusIcon status="warning" />} />
    </>
  ),
  'Field: say what is wrong after two seconds': (
    <Text
      title="Số CMND/CCCD"
      kind="digits"
      validate={(text) => (text.length === 12 ? undefined : 'Số CCCD có 12 chữ số')}
    />
  ),
  FixedField: (
    <>
      <FixedField title="Ngân hàng" value="Vietcombank" subValue="0123" />
      <FixedField title="Tỉnh/Thành phố" value="" placeholder="Chọn Tỉnh/Thành phố" onTap={() => {}} />
    </>
  ),
  'Dates, on wheels': <Dates />,
  AmountEntry: (
    <>
      <Amount first={150_000} note="Phí giao dịch: Miễn phí" />
      <Amount first={5000} error="Số tiền tối thiểu là 10.000đ" />
    </>
  ),
  'CodeCells: from an SMS, wrong, a PIN, a card': (
    <>
      <Code first="1234">Mã xác thực đã được gửi đến số 0901 234 567</Code>
      <Code first="123456" error="Mã xác thực không đúng" errorCode={71} />
      <Code first="1234" isHidden look="boxes" label="Mật khẩu giao dịch" />
      <Code first="1" length={3} label="Mã CVV" />
    </>
  ),
  ResendCode: <Resend />,
  'PasswordField, PasswordRule': <Password />,
}

function Text({ value: first = '', ...props }: Partial<FieldProps> & { title: string }) {
  const [value, setValue] = useState(first)
  return <Field {...props} value={value} onChange={setValue} />
}

function Dates() {
  const [month, setMonth] = useState('')
  const [day, setDay] = useState<CalendarDay>()
  return (
    <>
      <CardDateField title="Ngày phát hành" kind="issue" value={month} onChange={setMonth} />
      <DayField title="Ngày sinh" kind="birthday" day={day} onChange={setDay} />
    </>
  )
}

function Amount({ first, ...props }: { first: number; note?: string; error?: string }) {
  const [amount, setAmount] = useState(first)
  return <AmountEntry {...props} amount={amount} onChange={setAmount} />
}

interface CodeProps {
  first: string
  children?: ReactNode
  error?: string
  errorCode?: number
  isHidden?: boolean
  look?: 'boxes'
  label?: string
  length?: number
}

function Code({ first, ...props }: CodeProps) {
  const [code, setCode] = useState(first)
  return <CodeCells autoFocus={false} {...props} value={code} onChange={setCode} />
}

function Resend() {
  const [from, setFrom] = useState(() => Date.now() + 10_000)
  return <ResendCode from={from} onResend={() => setFrom(Date.now() + 60_000)} />
}

function Password() {
  const [password, setPassword] = useState('matkhau')
  return (
    <>
      <PasswordField title="Mật khẩu mới" isNew value={password} onChange={setPassword} />
      <ul className="flex flex-col gap-4 px-16">
        <PasswordRule text="Từ 8 đến 20 ký tự" isMet={password.length >= 8} />
        <PasswordRule text="Có chữ thường" isMet={/[a-z]/.test(password)} />
        <PasswordRule text="Có chữ số" isMet={undefined} />
      </ul>
    </>
  )
}
