import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { saveSearchHistory as savePlace } from '@/address/map/search/found-address'
import { session } from '@/common/session/session'
import { savedCart, updateProductSelectedQuantityTemporary } from '@/grocery/base/cart/saved-cart'
import { openPage } from '@/grocery/base/grocery-pages'
import { saveSearchHistory } from '@/grocery/catalogue/search/search-history'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { files } from '@/platform/storage/files'
import { serveHostRoutes } from './open-route'

const users = {
  Mai: { user_id: '100200', access_token: 'token-Mai', full_name: 'Mai', phone: '0901234567' },
  Lan: { user_id: '100300', access_token: 'token-Lan', full_name: 'Lan', phone: '0907654321' },
}

/** The app opens the grocery for one buyer after the other; every answer bears the name of who asked. */
async function openApp() {
  let user: (typeof users)[keyof typeof users] | undefined
  const host = fakeHost({
    '/channel/og': {
      actionGetUserInfo: () => (user ? JSON.stringify(user) : ''),
      actionLogOut: () => {
        user = undefined
        return { logout_result: 'true' }
      },
    },
    '/channel/router': { actionGoToTirsel: {} },
  })
  const { requests, add } = answerWith(
    http.get('*/api/v2/config/app', ({ request }) =>
      ogAnswer({ station_info: { code: 'HN1', region_id: '1' }, title: nameIn(request) }),
    ),
    http.get('*/api/v1/profile', ({ request }) => {
      const name = nameIn(request)
      const wallet = { type: 'payment', name: `Ví của ${name}`, payload: `wallet-${name}`, deeplink: '/vi' }
      return ogAnswer({ menu: [{ type: 'loyalty', items: [wallet] }] })
    }),
    http.get('*/order/list/tab', ({ request }) =>
      ogAnswer({ data: [{ label: `Đơn của ${nameIn(request)}`, value: 'a', total: '3' }] }),
    ),
    http.all('*', () => HttpResponse.error()),
  )
  serveHostRoutes()
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const openFor = (name: keyof typeof users) => {
    user = users[name]
    const userInfo = JSON.stringify(user)
    const payload = { userInfo, flavor: 'production', deeplink: 'https://zorvo.example/grelby' }
    return host.call('/root', 'onReset', `online_grocery*${JSON.stringify(payload)}`)
  }
  const signIn = (name: keyof typeof users) => {
    user = users[name]
    return host.call('/og_login', 'loginSuccess')
  }
  return { host, requests, add, openFor, signIn }
}

const nameIn = (request: Request) => request.headers.get('Authorization')?.replace('token-', '') ?? ''

const milk = {
  quantityInCart: 2,
  finalPrice: 20_000,
  prices: [],
  hash: 'milk',
  cartType: '',
  isFridgeProduct: false,
  isPreOrder: false,
}

/** Shops a little as whoever is signed in. */
async function shop(name: string) {
  saveSearchHistory(`sữa ${name}`)
  savePlace({ name: `Nhà ${name}`, address: `Ngõ ${name}`, placeId: name })
  updateProductSelectedQuantityTemporary({ ...milk, id: name })
  void openPage('ogProfile')
  await expect.element(page.getByRole('button', { name: `Ví của ${name}` })).toBeVisible()
  await expect.element(page.getByRole('button', { name: `Đơn của ${name}` })).toBeVisible()
}

async function stored(): Promise<string> {
  const kept = await Promise.all((await files.list()).map(async (name) => (await files.read(name))?.text()))
  return JSON.stringify([Object.entries(localStorage), kept])
}

/** Three letters alone also stand somewhere in the stored pictures. */
const word = (name: string) => new RegExp(`\\b${name}\\b`)

test('nothing of a buyer is left for the next one, whom the app brings or who comes after a logout', async () => {
  const { requests, openFor } = await openApp()
  await openFor('Mai')
  await shop('Mai')
  expect(await stored()).toContain('Ngõ Mai')
  expect(await stored()).not.toMatch(/token-|wallet-|0901234567/)

  const before = requests.length
  await openFor('Lan')
  await shop('Lan')
  expect(document.body.textContent).not.toContain('Mai')
  expect(JSON.stringify(requests.slice(before))).not.toContain('Mai')
  expect([...savedCart.state.products.keys()]).toEqual(['Lan'])
  await expect.poll(stored).not.toMatch(word('Mai'))

  await page.getByRole('button', { name: 'Đăng xuất' }).click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await expect.poll(() => session.user.state).toBeUndefined()
  const afterLogout = requests.length
  await expect.poll(() => rootNavigator.state.length).toBe(1)
  expect(document.body.textContent).not.toContain('Lan')
  expect(JSON.stringify(requests.slice(afterLogout))).not.toContain('Lan')
  expect(savedCart.state).toEqual({ products: new Map(), selected: new Map() })
  await expect.poll(stored).not.toMatch(word('Lan'))
})

test('what a buyer was still waiting for when they signed out reaches nobody', async () => {
  const { add, openFor, signIn } = await openApp()
  await openFor('Mai')
  const answers: (() => void)[] = []
  const answerLate = (path: string, data: object) =>
    http.get(
      path,
      async () => {
        await new Promise<void>((resolve) => answers.push(resolve))
        return ogAnswer(data)
      },
      { once: true },
    )
  add(
    answerLate('*/api/v1/profile', { menu: [{ items: [{ type: 'payment', name: 'Ví của Mai' }] }] }),
    answerLate('*/order/list/tab', { data: [{ label: 'Đơn của Mai', value: 'a' }] }),
  )
  void openPage('ogProfile')
  await expect.poll(() => answers).toHaveLength(2)
  await page.getByRole('button', { name: 'Đăng xuất' }).click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await expect.poll(() => rootNavigator.state.length).toBe(1)

  await signIn('Lan')
  void openPage('ogProfile')
  for (const answer of answers) answer()
  await expect.element(page.getByRole('button', { name: 'Ví của Lan' })).toBeVisible()
  await expect.element(page.getByRole('button', { name: 'Đơn của Lan' })).toBeVisible()
  expect(document.body.textContent).not.toContain('Mai')
  expect(await stored()).not.toMatch(word('Mai'))
})

test('the menu of last time opens the wallet with a token that has just come', async () => {
  const { host, add, openFor } = await openApp()
  await openFor('Mai')
  await shop('Mai')
  rootNavigator.pop()
  let answer = () => {}
  const waiting = new Promise<void>((resolve) => {
    answer = resolve
  })
  add(
    http.get('*/api/v1/profile', async () => {
      await waiting
      return ogAnswer({ menu: [{ items: [{ type: 'payment', name: 'Ví của Mai', payload: 'renewed' }] }] })
    }),
  )
  void openPage('ogProfile')
  await page.getByRole('button', { name: 'Ví của Mai' }).click()
  expect(host.callsOf('actionGoToTirsel')).toEqual([])
  answer()
  await expect
    .poll(() => host.callsOf('actionGoToTirsel'))
    .toEqual([[{ params: { merchant_token: 'renewed', deep_link: '/vi' } }]])
})
