/*
 * Runs quickOrder over a table of links with canned answers, and checks which of them end in a
 * checkout. For those that do, it also checks the tracked flow, the price and the discount line.
 */
import buyer from 'sandbox/answers/common/buyer'
import payment from 'sandbox/answers/utilities/payment'
import prices from 'sandbox/answers/utilities/top-up'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { Category } from '../../base/catalogue/category'
import { quickOrder } from './quick-order'

/**
 * The link that pays at once. Most rows below change one thing in it, so a refusal points to that
 * one condition.
 */
const topUp = 'ttn=true&ncc=viettel&sdt=0987654321&gia=100000&giagiam=1000&product=viettel-100'

// The row with replaceAll changes price and product together, to gia=500000 and
// product=viettel-500, so the link still agrees with itself and is refused all the same.
test.each([
  ['topup', topUp, true],
  ['scratch-card', topUp, true],
  ['topup', topUp.replace('true', 'false'), false],
  ['topup', `${topUp}&hh=true`, false],
  ['topup', topUp.replace('0987654321', ''), false],
  ['topup', topUp.replace('0987654321', '09876543219'), false],
  ['topup', topUp.replace('0987654321', '01231234567'), false],
  ['topup', topUp.replace('gia=100000', 'gia=1000'), false],
  ['topup', topUp.replaceAll('100', '500'), false],
  ['topup-data', topUp, false],
])('for %s, a link with %s pays at once: %s', async (id, query, isOrder) => {
  const user = { userStatus: 'Linked', tirselUserToken: 'wallet' } as const
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  answerWith(...buyer, ...payment, ...prices)
  const host = fakeHost()
  const category = Category.make({ id })
  const checkout = await quickOrder(new URL(`https://zorvo.example/tien-ich/x?${query}`), category)
  expect(checkout !== undefined).toBe(isOrder)
  // Prices come from the list, whatever the link says.
  if (checkout) {
    // Gives null until an event is there, hence the waiting below.
    const flows = () => JSON.stringify(host.callsOf('actionTrackingEvent')).match(/"flow":"\w+"/g)
    await vi.waitFor(() => expect(flows()).toEqual(Array(3).fill('"flow":"quick"')))
    // 3% of 100,000 is 3,000, although the link says giagiam=1000.
    expect(checkout.price).toEqual({ total: 97_000, original: 100_000, discount: 3000 })
    expect(checkout.lines({})).toMatchObject([{ details: new Map([['Chiết khấu 3%', '-3.000đ']]) }])
  }
})
