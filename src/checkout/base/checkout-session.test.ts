/*
 * Runs the shared checkout against mocked HTTP answers and checks both the bodies it posts and the
 * state it ends in. Each test calls start first, which resets the one checkout of the module and
 * gives access to the recorded requests. Bodies are read by index in the order of sending, so the
 * opening reload is number 0 and an added request shifts the later ones. A handler added during a
 * test answers one request, after which the sandbox answers apply again.
 */
import { HttpResponse, http } from 'msw'
import checkoutAnswers from 'sandbox/answers/checkout/checkout'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { CheckoutInfo } from '@/common/session/host-records'
import { DateTime } from '@/platform/format/date-time'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { checkout } from './checkout-session'
import { vouchersInUse } from './vouchers'

/**
 * No promotion voucher is named here, so one that turns up in a request must come from an answer.
 */
const launch = CheckoutInfo.make({
  shopId: '5001',
  productHashes: ['sandbox-product'],
  shippingVoucher: 'FREESHIP15',
  shopVoucher: 'SHOP20K',
})

/** Starts a checkout; `bodies` are what was sent since. */
function start(given: Partial<CheckoutInfo> = {}) {
  const { requests, add } = answerWith(...checkoutAnswers)
  checkout.start({ ...launch, ...given })
  return {
    add,
    // Paths and bodies are mapped anew at each call; await the requests before reading them.
    paths: () => requests.map(({ url }) => new URL(url).pathname),
    bodies: () => requests.map(({ body }) => body as JsonObject),
  }
}

/**
 * The pattern matches reloads and orders alike. With once the handler is used up by a single
 * request, so the one after it succeeds.
 */
const fails = (status: number) =>
  http.post('*/checkout/*', () => new HttpResponse(null, { status }), { once: true })

/**
 * Picks out the three values that differ between the first request and later ones. The shipping
 * voucher is among them because it goes as a bare launch code first and as a whole voucher
 * afterwards.
 */
const oneShots = ({ enable_suggest_last_payment, current_voucher }: JsonObject) => {
  const { enable_suggest_voucher, shipping_voucher } = readMap(current_voucher)
  return [enable_suggest_last_payment, enable_suggest_voucher, shipping_voucher]
}

test('what belongs to the first request goes out until it has been answered, and never again', async () => {
  const { bodies, add } = start()
  add(fails(502))
  expect(await checkout.reload()).toMatchObject({ failure: { kind: 'status' } })
  expect(checkout.state.model).toBeUndefined()
  await checkout.reload()
  await checkout.reload()
  // The failed request left isFirst true, so the second body repeats the first. The third is built
  // from the answer and carries the voucher's value as well.
  const first = [true, true, { voucher_code: 'FREESHIP15' }]
  expect(bodies().slice(0, 2).map(oneShots)).toEqual([first, first])
  expect(oneShots(bodies()[2] ?? {})).toEqual([
    undefined,
    undefined,
    expect.objectContaining({ voucher_code: 'FREESHIP15', voucher_value: 15_000, is_auto_redeem: false }),
  ])
})

test('a hidden voucher goes with every request but the order itself', async () => {
  const { bodies, paths } = start()
  await checkout.reload()
  await checkout.reload()
  await checkout.save()
  expect(paths()).toEqual(['/checkout/info', '/checkout/info', '/checkout/save-order'])
  const hidden = bodies().map(({ current_voucher }) => readMap(current_voucher).promotion_voucher)
  // The first request has no promotion voucher because launch names none, the second carries the
  // one from the answer, and the order drops it because it is hidden.
  expect(hidden).toEqual([undefined, expect.objectContaining({ voucher_code: 'TUDONG5K' }), undefined])
  // The shop's voucher is still in the order, so it is the hidden one that was left out and not
  // all vouchers.
  expect(readMap(bodies()[2]?.current_voucher)).toHaveProperty('shop_voucher.voucher_code', 'SHOP20K')
})

test('a choice holds when it has been answered; a failure leaves all as it was', async () => {
  const { bodies, add } = start()
  await checkout.reload()
  await checkout.reload({ carrierCode: 'ecom_shipping_evening' })
  const before = checkout.state
  expect(before.carrierCode).toBe('ecom_shipping_evening')
  add(fails(500))
  await checkout.reload({ carrierCode: 'ecom_shipping_down' })
  // Compared by value: isLoading goes on and off around the request, so the state is a new object
  // with the same content.
  expect(checkout.state).toEqual(before)
  await checkout.reload()
  expect(bodies().at(-1)).toHaveProperty('current_carrier', 'ecom_shipping_evening')
})

