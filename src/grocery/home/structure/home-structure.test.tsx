/*
 * Drives the whole home in a real browser, with a fake host and blocks of known height, and checks
 * where the page and its bars come to stand. Each test calls openHome, which puts content into a
 * fresh HomeBloc before drawing it; show then replaces that content as a reload would. Movements
 * come from simulated fingers, from moments of the home or from setting the offset directly. Since
 * scrolling and snapping take time, a test waits with rest before it reads positions.
 */
import { HttpResponse, http } from 'msw'
import { pictureHost } from 'sandbox/pictures'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, onTestFinished, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { session } from '@/common/session/session'
import { drag, line } from '@/common/ui/scroll/finger'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { fakeHost } from '@/platform/host/fake-host'
import type { JsonObject } from '@/platform/json/json-object'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { Provide } from '@/platform/state/provide'
import { homeMoments } from '../assistant/home-moments'
import { Config } from '../config'
import { HomeBloc } from '../home-bloc'
import { AffiliateTooltip, SharedInfo } from '../shared-info'
import { HomeStructure } from './home-structure'

// Blocks of a known height, with a row that scrolls sideways and a counter that the buyer can turn up.
vi.mock('../home-block', async () => {
  // Calls of vi.mock are hoisted above the imports, so the factory imports React itself.
  const { useState } = await import('react')
  return { HomeBlock }

  function HomeBlock({ block }: BlockProps) {
    // Lives in the component, so it falls back to 0 if a block is mounted anew instead of moved.
    const [count, setCount] = useState(0)
    const isFeed = block.type === 'FeedListWidget'
    // The label 600 pixels into the row is out of sight until the row scrolls. The feed's list
    // item is what HomeScroll looks for to tell whether the feed has been reached or left.
    return (
      <section aria-label={block.title.titleText} style={{ height: isFeed ? 4000 : 400 }}>
        <button type="button" onClick={() => setCount(count + 1)}>
          {block.title.titleText} {count}
        </button>
        <div data-row style={{ overflowX: 'auto', height: 200 }}>
          <div style={{ width: 2000, height: 100, paddingLeft: 600 }}>
            <span data-testid="share_product_label">Chia sẻ {block.title.titleText}</span>
          </div>
        </div>
        {isFeed && (
          // biome-ignore lint/a11y/useSemanticElements: as in long lists
          <div role="listitem" style={{ height: 100 }} />
        )}
      </section>
    )
  }
})

vi.mock('./home-bottom-payment', () => ({
  HomeBottomPayment: ({ onTapHome }: { onTapHome: () => void }) => (
    <button type="button" onClick={onTapHome}>
      Trang chủ
    </button>
  ),
}))

const summer = { theme_color: '#FFFFFF', expanded_header_image: 'data:,', collapsed_header_image: 'data:,' }
const block = (type: string, text_name: string) => ({ type, title: { text_name } })
/**
 * Six blocks of 400 put 2400 pixels above the feed, which adds 4000 more.
 */
const blocks = [
  ...['Rau', 'Quả', 'Thịt', 'Cá', 'Sữa', 'Bánh'].map((name) => block('BannerWidget', name)),
  block('FeedListWidget', 'Gợi ý'),
]

