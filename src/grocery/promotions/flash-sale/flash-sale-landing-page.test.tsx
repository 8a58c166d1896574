/*
 * Opens the flash sale page against mocked answers and checks what the buyer sees as well as which
 * requests were sent. `slot`, `sale` and `products` build those answers, and `asked` lists the
 * requests, which shows that nothing is loaded twice or too early. Tests that depend on a
 * countdown replace the clock and move it on by hand.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openCatalogue } from 'sandbox/testing/open-catalogue'
import { expect, test, vi } from 'vitest'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { openPage } from '@/grocery/base/grocery-pages'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'

/**
 * A slot as the server sends it, with numbers as text. Its id and the category make up `params`:
 * slot '2' gives `c=2a` and `c=2b`, so a product's name tells which list it came from. `more` is
 * spread last and can replace any field.
 */
const slot = (id: string, more: JsonObject = {}) => ({
  slot_id: id,
  status_text: `Khung ${id}`,
  time_range: '10:00 - 12:00',
  start_at: '100',
  end_at: '200',
  tabs: ['a', 'b'].map((name) => ({ id: name, name: `Loại ${name}`, params: `c=${id}${name}` })),
  ...more,
})
const sale = (list: readonly JsonObject[], more: JsonObject = {}) =>
  http.get('*/api/v2/flashsale', () => ogAnswer({ list, ...more }))

/** One product for each category, and the link that it is shared by. */
const products = http.get('*/product/collection/list', ({ request }) => {
  // Only page 0 holds a product. Later pages are empty, so a list comes to its end.
  const query = new URL(request.url).searchParams
  const name = query.get('c')
  const list = query.get('page') === '0' ? [{ product_id: name, product_name: `Hàng ${name}` }] : []
  return ogAnswer({ list, meta_data: { share_link: `https://zorvo.example/${name}` } })
})

/**
 * Title and description are both filled, since the page opens the dialog only then.
 */
const popUp = { title: 'Hết giờ', description: 'Mời xem tiếp', button_text: 'Xem tiếp' }

test('a shared slot is shown, its products are loaded when they are looked at, and it is put into the calendar', async () => {
  // The first reminder is off, so the message has to come from the second one. Its markup must not
  // show up in the text.
  const reminder = [{ is_on: '0' }, { is_on: '1', title: 'Xong', remind_message: 'Sẽ <b>báo</b> trước' }]
  const { screen, asked } = await openCatalogue(
    'flash-sale?slot_id=2&source_page_id=og_home',
    sale([slot('1'), slot('2', { reminder })]),
    products,
  )
  await expect.element(screen.getByText('Hàng 2a')).toBeVisible()
  expect(asked('/flashsale', 'slot_id', 'source_page_id', 'station_code')).toEqual(['2 og_home HN1'])
  await screen.getByRole('tab', { name: 'Loại b' }).click()
  await expect.element(screen.getByText('Hàng 2b')).toBeVisible()
  await screen.getByRole('tab', { name: 'Khung 1' }).click()
  await expect.element(screen.getByText('Hàng 1a')).toBeVisible()
  // Slot 2 comes back with category b still chosen, because each slot keeps a `TabController` for
  // its categories.
  await screen.getByRole('tab', { name: 'Khung 2' }).click()
  await expect.element(screen.getByText('Hàng 2b')).toBeVisible()
  // Lists may ask for further pages, so only the first ones are counted. 2b was looked at twice
  // and is asked for once.
  const firstPages = asked('/product/collection/list', 'c', 'page').filter((query) => query.endsWith(' 0'))
  expect(firstPages).toEqual(['2a 0', '2b 0', '1a 0'])

  const host = fakeHost({ online_grocery_app: { addEvent: 'event-1' } })
  await screen.getByRole('button', { name: 'Nhắc nhở tôi' }).click()
  await expect.element(screen.getByRole('button', { name: 'Đã hẹn nhắc' })).toBeVisible()
  await expect.element(screen.getByText('Sẽ báo trước')).toBeVisible()
  // Another tap must not add a second event. The link is that of 2a although 2b is on screen,
  // because a slot is shared by its first category. The start, '100' in seconds, reaches the phone
  // as 100,000 milliseconds.
  await screen.getByRole('button', { name: 'Đã hẹn nhắc' }).click()
  await expect
    .poll(() => host.callsOf('addEvent'))
    .toMatchObject([{ description: 'https://zorvo.example/2a', from: 100_000 }])
})

