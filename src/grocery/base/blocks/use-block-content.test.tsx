/*
 * Follows a block's content through a slider and vouchers: when it asks the server, what stays on
 * show meanwhile, and how often it counts as seen. The sandbox answers, reloads and redraws, and
 * the tests count requests and events.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openBlocks } from 'sandbox/testing/open-blocks'
import { expect, onTestFinished, test, vi } from 'vitest'

const slider = { type: 'ProductSliderWidget', title: { text_name: 'Giờ vàng' } }
const product = (product_name: string) => ({ product_id: product_name, product_name })
/**
 * Each request takes the next list. An undefined entry, or a request beyond the last list, fails
 * like a lost connection.
 */
const answers = (...lists: readonly (readonly string[] | undefined)[]) => {
  let count = 0
  return http.get('*/product/collection/list', () => {
    const names = lists[count++]
    return names ? ogAnswer({ list: names.map(product) }) : HttpResponse.error()
  })
}

test('a block asks with every configuration, not when it is drawn again, and counts as seen once for each answer', async () => {
  const { screen, requests, reload, redraw, eventsOf } = await openBlocks([slider], {
    answers: [answers(['Táo'], ['Lê'], undefined, [])],
  })
  await expect.element(screen.getByText('Táo')).toBeVisible()
  redraw()
  await vi.waitFor(async () => expect(await eventsOf('og_widget_impression')).toHaveLength(1))
  expect(requests).toHaveLength(1)

  reload()
  // Checked right after the reload, before the new answer: the old content must not give way to a
  // placeholder.
  expect(screen.getByText('Táo').elements()).toHaveLength(1)
  await expect.element(screen.getByText('Lê')).toBeVisible()
  await vi.waitFor(async () => expect(await eventsOf('og_widget_impression')).toHaveLength(2))

  // A failure takes nothing away, an empty answer does.
  reload()
  // Waits for the failing request to be made, as nothing on the screen tells of it.
  await vi.waitFor(() => expect(requests).toHaveLength(3))
  await expect.element(screen.getByText('Lê')).toBeVisible()
  reload()
  await expect.element(screen.getByText('Giờ vàng')).not.toBeInTheDocument()
})

test('what was kept from the last opening is shown at once, and counts only once it is fresh', async () => {
  // This opening is there to fill the cache for the next one.
  const first = await openBlocks([slider], { answers: [answers(['Táo'])] })
  await expect.element(first.screen.getByText('Táo')).toBeVisible()
  await first.screen.unmount()

  const { screen, requests, reload, eventsOf } = await openBlocks([slider], {
    answers: [answers(['Lê'])],
    isFromCache: true,
  })
  await expect.element(screen.getByText('Táo')).toBeVisible()
  // Neither a request nor an impression may come from cached content.
  expect(requests).toHaveLength(0)
  expect(await eventsOf('og_widget_impression')).toHaveLength(0)
  reload()
  await expect.element(screen.getByText('Lê')).toBeVisible()
  await vi.waitFor(async () => expect(await eventsOf('og_widget_impression')).toHaveLength(1))
})

test('blocks that couldn’t be loaded come once the phone is online', async () => {
  // The blocks must believe the phone is offline while their first requests fail.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  onTestFinished(() => online.mockRestore())
  const vouchers = { vouchers: [{ title: 'Freeship', button: { label: 'Lưu' } }] }
  const { screen, requests } = await openBlocks([slider, { type: 'VoucherSlideWidget' }], {
    answers: [
      answers(undefined, ['Táo']),
      http.get('*/voucher/new-buyer', () => HttpResponse.error(), { once: true }),
      http.get('*/voucher/new-buyer', () => ogAnswer(vouchers)),
    ],
  })
  await expect.poll(() => requests.length).toBe(2)
  // The event is sent again with each poll, because a block may not be listening yet when the
  // first one comes.
  await expect
    .poll(
      () => window.dispatchEvent(new Event('online')) && screen.getByText(/Táo|Freeship/).elements().length,
    )
    .toBe(2)
  // Two failures and one repeat for each block, however many events were sent.
  expect(requests).toHaveLength(4)
})
