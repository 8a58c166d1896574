/*
 * Browser tests of the controls that leave their value to an owner: check box, stepper and radio
 * group. Most render a control with fixed props and a mock, so a tap shows up as a call while the
 * shown value stays. `Titles` is the one owner with state, needed where a choice has to move or be
 * refused.
 */
import { useState } from 'react'
import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { CheckBox } from './check-box'
import { Radio, RadioGroup } from './radio-group'
import { Stepper } from './stepper'

test.each([
  [{ value: 1, min: 1, max: 4 }, false, true],
  [{ value: 4, min: 1, max: 4 }, true, false],
  [{ value: 9999 }, true, true],
  [{ value: 2, isDisabled: true }, false, false],
])('a stepper at %o can only go where it may', async (limits, canSink, canRise) => {
  const onStep = vi.fn()
  const screen = await render(<Stepper {...limits} onStep={onStep} />)
  for (const [name, isPossible] of [
    ['Bớt', canSink],
    ['Thêm', canRise],
  ] as const) {
    // Both buttons share one mock, so the calls of the first would count for the second without
    // this.
    onStep.mockClear()
    // The event is dispatched straight at the element, because a real click would wait for a
    // disabled button to become enabled.
    screen
      .getByRole('button', { name })
      .element()
      .dispatchEvent(new MouseEvent('click', { bubbles: true }))
    // The argument tells the direction: `[[true]]` for plus, `[[false]]` for minus, no call at a
    // limit.
    expect(onStep.mock.calls).toEqual(isPossible ? [[name === 'Thêm']] : [])
  }
  await expect.element(screen.getByRole('status')).toHaveTextContent(String(limits.value))
})

test('quick taps on a lone plus go on where they began', async () => {
  const view = (value: number) => <Stepper value={value} addLabel="Thêm vào giỏ" onStep={() => {}} />
  const screen = await render(view(0))
  const plus = screen.getByRole('button', { name: 'Thêm vào giỏ' }).element()
  await screen.rerender(view(1))
  // The button's name changes between 0 and 1, but it must stay the same DOM node, or a second
  // quick tap would miss it. `exact` is needed as "Thêm" is also a part of "Thêm vào giỏ".
  expect(screen.getByRole('button', { name: 'Thêm', exact: true }).element()).toBe(plus)
})

test('a check box reports taps, also on its text, and waits for its owner', async () => {
  const onChange = vi.fn()
  const screen = await render(
    <>
      <CheckBox isChecked={false} onChange={onChange}>
        Đồng ý
      </CheckBox>
      <CheckBox isChecked label="Luôn luôn" />
    </>,
  )
  await screen.getByText('Đồng ý').click()
  expect(onChange).toHaveBeenCalledExactlyOnceWith(true)
  // The mock was told `true` but nobody changed `isChecked`, so the box must still be empty.
  await expect.element(screen.getByRole('checkbox', { name: 'Đồng ý' })).not.toBeChecked()
  await expect.element(screen.getByRole('checkbox', { name: 'Luôn luôn' })).toBeDisabled()
})

/**
 * Reports a title before deciding on it, so that a refused one is heard of, too.
 */
function Titles({ onChoose }: { onChoose: (title: string) => void }) {
  const [chosen, setChosen] = useState('Bà')
  const choose = (title: string) => {
    onChoose(title)
    // "Em" is refused.
    if (title !== 'Em') setChosen(title)
  }
  return (
    <RadioGroup label="Danh xưng">
      {['Ông', 'Bà', 'Em'].map((title) => (
        <Radio key={title} isChosen={title === chosen} onChoose={() => choose(title)}>
          {title}
        </Radio>
      ))}
    </RadioGroup>
  )
}

test('one option of a group is chosen, by finger or arrow key; a tap on it counts again', async () => {
  const onChoose = vi.fn()
  const screen = await render(<Titles onChoose={onChoose} />)
  const radio = (name: string) => screen.getByRole('radio', { name })
  await screen.getByText('Bà').click()
  // The tap before it put the focus on "Bà". From there the browser itself moves within radios of
  // one name and clicks the one it reaches, which calls `onChoose`.
  await userEvent.keyboard('{ArrowUp}')
  await expect.element(radio('Ông')).toBeChecked()
  await expect.element(radio('Bà')).not.toBeChecked()
  await screen.getByText('Em').click()
  await expect.element(radio('Em')).not.toBeChecked()
  await expect.element(radio('Ông')).toBeChecked()
  expect(onChoose.mock.calls.flat()).toEqual(['Bà', 'Ông', 'Em'])
})

test('where a choice closes the view, the arrow keys only lead to an option', async () => {
  const onChoose = vi.fn()
  const banks = ['Á Châu', 'Bản Việt', 'Công Thương']
  const screen = await render(
    <RadioGroup label="Ngân hàng" closesOnChoice>
      {banks.map((bank) => (
        <Radio key={bank} isChosen={false} onChoose={() => onChoose(bank)}>
          {bank}
        </Radio>
      ))}
    </RadioGroup>,
  )
  await userEvent.tab()
  await userEvent.keyboard('{ArrowDown}{ArrowDown}')
  await expect.element(screen.getByRole('radio', { name: 'Công Thương' })).toHaveFocus()
  expect(onChoose).not.toHaveBeenCalled()
  // Enter chooses the focused third option. The arrow then wraps round, (2 + 1) % 3 = 0, and Space
  // chooses the first.
  await userEvent.keyboard('{Enter}{ArrowDown} ')
  expect(onChoose.mock.calls.flat()).toEqual(['Công Thương', 'Á Châu'])
})
