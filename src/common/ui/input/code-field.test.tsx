/*
 * Browser tests of the code field: typing, pasting, tapping on a digit and codes that come by SMS
 * through a fake host. `Field` owns the value, as the code field only reports changes. Submitting
 * takes the focus away, so tests click the field again before they go on typing.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { CodeField, type CodeFieldProps } from './code-field'
import { listenForSms } from './listen-for-sms'

/**
 * `value` only seeds the state; later changes come from the field itself.
 */
function Field({ value = '', ...props }: Partial<CodeFieldProps>) {
  const [code, setCode] = useState(value)
  return <CodeField {...props} value={code} onChange={setCode} />
}

/**
 * A locator looks its element up at each use, so one serves all tests.
 */
const field = page.getByLabelText('Mã xác thực')

test('a code is submitted once, however it comes in, and again when it was checked', async () => {
  const host = fakeHost({ '/sms_consent': { startListening: true, stopListening: null } })
  const onSubmit = vi.fn()
  const listenForCode: CodeFieldProps['listenForCode'] = (onCode) => listenForSms('ZORVO', onCode)
  const screen = await render(<Field onSubmit={onSubmit} listenForCode={listenForCode} />)
  await expect.element(field).toHaveFocus()
  await userEvent.keyboard('12-34')
  await expect.element(field).toHaveValue('1234')

  // A message without a code, or with one of another length, leaves what was typed.
  await host.call('/sms_consent', 'onSmsReceived', { sms: 'Xin chào', smsParsed: null })
  await host.call('/sms_consent', 'onSmsReceived', { sms: 'Ma: 99887766', smsParsed: '99887766' })
  await expect.element(field).toHaveValue('1234')
  expect(onSubmit).not.toHaveBeenCalled()

  // Filling in completes the code and submits it. Enter then finds the same code already submitted
  // and does nothing.
  await field.fill('123-456')
  await field.click()
  await userEvent.keyboard('{Enter}')
  await host.call('/sms_consent', 'onSmsReceived', { sms: 'Ma OTP: 654321', smsParsed: '654321' })
  expect(onSubmit.mock.calls).toEqual([['123456'], ['654321']])

  // Going from disabled back to enabled makes the field forget what it submitted, so Enter can
  // send 654321 again as the third call.
  await screen.rerender(<Field onSubmit={onSubmit} listenForCode={listenForCode} isDisabled />)
  await expect.element(field).toBeDisabled()
  await screen.rerender(<Field onSubmit={onSubmit} listenForCode={listenForCode} />)
  await field.click()
  await userEvent.keyboard('{Enter}')
  expect(onSubmit).toHaveBeenCalledTimes(3)

  await screen.unmount()
  await expect.poll(() => host.calls.map(({ method }) => method)).toEqual(['startListening', 'stopListening'])
})

test('a tapped digit is replaced, the key that deletes takes the last one', async () => {
  await render(<Field value="1234" />)
  // The field finds the digit by its share of the width: at 280 px, 70 / 280 * 6 = 1.5, so place
  // 1, the second digit.
  const second = { position: { x: 70, y: 20 } }
  await field.click(second)
  // 7 replaces the 2, the selection moves on to the 3, and 8 replaces that.
  await userEvent.keyboard('78')
  await expect.element(field).toHaveValue('1784')
  await field.click(second)
  await userEvent.keyboard('{Backspace}')
  await expect.element(field).toHaveValue('178')
  await userEvent.keyboard('5')
  await expect.element(field).toHaveValue('1785')
})

test('a digit beyond a full code begins the next one', async () => {
  const onSubmit = vi.fn()
  await render(<Field value="12345" onSubmit={onSubmit} />)
  await field.click({ position: { x: 260, y: 20 } })
  await userEvent.keyboard('6')
  await field.click({ position: { x: 260, y: 20 } })
  // The click selects the sixth digit, which 7 would replace. End goes behind it, so the text
  // becomes 1234567 and only the 7 is kept.
  await userEvent.keyboard('{End}7')
  await expect.element(field).toHaveValue('7')
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith('123456')
})
