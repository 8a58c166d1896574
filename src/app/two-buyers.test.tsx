/*
 * Checks in a real browser that one buyer's data doesn't reach the next, on the screen, in
 * requests or in storage. The first three tests open the grocery with small handlers of their own;
 * the later ones go through the sandbox's wings with its sample answers. In both, answers are
 * named after the token of whoever asks, so a leaked name shows whose token or data was used.
 * Requests are recorded in one growing list, and tests cut it at the moment the buyer changes.
 */
import { getResponse, HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { hostAnswers } from 'sandbox/host-answers'
import { buyer, hostState } from 'sandbox/host-state'
import { hostRoutes, payloadOf, routeText } from 'sandbox/routes'
import { sampleAnswers } from 'sandbox/sample-answers'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { saveSearchHistory as savePlace } from '@/address/map/search/found-address'
import { forgetBuyer } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { savedCart, updateProductSelectedQuantityTemporary } from '@/grocery/base/cart/saved-cart'
import { openPage } from '@/grocery/base/grocery-pages'
import { saveSearchHistory } from '@/grocery/catalogue/search/search-history'
import { fakeHost } from '@/platform/host/fake-host'
import { closing } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { appInFront } from '@/platform/navigation/use-route'
import { files } from '@/platform/storage/files'
import { Application } from './application'
import { serveHostRoutes } from './open-route'

/**
 * The name is part of the token, so a handler can tell from the request alone who is asking.
 */
const users = {
  Mai: { user_id: '100200', access_token: 'token-Mai', full_name: 'Mai', phone: '0901234567' },
  Lan: { user_id: '100300', access_token: 'token-Lan', full_name: 'Lan', phone: '0907654321' },
}

/** The app opens the grocery for one buyer after the other; every answer bears the name of who asked. */
async function openApp() {
  // Whom the fake app takes to be signed in. It is read at each call, so changing it changes the
  // app's next answer without the module being told.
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
  // Handlers are tried in order, and the last one fails whatever the others don't answer, so no
  // request leaves the test.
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
  // The overlays are drawn beside the navigator, so that the logout's confirmation can be clicked.
  await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  const openFor = (name: keyof typeof users) => {
    // Set before the route goes out, so that the route and the app name the same buyer if the
    // module asks.
    user = users[name]
    // The user is a JSON string inside the JSON payload, hence encoded twice.
    const userInfo = JSON.stringify(user)
    const payload = { userInfo, flavor: 'production', deeplink: 'https://zorvo.example/grelby' }
    return host.call('/root', 'onReset', `online_grocery*${JSON.stringify(payload)}`)
  }
  const signIn = async (name: keyof typeof users) => {
    user = users[name]
    // Unlike `openFor`, this sends no route: the module hears only that a login succeeded, and the
    // poll waits until the session holds the new name.
    await host.call('/og_login', 'loginSuccess')
    await expect.poll(() => session.user.state?.fullName).toBe(name)
  }
  return { host, requests, add, openFor, signIn }
}

/**
 * `token-Mai` gives `Mai`; a request without the header gives an empty name.
 */
const nameIn = (request: Request) => request.headers.get('Authorization')?.replace('token-', '') ?? ''

/**
 * Lacks an `id` on purpose: `shop` puts the buyer's name there, so the cart's keys tell who filled
 * it.
 */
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
  // Both labels are built from the token of the request, so seeing them proves that the page asked
  // as this buyer.
  await expect.element(page.getByRole('button', { name: `Ví của ${name}` })).toBeVisible()
  await expect.element(page.getByRole('button', { name: `Đơn của ${name}` })).toBeVisible()
}

async function stored(): Promise<string> {
  // A file that is gone between listing and reading becomes `null` in the text instead of failing
  // the whole check.
  const kept = await Promise.all((await files.list()).map(async (name) => (await files.read(name))?.text()))
  return JSON.stringify([Object.entries(localStorage), kept])
}

/** Three letters alone also stand somewhere in the stored pictures. */
const word = (name: string) => new RegExp(`\\b${name}\\b`)