test('when a slot ends, the buyer is told once, and sees the next ones', async () => {
  // Only the date and timeouts are faked, so other timers and promises run as usual.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  const homeReloaded = vi.fn()
  const stop = pubSub.reloadHome.listen(homeReloaded)
  // The next one begins at the same time.
  const ending = [slot('1', { remaining_time: '60' }), slot('2', { remaining_time: '60' })]
  const { screen, asked, answerNow } = await openCatalogue(
    'flash-sale',
    sale(ending, { pop_up: popUp }),
    products,
  )
  await expect.element(screen.getByRole('timer').first()).toHaveTextContent('00:01:00')
  // Swapped in before the count ends, so that the reload finds slot 2 alone.
  answerNow(sale([slot('2')]))
  // Passes the 60 seconds of both slots with a little to spare.
  await vi.advanceTimersByTimeAsync(62_000)
  const dialog = screen.getByRole('dialog', { name: 'Hết giờ' })
  await expect.element(dialog).toBeVisible()
  // Going back must leave the dialog open, as it is not dismissible.
  rootNavigator.back()
  await expect.element(dialog).toBeVisible()
  // The reload waits until the dialog is closed, so there is still one request.
  expect(asked('/flashsale')).toHaveLength(1)
  await dialog.getByRole('button', { name: 'Xem tiếp' }).click()
  await expect.element(screen.getByRole('tab', { name: 'Khung 2 10:00 - 12:00' })).toBeVisible()
  expect(screen.getByRole('tab', { name: 'Khung 1' }).query()).toBeNull()
  expect(asked('/flashsale')).toHaveLength(2)
  // Two counts ran out, but `expire` lets only the first through.
  expect(homeReloaded).toHaveBeenCalledTimes(1)
  // `pubSub` outlives the test, so the listener has to be taken off.
  stop()
})

test('a shared slot that is over is told of once, and the others stay', async () => {
  const { screen, asked } = await openCatalogue(
    'flash-sale?slot_id=9',
    sale([slot('1'), slot('2')], { pop_up: popUp }),
    products,
  )
  await screen.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await expect.element(screen.getByText('Hàng 1a')).toBeVisible()
  // The missing slot 9 is reported with `isExpired` false, so closing the dialog loads nothing.
  expect(asked('/flashsale')).toHaveLength(1)
  // Login reloads the sale with new lists, hence the second request for page 0 of 1a. The shared
  // slot was already looked for and is not reported again.
  pubSub.syncDataAfterLoggedIn.send()
  const isFirstPage = (query: string) => query === '1a 0'
  await vi.waitFor(() =>
    expect(asked('/product/collection/list', 'c', 'page').filter(isFirstPage)).toHaveLength(2),
  )
  await expect.element(screen.getByText('Hàng 1a')).toBeVisible()
  expect(asked('/flashsale')).toHaveLength(2)
  expect(screen.getByRole('dialog').query()).toBeNull()
})

test('what the server has to say stands in place of the sale, or above it until its button presses itself', async () => {
  const actions = [{ label: 'Xem món', deep_link: '/grelby/danh-sach-mon-an', remaining_time: '5' }]
  // Without a `type` the message takes the sale's place. The second half sends the same one as a
  // popup.
  const info = { title: 'Đông khách', description: 'Giao <b>chậm</b>', actions }
  const inPlace = await openCatalogue('flash-sale', sale([slot('1')], { error_info: info }), products)
  await expect.element(inPlace.screen.getByRole('button', { name: 'Xem món' })).toBeVisible()
  expect(inPlace.screen.getByRole('tab').query()).toBeNull()
  await inPlace.screen.unmount()

  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  const { screen } = await openCatalogue(
    'flash-sale',
    sale([slot('1')], { error_info: { ...info, type: 'popup' } }),
    products,
  )
  await expect.element(screen.getByRole('dialog').getByRole('button', { name: 'Xem món (5s)' })).toBeVisible()
  // Counted with the dialog open: it closes and one page opens, so the number must stay the same.
  const pages = rootNavigator.state.length
  await vi.advanceTimersByTimeAsync(4000)
  const last = screen.getByRole('dialog').getByRole('button', { name: 'Xem món (1s)' })
  await expect.element(last).toBeVisible()
  ;(last.element() as HTMLElement).click()
  // The count ends after the tap, and the link must not be followed a second time.
  await vi.advanceTimersByTimeAsync(1000)
  await expect.element(screen.getByRole('heading', { name: 'Ngày mai ăn gì?' })).toBeVisible()
  expect(screen.getByRole('dialog').query()).toBeNull()
  expect(rootNavigator.state).toHaveLength(pages)
})

// Neither none nor three gives usable buttons, so the dialog has to offer its close button.
test.each([0, 3])('a message with %d buttons can be closed', async (count) => {
  const actions = Array.from({ length: count }, (_, at) => ({ label: `Nút ${at}` }))
  const info = { title: 'Đông khách', description: 'Giao chậm', type: 'popup', actions }
  const { screen } = await openCatalogue('flash-sale', sale([slot('1')], { error_info: info }), products)
  await screen.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument()
})

test('a sale above another one leaves it as it was', async () => {
  const { screen } = await openCatalogue(
    'flash-sale',
    sale([slot('1', { reminder: [{ is_on: '0' }] })]),
    products,
  )
  await expect.element(screen.getByText('Hàng 1a')).toBeVisible()
  void openPage('ogFlashSaleLandingPage', {})
  await expect.element(screen.getByText('Hàng 1a').last()).toBeVisible()
  // Back on the first sale, the reminder still needs the link that its products brought earlier.
  rootNavigator.pop()
  const host = fakeHost({ online_grocery_app: { addEvent: 'event-1' } })
  await screen.getByRole('button', { name: 'Nhắc nhở tôi' }).click()
  await expect.poll(() => host.callsOf('addEvent')).toHaveLength(1)
})
