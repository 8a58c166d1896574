/*
 * Drives the hook through a real navigator, with one page whose render hands the hook's function
 * to the test. That page fails while free, while its own message is open, beneath another page,
 * and once it is uncovered again.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { showDialog } from '@/platform/navigation/show-dialog'
import { useGeneralErrorDialog } from './use-general-error-dialog'

let fail: ReturnType<typeof useGeneralErrorDialog>

function Page() {
  fail = useGeneralErrorDialog()
  return <p>Trang</p>
}

test('a page tells of one failure at a time, and of none while another page lies above it', async () => {
  rootNavigator.restart(<Page />)
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  // Not awaited yet: the promise settles when the card closes, and the next call must find it
  // open.
  const first = fail('Thời gian đặt chỗ đã hết', { buttonText: 'Đặt vé lại' })
  expect(await fail('Hai')).toBe(false)
  await screen.getByRole('button', { name: 'Đặt vé lại' }).click()
  expect(await first).toBe(true)

  void rootNavigator.push(<p>Trang sau</p>)
  void showDialog(<p>Đang chọn ghế</p>)
  expect(await fail('Ba')).toBe(false)
  await expect.element(screen.getByText('Đang chọn ghế')).toBeVisible()

  rootNavigator.popUntil(() => false)
  const last = fail('Bốn')
  await expect.element(screen.getByRole('dialog', { name: 'Xin lỗi!' })).toHaveTextContent('Bốn')
  // Going back closes the card without an answer, so the result is false although the message was
  // shown.
  rootNavigator.back()
  expect(await last).toBe(false)
})
