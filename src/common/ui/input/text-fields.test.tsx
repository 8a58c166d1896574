/*
 * Runs TextField in a real browser, because composition, the cursor, form validation and measured
 * heights come from the browser itself. Field and Form play the owner: they keep the text in
 * state, so what onChange reports comes back as the value. Composition is sent through the
 * browser's debugging protocol, other input through locators and userEvent.
 */
import { type FormEvent, type FormEventHandler, useState } from 'react'
import { expect, test, vi } from 'vitest'
import { cdp, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { TextField, type TextFieldProps } from './text-field'

function Field({ onChange, ...props }: Partial<TextFieldProps>) {
  const [value, setValue] = useState(props.value ?? '')
  const change = (text: string) => {
    setValue(text)
    onChange?.(text)
  }
  // The value and onChange stand after the spread, so a value given by a test is only the first
  // text and the state rules from then on.
  return <TextField label="Họ tên" {...props} value={value} onChange={change} />
}

/** What a Vietnamese keyboard does: the word under the cursor is written anew with every key. */
async function compose(...steps: string[]) {
  const keyboard = cdp()
  // Each step replaces the whole composition and sets the cursor behind it. None ends it, so
  // useTyping goes on showing the raw text.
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
  // The owner already hears the formatted text while the field shows the raw one: 'trần1' in
  // capitals and without its digit.
  expect(onChange).toHaveBeenLastCalledWith('TRẦN')
  // Committing the word ends the composition. useTyping then drops the raw text, and the field
  // shows its owner's value.
  await cdp().send('Input.insertText', { text: 'trần1' })
  await expect.element(field).toHaveValue('TRẦN')
})

test('the cursor stays where the buyer types', async () => {
  const screen = await render(<Field value="0901234" format={(text) => text.replace(/\D/g, '')} />)
  const field = screen.getByLabelText('Họ tên')
  await field.click()
  await userEvent.keyboard('{Home}{ArrowRight}{ArrowRight}{ArrowRight}{ArrowRight}')
  // The cursor stands behind 0901. Its new place is the length of the formatted text before it:
  // '0901x' gives 4, so the 5 lands there and not at the end, and the 6 follows it past the
  // dropped hyphen.
  await userEvent.keyboard('x5-6')
  await expect.element(field).toHaveValue('090156234')
})

test('an e-mail address is formatted too, though its field has no cursor to set', async () => {
  // An e-mail field's selectionEnd is null, and setSelectionRange would throw on it, so useTyping
  // has to return before that.
  const screen = await render(<Field type="email" format={(text) => text.replaceAll(',', '.')} />)
  const field = screen.getByLabelText('Họ tên')
  await field.click()
  await userEvent.keyboard('lan@example,com')
  await expect.element(field).toHaveValue('lan@example.com')
})

test('a cross empties the field, a blank error draws nothing', async () => {
  const screen = await render(<Field error="  " isClearable />)
  // A locator searches anew at each use: this one finds nothing while the field is empty, and the
  // cross once it is filled.
  const cross = screen.getByRole('button', { name: 'Xoá Họ tên' })
  expect(cross.query()).toBeNull()
  // Without exact, the cross would match as well, since its name contains the field's label.
  const field = screen.getByLabelText('Họ tên', { exact: true })
  await field.fill('Lan')
  await cross.click()
  await expect.element(field).toHaveValue('')
  await expect.element(field).toHaveAttribute('aria-invalid', 'false')
})

function Form({ onSubmit }: { onSubmit: FormEventHandler }) {
  const [phone, setPhone] = useState('09')
  const [city, setCity] = useState('')
  return (
    <form onSubmit={onSubmit}>
      <TextField
        label="Số điện thoại"
        value={phone}
        onChange={setPhone}
        validate={(text) => (text.length < 10 ? 'SĐT Không hợp lệ' : undefined)}
      />
      <TextField
        label="Tỉnh"
        value={city}
        readOnly
        onClick={() => setCity('Huế')}
        validate={(text) => (text ? undefined : 'Chọn Tỉnh/Thành phố')}
      />
      <button type="submit">Lưu</button>
    </form>
  )
}

test('a form with a wrong text says so and is not submitted', async () => {
  const onSubmit = vi.fn((event: { preventDefault(): void }) => event.preventDefault())
  const screen = await render(<Form onSubmit={onSubmit} />)
  // The phone number is too short from the start, but the error waits until the browser has
  // refused the text.
  expect(screen.getByText('SĐT Không hợp lệ').query()).toBeNull()
  // The browser fires an invalid event at each wrong field, so both errors appear after one click
  // and onSubmit isn't reached.
  await screen.getByText('Lưu').click()
  await expect.element(screen.getByText('SĐT Không hợp lệ')).toBeVisible()
  await expect.element(screen.getByText('Chọn Tỉnh/Thành phố')).toBeVisible()

  // An error belongs to the refused text: once the value is no longer '09', it goes without
  // another submit.
  await screen.getByLabelText('Số điện thoại').fill('0901234567')
  await screen.getByLabelText('Tỉnh').click()
  await expect.element(screen.getByText('SĐT Không hợp lệ')).not.toBeInTheDocument()
  expect(onSubmit).not.toHaveBeenCalled()
  await screen.getByText('Lưu').click()
  expect(onSubmit).toHaveBeenCalledOnce()
})

test('a field that opens a choice does so by keyboard, and its form is not submitted', async () => {
  const [open, submit] = [vi.fn(), vi.fn((event: FormEvent) => event.preventDefault())]
  const screen = await render(
    <form onSubmit={submit}>
      <Field readOnly onClick={open} />
      <button type="submit">Gửi</button>
    </form>,
  )
  ;(screen.getByLabelText('Họ tên').element() as HTMLElement).focus()
  // Four keys: Enter, Space and ArrowDown each click the field through clickByKey, while x does
  // nothing, which makes three calls.
  await userEvent.keyboard('{Enter} {ArrowDown}x')
  expect(open).toHaveBeenCalledTimes(3)
  expect(submit).not.toHaveBeenCalled()
})

test('a field for longer texts shows all of them', async () => {
  const words = 'Ghế 12 - Toa 5 (Nằm khoang 6 điều hoà, tầng 1)'
  const view = (value: string) => (
    <div className="w-200 text-14">
      <TextField label="Chiều đi" value={value} rows="auto" readOnly />
    </div>
  )
  const screen = await render(view(words))
  const field = screen.getByRole('textbox').element()
  // One line is 46 high, so more than 50 means that the text has wrapped.
  expect(field.clientHeight).toBeGreaterThan(50)
  expect(field.scrollHeight).toBe(field.clientHeight)

  // Where it is measured by script, the page must not become shorter meanwhile: iOS would scroll it.
  const frame = field.parentElement as HTMLElement
  const heights = [frame.offsetHeight]
  // If the script measures, each read of scrollHeight notes the frame's height at that moment. The
  // mock returns the new length of the list, which is above 0, so growWithText goes on to set a
  // height.
  const measure = vi
    .spyOn(field, 'scrollHeight', 'get')
    .mockImplementation(() => heights.push(frame.offsetHeight))
  await screen.rerender(view(`${words}.`))
  expect(Math.min(...heights)).toBe(heights[0])
  // The last check needs the real scrollHeight again.
  measure.mockRestore()

  await screen.rerender(view('Ghế 12'))
  // One line of 20 and a padding of 13 above and below: 20 + 13 + 13 = 46. The field must shrink
  // as well as grow.
  expect(field.clientHeight).toBe(46)
})
