import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { CustomCheckBox } from './custom-check-box'
import { CustomRadio } from './custom-radio'
import { QuantityPicker } from './quantity-picker'
import { ToggleButton } from './toggle-button'

test.each([
  [{ value: 1, minValue: 1, maxValue: 4 }, false, true],
  [{ value: 4, minValue: 1, maxValue: 4 }, true, false],
  [{ value: 9999, minValue: 0 }, true, true],
])('a quantity of %o can only go where it may', async (limits, canSink, canRise) => {
  const [onMinus, onPlus] = [vi.fn(), vi.fn()]
  const screen = await render(<QuantityPicker {...limits} onMinus={onMinus} onPlus={onPlus} />)
  for (const [name, isPossible, act] of [
    ['Giảm', canSink, onMinus],
    ['Tăng', canRise, onPlus],
  ] as const) {
    const button = screen.getByRole('button', { name })
    expect(button.element().getBoundingClientRect()).toMatchObject({ width: 30, height: 30 })
    button.element().dispatchEvent(new MouseEvent('click', { bubbles: true }))
    expect(act).toHaveBeenCalledTimes(isPossible ? 1 : 0)
  }
  await expect.element(screen.getByRole('status')).toHaveTextContent(String(limits.value))
})

test('choices report taps and wait for their owner', async () => {
  const [onCheck, onChoose] = [vi.fn(), vi.fn()]
  const screen = await render(
    <>
      <CustomCheckBox value={false} onChanged={onCheck} label="Đồng ý" />
      <CustomRadio groupValue="Bà" value="Bà" onChanged={onChoose}>
        Bà
      </CustomRadio>
    </>,
  )
  const box = screen.getByRole('checkbox', { name: 'Đồng ý' })
  await box.click()
  expect(onCheck).toHaveBeenCalledExactlyOnceWith(true)
  await expect.element(box).not.toBeChecked()
  await screen.getByText('Bà').click()
  expect(onChoose).toHaveBeenCalledExactlyOnceWith('Bà')
  await expect.element(screen.getByRole('radio', { name: 'Bà' })).toBeChecked()
})

test.each([
  [false, { width: 46, height: 24 }, 23, 21],
  [true, { width: 42, height: 24 }, 24, 16],
])('the thumb of a switch follows its value (new design: %s)', async (isNewDesign, size, thumbSize, way) => {
  const view = (value: boolean) => <ToggleButton value={value} label="Khứ hồi" isNewDesign={isNewDesign} />
  const screen = await render(view(false))
  const button = screen.getByRole('switch', { name: 'Khứ hồi' }).element()
  const thumb = () => button.lastElementChild?.getBoundingClientRect() ?? new DOMRect()
  expect(button.getBoundingClientRect()).toMatchObject(size)
  const { x, width } = thumb()
  expect(width).toBe(thumbSize)
  await screen.rerender(view(true))
  await expect.poll(() => thumb().x - x).toBe(way)
})
