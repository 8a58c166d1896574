/*
 * Takes `DealImpressions` through cards that come and go between tellings, with a fake host to
 * collect what is told, and compares the ids in view and out of view in each event.
 */
import { expect, test, vi } from 'vitest'
import { fakeHost } from '@/platform/host/fake-host'
import { readList, readMap } from '@/platform/json/readers'
import { EventProduct } from '../../base/products/event-product'
import { DealImpressions } from './deal-impressions'

test('whatever was told to be in view is told to be out of it, once', async () => {
  const host = fakeHost({ '/channel/main': { actionTrackingTolmi: null, actionTrackingEvent: null } })
  const impressions = new DealImpressions()
  // One number serves as product id, position and part of the key, so the ids in the events lead
  // back to these calls.
  const enter = (id: number) =>
    impressions.enter(`list/${id}`, {
      product: { ...EventProduct.read({ product_id: id, final_price: 89_000, price: 99.5 }), requestId: 'a' },
      position: id,
      width: 167.5,
      height: 274,
    })
  enter(1)
  enter(2)
  impressions.tell()
  // Comes and goes between two tellings, so 3 must appear in neither list.
  enter(3)
  impressions.leave('list/3')
  impressions.leave('list/1')
  enter(4)
  impressions.tell()
  impressions.tell()
  // Reports 2 and 4 as out although they haven't left, so the next telling has to bring them in
  // again.
  impressions.tellAllOut()
  // The app is back.
  impressions.tell()
  impressions.leave('list/2')
  impressions.leave('list/4')
  impressions.tell()

  // Six tellings make five events, as the repeated one has nothing new.
  await vi.waitFor(() => expect(host.callsOf('actionTrackingTolmi')).toHaveLength(5))
  const events = host.callsOf('actionTrackingTolmi').map((call) => readMap(readMap(readList(call)[0]).params))
  const ids = (cards: unknown) =>
    readList(cards)
      .map((card) => readMap(card).id)
      .join(' ')
  expect(events.map(({ in_vp, out_vp }) => `${ids(in_vp)} | ${ids(out_vp)}`)).toEqual([
    '1 2 | ',
    '4 | 1',
    ' | 2 4',
    '2 4 | ',
    ' | 2 4',
  ])
  // Position 1 is told as '2', counted from one, and a whole number keeps a decimal: 89000 becomes
  // '89000.0'.
  expect(readList(events[0]?.in_vp)[0]).toMatchObject({
    pos: '2',
    cel_width: '167.5',
    cel_height: '274.0',
    final_price: '89000.0',
    price_original: '99.5',
    request_id: 'a',
  })
  // Coming back to a deal doesn't count it again.
  expect(host.callsOf('actionTrackingEvent')).toHaveLength(4)
})
