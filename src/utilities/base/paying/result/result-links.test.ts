import { beforeEach, expect, test, vi } from 'vitest'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { Route } from '@/platform/navigation/route'
import { router } from '@/platform/navigation/router'
import { openHome, tabsOnShow } from '../../frame/back-to'
import { buyAgain, leaveResult, openOrderLink } from './result-links'

const site = 'https://zorvo.example/tien-ich'

beforeEach(() => {
  router.addSubRouter({ pageFor: ({ url }) => url })
  deepLinkBloc.init(`${site}/nap-tien?ttn=true&navigation=profile&sdt=0901234567&orderRef=7`)
  rootNavigator.restart('home', { address: `${site}/` })
  rootNavigator.push('result')
})

const pages = () => rootNavigator.state.map(({ address, content }) => address ?? content)

test('who buys again finds the home as they left it, or a new one that the order fills in', async () => {
  const home = new Route('as it was left', { address: `${site}/nap-tien` })
  const [first = home] = rootNavigator.state
  const show = (open: Route) => rootNavigator.arrange([first, open, new Route('result')])
  show(home)
  const paid = { orderId: 'DG1', categoryId: 'topup', home: openHome('tien-ich/nap-tien') }
  const again = () => buyAgain(paid, 'tien-ich/nap-tien?sdt=')
  await again()
  expect(rootNavigator.state).toEqual([first, home])

  const filledIn = [`${site}/`, `${site}/nap-tien?sdt=&orderRef=7&ref=checkout_result&categoryId=topup`]
  // Another home of the service, which this order wasn't made at.
  show(new Route('other', { address: `${site}/nap-tien` }))
  await again()
  expect(pages()).toEqual(filledIn)
  // The buyer has gone to another tab before the result came.
  show(home)
  tabsOnShow.set(home, 'scratch-card')
  await again()
  expect(pages()).toEqual(filledIn)
  await leaveResult()
  expect(pages()).toEqual([`${site}/`])
})

test('goods with a page of their own are shown above the home', async () => {
  await buyAgain({ orderId: 'DG1', categoryId: 'course' }, 'tien-ich/khoa-hoc/tieng-anh')
  expect(pages()).toMatchObject([
    `${site}/`,
    `${site}/khoa-hoc`,
    { props: { page: 'serviceHome', args: { link: `${site}/khoa-hoc/tieng-anh` } } },
  ])
})

test('a link of the order opens above its service, one that leads elsewhere in the app, a dangerous one not at all', async () => {
  const host = fakeHost()
  await openOrderLink('don-hang-tien-ich/DG1', 'topup')
  expect(rootNavigator.top?.content).toMatchObject({
    props: { page: 'orderDetail', args: { orderId: 'DG1' } },
  })
  await openOrderLink('https://zorvo.example/khuyen-mai', 'topup')
  await openOrderLink('javascript:alert(1)', 'topup')
  await vi.waitFor(() => expect(host.callsOf('actionDeepLink')).toHaveLength(1))
  expect(JSON.stringify(host.callsOf('actionDeepLink'))).toContain('khuyen-mai')
})
