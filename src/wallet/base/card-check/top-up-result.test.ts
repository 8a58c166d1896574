import { HttpResponse, http } from 'msw'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { walletHost } from 'sandbox/testing/wallet-host'
import { expect, test } from 'vitest'
import { restartBridge } from '../client/wallet-bridge'
import { fetchTopupResult } from './top-up-by-card'

test.each([
  ['paid', () => walletAnswer({ Status: 1 }), 'success'],
  ['still at the bank', () => walletAnswer({ Status: 0 }), 'unknown'],
  ['refused', () => walletRefusal(44, 'Ngân hàng từ chối'), 'failure'],
  ['asked for with a token that ran out', () => walletRefusal(0, 'jwt expired'), 'unknown'],
  ['asked for without a network', () => HttpResponse.error(), 'unknown'],
])('a top-up that is %s', async (_, answer, end) => {
  walletHost()
  void restartBridge()
  answerWith(http.post('*/get-payment-transaction', answer))
  expect(await fetchTopupResult('T1')).toBe(end)
})
