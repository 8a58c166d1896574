import { walletHost } from 'sandbox/testing/wallet-host'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { openBankPage, payOnBankPage, payOnCardPage } from './bank-page'

const channel = '/channel/tirsel.plugin'
const web = Object.fromEntries(
  ['launch', 'close', 'show', 'hide', 'resize', 'askForQuit'].map((method) => [`webview:${method}`, null]),
)

async function start(answers: Record<string, unknown> = web) {
  const host = walletHost({ [channel]: answers })
  rootNavigator.restart(<p>Liên kết ngân hàng</p>)
  await render(
    <div className="fixed inset-0">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const tell = (event: string, argument?: object) => host.call(channel, `webview:${event}`, argument)
  const launched = () => vi.waitFor(() => expect(host.callsOf('webview:launch')).toHaveLength(1))
  return { host, tell, launched }
}

test("a bank's page is launched once in its place, and resized once when the phone is turned", async () => {
  const { host, tell, launched } = await start()
  const url = 'https://bank.example/link'
  const stopAt = '^.*(CoBrand/Vietinbank/Result).*$'
  const end = openBankPage({ title: 'VietinBank', url, stopAt, headers: { 'X-Id': '1' } })
  await launched()
  const rect = { left: 0, top: 60, width: 375, height: 752 }
  expect(host.callsOf('webview:launch')).toEqual([
    expect.objectContaining({ url, invalidUrlRegex: stopAt, headers: { 'X-Id': '1' }, rect }),
  ])

  await page.viewport(812, 375)
  await vi.waitFor(() => expect(host.callsOf('webview:resize')).toHaveLength(1))
  await page.viewport(375, 812)
  await vi.waitFor(() => expect(host.callsOf('webview:resize')).toHaveLength(2))
  expect(host.callsOf('webview:resize')).toEqual([{ rect: { ...rect, width: 812, height: 315 } }, { rect }])
  expect(host.callsOf('webview:launch')).toHaveLength(1)

  await tell('onState', { type: 'finishLoad', url })
  const result = 'https://tirsel.example/CoBrand/Vietinbank/Result?status=SUCCESS'
  await tell('onState', { type: 'abortLoad', url: result })
  expect(await end).toBe(result)
  expect(rootNavigator.state).toHaveLength(1)
})

test("before a card's page is left the phone asks, and ends it", async () => {
  const { host, tell, launched } = await start()
  const end = payOnCardPage({ url: 'https://bank.example/3ds' })
  await launched()
  rootNavigator.back()
  const message = 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?'
  await vi.waitFor(() =>
    expect(host.callsOf('webview:askForQuit')).toEqual([{ title: 'Thông báo', message }]),
  )
  expect(rootNavigator.state).toHaveLength(2)
  await tell('onDestroy')
  expect(await end).toEqual({ isAtWork: false })
})

test('an app without that question leaves it to the page', async () => {
  const { launched } = await start({ 'webview:launch': null, 'webview:close': null })
  const end = payOnCardPage({ url: 'https://bank.example/3ds' })
  await launched()
  await page.getByRole('button', { name: 'Quay lại' }).click()
  await page.getByRole('button', { name: 'Đồng ý' }).click()
  expect(await end).toEqual({ isAtWork: false })
})

test.each([
  ['has never come', ['startLoad'], false],
  ['has come', ['startLoad', 'finishLoad'], false],
  ['goes on by itself to one that never comes', ['finishLoad', 'startLoad'], false],
  ['loads its next step', ['finishLoad', 'read', 'startLoad'], true],
  ['is led on while it does', ['finishLoad', 'read', 'startLoad', 'startLoad'], true],
  ['has that broken off by the app, which closes it', ['finishLoad', 'read', 'startLoad', 'abortLoad'], true],
  ['has come to its next step', ['finishLoad', 'read', 'startLoad', 'finishLoad'], false],
  ['gets no answer from the bank behind it', ['finishLoad', 'read', 'startLoad', '504', 'finishLoad'], true],
])('a page that is left when it %s', async (_, states, isAtWork) => {
  const { tell, launched } = await start()
  const url = 'https://bank.example/pay'
  const end = payOnBankPage({ url })
  await launched()
  const clock = vi.spyOn(Date, 'now')
  onTestFinished(() => clock.mockRestore())
  for (const state of states)
    if (state === 'read') clock.mockReturnValue(Date.now() + 5000)
    else if (state === '504') await tell('onHttpError', { code: state, url })
    else await tell('onState', { type: state, url })
  await tell('onDestroy')
  expect(await end).toEqual({ isAtWork })
})
