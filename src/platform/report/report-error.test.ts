import { expect, test, vi } from 'vitest'
import { masked } from './masked'
import { reportError } from './report-error'

vi.mock('../settings/setting', () => ({ setting: () => 'https://reports.example' }))

const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
const sent: Promise<unknown>[] = []
const sendBeacon = vi.fn((_: string, report: Blob) => sent.push(report.text().then(JSON.parse)) > 0)
vi.stubGlobal('navigator', { sendBeacon })

test('reports each fault once, and no two faults as one', async () => {
  for (const path of ['a', 'a', 'b'])
    reportError(Object.assign(new Error('failed'), { stack: `failed at ${path}` }))
  reportError('a text')
  expect(await Promise.all(sent)).toEqual([
    { message: 'failed', stack: 'failed at a', fatal: false },
    { message: 'failed', stack: 'failed at b', fatal: false },
    { message: 'a text', stack: 'a text', fatal: false },
  ])
  expect(logged).toHaveBeenCalledTimes(4)
})

test('secrets reach neither the report nor the console, and a fault in reporting goes no further', async () => {
  sent.length = 0
  const card = '4111 1111 1111 1111'
  reportError(new Error(`card ${card}`), { route: 'tirsel?password=abc', retries: 3 })
  const [report] = await Promise.all(sent)
  expect(report).toMatchObject({ message: 'card ***', route: 'tirsel?password=***', retries: 3 })
  expect(JSON.stringify([report, logged.mock.calls])).not.toContain(card)

  sendBeacon.mockImplementation(() => {
    throw new TypeError('no such address')
  })
  expect(() => reportError(new Error('another'))).not.toThrow()
})

test.each([
  ['{"access_token":"abc","name":"An"}', '{"access_token":"***","name":"An"}'],
  ['{\\"tokenOtp\\":\\"1234\\",\\"otp\\":123456}', '{\\"tokenOtp\\":\\"***\\",\\"otp\\":***}'],
  ['Authorization: Bearer abc.def', 'Authorization: Bearer ***'],
  ['{"authorization":"TirSel abc"}, TirSel abc', '{"authorization":"TirSel ***"}, TirSel ***'],
  ['{"cvn":"123"}', '{"cvn":"***"}'],
  ['?token=abc&page=2&pin=1234&cvc=123', '?token=***&page=2&pin=***&cvc=***'],
  ['sent eyJhbGciOiJIUzI1NiJ9.eyJpZCI6MX0.c2lnbmF0dXJl now', 'sent *** now'],
  ['id 0f8fad5b-d9cb-469f-a165-70867728950e', 'id ***'],
  ['card 4111-1111-1111-1111, price 15000, phone 0901234567', 'card ***, price 15000, phone 0901234567'],
  // What one needs to find the fault.
  ['shipping: none, mapping=x', 'shipping: none, mapping=x'],
  ['at WidgetBannerFetchDataEventHandler.run', 'at WidgetBannerFetchDataEventHandler.run'],
  [
    'at https://m.example/assets/grocery-home-page-view-Bx3Kf2aZ.js:12:345',
    'at https://m.example/assets/grocery-home-page-view-Bx3Kf2aZ.js:12:345',
  ],
])('masks %s', (text, safe) => {
  expect(masked(text)).toBe(safe)
})
