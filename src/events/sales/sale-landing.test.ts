/*
 * Takes a flash SaleLanding through loading, choosing, refreshing, sleeping and the ends of its
 * slots. The faked service works out its answers from the faked clock, so a test moves the sale on
 * by moving time. What the landing asks for is recorded as short texts, whose order shows which
 * lists went on and which began again. The clock also runs while the helpers wait, which counts
 * towards the end of a slot.
 */
import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { readMap } from '@/platform/json/readers'
import { SaleLanding } from './sale-landing'
import { categoryOf, slotOf } from './sale-state'

const address = 'https://zorvo.example/flash-sale?slotId=6&fromItem=77,78&trackid=Ab1'
/**
 * Ten o'clock at +07:00, when slot 5 starts.
 */
const now = Date.UTC(2026, 0, 5, 3)

beforeEach(() => {
  fakeHost({})
  vi.useFakeTimers({ now, toFake: ['Date', 'setTimeout', 'clearTimeout'] })
})
afterEach(() => {
  vi.useRealTimers()
})

/** A sale whose slot 5 sells for a minute, then slot 6 for an hour. Nobody answers what the sale says of itself. */
function startSale({ sells = true, lag = 0 } = {}) {
  // An object, so that a test can switch the service off after the handlers are set up.
  const service = { isDown: false }
  const session = () => {
    // Slot 5 ends after 60.5 seconds, but the service rounds down to 60. The landing adds a second
    // and asks at 61, when slot 6 is due.
    const left = now + 60_500 - Date.now()
    // A lag of 5000 holds the old slots until 65.5 seconds; from 60.5 on they come with a
    // wait_time of 0.
    const isLater = left + lag <= 0
    const categories = [1, 2].map((id) => ({ category_group_id: id, name: `Nhóm ${id}` }))
    return {
      wait_time: isLater ? 3600 : Math.max(Math.floor(left / 1000), 0),
      current_slot: sells ? 'now' : '',
      slots: [5, 6, 7].slice(isLater ? 1 : 0).map((id) => ({
        id,
        slot: `2026-01-05 ${id + 5}:00:00`,
        wait_time: 60,
        filters: categories,
        param_filter: { sort_type: `slot ${id}` },
      })),
    }
  }
  const { requests } = answerWith(
    http.post('*/event/info/detail', () => new Promise<never>(() => {})),
    http.post('*/flash-deal/buyer/ajax-deal/', () =>
      service.isDown
        ? new HttpResponse('Bad gateway', { status: 502 })
        : HttpResponse.json({ status: 1, data: session() }),
    ),
    http.post('*/flash-deal/buyer/ajax-product/', async ({ request }) => {
      const { slot_id, category_group_id, page } = readMap(await request.json())
      // Slot, category, page and place make each id differ, such as 6-2-1-0.
      const id = (place: number) => `${slot_id}-${category_group_id}-${page}-${place}`
      const products = Array.from({ length: 12 }, (_, place) => ({ id: id(place) }))
      return HttpResponse.json({ data: { products } })
    }),
  )
  const asked = () =>
    requests
      .filter(({ url }) => url.includes('ajax-product'))
      .map(({ body }) => {
        const { slot_id, category_group_id, page, flash_deal_ids, track_id, sort_type } = readMap(body)
        // Fields that weren't sent fall out: with a link it reads '6 1 1 77,78 Ab1 slot 6',
        // without one '6 2 1 slot 6'.
        return [slot_id, category_group_id, page, flash_deal_ids, track_id, sort_type]
          .filter((value) => value !== undefined)
          .join(' ')
      })
  return { service, asked }
}

async function open(link = '') {
  const landing = new SaleLanding('flash', link)
  landing.open()
  await settled(landing)
  return landing
}

const settled = (landing: SaleLanding) => vi.waitFor(() => expect(landing.state.status).toBe('loaded'))

/** Scrolls what is on show on, or lets it load. */
async function scroll(landing: SaleLanding) {
  const products = landing.productsOnShow
  const { pages = 0 } = products?.state ?? {}
  // Not awaited, because the answer may need the clock that is moved below.
  void (pages === 0 ? products?.open() : products?.loadMore())
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(800)
    // Exactly one page more. Each call takes at least 800 milliseconds off the slot's time.
    expect(products?.state.pages).toBe(pages + 1)
  })
}

const place = ({ state }: SaleLanding) => `${slotOf(state)?.id} ${categoryOf(state)?.id}`
const slotAt = ({ state }: SaleLanding, at: number) => state.session.slots[at] ?? expect.fail()
const categoryAt = ({ state }: SaleLanding, at: number) => slotOf(state)?.categories[at] ?? expect.fail()

