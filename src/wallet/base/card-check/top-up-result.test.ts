/*
 * Checks how fetchTopupResult turns the service's Status into success, unknown or failure, and
 * that a refusal or a lost network gives undefined and not a failure.
 */
import { HttpResponse, http } from 'msw'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { walletHost } from 'sandbox/testing/wallet-host'
import { expect, test } from 'vitest'
import { restartBridge } from '../client/wallet-bridge'
import { updateSession } from '../session/wallet-session'
import { fetchTopupResult } from './top-up-result'

test.each([
  ['paid', () => walletAnswer({ Status: 1 }), 'success'],
  ['still at the bank', () => walletAnswer({ Status: 0 }), 'unknown'],
  ['refused', () => walletAnswer({ Status: 2 }), 'failure'],
  ['asked for while the service is busy', () => walletRefusal(91, 'Hệ thống đang bận'), undefined],
  ['asked for without a network', () => HttpResponse.error(), undefined],
])('a top-up that is %s', async (_, answer, end) => {
  walletHost()
  void restartBridge()
  // The call needs some token in the session: with none it would end as cancelled before it was
  // sent, and each row would give undefined.
  updateSession({ walletToken: 'W' })
  answerWith(http.post('*/get-payment-transaction', answer))
  expect(await fetchTopupResult('T1')).toBe(end)
})
