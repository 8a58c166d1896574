/*
 * Checks where a `MessageBox` puts its texts and which action each button of it and of a
 * `ConfirmationDialog` runs. Buttons are found by their accessible names, so the tests also fail
 * if a name is lost.
 */
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { ConfirmationDialog } from './confirmation-dialog'
import { MessageBox } from './message-box'

test('a description stands in the first line, or in one of its own below a title', async () => {
  const screen = await render(
    <>
      <MessageBox style="pageError" description="Chỉ một dòng" />
      <MessageBox style="pageError" title="Giỏ trống" description="Mua sắm thôi" />
    </>,
  )
  // Measures the letters through a range, because the element's own box would include its padding.
  // The lower line's `pl-28` has to match the icon and its margin above, so that both texts start
  // at 44.
  const look = (text: string) => {
    const line = screen.getByText(text).element()
    const range = document.createRange()
    range.selectNodeContents(line)
    return { weight: getComputedStyle(line).fontWeight, left: range.getBoundingClientRect().left }
  }
  expect(look('Chỉ một dòng')).toEqual({ weight: '400', left: 44 })
  expect(look('Giỏ trống')).toEqual({ weight: '700', left: 44 })
  expect(look('Mua sắm thôi')).toEqual({ weight: '400', left: 44 })
  // Neither box was given a button label or `onClose`.
  expect(screen.getByRole('button').elements()).toHaveLength(0)
})

test('its button and its closing icon run their own actions', async () => {
  const actions = { onTapButton: vi.fn(), onClose: vi.fn() }
  const screen = await render(
    <MessageBox style="sectionError" title="Lỗi" buttonLabel="Thử lại" {...actions} />,
  )
  await screen.getByRole('button', { name: 'Thử lại' }).click()
  expect(actions.onTapButton).toHaveBeenCalledOnce()
  // A tap on the button must not close the box as well.
  expect(actions.onClose).not.toHaveBeenCalled()
  // The closing icon has no visible text; this is its accessible name.
  await screen.getByRole('button', { name: 'Đóng' }).click()
  expect(actions.onClose).toHaveBeenCalledOnce()
})

test('a confirmation asks with a quiet and a red button, a notice has one', async () => {
  const keep = vi.fn()
  const remove = vi.fn()
  const screen = await render(
    <ConfirmationDialog
      title="Xoá sản phẩm"
      content="Bạn muốn xoá sản phẩm này?"
      firstButtonLabel="Giữ lại"
      secondButtonLabel="Xoá"
      onTapFirstButton={keep}
      onTapSecondButton={remove}
    />,
  )
  await screen.getByRole('button', { name: 'Giữ lại' }).click()
  expect(keep).toHaveBeenCalledOnce()
  await screen.getByRole('button', { name: 'Xoá' }).click()
  expect(remove).toHaveBeenCalledOnce()

  // Leaves out the title and the second button.
  await screen.rerender(
    <ConfirmationDialog
      style="Three"
      content="Xong rồi"
      firstButtonLabel="Đã hiểu"
      onTapFirstButton={keep}
    />,
  )
  expect(screen.getByRole('heading').elements()).toHaveLength(0)
  // Finding by role alone also shows that there is just one button, since a click on several
  // matches fails.
  await screen.getByRole('button').click()
  // The first call came from the earlier dialog, which shares `keep`.
  expect(keep).toHaveBeenCalledTimes(2)
})
