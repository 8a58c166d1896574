import { type FormEventHandler, useState } from 'react'
import { expect, test, vi } from 'vitest'
import { cdp, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { BaseInputTextFields, type BaseInputTextFieldsProps } from './base-input-text-fields'
import { CustomTextFormField } from './custom-text-form-field'
import { InputBox } from './input-box'
import { PinEntryTextField } from './pin-entry-text-field'
import { SearchBar } from './search-bar'

function Field({ onChange, ...props }: Partial<BaseInputTextFieldsProps>) {
  const [value, setValue] = useState(props.value ?? '')
  const change = (text: string) => {
    setValue(text)
    onChange?.(text)
  }
  return <BaseInputTextFields isNewDesign textLabel="Họ tên" {...props} value={value} onChange={change} />
}

/** What a Vietnamese keyboard does: the word under the cursor is written anew with every key. */
async function compose(...steps: string[]) {
  const keyboard = cdp()
  for (const text of steps)
    await keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    })
}

test('a word is not touched while it is composed, and formatted when it is done', async () => {
  const onChange = vi.fn()
  const screen = await render(
    <Field format={(text) => text.toUpperCase().replace(/\d/g, '')} onChange={onChange} />,
  )
  const field = screen.getByLabelText('Họ tên')
  await field.click()
  await compose('t', 'tr', 'trâ', 'trần1')
  await expect.element(field).toHaveValue('trần1')
  expect(onChange).toHaveBeenLastCalledWith('TRẦN')
  await cdp().send('Input.insertText', { text: 'trần1' })
  await expect.element(field).toHaveValue('TRẦN')
})

test('the cursor stays where the buyer types', async () => {
  const screen = await render(<Field value="0901234" format={(text) => text.replace(/\D/g, '')} />)
  const field = screen.getByLabelText('Họ tên')
  await field.click()
  await userEvent.keyboard('{Home}{ArrowRight}{ArrowRight}{ArrowRight}{ArrowRight}')
  await userEvent.keyboard('x5-6')
  await expect.element(field).toHaveValue('090156234')
})

test('an e-mail address is formatted too, though its field has no cursor to set', async () => {
  const screen = await render(<Field type="email" format={(text) => text.replaceAll(',', '.')} />)
  const field = screen.getByLabelText('Họ tên')
  await field.click()
  await userEvent.keyboard('lan@example,com')
  await expect.element(field).toHaveValue('lan@example.com')
})

test('an icon after the text comes with it, a blank error draws nothing', async () => {
  const screen = await render(<Field errorText="  " suffixIcon={<button type="button">Xoá</button>} />)
  expect(screen.getByText('Xoá').query()).toBeNull()
  await screen.getByLabelText('Họ tên').fill('Lan')
  await expect.element(screen.getByText('Xoá')).toBeVisible()
  await expect.element(screen.getByLabelText('Họ tên')).toHaveAttribute('aria-invalid', 'false')
})

function Form({ onSubmit }: { onSubmit: FormEventHandler }) {
  const [phone, setPhone] = useState('09')
  const [city, setCity] = useState('')
  return (
    <form onSubmit={onSubmit}>
      <CustomTextFormField
        textLabel="Số điện thoại"
        value={phone}
        onChange={setPhone}
        validator={(text) => (text.length < 10 ? 'SĐT Không hợp lệ' : undefined)}
      />
      <CustomTextFormField
        textLabel="Tỉnh"
        value={city}
        readOnly
        onClick={() => setCity('Huế')}
        validator={(text) => (text ? undefined : 'Chọn Tỉnh/Thành phố')}
      />
      <button type="submit">Lưu</button>
    </form>
  )
}

test('a form with a wrong text says so and is not submitted', async () => {
  const onSubmit = vi.fn((event: { preventDefault(): void }) => event.preventDefault())
  const screen = await render(<Form onSubmit={onSubmit} />)
  expect(screen.getByText('SĐT Không hợp lệ').query()).toBeNull()
  await screen.getByText('Lưu').click()
  await expect.element(screen.getByText('SĐT Không hợp lệ')).toBeVisible()
  await expect.element(screen.getByText('Chọn Tỉnh/Thành phố')).toBeVisible()

  await screen.getByLabelText('Số điện thoại').fill('0901234567')
  await screen.getByLabelText('Tỉnh').click()
  await expect.element(screen.getByText('SĐT Không hợp lệ')).not.toBeInTheDocument()
  expect(onSubmit).not.toHaveBeenCalled()
  await screen.getByText('Lưu').click()
  expect(onSubmit).toHaveBeenCalledOnce()
})

test('a first value counts as typed', async () => {
  const onChanged = vi.fn()
  const screen = await render(
    <InputBox label="Email" initialValue="lan@zorvo.example" onChanged={onChanged} />,
  )
  expect(onChanged.mock.calls).toEqual([['lan@zorvo.example']])
  await screen.getByLabelText('Email').fill('')
  expect(onChanged).toHaveBeenLastCalledWith('')
})

test('a search box hears every key, and nothing when it is cleared', async () => {
  const onChanged = vi.fn()
  const screen = await render(<SearchBar onChanged={onChanged} />)
  await screen.getByRole('searchbox', { name: 'Tìm kiếm tiện ích' }).click()
  await userEvent.keyboard('vé')
  await screen.getByRole('button', { name: 'Xoá' }).click()
  expect(onChanged.mock.calls).toEqual([['v'], ['vé'], [undefined]])
  await expect.element(screen.getByRole('searchbox')).toHaveValue('')
  await expect.element(screen.getByRole('button')).not.toBeInTheDocument()
  expect(document.activeElement).toBe(document.body)
})

function Pin({ onSubmit, isDisable = false }: { onSubmit: (code: string) => void; isDisable?: boolean }) {
  const [code, setCode] = useState('')
  return (
    <PinEntryTextField
      value={code}
      onChange={setCode}
      onSubmit={onSubmit}
      senderPhoneNumber="ZORVO"
      isDisable={isDisable}
    />
  )
}

test('a code is complete with its last digit, however it comes in', async () => {
  const host = fakeHost({ '/sms_consent': { startListening: true, stopListening: null } })
  const onSubmit = vi.fn()
  const screen = await render(<Pin onSubmit={onSubmit} />)
  const field = screen.getByRole('textbox', { name: 'Mã xác thực' })
  await expect.element(field).toHaveFocus()
  await userEvent.keyboard('12-34')
  await expect.element(field).toHaveValue('1234')

  // A message without a code leaves what was typed.
  await host.call('/sms_consent', 'onSmsReceived', { sms: 'Xin chào', smsParsed: null })
  await expect.element(field).toHaveValue('1234')
  expect(onSubmit).not.toHaveBeenCalled()

  await field.fill('123-456')
  await host.call('/sms_consent', 'onSmsReceived', { sms: 'Ma OTP: 654321', smsParsed: '654321' })
  await userEvent.keyboard('{Backspace}')
  expect(onSubmit.mock.calls).toEqual([['123456'], ['654321']])

  await screen.rerender(<Pin onSubmit={onSubmit} isDisable />)
  await expect.element(field).toBeDisabled()
  await screen.unmount()
  await expect.poll(() => host.calls.map(({ method }) => method)).toEqual(['startListening', 'stopListening'])
})
