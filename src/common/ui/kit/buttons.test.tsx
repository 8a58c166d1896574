import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { BottomButton } from './bottom-button'
import { WideButton } from './buttons'
import { PaymentBottomButton } from './payment-bottom-button'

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
  await screen.getByRole('button', { name: 'Chờ chút' }).click({ force: true })
  await screen.getByRole('button', { name: 'Xem' }).click()
  expect(onTap).not.toHaveBeenCalled()
  await screen.getByRole('button', { name: 'Thanh toán' }).click()
  // Actions like "close" would take an event for their answer.
  expect(onTap).toHaveBeenCalledExactlyOnceWith()
})

test('buttons at the foot of a page are deaf without an action and while it is being worked on', async () => {
  const onPress = vi.fn()
  const screen = await render(
    <>
      <BottomButton label="Tiếp tục" />
      <BottomButton label="Đang gửi" onPress={onPress} disabled />
      <PaymentBottomButton text="Dùng ngay" onTap={onPress} isEnable={false} />
      <BottomButton label="Gửi" onPress={onPress} />
    </>,
  )
  for (const name of ['Tiếp tục', 'Đang gửi', 'Dùng ngay'])
    await expect.element(screen.getByRole('button', { name })).toBeDisabled()
  await screen.getByRole('button', { name: 'Gửi', exact: true }).click()
  await vi.waitFor(() => expect(onPress).toHaveBeenCalledOnce())
})
