/*
 * Takes a block of vouchers through sign-in, a refused save and a successful one, on a page
 * rendered in the browser, with the server and the host app both faked. The server's `code` and
 * the host's `answers` are read anew for each call, so the test changes them between taps and the
 * same button meets a new situation. Each tap waits until the effect of the one before can be
 * seen.
 */
import { HttpResponse, http } from 'msw'
import lists from 'sandbox/answers/events/shop-lists'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { ShopBlocks } from '../../base/shop-blocks'
import { VoucherBlock } from './voucher-block'

test('a guest signs in and has the voucher; a refusal is told, and the next tap tries again', async () => {
  let code = 7
  const { requests } = answerWith(
    http.post('*/bapi/voucher-wallet', () => HttpResponse.json({ status: { code } })),
    ...lists,
  )
  const mai = { user_id: 'mai', access_token: 'mai' }
  const answers: Record<string, unknown> = { actionLoginEvent: true, actionGetUserInfo: undefined }
  const host = fakeHost({ '/native': answers })
  const [block] = ShopBlocks.read([
    { type: 'discount_code', data: { url: 'https://zorvo.example/lists/vouchers' } },
  ])
  // Narrows the type too: `block` may be undefined or of another kind, and VoucherBlock takes just
  // this one.
  if (block?.type !== 'discount_code') throw new Error('This is no block of vouchers')
  rootNavigator.restart(<VoucherBlock block={block} />)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const saved = () => requests.filter(({ url }) => url.endsWith('/voucher-wallet'))
  const save = page.getByRole('button', { name: 'Lưu' }).first()
  await save.click()
  // Afterwards the app is asked who is here, and still knows nobody.
  await expect
    .poll(() => host.calls.map(({ method }) => method).join(' '))
    .toMatch(/actionLoginEvent.*actionGetUserInfo/)
  // The sign-in succeeded, yet without a known user nothing may be sent.
  expect(saved()).toHaveLength(0)

  answers.actionGetUserInfo = mai
  await save.click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Nhận mã giảm giá thất bại')
  // The array has to match in length as well, so this proves that the guest's tap sent nothing
  // later on.
  expect(saved()).toMatchObject([{ headers: { authorization: 'mai' }, body: { voucher_code: 'LUMO10' } }])
  code = 0
  await save.click()
  await expect.element(page.getByRole('img', { name: 'Đã lưu' })).toBeVisible()
  await expect.element(page.getByRole('status')).toHaveTextContent('Ví ưu đãi')
  expect(saved()).toHaveLength(2)
})
