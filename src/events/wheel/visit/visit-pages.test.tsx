/*
 * Renders the wheel's pages in a browser, with a fake host and faked server answers, and follows
 * whole visits through them. Each test registers its answers first, then calls `openModule` for
 * the session and an empty bottom page, and only then opens a page through the root navigator. It
 * checks what stands on the screen, which requests were recorded and what lies on the navigator's
 * stack. Navigator, preferences and files outlive a test, so the stack is restarted and both
 * stores are emptied for the next one.
 */
import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/events/wheel-visit'
import { answerWith } from 'sandbox/testing/answer-with'
import { zip } from 'sandbox/zip'
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { askForUser } from '@/common/session/take-user'
import { openPage } from '@/events/base/event-pages'
import { pageFor } from '@/events/entry'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Overlays } from '@/platform/navigation/overlays'
import { files } from '@/platform/storage/files'
import { preferences } from '@/platform/storage/preferences'
import { wheelPacks } from '../base/wheel-files'
import { Wheel } from '../base/wheel-records'

// Modules stay loaded after their first import, so the tests' waits needn't cover the loading of
// these pages.
beforeAll(() =>
  Promise.all([
    import('./entry-page'),
    import('./welcome/welcome-page'),
    import('./landing/landing-page'),
    import('./boards/results-page'),
  ]),
)
// With no preferences, `hasPack` reads its flag as true and answers false. Each test thus begins
// as a device without a pack, whatever the one before has downloaded.
beforeEach(async () => {
  preferences.clear()
  for (const name of await files.list()) await files.remove(name)
})

const mai = { user_id: 'mai', access_token: 'mai', verify_my_phone: true }
const button = (name: string | RegExp) => page.getByRole('button', { name })

/** An empty module, for a buyer who is signed in, or who can sign in. */
async function openModule({ isGuest = false } = {}) {
  // The host reads this variable at each call, so a guest who has logged in is `mai` from the next
  // question on.
  let user = isGuest ? null : mai
  const host = fakeHost({
    '/native': {
      actionGetUserInfo: () => user,
      actionLoginEvent: () => {
        user = mai
        return true
      },
      actionCloseScreen: null,
    },
    '/channel/main': { actionTrackingEvent: null },
  })
  await askForUser()
  // The empty page stays at the bottom of the stack, so that “back” from a wheel page has
  // somewhere to go and needn't close the screen.
  rootNavigator.restart(<div />)
  await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
      <Overlays />
    </div>,
  )
  return host
}

const settings = (version: number) =>
  http.get('*/other/assets/package', () =>
    HttpResponse.json({ status: 1, data: { last_version: version, link: packAddress } }),
  )
const packAddress = 'https://games.zorvo.example/wheel.zip'

test('a pack whose connection breaks is fetched again; later visits need none until there is a newer one', async () => {
  const packOf = (version: number) => zip({ [`lucky_wheel/${version}.txt`]: 'x' })
  const breakingOff = async () => {
    const bytes = await (await packOf(1)).bytes()
    // Of 1000 bytes the first 600 arrive. The first pull sends them, the next finds no part left
    // and breaks the stream, while the content length still promises all 1000.
    const parts = [bytes.slice(0, bytes.length * 0.6)]
    const body = new ReadableStream({
      pull(stream) {
        const part = parts.pop()
        if (part) stream.enqueue(part)
        else stream.error(new TypeError('The connection is gone'))
      },
    })
    return new HttpResponse(body, { headers: { 'content-length': String(bytes.length) } })
  }
  const { requests, add } = answerWith(settings(1), http.get(packAddress, breakingOff))
  const downloads = () => requests.filter(({ url }) => url === packAddress).length
  const visit = () => {
    const url = 'https://zorvo.example/su-kien/vong-quay'
    rootNavigator.restart(pageFor({ url }), { address: url })
  }
  await openModule()
  visit()
  await expect.element(page.getByRole('alert')).toHaveTextContent('MẤT KẾT NỐI INTERNET')
  add(http.get(packAddress, async () => new HttpResponse(await packOf(1))))
  await button('THỬ LẠI').click()
  await expect.element(button('CHƠI NGAY')).toBeVisible()
  // One for the download that broke off, one for the new try.
  expect(downloads()).toBe(2)

  // The welcome hears of the new version, for the next visit.
  add(settings(2))
  // The finished download has set the flag to false, so `hasPack` lets this visit in with version
  // 1. Only then does `checkVersion` hear of version 2 and set the flag to true, without fetching
  // anything.
  visit()
  await expect.element(button('CHƠI NGAY')).toBeVisible()
  await vi.waitFor(() => expect(preferences.flag('will_download_lucky_wheel')).toBe(true))
  expect(downloads()).toBe(2)

  add(http.get(packAddress, async () => new HttpResponse(await packOf(2))))
  visit()
  // The flag now sends the visit through `loadPack`. The new pack replaces the old one as a whole:
  // `1.txt` is gone, not kept beside `2.txt`.
  await vi.waitFor(() => expect([...(wheelPacks.sale.state?.contents.keys() ?? [])]).toEqual(['2.txt']))
  expect(downloads()).toBe(3)
})

