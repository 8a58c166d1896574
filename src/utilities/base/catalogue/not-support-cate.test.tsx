/*
 * Renders NotSupportCate over a fake host that accepts launches, taps the domain in the text and
 * then the wide button, and compares the two addresses that reach the host.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { NotSupportCate } from './not-support-cate'

const mark = 'ref=android_app_browser&source=android_app_browser'

// The second row has a query and a fragment, so its mark must be joined by "&" and stand before
// "#gia".
test.each([
  ['https://a.example/ve', `https://a.example/ve?${mark}`],
  ['https://a.example/ve?from=SGN#gia', `https://a.example/ve?from=SGN&${mark}#gia`],
])('a service opens %s on the web and says where the buyer comes from', async (link, opened) => {
  const host = fakeHost({ '/launcher': { launch: true } })
  const availableMobile = { domainName: 'a.example', description: 'Mời bạn vào [DOMAIN] để mua vé.' }
  const screen = await render(<NotSupportCate category={{ link, availableMobile }} />)
  await expect.element(screen.getByText('Mời bạn vào a.example để mua vé.')).toBeVisible()
  await screen.getByRole('button', { name: 'a.example', exact: true }).click()
  await screen.getByRole('button', { name: 'Mở zorvo.example' }).click()
  await expect.poll(() => host.callsOf('launch')).toEqual([[{ url: link }], [{ url: opened }]])
})
