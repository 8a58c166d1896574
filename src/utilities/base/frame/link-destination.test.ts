import { beforeEach, expect, test, vi } from 'vitest'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { orderLink } from './addresses'
import { backTo, tabsOnShow } from './back-to'
import { linkDestination } from './link-destination'

const site = 'https://zorvo.example/tien-ich'
const bills = `${site}/thanh-toan-hoa-don`
const help = 'https://help.zorvo.example/vi/articles/1-the-le'
const service = (path: string, link = `${site}/${path}`) => ({ page: 'serviceHome', args: { path, link } })

test.each([
  [site, { page: 'utilitiesHome' }],
  [`${site}/?ref=a`, { page: 'utilitiesHome' }],
  [`${site}/-`, { page: 'utilitiesHome' }],
  ['/tien-ich/ve-tau?from=HN', service('ve-tau', `${site}/ve-tau?from=HN`)],
  [`${site}/ab`, service('ab')],
  [`${bills}?mkh=1`, service('thanh-toan-hoa-don', `${bills}?mkh=1&lhd=electric-bill`)],
  [`${bills}?lhd=cabletv-bill`, service('thanh-toan-hoa-don', `${bills}?lhd=cabletv-bill`)],
  [`${site}/hoa-don-nuoc?mkh=PD123`, service('thanh-toan-hoa-don', `${bills}?mkh=PD123&lhd=water-bill`)],
  [`${site}/hoa-don-dien-moi`, service('thanh-toan-hoa-don', `${bills}?lhd=electric-bill`)],
  [
    'https://profile.zorvo.example/don-hang-tien-ich?categoryId=billing',
    { page: 'orderHistory', args: { tab: 'billing' } },
  ],
  [orderLink('a/../b?c'), { page: 'orderDetail', args: { orderId: 'a/../b?c' } }],
  [help, { page: 'helpArticle', args: { link: help } }],
  [
    `${help}?path=goi-y-cho-ban&deepLink=${help}&actionLink=${site}&actionText=M%E1%BB%9F`,
    { page: 'promotionRules', args: { banner: { link: help, deeplink: site, actionText: 'Mở' } } },
  ],
  ['https://zorvo.example/shop/abc', undefined],
  ['115001', undefined],
  ['', undefined],
])('%s leads to its page', (address, page) => {
  const found = linkDestination(address)
  if (page) expect(found).toMatchObject(page)
  else expect(found).toBeUndefined()
})

beforeEach(() => {
  fakeHost()
  rootNavigator.restart()
})

/** Opens these addresses on each other, the last on top; "-" has none. */
function openAll(...addresses: string[]): void {
  const routes = addresses.map((address) => new Route(address, address === '-' ? {} : { address }))
  rootNavigator.arrange(routes)
}
const stack = () =>
  rootNavigator.state.map(({ content, address }) =>
    typeof content === 'string' ? content : `new ${address}`,
  )

test.each([
  ['the utilities home', 'tien-ich', [site, `${site}/ve-xe`, '-'], [site]],
  [
    'it in place of the tab that a link has opened',
    'tien-ich',
    [`${site}/ve-xe?ref=a`, '-'],
    [`new ${site}`],
  ],
  [
    'no home of another service',
    'tien-ich/ve-xe',
    [site, `${site}/nap-tien`, '-'],
    [site, `new ${site}/ve-xe`],
  ],
  [
    'not a page beyond a home, nor one that paid at once',
    'tien-ich/ve-xe',
    ['event', `${site}/ve-xe?screen=tickets`, `${site}/nap-tien?ttn=true`],
    ['event', `new ${site}/ve-xe`],
  ],
  [
    'the help centre answers for nobody',
    'tien-ich/ve-xe',
    [`${site}/hoi-dap`, '-'],
    [`${site}/hoi-dap`, `new ${site}/ve-xe`],
  ],
  [
    'a service that starts over in its place',
    'tien-ich/ve-xe?from=HN',
    ['event', `${site}/ve-xe`, '-', '-'],
    ['event', `new ${site}/ve-xe?from=HN`],
  ],
  [
    'the orders',
    'don-hang-tien-ich',
    [site, '-'],
    [site, 'new https://profile.zorvo.example/don-hang-tien-ich'],
  ],
])('goes back to %s, and lays the next page on it', async (_, place, before, after) => {
  openAll(...before)
  const changes = vi.fn()
  const stop = rootNavigator.subscribe(changes)
  await backTo(place, 'next')
  stop()
  expect(stack()).toEqual([...after, 'next'])
  expect(changes).toHaveBeenCalledOnce()
})

test('a home is that of the service whose tab is on show', async () => {
  openAll(site, `${site}/ve-tau`, '-')
  const [, home] = rootNavigator.state
  if (home) tabsOnShow.set(home, 'bus-ticket')
  await backTo('tien-ich/ve-xe', 'next')
  expect(stack()).toEqual([site, `${site}/ve-tau`, 'next'])
  await backTo('tien-ich/ve-tau', 'next')
  expect(stack()).toEqual([site, `new ${site}/ve-tau`, 'next'])
})

test('goes back to the very page, and past one that asked to confirm an order', async () => {
  openAll('a', 'b', 'c')
  const [, second] = rootNavigator.state
  if (second) await backTo(second)
  expect(stack()).toEqual(['a', 'b'])

  rootNavigator.arrange([new Route('confirm', { name: 'confirmPayment' }), new Route('result')])
  await backTo('tien-ich')
  expect(stack()).toEqual([`new ${site}`])
})

test('only who goes back to a place has come by its address', async () => {
  deepLinkBloc.init(`${site}/ve-xe?ref=campaign`)
  await backTo('tien-ich', 'next')
  expect(deepLinkBloc.state.queryParams).toEqual({ ref: 'campaign' })
  await backTo('tien-ich/ve-xe?ref=checkout_result')
  expect(deepLinkBloc.state.queryParams).toEqual({ ref: 'checkout_result' })
})
