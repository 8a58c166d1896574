/*
 * Opens the block in the sandbox's home with answers made by msw and checks what the buyer sees.
 * The tests cover the balance that follows a signal and can be masked, the way to another station,
 * a station name that has to run, and failed answers before and after a good one. Several answers
 * are built from variables when the request comes, so a test changes the variable first and then
 * triggers the next request.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { openBlocks } from 'sandbox/testing/open-blocks'
import { expect, onTestFinished, test, vi } from 'vitest'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { rootNavigator } from '@/platform/navigation/navigator'

const block = { type: 'SlideInfoWidget' }
/**
 * A data URL, so the pictures need no answer of their own.
 */
const icon_image = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>'
const wallet = (balance: string) => ({
  wallet_info: { icon_image, title: 'Ví Grelby', balance, deep_link: 'https://zorvo.example/vi' },
  glimro_info: { icon_image, title: 'Glimro', balance: '1.250' },
})
/**
 * The place in the list decides the meaning: the first entry carries the balances, the second the
 * station.
 */
const info = (...slide_infos: readonly object[]) => ({ is_login: 'true', slide_infos })

test('the balance follows top-ups and can be hidden; points are always told', async () => {
  // The setting is shared state that outlives the test, so it is put back even if an expectation
  // fails.
  onTestFinished(() => groceryShared.isShowWalletBalance.update(true))
  let balance = '10.000đ'
  const { screen } = await openBlocks([block], {
    answers: [http.get('*/config/slide-info', () => ogAnswer(info(wallet(balance))))],
  })
  await expect.element(screen.getByText('10.000đ')).toBeVisible()
  balance = '60.000đ'
  pubSub.refreshGrelbyWalletBalance.send()
  await expect.element(screen.getByText('60.000đ')).toBeVisible()
  groceryShared.isShowWalletBalance.update(false)
  await expect.element(screen.getByText('******')).toBeVisible()
  // The mask covers the wallet alone; the points stay readable.
  await expect.element(screen.getByText('1.250')).toBeVisible()
})

test('another station reloads the home, a look at the list doesn’t', async () => {
  const { screen, home } = await openBlocks([block], {
    answers: [http.get('*/config/slide-info', () => ogAnswer(info(wallet('0đ'))))],
    // As long as the phone looks for itself, the page that waits for it stays.
    host: { '/geolocator': { isLocationServiceEnabled: () => new Promise(() => {}) } },
  })
  // Replaced by an empty function, so the calls can be counted without the home acting on them.
  const onStationChanged = vi.spyOn(home, 'onStationChanged').mockReturnValue()
  // The server named none.
  await expect.element(screen.getByText('Điểm nhận hàng', { exact: true })).toBeVisible()
  // The first round closes the page without a result and expects no call; the second reports a
  // change and expects exactly one.
  for (const result of [undefined, { isStationChanged: true }]) {
    await screen.getByRole('button', { name: 'Đổi điểm nhận hàng' }).click()
    // The page opens after the click has returned, so it must be on top before anything is popped.
    await vi.waitFor(() => expect(rootNavigator.top?.name).toBe('detectLocation'))
    rootNavigator.pop(result)
    await vi.waitFor(() => expect(onStationChanged).toHaveBeenCalledTimes(result ? 1 : 0))
  }
})

test('a station name without enough room runs past, and nothing beside it moves', async () => {
  const title = 'Trạm Kim Mã'
  const { screen } = await openBlocks([block], {
    answers: [http.get('*/config/slide-info', () => ogAnswer(info(wallet('0đ'), { title })))],
  })
  const station = screen.getByRole('button', { name: title })
  await expect.element(station).toBeVisible()
  // The animation belongs to a span inside the button, hence the look into the subtree.
  const isRunning = () => station.element().getAnimations({ subtree: true }).length > 0
  const balance = screen.getByTestId('grelby_wallet_label').element()
  const balanceWidths = new Set<number>()
  // At 375 pixels the name fits and rests; at 280 and 270 it has to run.
  for (const width of [375, 280, 270]) {
    screen.container.style.width = `${width}px`
    await expect.poll(isRunning).toBe(width < 375)
    for (let frame = 0; frame < 10; frame++) {
      await new Promise(requestAnimationFrame)
      // Ten frames at each of three widths give thirty measurements. The set keeps distinct
      // values, so a size of one means the wallet's label never changed its width.
      balanceWidths.add(balance.getBoundingClientRect().width)
    }
    expect(isRunning()).toBe(width < 375)
  }
  expect(balanceWidths.size).toBe(1)
})

test('without an answer the line is left out at first, and stays as it was later', async () => {
  let isBroken = true
  const { screen, reload, askedFor } = await openBlocks([block], {
    answers: [
      http.get('*/config/slide-info', () =>
        isBroken ? new HttpResponse('', { status: 500 }) : ogAnswer(info(wallet('10.000đ'))),
      ),
    ],
  })
  await expect.element(screen.getByRole('status')).not.toBeInTheDocument()
  isBroken = false
  reload()
  await expect.element(screen.getByText('10.000đ')).toBeVisible()
  isBroken = true
  reload()
  // The third request is counted when it is asked, not when its answer has been handled. The short
  // wait after it gives the failure time to show an effect, if it had one.
  await vi.waitFor(() => expect(askedFor('slide-info')).toBe(3))
  await new Promise((resolve) => setTimeout(resolve, 50))
  await expect.element(screen.getByText('10.000đ')).toBeVisible()
})