test('lists go on where they were left; a link’s deals stand at the top only until the first change', async () => {
  const { asked } = startSale()
  const landing = await open(address)
  await scroll(landing)
  // Leaving the link's place drops the link, and the list that was loaded with it.
  landing.chooseCategory(categoryAt(landing, 1))
  for (const _page of [1, 2, 3]) await scroll(landing)
  landing.chooseSlot(slotAt(landing, 2))
  await scroll(landing)
  // Back in slot 6 the second category still has its three pages, so page 4 comes next.
  landing.chooseSlot(slotAt(landing, 1))
  await scroll(landing)
  // The list that the link led to was dropped: it starts at page 1 again, without the link's
  // deals.
  landing.chooseCategory(categoryAt(landing, 0))
  await scroll(landing)
  expect(asked()).toEqual([
    '6 1 1 77,78 Ab1 slot 6',
    ...['6 2 1', '6 2 2', '6 2 3', '7 2 1', '6 2 4', '6 1 1'].map((page) => `${page} slot ${page[0]}`),
  ])
})

test('a sale that can’t be loaded anew stays as it is', async () => {
  const { service } = startSale()
  const landing = await open()
  await scroll(landing)
  await scroll(landing)
  service.isDown = true
  const [{ session }, items] = [landing.state, landing.productsOnShow?.state.items]
  expect(await landing.refresh()).toBe(false)
  expect(landing.state).toMatchObject({ status: 'loaded', session })
  // The very same array: the failed refresh never touched the list.
  expect(landing.productsOnShow?.state.items).toBe(items)

  service.isDown = false
  // Held back until the clock has moved, since the list's reload waits for it. Two pages become
  // one.
  const refreshed = landing.refresh()
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(100)
    expect(landing.productsOnShow?.state.pages).toBe(1)
  })
  expect(await refreshed).toBe(true)
})

test('who sleeps through a slot’s end finds the next; who sits through it is asked', async () => {
  startSale()
  const landing = await open()
  landing.sleep()
  // Slot 5 ends at 61 seconds. Asleep, the landing only notes it, and wake then opens the next
  // slot.
  await vi.advanceTimersByTimeAsync(100_000)
  expect(place(landing)).toBe('5 1')
  landing.wake()
  await vi.waitFor(() => expect(place(landing)).toBe('6 1'))
  expect(landing.state.hasEnded).toBe(false)

  // The 3600 seconds of slot 6 and the one added. The buyer has been back for more than two
  // seconds, so the end is shown instead of skipped.
  await vi.advanceTimersByTimeAsync(3_601_000)
  expect(landing.state.hasEnded).toBe(true)
  void landing.openNext()
  await settled(landing)
  expect(landing.state.hasEnded).toBe(false)
})

test('a service that is seconds behind is asked on until it tells what sells next', async () => {
  const { service } = startSale({ lag: 5000 })
  const landing = await open()
  await vi.advanceTimersByTimeAsync(62_000)
  expect(landing.state.hasEnded).toBe(true)
  void landing.openNext()
  // At about 62 seconds the service still tells of slot 5 with no time left, so the landing shows
  // it and keeps asking.
  await settled(landing)
  expect(place(landing)).toBe('5 1')
  // The buyer pulls while it is being asked, and neither gets an answer.
  service.isDown = true
  vi.advanceTimersByTime(2000)
  // The pull is the newer load, so the older one's outcome is ignored. Neither may stop the
  // asking, or slot 6 would never come.
  expect(await landing.refresh()).toBe(false)
  service.isDown = false
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(1000)
    expect(place(landing)).toBe('6 1')
  })
  expect(landing.state).toMatchObject({ hasEnded: false, status: 'loaded' })
})

test('between sales the slots change without a question', async () => {
  startSale({ sells: false })
  const landing = await open()
  // Slot 7 moves from place 2 to place 1 once slot 5 is gone; it is kept by its key, not its
  // place.
  landing.chooseSlot(slotAt(landing, 2))
  await vi.advanceTimersByTimeAsync(62_000)
  await vi.waitFor(() => expect(landing.state.session.slots).toHaveLength(2))
  // The chosen slot is the same one, in another place.
  expect([place(landing), landing.state.hasEnded]).toEqual(['7 1', false])
})

test('a link inside the sale leads to its place, or says that it is on show', async () => {
  const { asked } = startSale()
  const landing = await open()
  // Slot 5 and category 1 are on show, and the link names no deals: nothing changes.
  expect(landing.follow('flash-sale?slotId=5&category_group_id=1')).toBe(false)
  expect(landing.follow('flash-sale?SLOTID=7&category_group_id=2&fromitem=9')).toBe(true)
  expect(place(landing)).toBe('7 2')
  await scroll(landing)
  const products = landing.productsOnShow
  // The same place with another deal: the answer is false, but the list loads anew with deal 8 at
  // its top.
  expect(landing.follow('flash-sale?slotid=7&category_group_id=2&fromitem=8')).toBe(false)
  await vi.waitFor(async () => {
    await vi.advanceTimersByTimeAsync(800)
    expect(products?.state.status).toBe('loaded')
  })
  // The page holds this list, so it has to be reloaded in place and not exchanged.
  expect(landing.productsOnShow).toBe(products)
  // Names no category, so the slot's first one is taken, and deal 8 is no longer asked for.
  expect(landing.follow('flash-sale?slotid=5')).toBe(true)
  await scroll(landing)
  expect(asked()).toEqual(['7 2 1 9 slot 7', '7 2 1 8 slot 7', '5 1 1 slot 5'])
})
