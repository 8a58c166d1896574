import { expect, test, vi } from 'vitest'
import { fakeHost } from '../host/fake-host'
import { launchUrl } from './launch-url'

const open = vi.fn()
vi.stubGlobal('window', { open })

test('asks the host, and opens what a browser can where there is none', async () => {
  const { callsOf } = fakeHost({
    '/launcher': { launch: (argument: unknown) => JSON.stringify(argument).includes('momo') },
  })
  expect([await launchUrl('momo://pay'), await launchUrl('unknown://x')]).toEqual([true, false])
  expect(callsOf('launch')).toEqual([[{ url: 'momo://pay' }], [{ url: 'unknown://x' }]])

  fakeHost()
  expect([await launchUrl('tel:19001234'), await launchUrl('momo://pay')]).toEqual([true, false])
  expect(open.mock.calls).toEqual([['tel:19001234', '_blank', 'noopener']])
})

test.each([
  '',
  'not an address',
  'javascript:alert(1)',
  ' java\nscript:alert(1)',
  'DATA:text/html,x',
  'file:///etc',
])('never opens %j', async (url) => {
  const { calls } = fakeHost({ '/launcher': { launch: true } })
  expect(await launchUrl(url)).toBe(false)
  expect(calls).toEqual([])
})
