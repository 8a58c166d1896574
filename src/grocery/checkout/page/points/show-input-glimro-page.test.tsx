import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { showInputGlimroPage } from './show-input-glimro-page'

const glimro = { glimroMax: 12_000, glimroMaxString: '12.000', glimroVndConvert: 100, glimroUse: 0 }

async function openSheet() {
  rootNavigator.restart(<p>Thanh toán</p>)
  await render(
    <div className="h-dvh">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const answer = showInputGlimroPage(glimro, { isUseAll: false })
  const field = page.getByRole('textbox', { name: 'Số Glimro' })
  await expect.element(field).toHaveFocus()
  return { answer, field, apply: page.getByRole('button', { name: 'Áp dụng' }) }
}

test('no more points than the order takes, and none without a number', async () => {
  const { answer, field, apply } = await openSheet()
  await apply.click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Anh/Chị chưa nhập số Glimro muốn sử dụng.')
  await field.fill('12001')
  await expect.element(field).toHaveValue('12.001')
  await expect
    .element(page.getByRole('alert'))
    .toHaveTextContent('Anh/Chị chỉ có thể dùng tối đa 12.000 Glimro.')
  await apply.click()
  await page.getByRole('switch').click()
  await expect.element(page.getByText('Tương đương 1.200.000đ')).toBeVisible()
  await apply.click()
  expect(await answer).toBe(12_000)
})

test('the cursor stays behind its digit while the groups move', async () => {
  const { field } = await openSheet()
  await field.fill('1234')
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}5')
  await expect.element(field).toHaveValue('12.534')
  await userEvent.keyboard('6{Backspace}{Backspace}{Backspace}')
  await expect.element(field).toHaveValue('134')
  expect(field.element()).toMatchObject({ selectionStart: 1 })
})
