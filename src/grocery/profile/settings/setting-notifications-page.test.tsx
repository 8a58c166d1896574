/*
 * Drives the notification settings page in a browser, with a fake phone below it and mocked server
 * answers. `open()` prepares both and shows a first page, and the test then opens the settings
 * itself. Handlers given to `add` later win over earlier ones, which lets a test change the
 * server's mind midway.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'

/**
 * Two items share id 1 and differ in type, so a lookup by id alone could switch the wrong one.
 * Statuses 0 and 2 both show as on, 1 as off.
 */
const items = [
  { id: 1, type: 1, title: 'Đơn hàng', status: 0 },
  { id: 1, type: 2, title: 'Giờ vàng', status: 1 },
  { id: 2, type: 2, title: 'Mã giảm giá', status: 2 },
]
const words = { allow_noti_title: 'Chưa bật thông báo', allow_noti_message: 'Bật lên nhé' }
const configOf = (config: readonly object[]) => ({ configs: [{ label: 'Mua sắm', config }] })

/**
 * Returns before the settings page is opened, so a test can still add handlers for its first
 * request.
 */
async function open(config: object) {
  // The fake permission check reads this object at each call, so changing the field grants the
  // permission midway.
  const phone = { notifications: 'deniedForever' }
  const host = fakeHost({
    '/permissions': { check: () => phone.notifications },
    '/device-settings': { open: true },
  })
  const { requests, add } = answerWith(
    http.get('*/bapi/noti-config', () => ogAnswer(config)),
    http.get('*', () => HttpResponse.error()),
  )
  rootNavigator.restart(<p>Trang trước</p>)
  const screen = await render(
    <div className="relative isolate h-dvh">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return {
    ...{ screen, phone, host, add },
    sent: () => requests.filter(({ method }) => method === 'POST').map(({ body }) => body),
  }
}

test('a switch moves once the phone allows notifications and the server agrees', async () => {
  const { screen, phone, host, add, sent } = await open({ ...configOf(items), ...words })
  void openPage('ogSettingNotifications')
  const sale = screen.getByRole('switch', { name: 'Giờ vàng' })
  await expect.element(sale).not.toBeChecked()
  await expect.element(screen.getByRole('switch', { name: 'Mã giảm giá' })).toBeChecked()

  // The click lands on the row's text and reaches the switch through the label around both.
  await screen.getByText('Giờ vàng').click()
  await screen.getByRole('button', { name: 'Mở thông báo' }).click()
  await expect.poll(() => host.calls.map(({ channel }) => channel)).toContain('/device-settings')
  // The permission is checked before anything is posted, so the server has heard nothing yet.
  expect(sent()).toEqual([])

  phone.notifications = 'granted'
  add(http.post('*/bapi/noti-config', () => ogRefusal('Bận')))
  await sale.click()
  await expect.element(screen.getByRole('alert')).toHaveTextContent('bạn chưa thực hiện được hành động này')
  await expect.element(sale).not.toBeChecked()

  const changed = items.map((item) => (item.title === 'Giờ vàng' ? { ...item, status: 0 } : item))
  add(http.post('*/bapi/noti-config', () => ogAnswer(configOf(changed))))
  await sale.click()
  await expect.element(sale).toBeChecked()
  // Both tries carry all three items with the same statuses, because the refused one left the
  // page's config as it was.
  const whole = changed.map(({ id, type, status }) => ({ id, type, status }))
  expect(sent()).toEqual([{ configs: whole }, { configs: whole }])
})

test('what could not be loaded is loaded again; without words to ask, changes need no permission', async () => {
  const { screen, add, sent } = await open(configOf(items))
  // Fails one load only; the retry falls through to the handler from `open()`.
  add(http.get('*/bapi/noti-config', () => HttpResponse.error(), { once: true }))
  void openPage('ogSettingNotifications')
  await screen.getByRole('button', { name: 'Thử lại' }).click()
  await screen.getByRole('switch', { name: 'Đơn hàng' }).click()
  // The phone still denies notifications here, yet the change goes out, because this config has no
  // words to ask with.
  await expect.poll(sent).toHaveLength(1)
  await expect.element(screen.getByRole('button', { name: 'Thử lại' })).not.toBeInTheDocument()
})
