import { useState } from 'react'
import { BaseInputTextFields, type BaseInputTextFieldsProps } from '@/common/ui/input/base-input-text-fields'
import { CustomTextFormField } from '@/common/ui/input/custom-text-form-field'
import { InputBox } from '@/common/ui/input/input-box'
import { PinEntryTextField } from '@/common/ui/input/pin-entry-text-field'
import { Icon } from '@/common/ui/media/icon'

const pin = <Icon name="search" className="size-16 text-muted" />

export default {
  'BaseInputTextFields: new design': (
    <>
      <Field isNewDesign textLabel="Họ tên" placeholder="Nhập họ & tên" className="" />
      <Field
        isNewDesign
        textLabel="Số điện thoại"
        value="0901"
        errorText="SĐT Không hợp lệ"
        suffixIcon={pin}
      />
      <Field isNewDesign placeholder="Số nhà, đường" prefixIcon={pin} />
      <Field isNewDesign textLabel="Ghi chú" maxLines={3} value={'Gọi trước khi giao\nGửi bảo vệ'} />
    </>
  ),
  'BaseInputTextFields: old design': (
    <>
      <Field textLabel="Họ tên" className="" />
      <Field textLabel="Số điện thoại" value="0901" errorText="SĐT Không hợp lệ" />
      <Field textLabel="Mật khẩu" value="bí mật" type="password" />
    </>
  ),
  'CustomTextFormField: wrong texts after a try': <Form />,
  InputBox: <InputBox label="Email nhận hoá đơn" initialValue="lan@zorvo.example" onChanged={() => {}} />,
  'PinEntryTextField: half typed, and disabled': (
    <div className="flex flex-col gap-24">
      <Code />
      <PinEntryTextField
        value="123456"
        onChange={() => {}}
        onSubmit={() => {}}
        senderPhoneNumber=""
        isDisable
      />
    </div>
  ),
}

function Field(props: Partial<BaseInputTextFieldsProps>) {
  const [value, setValue] = useState(props.value ?? '')
  return <BaseInputTextFields {...props} value={value} onChange={setValue} />
}

function Form() {
  const [name, setName] = useState('')
  return (
    <form ref={(form) => void form?.checkValidity()} onSubmit={(event) => event.preventDefault()}>
      <CustomTextFormField
        className=""
        textLabel="Tên người nhận"
        placeholder="Nhập họ & tên người nhận"
        value={name}
        onChange={setName}
        validator={(text) => (text.trim() ? undefined : 'Tên không hợp lệ')}
      />
      <button type="submit" className="mt-16 h-40 w-full rounded-4 bg-brand font-bold text-white">
        Lưu
      </button>
    </form>
  )
}

function Code() {
  const [code, setCode] = useState('123')
  return <PinEntryTextField value={code} onChange={setCode} onSubmit={() => {}} senderPhoneNumber="ZORVO" />
}
