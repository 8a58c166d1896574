/*
 * Checks that paymentMomo hands its url to the host and returns the answered link, or an empty
 * text when the host has no answer.
 */
import { expect, test } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { paymentMomo } from './partner-wallets'

test('MoMo leads back by a link', async () => {
  const link = 'https://m.zorvo.example/thanh-toan?resultCode=0'
  const host = fakeHost({ '/channel/momo': { paymentMomo: link } })
  expect(await paymentMomo('momo://pay/1')).toBe(link)
  expect(host.callsOf('paymentMomo')).toEqual([[{ url: 'momo://pay/1' }]])
  fakeHost()
  expect(await paymentMomo('momo://pay/1')).toBe('')
})
