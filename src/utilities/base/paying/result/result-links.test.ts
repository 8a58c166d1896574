import { beforeEach, expect, test, vi } from 'vitest'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { router } from '@/platform/navigation/router'
import { leaveResult, openOrderLink } from './result-links'

const site = 'https://zorvo.example/tien-ich'

beforeEach(() => {
  router.addSubRouter({ pageFor: ({ url }) => url })
  deepLinkBloc.init(`${site}/nap-tien?ttn=true&navigation=profile&sdt=0901234567&orderRef=7`)
  rootNavigator.restart('home', { address: `${site}/` })
  rootNavigator.push('result')
})

const pages = () => rootNavigator.state.map(({ address, content }) => address ?? content)

test('who buys again brings along how they came, but for what the service says otherwise', async () => {
  await leaveResult('tien-ich/nap-tien?sdt=', 'topup')
  expect(pages()).toEqual([
    `${site}/`,
    `${site}/nap-tien?sdt=&orderRef=7&ref=checkout_result&categoryId=topup`,
  ])
  await leaveResult()
  expect(pages()).toEqual([`${site}/`])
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
