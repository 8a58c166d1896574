/*
 * Drives the category sheet in a real navigator with a mocked host and network, from opening it to
 * the promise it answers. The tests share one list of 41 icons and an opener that prepares
 * everything but shows nothing, so a test can add handlers before it calls show. They cover the
 * answer of a tap, a retry after a failure and the scroll to the marked category.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { addPages } from 'sandbox/testing/add-pages'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { showCategoryBottomSheet } from './show-category-bottom-sheet'

/**
 * In rows of four, icon 40 stands alone in the eleventh row, far enough down to need scrolling.
 * Icon 1 is the only one that leads elsewhere.
 */
const icons = Array.from({ length: 41 }, (_, place) => ({
  id: `${place}`,
  name: `Nhóm   ${place}`,
  type: place === 1 ? 'deeplink' : 'icon',
  deep_link: '/grelby/li-xi',
}))

async function open(iconId: string, selectedIconId?: string) {
  fakeHost()
  const { requests, add } = answerWith(
    http.get('*/icon/group', () => ogAnswer({ list: [{ title: 'Đi chợ', icons }] })),
  )
  rootNavigator.restart('Trang')
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const show = () => showCategoryBottomSheet({ iconId, selectedIconId })
  return {
    screen,
    requests,
    add,
    show,
    tile: (name: string) => screen.getByRole('button', { name, exact: true }),
  }
}

test('answers the category that was tapped; one that only leads elsewhere opens', async () => {
  addPages('ogLuckyMoney')
  const { requests, show, tile } = await open('a')
  const chosen = show()
  await tile('Nhóm 2').click()
  expect(await chosen).toMatchObject({ icon: { id: '2' }, position: 2 })
  // The first sheet has to be gone before the second opens, or the next tap could meet a tile of
  // the old one.
  await expect.poll(() => tile('Nhóm 1').elements()).toHaveLength(0)
  const second = show()
  await tile('Nhóm 1').click()
  expect(await second).toBeUndefined()
  await expect.poll(() => rootNavigator.top?.name).toBe('ogLuckyMoney')
  // Two openings for the same iconId cost one request.
  expect(requests.filter(({ url }) => url.includes('/icon/group'))).toHaveLength(1)
})

test('a failure can be tried again', async () => {
  const { add, show, tile } = await open('b')
  // Fails a single request; the retry then reaches the handler that open has set up.
  add(http.get('*/icon/group', () => HttpResponse.error(), { once: true }))
  void show()
  await tile('Thử lại').click()
  await expect.element(tile('Nhóm 0')).toBeVisible()
})

test('the marked category comes into view once, and the buyer can scroll away from it', async () => {
  const { screen, show, tile } = await open('c', '40')
  void show()
  await expect.element(tile('Nhóm 40')).toBeInViewport({ ratio: 1 })
  const list = screen.getByRole('list').element().closest('.overflow-y-auto')
  list?.scrollTo({ top: 0 })
  // A new array with the same entries makes the navigator render again without changing pages. If
  // the sheet scrolled at each render, scrollTop would leave 0 within the 50 ms that follow.
  rootNavigator.update((stack) => [...stack])
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(list?.scrollTop).toBe(0)
  await expect.element(tile('Nhóm 40')).toHaveAttribute('aria-current')
})
