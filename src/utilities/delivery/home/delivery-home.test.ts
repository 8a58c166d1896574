/*
 * Drives `DeliveryHome` without a page, against sandbox answers that single tests override with
 * `add`. The tests follow an order through its link back into the home, then what a change of
 * address does to the choice and the quantity, and last how missing coordinates are found, saved
 * or asked for.
 */
import { delay, HttpResponse, http } from 'msw'
import deliveries from 'sandbox/answers/utilities/deliveries'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { readMap } from '@/platform/json/readers'
import { DeliveryAddress, PastOrder } from '../delivery-records'
import { sortOf } from '../sort'
import { DeliveryHome } from './delivery-home'
import { wishIn, wishQuery } from './delivery-wish'

const gas = sortOf('gas')
const inTheSouth = DeliveryAddress.make({
  addressId: 42,
  fullAddress: '8 Lê Lợi',
  latitude: 10.7,
  longitude: 106.7,
})

beforeEach(() => {
  const user = { userStatus: 'Linked' as const, tirselMerchantToken: 'merchant' }
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
})

test('an order is there again, with its address', async () => {
  answerWith(...deliveries)
  const order = { addressId: 42, quantity: 3, products: [{ sku: 'NUOCB0002' }] }
  // The order becomes diachi=42, sp=NUOCB0002 and sl=3, which `wishIn` reads back. At first the
  // chosen product has only its sku, so the name expected below shows that the loaded product has
  // taken its place.
  const link = new URL(`https://zorvo.example/tien-ich/nuoc-uong?${wishQuery(PastOrder.read(order))}`)
  const home = new DeliveryHome(sortOf('water-online'), wishIn(link))
  await home.load()
  expect(home.state).toMatchObject({ address: { addressId: 42 }, quantity: 3 })
  expect(home.toOrder()?.name).toContain('Vĩnh Hảo')
})

test('what isn’t sold at another address is no longer chosen, and only the newest address counts', async () => {
  const { add } = answerWith(...deliveries)
  const home = new DeliveryHome(gas)
  await home.load()
  const [first] = home.state.products ?? []
  if (first) home.choose(first)
  expect(home.toOrder()?.sku).toBe('GAS120017')
  await home.deliverTo(inTheSouth)
  // The order in this array matters: `toOrder()` finds nothing chosen and sets `lacksChoice`,
  // which is read after it.
  expect([home.state.chosen, home.toOrder(), home.state.lacksChoice]).toEqual([undefined, undefined, true])

  const [last] = home.state.products?.slice(-1) ?? []
  if (last) home.choose(last)
  // Steps up from 1, so that the stock of 2 in the next answer has something to cut down. The
  // steps stop by themselves at what the product allows.
  for (let steps = 0; steps < 5; steps++) home.step(true)
  // Without a price nobody knows what the first would cost.
  const items = [{ sku: 'GAS0' }, { sku: last?.sku, price: '453000', qty: '2' }]
  add(
    http.post('*/gas/products', () => HttpResponse.json({ error: { status: 1 }, data: { items } }), {
      once: true,
    }),
  )
  await home.deliverTo(inTheSouth)
  // GAS0 has no price and is filtered out, which leaves one product; the choice survives because
  // its sku is still sold.
  expect([home.toOrder()?.sku, home.state.quantity, home.state.products?.length]).toEqual([last?.sku, 2, 1])

  const farAway = { ...inTheSouth, addressId: 43, latitude: 1 }
  add(
    http.post('*/gas/products', async ({ request }) => {
      // Only the request for the far address is held up. Returning undefined passes any other on
      // to the next handler, and the clone leaves the body unread for it.
      if (readMap(await request.clone().json()).latitude !== '1.0') return undefined
      await delay(50)
      return HttpResponse.json({ error: { status: 1 }, data: { items: [] } })
    }),
  )
  // Not awaited, so that the second delivery overtakes it. The empty list arrives 50 ms later and
  // must be dropped, as its number is no longer the newest.
  const slow = home.deliverTo(farAway)
  await home.deliverTo(inTheSouth)
  await slow
  expect([home.state.address?.addressId, home.state.products?.length]).toEqual([42, 2])
})

test('a place found for an address is kept with that address, and counts even if that fails', async () => {
  fakeHost({ '/geocoding': { pointsOf: [{ latitude: 10.5, longitude: 106 }] } })
  const { requests, add } = answerWith(...deliveries)
  // Saving the found place fails, yet the home becomes ready, because it doesn't wait for the
  // save.
  add(http.put('*/gas/v1/address', () => HttpResponse.error()))
  const home = new DeliveryHome(gas)
  const { latitude: _, longitude: __, ...unplaced } = inTheSouth
  await home.deliverTo(unplaced)
  expect(home.state).toMatchObject({ status: 'ready', address: { addressId: 42, latitude: 10.5 } })
  // The save runs on its own, so its request may be seen only after `deliverTo` is done.
  await vi.waitFor(() =>
    expect(requests.find(({ url }) => url.endsWith('/address'))?.body).toMatchObject({
      address_id: 42,
      latitude: 10.5,
    }),
  )

  // Now the host has no place to offer, so the same address ends in the question for one.
  fakeHost()
  const needed = vi.fn()
  home.addressNeeded.listen(needed)
  await home.deliverTo(unplaced)
  expect(needed).toHaveBeenCalledExactlyOnceWith('place')
})
