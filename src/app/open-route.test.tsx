import { expect, test } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { actionCloseScreen } from '@/platform/host/native-methods'
import { rootNavigator } from '@/platform/navigation/navigator'
import { serveHostRoutes } from './open-route'

test('a route that comes again leads back; after the module was left, it opens anew', async () => {
  const host = fakeHost({ '/native': { actionCloseScreen: null } })
  serveHostRoutes()
  const open = () => host.call('/root', 'onReset', 'shop-tavix*{"flavor":"test"}')
  await open()
  const [first] = rootNavigator.state
  void rootNavigator.push(<p>Trang sau</p>)
  await open()
  expect(rootNavigator.state).toEqual([first])

  await actionCloseScreen()
  await open()
  expect(rootNavigator.state).toHaveLength(1)
  expect(rootNavigator.state).not.toEqual([first])
})
