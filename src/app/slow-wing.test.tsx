/*
 * Opens wings through the host's route with entries that answer late or fail, and looks at what
 * the drawn application shows. Each test queues its grocery answers in `opened` before it sends a
 * route.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeHost } from '@/platform/host/fake-host'
import { Application } from './application'
import { serveHostRoutes } from './open-route'

/**
 * Hoisted because `vi.mock` is lifted above the imports. Each opening takes one function off the
 * front.
 */
const opened = vi.hoisted(() => [] as (() => Promise<unknown>)[])
vi.mock('@/grocery/entry', () => ({ openGrocery: () => opened.shift()?.() }))
vi.mock('@/storefront/entry', () => ({ default: () => <p>Cửa hàng</p> }))

/**
 * Longer than the 300 ms that `soon` waits, so the placeholder is drawn first.
 */
const afterHalfASecond = (view: string) => new Promise((resolve) => setTimeout(resolve, 500, view))

let host: ReturnType<typeof fakeHost>
beforeEach(async () => {
  host = fakeHost({ '/native': { actionCloseScreen: null } })
  serveHostRoutes()
  await render(<Application />)
})
const openFor = (user_id: string, start: string) =>
  host.call('/root', 'onReset', `${start}{"userInfo":{"user_id":"${user_id}","access_token":"${user_id}"}}`)

test('a wing that comes late, or fails at first, still opens', async () => {
  opened.push(() => afterHalfASecond('Đi chợ'))
  await openFor('1', 'online_grocery*')
  await expect.element(page.getByText('Đi chợ')).toBeVisible()

  // The first attempt takes the rejection; the retry button calls the opening again and takes the
  // second function.
  opened.push(
    () => Promise.reject(new Error('no network')),
    async () => 'Đã mở',
  )
  await openFor('2', 'online_grocery*')
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(page.getByText('Đã mở')).toBeVisible()
})

test('a wing that comes late takes no newer one’s place', async () => {
  opened.push(() => afterHalfASecond('Đi chợ'))
  const first = openFor('1', 'online_grocery*')
  await openFor('2', 'shop-tavix*')
  await expect.element(page.getByText('Cửa hàng')).toBeVisible()
  // When the first route ends, `served` belongs to the storefront, so the grocery's view isn't put
  // on the stack.
  await first
  await expect.element(page.getByText('Cửa hàng')).toBeVisible()
  expect(document.body.textContent).not.toContain('Đi chợ')
})
