/*
 * Drives a shop's page state and its product list request against a fake host and made-up server
 * answers. Before each test a user is signed in and kept answers are forgotten, so no test is
 * served what another has fetched. Small helpers build the answers for the details, the menu and
 * following; tests hand these to `answerWith`, act on a `Shop` or on `fetchShopProducts`, and then
 * check the state or the recorded requests. Answers given to `add` later take over from earlier
 * ones for the same address.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { takeUser } from '@/common/session/take-user'
import { fakeHost } from '@/platform/host/fake-host'
import { forgetAnswers } from '../../base/services/kept-answers'
import { Shop } from './shop'
import { fetchShopProducts } from './shop-products'

const user = { user_id: 'mai', access_token: 'mai' }
/**
 * The id is a number here but is read as text, so following is asked for under "/shop/7/". The
 * address names the shop "lumo-moi", unlike the "lumo" that `open` starts with.
 */
const info = { merchant_id: 7, shop_url: 'https://zorvo.example/shop/lumo-moi', like: 3 }
const home = { type: 'menu_item_home', name: 'Trang chủ' }

const tells = (path: string, data: unknown) =>
  http.get(`*/onsite-services/shop/info/${path}`, () => HttpResponse.json({ status: 1, data }))
const menuOf = (...items: object[]) => tells('menu', { type: 'menu', data: { items } })
const fails = (path: string) =>
  http.get(`*/onsite-services/shop/info/${path}`, () => new HttpResponse('<html>', { status: 502 }))
/**
 * The last part of the path, "checkLike" or "like", picks the plain text to answer with.
 */
const followAnswers = (answers: Record<string, string>) =>
  http.post('*/mob/user/shop/7/:action', ({ params }) => HttpResponse.text(answers[String(params.action)]))

const open = (visit = {}) =>
  new Shop({ key: 'lumo', isMerchantId: false, tabType: '', ref: '', trackId: 'abc', ...visit })

beforeEach(() => {
  fakeHost({ '/native': { actionGetUDID: 'phone' }, '/channel/main': {} })
  // Without an access token `checkFollowing` says false without asking the server, and the
  // following tests would have nothing to look at.
  takeUser(user)
  forgetAnswers()
})

test('makes tabs of what is active, and of each only the blocks that are shown', async () => {
  // Only `isActive` hides a "zor_live" block, so the first one stays despite its `is_active`. The
  // product list stays whatever it says, and its `sort`, which is no list, reads as empty. The
  // unknown type and the bare string are dropped.
  const layout = [
    { type: 'zor_live', is_active: false, data: { url: 'live' } },
    { type: 'zor_live', isActive: false, data: {} },
    { type: 'today_sale', is_active: false, data: {} },
    { type: 'product_list', is_active: false, order: 4, data: { url: 'all', sort: 'none' } },
    { type: 'video' },
    { type: 'hologram', data: {} },
    'broken',
    { type: 'top_products', data: { title: 3 } },
  ]
  const link = { type: 'menu_item_link', name: 'Sự kiện', link: '/su-kien' }
  const product = { type: 'menu_item_product', name: 'Sản phẩm' }
  // The entry without a type ends up neither among the tabs nor among the links.
  answerWith(tells('widget/v2', { info }), menuOf({ ...home, layout }, link, { name: 'Không rõ' }, product))
  const shop = open({ tabType: 'menu_item_product' })
  await shop.loadMenu()
  const { tabs = [], links } = shop.state.menu ?? {}
  expect(tabs.map(({ name }) => name)).toEqual(['Trang chủ', 'Sản phẩm'])
  expect(shop.firstTab).toBe(1)
  expect(links).toMatchObject([{ name: 'Sự kiện' }])
  expect(tabs[0]?.blocks).toMatchObject([
    { type: 'zor_live', url: 'live' },
    { type: 'product_list', order: 4, url: 'all', sorts: [] },
    { type: 'video', link: '' },
    { type: 'top_products', title: '3', look: 'horizontal_product_slide' },
  ])
})

test('goes on by the name in the shop’s address, and keeps it when that is missing', async () => {
  const { requests, add } = answerWith(
    tells('widget/v2', { info }),
    menuOf(home),
    followAnswers({ checkLike: '0' }),
  )
  const shop = open()
  await shop.loadDetails()
  // An address without a name leaves the key as it was, so the menu is still asked for by
  // "lumo-moi".
  add(tells('widget/v2', { info: { ...info, shop_url: '' } }))
  await shop.loadDetails()
  await shop.loadMenu()
  const asked = requests.filter(({ method }) => method === 'GET').map(({ url }) => new URL(url).searchParams)
  expect(asked.map((query) => query.get('username'))).toEqual(['lumo', 'lumo-moi', 'lumo-moi'])
  // Only visits for the products are followed.
  expect(asked[2]?.has('trackid')).toBe(false)
})