test('a phone that can’t unpack or keep a pack plays with the module’s own pictures', async () => {
  answerWith(
    settings(1),
    http.get(packAddress, () => new HttpResponse('No archive')),
    http.get('*/wheel/detail', () =>
      HttpResponse.json({
        status: 1,
        data: { meta: { current_slot_id: 7, config: { last_turn: 2 } }, list: [{ id: '1' }] },
      }),
    ),
    http.get('*/list-just-won', () => HttpResponse.json({ status: 1, data: [] })),
  )
  await openModule()
  void openPage('wheelEntry', { kind: 'missions', link: {} })
  await expect.element(page.getByRole('alert')).toHaveTextContent('CÓ LỖI XẢY RA')
  await button('Chơi luôn').click()
  // The link has no `play`, so the wheel with missions goes on from its welcome without a tap. The
  // number in the label is `last_turn`.
  await expect.element(button('Quay, còn 2 lượt')).toBeVisible()
  // Nobody is sent back for the pack.
  await expect.element(page.getByText('có cập nhật mới')).not.toBeInTheDocument()
})

test('who signs in from the menu still has the game before them', async () => {
  answerWith(
    settings(1),
    http.get('*/list-winning', () => HttpResponse.json({ status: 1, data: [{ fullname: 'Mai' }] })),
  )
  const host = await openModule({ isGuest: true })
  void openPage('wheelWelcome', { kind: 'sale', link: {} })
  await expect.element(button('ĐĂNG NHẬP')).toBeVisible()
  await button('Menu').click()
  await button('Kết Quả').click()
  await expect.element(button('CHƠI NGAY')).toBeVisible()
  // Signing in doesn't carry out the tap that asked for it: the results stay closed, and the
  // welcome is still on top. The same taps open them below, now that the buyer is known.
  expect(rootNavigator.top?.name).toBe('wheelWelcome')
  expect(host.callsOf('actionCloseScreen')).toEqual([])

  await button('Menu').click()
  await button('Kết Quả').click()
  await expect.element(page.getByText('Mai')).toBeVisible()
})

test('the wheel with missions starts by itself, once in a visit', async () => {
  const { requests, add } = answerWith(http.get('*/wheel/detail', () => HttpResponse.error()))
  const starts = () => requests.filter(({ url }) => url.endsWith('/wheel/detail')).length
  const host = await openModule()
  void openPage('wheelWelcome', { kind: 'missions', link: {} })
  await expect.element(page.getByRole('dialog')).toHaveTextContent('Không có kết nối mạng')
  await button('HIỂU RỒI NHA').click()
  // Covers the welcome and uncovers it again, then asks for the user once more. Neither may start
  // a second request, for `hasStarted` lasts as long as the page.
  void rootNavigator.push(<div />, { transition: 'none' })
  rootNavigator.pop()
  await askForUser()
  expect(starts()).toBe(1)

  let answer = () => {}
  // Holds the answer back until both taps are done, so that the second one surely falls into the
  // running request.
  const tapped = new Promise<void>((resolve) => {
    answer = resolve
  })
  add(
    http.get('*/wheel/detail', async () => {
      await tapped
      return HttpResponse.json({ status: 1, data: { meta: { total: 0 } } })
    }),
  )
  // It swells and shrinks, and never stands still for a finger of the test's.
  const start = button('THỬ VẬN MAY').element() as HTMLElement
  start.click()
  start.click()
  answer()
  await expect.element(page.getByRole('dialog')).toHaveTextContent('Chương trình đã kết thúc')
  // The start by itself and one of the two taps: `useOneAtATime` drops the other.
  expect(starts()).toBe(2)
  await button('HIỂU RỒI NHA').click()
  // Only the empty bottom page is left. The sales' wheel would close the host's screen here
  // instead of going back.
  await vi.waitFor(() => expect(rootNavigator.state).toHaveLength(1))
  expect(host.callsOf('actionCloseScreen')).toEqual([])
})

test('a link leads to the products of the next slot; their button and “back” lead to the wheel', async () => {
  const { requests } = answerWith(
    ...answers,
    http.get('*/list-just-won', () => HttpResponse.json({ status: 1, data: [] })),
  )
  await openModule()
  const meta = {
    current_slot_id: 7,
    current_time_remain: 600,
    next_slot_id: 8,
    next_time_remain: 600,
    next_start_at: 1_900_000_000,
    next_end_at: 1_900_007_200,
    config: { last_turn: 2 },
  }
  const wheel = Wheel.read({ meta, list: [{ id: '1', name: 'Giảm 50K', value: 50_000 }] })
  void openPage('wheelLanding', { kind: 'sale', link: { slotId: '8', trackid: 't1' }, wheel })
  await expect.element(button('Về vòng quay')).toBeVisible()
  await expect.element(button('Nhắc nhở tôi').first()).toBeInViewport()
  // The next page may have been asked for as well.
  const asked = requests.find(({ method }) => method === 'POST')
  // The link's slot is text, but it is sent as a number. The first POST is the one that counts.
  expect(asked?.body).toMatchObject({ page: 1, limit: 10, time_slot_id: 8, track_id: 't1' })
  await button('Về vòng quay').click()
  await expect.element(button('Quay, còn 2 lượt')).toBeInViewport()
  await expect.element(button('Về vòng quay')).not.toBeInTheDocument()

  await button(/^Vuốt lên/).click()
  await expect.element(button('Về vòng quay')).toBeVisible()
  // From the products, “back” goes up to the wheel within the same page and doesn't leave it.
  rootNavigator.back()
  await expect.element(button('Quay, còn 2 lượt')).toBeInViewport()
})
