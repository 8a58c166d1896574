import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { appInFront } from '@/platform/navigation/use-route'
import { FocusDetector } from './focus-detector'

const heard: string[] = []
const next = async (...events: string[]) => {
  await vi.waitFor(() => expect(heard).toEqual(events))
  heard.length = 0
}
const nothing = async () => {
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(heard).toEqual([])
}

beforeEach(async () => {
  heard.length = 0
  rootNavigator.restart(
    <FocusDetector onFocusGained={() => heard.push('gained')} onFocusLost={() => heard.push('lost')} />,
  )
  await render(
    <div style={{ width: 375, height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  await next('gained')
})

test('a page that covers this one takes the focus, a sheet doesn’t', async () => {
  void rootNavigator.push('Trang khác', { transition: 'none' })
  await next('lost')
  rootNavigator.pop()
  await next('gained')
  void rootNavigator.push('Bảng chọn', { kind: 'sheet', transition: 'none' })
  await nothing()
})

test('the focus follows the module into the background and back', async () => {
  appInFront.update(false)
  await next('lost')
  appInFront.update(true)
  await next('gained')

  void rootNavigator.push('Trang khác', { transition: 'none' })
  await next('lost')
  appInFront.update(false)
  appInFront.update(true)
  await nothing()
})