test('keeps the menu when a new one can’t be had, and tells a failure only without any', async () => {
  const { add } = answerWith(fails('menu'), fails('widget/v2'))
  const shop = open()
  await shop.reload()
  // `reload` completes with the menu alone; the failure of the details may arrive later and has to
  // be waited for.
  await vi.waitFor(() => expect(shop.state).toMatchObject({ hasFailed: true, hasNoDetails: true }))
  add(menuOf(home))
  expect(await shop.reload()).toBe(true)
  add(fails('menu'))
  expect(await shop.reload()).toBe(false)
  expect(shop.state).toMatchObject({ hasFailed: false, menu: { tabs: [{ name: 'Trang chủ' }] } })
  // The first menu that came fixed the home tab as the one to begin with. A tab put before it
  // moves its place from 0 to 1 but doesn't change the choice.
  add(menuOf({ type: 'menu_item_today_sale', name: 'Deal hôm nay' }, home))
  await shop.reload()
  expect(shop.firstTab).toBe(1)
})

test('a pull doesn’t wait for who the shop is', async () => {
  answerWith(
    http.get('*/info/widget/v2', () => new Promise<never>(() => {})),
    menuOf(home),
  )
  expect(await open().reload()).toBe(true)
})

test.each([
  ['done', { checkLike: '0', like: '1' }, true],
  ['refused', { checkLike: '0', like: '0' }, false],
  // The answer was lost, but the service has done it.
  ['done without an answer', { checkLike: '1', like: '' }, true],
])('following that is %s', async (_, answers, follows) => {
  answerWith(tells('widget/v2', { info }), followAnswers({ checkLike: '0' }))
  const shop = open()
  await shop.loadDetails()
  // Starts a new record of requests, so the first one in it is the "like" and not the check made
  // by `loadDetails`.
  const { requests } = answerWith(followAnswers(answers))
  expect(await shop.setFollowing(true)).toBe(follows)
  expect(shop.state.isFollowing).toBe(follows)
  expect(requests[0]).toMatchObject({ headers: { authorization: 'mai' } })
  // After a failed or lost answer only the check is asked again; the change itself is never sent
  // twice.
  expect(requests.filter(({ url }) => url.endsWith('/like'))).toHaveLength(1)
})

test('takes the page of a server in trouble for a failure, not for an empty list', async () => {
  const lists = 'https://shop-api.zorvo.example/lists?p=1'
  const { requests, add } = answerWith(http.get('*/lists', () => HttpResponse.json({ message: 'busy' })))
  const ask = () => fetchShopProducts({ url: lists, query: 'list=all', parameters: { p: 2 } })
  expect(await ask()).toMatchObject({ ok: false })
  add(http.get('*/lists', () => HttpResponse.json({ data: { list: [{ id: 5 }, { id: 6, product_id: 7 }] } })))
  expect(await ask()).toMatchObject({ ok: true, value: [{ id: 5 }, { id: 7 }] })
  await ask()
  // Three calls make two requests: the failure isn't kept, while the good answer serves the third
  // call. The `p` of the parameters replaces the 1 in the address but keeps its place before
  // `list`.
  expect(requests.map(({ url }) => new URL(url).search)).toEqual(['?p=2&list=all', '?p=2&list=all'])
  expect(requests[0]?.headers.authdata).toBe('{"device_id": "phone"}')
  expect(JSON.parse(requests[0]?.headers['device-info'] ?? '')).toMatchObject({ udid: 'phone' })
})

test('shows what the device has kept until the server has told', async () => {
  const layout = [
    { type: 'discount_code' },
    { type: 'product_collection', data: { product_item_type: 'grid' } },
  ]
  const { add } = answerWith(
    tells('widget/v2', { info: { ...info, name: 'Lumo' } }),
    menuOf({ ...home, layout }),
    followAnswers({ checkLike: '0' }),
  )
  await open().start()
  add(http.get('*/onsite-services/*', () => new Promise<never>(() => {})))
  // The first visit came by name, yet its records are found by the id, as they are kept under "7",
  // "lumo-moi" and "lumo" alike.
  const shop = open({ key: '7', isMerchantId: true })
  // Not awaited, since the server never answers and `start` would never complete.
  void shop.start()
  await vi.waitFor(() =>
    expect(shop.state).toMatchObject({
      keptInfo: { name: 'Lumo' },
      keptBlocks: ['discount_code', 'product_collection_grid'],
    }),
  )
  expect(shop.state.menu).toBeUndefined()
})
