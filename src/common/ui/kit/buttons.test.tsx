/*
 * Renders the buttons in a browser and taps them, to pin down that the look and the action are
 * separate in `WideButton`, while `BottomButton` derives its style from whether it has an action.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { BottomButton } from './bottom-button'
import { WideButton } from './buttons'

test('only the disabled style greys a button out; without an action it merely does nothing', async () => {
  const onTap = vi.fn<(answer?: unknown) => void>()
  const screen = await render(
    <>
      <WideButton label="Thanh toán" onTap={onTap} />
      <WideButton label="Chờ chút" style="Disable" onTap={onTap} />
      <WideButton label="Xem" />
    </>,
  )
  await expect.element(screen.getByRole('button', { name: 'Chờ chút' })).toBeDisabled()
  // Without `force`, the click would wait for the button to become enabled and time out.
  await screen.getByRole('button', { name: 'Chờ chút' }).click({ force: true })
  // This one is enabled, so the tap reaches `onClick`, where `onTap?.()` finds nothing to call.
  await screen.getByRole('button', { name: 'Xem' }).click()
  expect(onTap).not.toHaveBeenCalled()
  await screen.getByRole('button', { name: 'Thanh toán' }).click()
  // Actions like "close" would take an event for their answer.
  expect(onTap).toHaveBeenCalledExactlyOnceWith()
})

test('the button at the foot of a page is deaf without an action', async () => {
  const screen = await render(<BottomButton label="Tiếp tục" />)
  await expect.element(screen.getByRole('button', { name: 'Tiếp tục' })).toBeDisabled()
})