async function openHome({
  theme = summer as JsonObject,
  widgets = blocks as readonly JsonObject[],
  isTargetHomeFeed = false,
} = {}) {
  // The token is what the login test expects to find in the session.
  const host = fakeHost({ '/channel/og': { actionGetUserInfo: { access_token: 'token' } } })
  // Pictures get a 404 from the mocked network, so no test depends on a real one.
  answerWith(http.get(`${pictureHost}/*`, () => new HttpResponse(null, { status: 404 })))
  const home = new HomeBloc({ isTargetHomeFeed })
  // Sets the theme twice, in the state and inside the configuration, so that a test can take away
  // one and keep the other.
  const show = (load: number, sent: readonly JsonObject[]) => {
    const config = Config.read({
      theme,
      widgets: sent,
      affiliate_tooltip: { deep_link: 'https://zorvo.example/qr' },
    })
    const content = {
      kind: 'HomeV2GetConfigsSuccessState',
      load,
      isFromCache: false,
    } as const
    home.update((state) => ({ ...state, theme: config.theme, content: { ...content, config } }))
  }
  show(1, widgets)
  // The navigator is shared by all tests here, so each puts its own home into it.
  rootNavigator.restart(
    <Provide blocs={[home]}>
      <HomeStructure />
    </Provide>,
  )
  const screen = await render(
    <div style={{ height: 812 }}>
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const scroller = screen.container.querySelector('.overflow-y-auto') as HTMLElement
  const appBar = screen.container.querySelector('header') as HTMLElement
  const search = screen.getByTestId('home_search_app_bar_label')
  return {
    screen,
    home,
    host,
    scroller,
    show: (widgets: readonly JsonObject[]) => show(2, widgets),
    /** Where the page stands once nothing moves any more. */
    async rest() {
      // Matches no reading, so the first round fails and the offset has to be the same in two
      // rounds: with 0 throughout, round one compares 0 with -1, round two 0 with 0.
      let last = -1
      await vi.waitFor(
        async () => {
          const before = last
          last = scroller.scrollTop
          await new Promise((resolve) => setTimeout(resolve, 200))
          expect(scroller.scrollTop).toBe(before)
        },
        { timeout: 15_000, interval: 50 },
      )
      const { bottom } = search.element().getBoundingClientRect()
      const barHeight = Math.round(appBar.getBoundingClientRect().bottom)
      // Being under the app bar counts before being pinned: a pinned search bar that has been
      // hidden is 'away'.
      return {
        offset: Math.round(scroller.scrollTop),
        barHeight,
        searchBar: bottom <= barHeight ? 'away' : home.state.isSearchBarPinned ? 'pinned' : 'in place',
      }
    },
  }
}

interface Place {
  offset: number
  barHeight: number
  searchBar: string
}

/**
 * A finger that moves up takes the page towards its end. The two start at different heights to
 * leave room for their way.
 */
const up = (pixels: number) => line({ x: 200, y: 650 }, { x: 200, y: 650 - pixels }, 10)
const down = (pixels: number) => line({ x: 200, y: 250 }, { x: 200, y: 250 + pixels }, 10)
/** The first pixels of a drag only tell the browser that it is one. */
const slop = 15
const slowly = { hold: 100 }
const fling = { isFling: true }

test('the bars follow drags and flings', async () => {
  const { rest } = await openHome()
  // 375 wide, the app bar is 175 high and 32 when it has collapsed: the blocks move by 143 until then.
  const open = { offset: 0, barHeight: 175, searchBar: 'in place' }
  const collapsed = { offset: 143, barHeight: 32, searchBar: 'in place' }
  // Each row starts where the one before it ended, so their order matters. After the short drag
  // the page stands at 25 and snaps to 143. Back by 60 it stands at 83, not below 48, and returns
  // to 143; back by 110 it stands at 33 and opens fully.
  const script: [string, () => Promise<void>, Partial<Place>][] = [
    ['opened', async () => {}, open],
    ['a short drag towards the end', () => drag(up(slop + 25), slowly), collapsed],
    ['back, but not near the top', () => drag(down(slop + 60), slowly), collapsed],
    ['back, to less than 48', () => drag(down(slop + 110), slowly), open],
    ['far down', () => drag(up(slop + 400), slowly), { offset: 400, barHeight: 32, searchBar: 'away' }],
    ['back by 20', () => drag(down(slop + 18), slowly), { offset: 382, barHeight: 32, searchBar: 'away' }],
    [
      'back by more',
      () => drag(down(slop + 30), slowly),
      { offset: 352, barHeight: 32, searchBar: 'pinned' },
    ],
    ['on again', () => drag(up(slop + 40), slowly), { offset: 392, barHeight: 32, searchBar: 'away' }],
    ['a fling towards the top', () => drag(down(300), fling), collapsed],
    ['one more', () => drag(down(slop + 110), fling), open],
    ['a fling towards the end', () => drag(up(400), fling), { barHeight: 32, searchBar: 'away' }],
  ]
  const seen: [string, Place][] = []
  for (const [what, move] of script) {
    await move()
    seen.push([what, await rest()])
  }
  // The table is printed before anything is compared, so a failure shows all rows and not just the
  // first wrong one.
  const print = ({ offset, barHeight, searchBar }: Partial<Place>) =>
    `${String(offset ?? 'any').padStart(5)} ${String(barHeight).padStart(4)} ${searchBar?.padEnd(9)}`
  const rows = seen.map(
    ([what, place], row) => `${what.padEnd(30)} ${print(place)} | ${print(script[row]?.[2] ?? {})}`,
  )
  console.info(`${'offset, bar, search bar'.padEnd(30)} seen${' '.repeat(16)} | asked\n${rows.join('\n')}`)

  for (const [row, [what, place]] of seen.entries()) {
    // The offset is compared apart, with a tolerance: 400 accepts 389 to 411, while the resting
    // places 0 and 143 must be met exactly after rounding.
    const { offset, ...bars } = script[row]?.[2] ?? {}
    expect({ what, ...place }).toMatchObject({ what, ...bars })
    // A finger isn't exact.
    if (offset !== undefined)
      expect(Math.abs(place.offset - offset), what).toBeLessThan(offset > 143 ? 12 : 1)
  }
})

test('the season’s large picture is there from the start, and gives way to the small one', async () => {
  const { screen, home, rest } = await openHome()
  // The large picture comes first in the page, then the small one.
  const opacities = () =>
    [...screen.container.querySelectorAll('img[class*=opacity]')].map((picture) =>
      Number(getComputedStyle(picture).opacity),
    )
  await expect.poll(opacities).toEqual([1, 0])
  home.moments.send({ kind: 'HomeCollapseAppBar' })
  await rest()
  expect(opacities()).toEqual([0, 1])
})

test('a season moves nothing when its pictures have loaded', async () => {
  const { home, rest } = await openHome()
  // Only the state loses its theme; the configuration keeps it, and that is enough for the app bar
  // to hold its full 175.
  home.update((state) => ({ ...state, theme: undefined }))
  expect(await rest()).toEqual({ offset: 0, barHeight: 175, searchBar: 'in place' })
})

test('rows that scroll sideways move nothing, and the assistant hears of each scroll once', async () => {
  const { home, screen, rest } = await openHome()
  const moments: string[] = []
  // homeMoments outlives the test, so the listener has to be removed.
  onTestFinished(homeMoments.listen((moment) => moments.push(moment)))
  const row = screen.container.querySelector('[data-row]')
  // Begins inside the first block's row. Only drags and scrolls of the page itself clear
  // isAutoCollapsePending and send moments.
  await drag(line({ x: 300, y: 400 }, { x: 100, y: 400 }, 10), fling)
  await vi.waitFor(() => expect(row?.scrollLeft).toBeGreaterThan(100))
  await rest()
  expect(home.isAutoCollapsePending).toBe(true)
  expect(moments).toEqual([])

  // Ends near 300, beyond the 143 where the app bar would snap. A snap would scroll again and send
  // a second pair of moments.
  await drag(up(slop + 300), slowly)
  await rest()
  expect(home.isAutoCollapsePending).toBe(false)
  await vi.waitFor(() => expect(moments).toEqual(['scrollStarted', 'scrollEnded']))
})

test('the app bar collapses by itself, and the way back to the top ends there', async () => {
  const { home, screen, scroller, rest } = await openHome()
  // There is something to scroll.
  await vi.waitFor(() => expect(scroller.scrollHeight).toBeGreaterThan(2 * scroller.clientHeight))
  await rest()
  home.moments.send({ kind: 'HomeCollapseAppBar' })
  // A tap stops it on its way, and it goes on.
  await vi.waitFor(() => expect(scroller.scrollTop).toBeGreaterThan(10), { interval: 5 })
  for (const type of ['touchstart', 'touchend']) scroller.dispatchEvent(new TouchEvent(type))
  // Proves that the tap came before the end of the way; the remaining pixels are then the work of
  // snapping, which goes to 143 from any half-open place unless the buyer was heading for the top.
  expect(scroller.scrollTop).toBeLessThan(143)
  expect(await rest()).toMatchObject({ offset: 143, barHeight: 32 })

  const back = screen.getByRole('button', { name: 'Lên đầu trang' })
  // The button stays in the page while it isn't offered, within something inert.
  const isOffered = () => !back.element().closest('[inert]')
  expect(isOffered()).toBe(false)
  scroller.scrollTop = 2000
  // The feed has come.
  await vi.waitFor(() => expect(scroller.scrollHeight).toBeGreaterThan(5000))
  // Past the feed's first item, which follows 2400 pixels of blocks. The offset would be cut short
  // if the feed weren't there yet.
  scroller.scrollTop = 3600
  await vi.waitFor(() => expect(isOffered()).toBe(true))
  await back.click()
  expect(await rest()).toMatchObject({ offset: 143, searchBar: 'in place' })
  expect(isOffered()).toBe(false)
})

test('without a season the app bar stays low', async () => {
  // With no grown app bar the distance to collapse is 0, so the way back to the top ends at 0
  // instead of 143.
  const { scroller, screen, rest } = await openHome({ theme: {} })
  expect(await rest()).toEqual({ offset: 0, barHeight: 32, searchBar: 'in place' })
  scroller.scrollTop = 1000
  expect(await rest()).toMatchObject({ barHeight: 32, searchBar: 'away' })
  await screen.getByRole('button', { name: 'Trang chủ' }).click()
  expect(await rest()).toEqual({ offset: 0, barHeight: 32, searchBar: 'in place' })
})

test('the last feed ends the home, and blocks keep what the buyer did in them', async () => {
  const { screen, show } = await openHome()
  const names = () =>
    screen
      .getByRole('region')
      .elements()
      .map((block) => block.getAttribute('aria-label'))
  await screen.getByRole('button', { name: 'Rau 0' }).click()
  // Blocks are keyed by type and count, so 'Rau' is still the first BannerWidget and keeps its
  // counter at second place. Of the two feeds only the last is drawn, and the voucher block behind
  // it moves above it.
  show([
    block('C2CDealWidget', 'Chợ'),
    block('BannerWidget', 'Rau'),
    block('ProductListWidget', 'Gợi ý cũ'),
    block('FeedListWidget', 'Gợi ý'),
    block('VoucherSlideWidget', 'Ưu đãi'),
  ])
  await expect.element(screen.getByRole('button', { name: 'Rau 1' })).toBeVisible()
  await expect.poll(names).toEqual(['Chợ', 'Rau', 'Ưu đãi', 'Gợi ý'])
})

test('opened at its feed, the home stays there while blocks above it come and go', async () => {
  const { screen, show, rest } = await openHome({ isTargetHomeFeed: true })
  const feedTop = () =>
    Math.round(screen.getByRole('region', { name: 'Gợi ý' }).element().getBoundingClientRect().top)
  await rest()
  // The feed lies right below the collapsed app bar, 32 high.
  expect(feedTop()).toBe(32)
  // Takes 800 pixels away above the feed; the resized blocks make HomeScroll aim at it again.
  show(blocks.slice(2))
  await rest()
  expect(feedTop()).toBe(32)
})

test('a login that a link of the host asked for is taken over', async () => {
  const { host } = await openHome()
  // Another reason must leave the session without a buyer.
  await host.call('/og_authen', 'onLoggedIn', 'other')
  expect(session.user.state).toBeUndefined()
  await host.call('/og_authen', 'onLoggedIn', 'show_deeplink_without_check_login')
  await vi.waitFor(() => expect(session.user.state?.accessToken).toBe('token'))
})

test('guides lift out what they explain, wherever the home stands', async () => {
  // Both the type and the block id are needed for a block to count as the shared mission.
  const cards = { ...block('ProductCardsWidget', 'Bán chạy'), tracking_internal: { block_id: 'og_top_sell' } }
  // Five blocks are as many as are drawn at once, so the cards are there without scrolling.
  const { screen, home, scroller, rest } = await openHome({ widgets: [...blocks.slice(0, 4), cards] })
  scroller.scrollTop = 600
  await rest()
  home.moments.send({ kind: 'ScrollToQrCode', tooltip: AffiliateTooltip.make({ title: 'Mã QR' }) })
  await expect.element(screen.getByRole('heading', { name: 'Mã QR' })).toBeVisible()
  expect(scroller.scrollTop).toBe(0)
  await screen.getByRole('button', { name: 'Bỏ qua' }).click()

  const sharedInfo = SharedInfo.read({ in_app_guidance: { title: 'Nhiệm vụ' } })
  home.moments.send({ kind: 'ScrollToSharedMission', sharedInfo })
  await expect.element(screen.getByRole('heading', { name: 'Nhiệm vụ' })).toBeVisible()
  // The text is there twice while the guide is open: in its row, and in the copy lifted above the
  // page, which has to lie exactly over it.
  const [label, copy] = screen.getByText('Chia sẻ Bán chạy').elements()
  const [{ left, top, bottom } = new DOMRect(), lifted] = [label, copy].map((text) =>
    text?.getBoundingClientRect(),
  )
  expect([lifted?.left, lifted?.top]).toEqual([left, top])
  expect(left).toBeGreaterThan(0)
  // The label begins at least 600 pixels into its row, so this holds only if the guide has
  // scrolled the row sideways.
  expect(left).toBeLessThan(300)
  // The label's lower edge stands 250 pixels above the end of the page, at 562.
  expect(bottom).toBeCloseTo(812 - 250, 0)
})