test('nothing of a buyer is left for the next one, whom the app brings or who comes after a logout', async () => {
  const { requests, openFor } = await openApp()
  await openFor('Mai')
  await shop('Mai')
  // Shows that shopping does leave traces in storage; without this, finding none later would prove
  // nothing.
  expect(await stored()).toContain('Ngõ Mai')
  expect(await stored()).not.toMatch(/token-|wallet-|0901234567/)

  // The list keeps growing, so only what follows this index is held against the next buyer.
  const before = requests.length
  await openFor('Lan')
  await shop('Lan')
  expect(document.body.textContent).not.toContain('Mai')
  expect(JSON.stringify(requests.slice(before))).not.toContain('Mai')
  expect([...savedCart.state.products.keys()]).toEqual(['Lan'])
  // Polled, as erasing what is stored may end later than the new page appears.
  await expect.poll(stored).not.toMatch(word('Mai'))

  await page.getByRole('button', { name: 'Đăng xuất' }).click()
  // The confirmation has a button of the same name, which comes later in the document than the one
  // just clicked.
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await expect.poll(() => session.user.state).toBeUndefined()
  // Counted only once the session is empty, since requests made until then may still rightly carry
  // her token.
  const afterLogout = requests.length
  // After the logout the grocery's `start` opens in a fresh stack, so one entry stands where
  // profile and first page stood before.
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
        // Each request parks its `resolve` here, and the test decides when the answer goes out.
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
  // Both requests must be under way before the logout, or there would be no late answer to test.
  await expect.poll(() => answers).toHaveLength(2)
  await page.getByRole('button', { name: 'Đăng xuất' }).click()
  await page.getByRole('button', { name: 'Đăng xuất' }).last().click()
  await expect.poll(() => rootNavigator.state.length).toBe(1)

  await signIn('Lan')
  void openPage('ogProfile')
  // Released only now, with the next buyer's profile opened, so that an answer still tied to the
  // page or a shared store would show up there. The held handlers served `once`, so her own
  // requests get the usual answers.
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
  // Leaves the profile, so that opening it again has an earlier menu to show while the new request
  // waits.
  rootNavigator.pop()
  // A promise runs its function at once, so the placeholder is already replaced when the handler
  // is added.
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
  // The button came from the earlier menu, whose payload was `wallet-Mai`. The click must wait for
  // the new answer rather than send that one.
  expect(host.callsOf('actionGoToTirsel')).toEqual([])
  // The new answer has a payload but no deeplink: the call expected below joins `renewed` from it
  // with `/vi` from the earlier menu.
  answer()
  await expect
    .poll(() => host.callsOf('actionGoToTirsel'))
    .toEqual([[{ params: { merchant_token: 'renewed', deep_link: '/vi' } }]])
})

// Every wing, with the sandbox's answers.

const phones = { Mai: '0901234567', Lan: '0907654321' }
type Name = keyof typeof phones

/** What the app knows of a buyer, and what only they can tell or be told, bears their name. */
const userNamed = (name: Name) => ({
  ...buyer,
  user_id: `user-${name}`,
  access_token: `account-${name}`,
  tirsel_token: `tirsel-${name}`,
  full_name: `Nguyễn ${name}`,
  first_name: name,
  phone: phones[name],
})

/** The sample answers, as the services give them to whoever asks. */
const answersByName = [
  http.get('*/statistics/auth/get_token', ({ request }) => {
    // This service hands out a token of its own, which must bear the name too, or later requests
    // made with it couldn't be told apart.
    const name = askerOf(request)
    return HttpResponse.json({
      error: false,
      isLinked: true,
      token: `goods-${name}`,
      userToken: `goods-${name}`,
    })
  }),
  http.all('*', async ({ request }) => {
    const name = askerOf(request)
    // Runs the sample handlers directly on the request, so that their answer can be rewritten
    // before it is given.
    const response = await getResponse(sampleAnswers, request)
    if (!response) return HttpResponse.error()
    if (!response.headers.get('content-type')?.includes('json')) return response
    // The samples are written for Mai. For Lan, `sandbox-wallet-token` becomes `wallet-Lan`, and
    // names and phone follow. Somebody unknown gets `Khách` with Lan's number, so Mai's name and
    // number in a rewritten answer mean that her token was sent.
    const text = (await response.text())
      .replace(/sandbox-(merchant|wallet)-token/g, `$1-${name}`)
      .replaceAll('Mai', name)
      .replaceAll('MAI', name.toUpperCase())
      .replaceAll(phones.Mai, name === 'Mai' ? phones.Mai : phones.Lan)
    return new HttpResponse(text, {
      status: response.status,
      headers: { 'content-type': 'application/json' },
    })
  }),
]
/**
 * Looks through every header, as services carry the token in different ones: `tirsel-Lan` gives
 * `Lan`. Without a match the asker counts as a guest.
 */
const askerOf = ({ headers }: Request) => /-(Mai|Lan)\b/.exec([...headers.values()].join())?.[1] ?? 'Khách'

const seen = () => document.body.textContent ?? ''
/**
 * Takes up to 60 characters on either side, so that a failed check shows where the trace was
 * found.
 */
const ofMai = /.{0,60}(Mai|MAI|0901234567).{0,60}/

const wings = hostRoutes.filter(({ name }) => !['repayment', 'lending', 'cash-loan'].includes(name))
const utilities = wings.find(({ name }) => name === 'bilvo') as (typeof wings)[number]

const openings: readonly { name: string; route: (typeof wings)[number]; link?: string }[] = [
  ...wings.map((route) => ({ name: route.name, route })),
  // Its service knows the buyer's searches and companions.
  { name: 'flights', route: utilities, link: 'https://zorvo.example/tien-ich/ve-may-bay' },
]

