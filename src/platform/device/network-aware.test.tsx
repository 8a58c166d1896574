import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeHost } from '../host/fake-host'
import { checkConnectivity } from './connectivity'
import { NetworkAware } from './network-aware'

test('tells when the connection is lost, and loads the page again when it is back', async () => {
  const host = fakeHost({ '/connectivity': { check: 'wifi' }, '/device-settings': { open: true } })
  const report = (state: string) => host.call('/connectivity_status', 'changed', state)
  const reload = vi.fn()
  const screen = await render(<NetworkAware reload={reload} />)

  await report('wifi')
  await report('none')
  await expect.element(screen.getByRole('status')).toHaveTextContent('Không có kết nối Internet')
  expect(reload).not.toHaveBeenCalled()
  await screen.getByRole('button', { name: 'Cài Đặt' }).click()
  await expect.poll(() => host.callsOf('open')).toEqual([[{ page: 'wifi' }]])

  await report('mobile')
  await expect.element(screen.getByRole('status')).toBeEmptyDOMElement()
  expect(reload).toHaveBeenCalledOnce()
})

test.each([
  ['wifi', 'wifi'],
  ['mobile', 'mobile'],
  ['WIFI', 'none'],
  [null, 'none'],
])('the host calls the connection %s', async (answer, result) => {
  fakeHost({ '/connectivity': { check: answer } })
  expect(await checkConnectivity()).toBe(result)
})
