import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { rootNavigator } from './navigator'
import { NavigatorView } from './navigator-view'
import { type PageEntriesOf, popUp, wingPages } from './wing-pages'

interface Pages {
  letters: { arguments: { of: string; answer?: number }; result: undefined }
  stamp: { arguments: { colour?: string }; result: 'bought' }
  missing: { arguments: object; result: undefined }
}

let isRefused = false
let asked = 0
const letters = {
  letters: {
    prepare: () => ({ answer: ++asked }),
    read: ({ of }) => ({ of: String(of) }),
    load: async () => {
      if (isRefused) throw new TypeError('Failed to fetch dynamically imported module')
      return {
        default: ({ of, answer }) => (
          <>
            <h1>Thư của {of}</h1>
            <p>Trả lời {answer}</p>
          </>
        ),
      }
    },
  },
} satisfies PageEntriesOf<Pages>
const stamps = {
  stamp: { route: popUp, load: async () => ({ default: () => <button type="button">Tem</button> }) },
} satisfies PageEntriesOf<Pages>

const post = wingPages<Pages>({ './letters/pages.ts': letters, './stamps/pages.ts': stamps })

const show = () =>
  render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )

afterEach(() => {
  isRefused = false
})

test('a page asks once as it is opened, also when that was asked for before', async () => {
  rootNavigator.restart(<p>Trang đầu</p>)
  await show()
  const before = asked
  void post.openPage('letters', post.prepared('letters', { of: 'An' }))
  await expect.element(page.getByText(`Trả lời ${before + 1}`)).toBeVisible()
  expect(asked).toBe(before + 1)
})

test('pages of several features open by their type and answer what they are closed with', async () => {
  rootNavigator.restart(<button type="button">Trang đầu</button>)
  await show()
  await page.getByText('Trang đầu').click()
  void post.openPage('letters', { of: 'An' })
  await expect.element(page.getByRole('heading', { name: 'Thư của An' })).toBeVisible()
  expect(document.title).toBe('Thư của An')
  expect(post.readParameters('letters', { of: 'Bình' })).toEqual({ of: 'Bình' })

  const answer = post.openPage('stamp')
  await expect.element(page.getByText('Tem')).toBeVisible()
  rootNavigator.pop('bought')
  expect(await answer).toBe('bought')
  expect(await post.openPage('missing')).toBeUndefined()

  rootNavigator.pop()
  await expect.poll(() => document.activeElement?.textContent).toBe('Trang đầu')
})

test('a page whose file is refused says so, asks no more by itself, and opens when tried again', async () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  const load = vi.spyOn(letters.letters, 'load')
  const fetched = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('offline'))
  isRefused = true
  rootNavigator.restart(<p>Trang đầu</p>)
  await show()
  void post.openPage('letters', { of: 'An' })
  await expect.element(page.getByRole('alert')).toHaveTextContent('Không tải được dữ liệu.')
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await vi.waitFor(() => expect(fetched).toHaveBeenCalledOnce())
  expect(load).toHaveBeenCalledTimes(2)

  isRefused = false
  const before = asked
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(page.getByRole('heading', { name: 'Thư của An' })).toBeVisible()
  // What was asked for as it was first opened may be long over, or have failed as well.
  await expect.element(page.getByText(`Trả lời ${before + 1}`)).toBeVisible()

  isRefused = true
  const answer = post.openPage('letters', { of: 'Bình' })
  await expect.element(page.getByRole('heading', { name: 'Thư của Bình' })).toBeVisible()
  rootNavigator.pop()
  await answer
  told.mockRestore()
  fetched.mockRestore()
})
