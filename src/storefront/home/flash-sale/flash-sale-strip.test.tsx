/*
 * Checks, with a faked clock, how the strip behaves when the service gives no time: it shows no
 * timer, asks again after a minute, and shows one once a time is known.
 */
import { HttpResponse, http } from 'msw'
import { act } from 'react'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { FlashSale } from './flash-sale'
import { FlashSaleStrip } from './flash-sale-strip'

const deal = (id: number) => ({
  id,
  name: `Gạo ${id}`,
  image: '',
  url_key: '',
  price: 2000,
  final_price: 1000,
})

test('without a time there is no clock, and a minute until the next deals are asked for', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  // The first request gets a wait of 0, the second one of 90 seconds. Three deals are the fewest
  // that the strip draws.
  const answers = [0, 90].map((wait_time) => ({ products: [1, 2, 3].map(deal), wait_time }))
  const { requests } = answerWith(
    http.post('*/flash-deal/buyer/ajax-product/', () =>
      HttpResponse.json({ data: answers[requests.length - 1] }),
    ),
  )
  const sale = new FlashSale([])
  await sale.refresh()
  const screen = await render(<FlashSaleStrip sale={sale} />)
  expect(screen.getByRole('timer').elements()).toEqual([])
  // One second short of the minute nothing may be sent; the next second brings the second request.
  await act(() => vi.advanceTimersByTime(59_000))
  expect(requests).toHaveLength(1)
  await act(() => vi.advanceTimersByTime(1000))
  await vi.waitFor(() => expect(screen.getByRole('timer').element().textContent).toBe('00:01:30'))
  expect(requests).toHaveLength(2)
})
