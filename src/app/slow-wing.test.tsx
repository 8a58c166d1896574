import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { openRoute } from './open-route'

const opened = vi.hoisted(() => [] as Promise<unknown>[])
vi.mock('@/grocery/entry', () => ({ openGrocery: () => opened.shift() }))

test('a wing that comes late, or fails at first, still opens', async () => {
  opened.push(new Promise((resolve) => setTimeout(resolve, 400, 'Đi chợ')))
  const late = await render(await openRoute('online_grocery*{}'))
  await expect.element(late.getByText('Đi chợ')).toBeVisible()

  opened.push(Promise.reject(new Error('no network')), Promise.resolve('Đã mở'))
  const failed = await render(await openRoute('online_grocery*{}'))
  await failed.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(failed.getByText('Đã mở')).toBeVisible()
})
