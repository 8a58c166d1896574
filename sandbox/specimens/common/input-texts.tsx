/*
 * Shows text and code fields in their various states, and a form whose check has already run.
 * Small wrappers own the text, so a value given by a specimen is only a starting point and typing
 * still works.
 */
import { useState } from 'react'
import { CodeField, type CodeFieldProps } from '@/common/ui/input/code-field'
import { TextField, type TextFieldProps } from '@/common/ui/input/text-field'
import { Icon } from '@/common/ui/media/icon'

export default {
  TextField: (
    <div className="flex flex-col gap-16">
      <Field label="Họ tên" placeholder="Nhập họ & tên" isClearable />
      <Field label="Số điện thoại" value="0901" error="SĐT không hợp lệ" isClearable />
      <Field placeholder="Số nhà, đường" before={<Icon name="search" className="size-16 text-muted" />} />
      <Field label="Ghi chú" rows={3} value={'Gọi trước khi giao\nGửi bảo vệ'} />
      <Field
        label="Tỉnh/Thành phố"
        placeholder="Chọn"
        readOnly
        onClick={() => {}}
        after={<Icon name="chevronDown" className="size-20 text-muted" />}
      />
      <Field label="Mã số thuế" value="0301234567" readOnly />
    </div>
  ),
  'TextField in a form, after a try': <Form />,
  CodeField: (
    <div className="flex flex-col gap-24">
      <Code />
      <Code value="1234" look="boxes" isHidden />
      <Code value="123456" isWrong />
      <Code value="123456" isDisabled />
      <Code value="12" length={8} />
    </div>
  ),
}

function Field(props: Partial<TextFieldProps>) {
  const [value, setValue] = useState(props.value ?? '')
  // Value and onChange must follow the spread. Placed before it, a value in props would win and
  // freeze the field at its starting text.
  return <TextField {...props} value={value} onChange={setValue} />
}

function Form() {
  const [name, setName] = useState('')
  // The inline ref is a new function on each render, so React runs it again and the check is
  // repeated after typing, not just on mount. React may also pass null, hence the optional call. A
  // name of spaces trims to nothing and gets the message.
  return (
    <form ref={(form) => void form?.checkValidity()} onSubmit={(event) => event.preventDefault()}>
      <TextField
        label="Tên người nhận"
        placeholder="Nhập họ & tên người nhận"
        value={name}
        onChange={setName}
        validate={(text) => (text.trim() ? undefined : 'Tên không hợp lệ')}
      />
      <button type="submit" className="mt-16 h-40 w-full rounded-4 bg-brand font-bold text-white">
        Lưu
      </button>
    </form>
  )
}

function Code(props: Partial<CodeFieldProps>) {
  const [code, setCode] = useState(props.value ?? '123')
  // Here autoFocus comes before the spread, so fields don't compete for focus by default, yet a
  // specimen can still turn it on.
  return <CodeField autoFocus={false} {...props} value={code} onChange={setCode} />
}
