/*
 * Renders the whole tab inside the navigator, because both tests are about timing between pages.
 * One has the configuration arrive while another page covers the tab, the other has the buyer
 * leave while a past order is still being checked. Neither may bring up anything over the page
 * that the buyer is on.
 */
import { delay, HttpResponse, http } from 'msw'
import buyer from 'sandbox/answers/common/buyer'
import help from 'sandbox/answers/common/help'
import redeem from 'sandbox/answers/common/redeem'
import deliveries from 'sandbox/answers/utilities/deliveries'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { HomeTab } from './home-tab'

test('the buyer is asked for an address where they see the service, and may stay without one', async () => {
  const { add } = answerWith(...buyer, ...help, ...redeem, ...deliveries)
  // With no address in the list the home has nowhere to deliver to and asks for one; `popupTitle`
  // becomes the name of the dialog looked for below.
  const config = { buyable: true, addressList: [], config: { popupTitle: 'Giao đến đâu?' } }
  add(
    http.get('*/gas/configs', async () => {
      await delay(100)
      return HttpResponse.json({ error: { status: 1 }, data: config })
    }),
  )
  const host = fakeHost({ '/native': { actionGetUserInfo: { user_id: 'mai', access_token: 'mai' } } })
  const link = new URL('https://zorvo.example/tien-ich/gas-online')
  rootNavigator.restart(<HomeTab category={{ id: 'gas' }} link={link} isCurrent />)
  // Pushed before anything is rendered, so the tab loads underneath it. The promise settles once
  // this page is popped.
  const elsewhere = rootNavigator.push('Một trang khác')
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  // Samples appear only after the configuration has been handled. Waiting for them gives the
  // missing dialog below its meaning: the question is already due, but held back.
  const sample = page.getByText('Gas Yes Gas', { exact: false })
  await expect.element(sample).toBeInTheDocument()
  const question = page.getByRole('dialog', { name: 'Giao đến đâu?' })
  expect(question.elements()).toHaveLength(0)
  const customTrackingData = expect.objectContaining({ category: 'gas', user_id: 'mai' })
  expect(host.callsOf('actionTrackingEvent')).toContainEqual([
    { sourceName: 'digital_category_screen', customTrackingData },
  ])

  rootNavigator.pop()
  await elsewhere
  await expect.element(question).toBeVisible()
  // This closes the dialog without an answer, which is not the same as its left button: the buyer
  // stays on the tab and can go on from the address row.
  rootNavigator.pop()
  await expect.element(question).not.toBeInTheDocument()
  await expect.element(page.getByRole('button', { name: 'Giao đến' })).toBeVisible()
})

test('who leaves while an earlier order is being checked isn’t called back to pay for it', async () => {
  const { add } = answerWith(...buyer, ...help, ...redeem, ...deliveries)
  let tell = () => {}
  let isAsked = false
  add(
    http.post(
      '*/water-online/get_product',
      async () => {
        isAsked = true
        // Holds the check open until the test calls `tell`. The handler then returns nothing, so
        // the request goes on to the sandbox's usual answer.
        await new Promise<void>((resolve) => (tell = resolve))
      },
      { once: true },
    ),
  )
  fakeHost()
  const user = { userStatus: 'Linked' as const, tirselMerchantToken: 'merchant' }
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  const link = new URL('https://zorvo.example/tien-ich/nuoc-uong')
  rootNavigator.restart('Tiện ích')
  void rootNavigator.push(<HomeTab category={{ id: 'water-online' }} link={link} isCurrent />)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  await page.getByRole('button', { name: /Bình vòi Vihawa.*Liễu Giai/ }).click()
  // `isAsked` and `tell` are set in one go, so from here on `tell` is sure to release the request.
  // Leaving earlier would not test a check under way.
  await expect.poll(() => isAsked).toBe(true)
  rootNavigator.pop()
  tell()
  await expect.element(page.getByRole('status')).not.toBeInTheDocument()
  // Only the first page is left; a payment opened after the check would make it two.
  expect(rootNavigator.state).toHaveLength(1)
})
