/*
 * Goes through the list of codes as a user would, with mocked answers: a failure, a retry, a
 * search and a tap.
 */
import { HttpResponse, http } from 'msw'
import { walletAnswer } from 'sandbox/answers/wallet/core'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '../base/wallet-pages'

test('a failed list can be asked for again, and the tapped code is the answer', async () => {
  const { add } = await walletPhone([
    http.get('*/payment/khuyen-mai', () =>
      walletAnswer([{ code: 'XAB1' }, { code: 'ab2' }, { code: 'a-b' }, { subtitle: 'Không cần mã' }]),
    ),
  ])
  // Fails one request only, so that the retry gets the list above.
  add(http.get('*/payment/khuyen-mai', () => HttpResponse.error(), { once: true }))
  // Not awaited yet: it resolves when the page is closed.
  const chosen = openPage('refund_code_listing')
  await page.getByRole('button', { name: 'Thử lại' }).click()
  // Counted from 0, this is the third entry, "a-b".
  await expect.element(page.getByRole('listitem').nth(2)).toBeVisible()
  await page.getByRole('searchbox').fill('AB')
  // "AB" leaves two entries.
  await expect.element(page.getByRole('listitem').nth(2)).not.toBeInTheDocument()
  await page.getByRole('button', { name: 'ab2' }).click()
  expect(await chosen).toBe('ab2')
})