test.each([
  [
    'errors alone',
    { is_error: true, errors: [{ code: '410', message: 'Chưa chọn được' }], data: {} },
    ['410'],
  ],
  ['nothing', {}, []],
])('an answer that holds %s leaves the order as it was', async (_, answer, codes) => {
  const { add, bodies } = start()
  await checkout.reload()
  const before = checkout.state
  add(http.post('*/checkout/info', () => HttpResponse.json(answer), { once: true }))
  const { ok } = await checkout.reload({ carrierCode: 'ecom_shipping_evening' })
  // Errors alone are a proper answer and count as ok; an empty object is turned into a failure of
  // kind 'empty'.
  expect(ok).toBe(codes.length > 0)
  expect(checkout.state.errors.map(({ code }) => code)).toEqual(codes)
  // The errors were checked above and are blanked here, so that the comparison covers the rest of
  // the state.
  expect({ ...checkout.state, errors: [] }).toEqual(before)
  await checkout.save()
  // The order carries the carrier of the first answer, not the evening one that was never taken.
  expect(bodies().at(-1)).toMatchObject({ current_carrier: 'ecom_shipping_standard' })
})

// This answer holds a model besides its error, so the refused carrier is taken into the state.
// previousCarrierCode moves on with answers free of errors, which is why the first reload has to
// come before.
test('a refused carrier is told with the one before it', async () => {
  start()
  await checkout.reload()
  await checkout.reload({ carrierCode: 'ecom_shipping_bulky' })
  expect(checkout.state).toMatchObject({
    errors: [{ code: '507' }],
    carrierCode: 'ecom_shipping_bulky',
    previousCarrierCode: 'ecom_shipping_standard',
  })
})

test('requests go out one after another, each with what the one before has changed', async () => {
  const { bodies } = start()
  await checkout.reload()
  // Both are started without waiting. The second builds its body when its turn comes, and so
  // includes the evening carrier that the first has brought.
  const choices = [
    checkout.reload({ carrierCode: 'ecom_shipping_evening' }),
    checkout.reload({}, { voucher: { code: 'GIAM30K', isManual: true } }),
  ]
  // This runs before either body is built, since a turn starts in a promise callback. It also
  // checks that taking the answers does not overwrite the note.
  checkout.update((state) => ({ ...state, note: 'Gọi trước khi giao' }))
  expect(checkout.state.isLoading).toBe(true)
  await Promise.all(choices)
  expect(checkout.state).toMatchObject({ isLoading: false, note: 'Gọi trước khi giao' })
  expect(bodies()[2]).toMatchObject({
    current_carrier: 'ecom_shipping_evening',
    customer_note: 'Gọi trước khi giao',
    current_voucher: { voucher_code: 'GIAM30K', is_manual_input_voucher: true },
  })
  const { model } = checkout.state
  const inUse = model?.vouchers ? [...vouchersInUse(model.vouchers)] : []
  expect(inUse.map(({ code }) => code)).toEqual(['FREESHIP15', 'GIAM30K', 'SHOP20K'])
})

test('a refused voucher stands among the errors', async () => {
  start()
  await checkout.reload()
  await checkout.reload({}, { voucher: { code: 'SAI' } })
  expect(checkout.state.errors).toMatchObject([{ message: 'Mã SAI không tồn tại' }])
  // The message is kept with the vouchers as well, since writeVoucher falls back to it for
  // error_message in the next request.
  expect(checkout.state.model?.vouchers?.error).toBe('Mã SAI không tồn tại')
})

test('an e-voucher is ordered for the chosen day', async () => {
  const { bodies } = start({ shopId: '5002' })
  await checkout.reload()
  const useDate = DateTime.local(2030, 2, 1)
  checkout.update((state) => ({ ...state, useDate, receiveEmail: 'an@zorvo.example' }))
  await checkout.save()
  // use_date is expected in seconds and derived from the same DateTime, so the test holds in any
  // time zone. start_date comes from the ticket in the first answer.
  expect(bodies()[1]).toMatchObject({
    current_ticket_info: { use_date: useDate.epoch / 1000, start_date: 1767200400 },
    current_receive_email_info: { receive_email: 'an@zorvo.example' },
    order_type: 3,
  })
  // Taking the answer to an order clears the day, so it has to be chosen again for another try.
  expect(checkout.state.useDate).toBeUndefined()
})

test('the service proposes where an e-voucher goes; the buyer’s own word stays', async () => {
  const { bodies } = start({ shopId: '5002' })
  await checkout.reload()
  expect(checkout.state.receiveEmail).toBe('mai.nguyen@example.com')
  checkout.update((state) => ({ ...state, receiveEmail: 'an@zorvo.example' }))
  // This second answer may propose an address again; the text already in the state has to win.
  await checkout.reload()
  await checkout.save()
  expect(bodies().at(-1)).toHaveProperty('current_receive_email_info.receive_email', 'an@zorvo.example')
})

test('without a shop there is nothing to ask for, and the next checkout begins afresh', async () => {
  const { bodies } = start({ shopId: '' })
  await checkout.reload()
  expect(bodies()).toEqual([{}])
  // Not awaited on purpose: start raises the session's number before this turn begins, so it ends
  // as cancelled and its note never reaches the new checkout.
  const late = checkout.reload({ note: 'cũ' })
  checkout.start(launch)
  expect(await late).toMatchObject({ failure: { kind: 'cancelled' } })
  expect(checkout.state).toMatchObject({ model: undefined, isFirst: true, isLoading: false, note: '' })
})