/** The sandbox's app, in which somebody else may sign in at any time. */
async function openWing(route: (typeof hostRoutes)[number], link?: string) {
  const host = fakeHost(hostAnswers())
  const { requests } = answerWith(...answersByName)
  serveHostRoutes()
  await render(<Application />)

  // Changes only what the app knows. The module learns of it from a route or by asking, and
  // without a name nobody is signed in.
  const signIn = (name?: Name) => hostState.update((state) => ({ ...state, user: name && userNamed(name) }))
  // The payload is made from the app's state at the time of the call, so `signIn` has to come
  // first.
  const sendRoute = () =>
    host.call('/root', 'onReset', routeText(route, payloadOf(route, hostState.state, link)))
  /** The page stands, and asks for nothing more. */
  const rest = async () => {
    // The count starts at -1, which no length equals, so the first poll gives `quiet` 0. With 5
    // requests and no more coming, the next three give 1, 2 and 3, and the fourth poll passes. A
    // new request sets it back to 0.
    let [count, quiet] = [-1, 0]
    const isQuiet = () => {
      quiet = count === requests.length ? quiet + 1 : 0
      count = requests.length
      return rootNavigator.state.length > 0 && quiet > 2
    }
    await expect.poll(isQuiet, { interval: 100 }).toBe(true)
  }
  /** Answers the pages that are drawn for her. */
  const visitAsMai = async () => {
    const before = requests.length
    signIn('Mai')
    await sendRoute()
    // Waits for a request with her token first: a wing that hasn't asked yet would look as quiet
    // as one that has finished.
    await expect.poll(() => JSON.stringify(requests.slice(before))).toContain('-Mai')
    await expect.poll(() => seen().trim().length).toBeGreaterThan(20)
    await rest()
    // The elements themselves are kept, so a test can later see whether they were removed, not
    // just filled with other text.
    return [...document.querySelectorAll('[data-page]')]
  }
  /** The buyer comes back from another part of the app. */
  const comeBack = () => {
    // Goes through `false`, so that `true` is a change and subscribers are called; the module asks
    // the app for its user only then.
    appInFront.update(false)
    appInFront.update(true)
  }
  /** As the phone leaves it when it has ended the module. */
  const startAnew = () => {
    // The test can't reload the page, so this clears the three things that would otherwise outlive
    // it: what is served, the stack and the buyer.
    closing.send()
    rootNavigator.restart()
    forgetBuyer()
  }
  return { requests, signIn, sendRoute, rest, visitAsMai, comeBack, startAnew }
}

test.each(openings)(
  '$name keeps nothing of a buyer for the next one, or for nobody',
  async ({ route, link }) => {
    const { requests, signIn, sendRoute, rest, visitAsMai, comeBack, startAnew } = await openWing(route, link)
    const ways: [string, () => void][] = [
      ['the app brings another one by route', () => signIn('Lan')],
      ['signed out in the app, which sends its route again', () => signIn()],
      [
        'the module starts anew',
        () => {
          startAnew()
          signIn('Lan')
        },
      ],
    ]
    // The ways share one opened app, so each round also begins with whatever the previous buyer
    // left behind.
    for (const [way, change] of ways) {
      const pages = await visitAsMai()
      // Until the module has heard of it, her pages may ask for more.
      let before = requests.length
      // Moves the cut to the moment the session's user first changes, then unsubscribes, so that
      // later changes don't hide requests.
      const stop = session.user.subscribe(() => {
        before = requests.length
        stop()
      })
      change()
      await sendRoute()
      await rest()
      // Her pages must be out of the document. Had they been reused for the next buyer, their
      // state would have come along.
      expect(pages.filter(({ isConnected }) => isConnected)).toEqual([])
      const traces = { seen: seen(), sent: JSON.stringify(requests.slice(before)), stored: await stored() }
      for (const [kind, text] of Object.entries(traces))
        expect(ofMai.exec(text)?.[0], `${way}: ${kind}`).toBeUndefined()
    }

    // The last way sends no route: coming back to the front makes the module ask the app, learn
    // that nobody is signed in, and take her pages away.
    const pages = await visitAsMai()
    signIn()
    comeBack()
    await expect.poll(() => pages.filter(({ isConnected }) => isConnected)).toEqual([])
    expect(seen()).not.toMatch(ofMai)
  },
)

test('a payment that a link has begun is none of the next one’s', async () => {
  const link =
    'https://zorvo.example/tien-ich/nap-tien?ttn=true&ncc=viettel&sdt=0901234567&gia=100000&giagiam=97000&product=viettel-100'
  const { signIn, visitAsMai, comeBack } = await openWing(utilities, link)
  await visitAsMai()
  // The number comes from the link's `sdt`, so seeing it proves that the payment was opened from
  // the link before the buyer changes.
  await expect.element(page.getByText('0901234567').first()).toBeVisible()
  signIn('Lan')
  comeBack()
  // Another buyer begins at the wing's `home` address instead of the link, so its list of services
  // stands here and the number is gone.
  await expect.element(page.getByRole('button', { name: 'Vé tàu', exact: true })).toBeVisible()
  expect(seen()).not.toMatch(ofMai)
})
