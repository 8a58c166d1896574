/*
 * Runs the card flows in a browser against pretended service answers and a pretended native host.
 * `start` sets up the phone and adds helpers that type a code into the sheet and play the web
 * view's arrival at an address. Where a flow needs such input, the test starts it without
 * awaiting, gives the input, and awaits the end afterwards; awaiting at once would hang. `add`
 * replaces single answers, and the recorded requests and host calls show what was sent and what
 * wasn't.
 */
import { HttpResponse, http } from 'msw'
import cards from 'sandbox/answers/wallet/card-check'
import { deviceCheck } from 'sandbox/answers/wallet/card-gateway'
import { walletAnswer, walletRefusal } from 'sandbox/answers/wallet/core'
import { walletPhone } from 'sandbox/testing/wallet-phone'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { cardGateway, checkDevice } from './check-device'
import { linkCard } from './link-card'
import { topUpByCard } from './top-up-by-card'

/**
 * The host answers on this channel and `arrive` sends its events on it, so both use the one
 * constant.
 */
const plugin = '/channel/tirsel.plugin'
/**
 * A buyer who stays to the end, and a `sending` that merely runs the step and passes its promise
 * on.
 */
const flow = { isLeft: () => false, sending: <A,>(_: unknown, step: () => Promise<A>) => step() }
/**
 * Becomes `{ 'webview:launch': null, ... }`, with null as the answer to each of the five methods.
 */
const webView = Object.fromEntries(
  ['launch', 'close', 'show', 'hide', 'resize'].map((method) => [`webview:${method}`, null]),
)

// The object is shared by all tests here, so it is set anew before each one.
beforeEach(() => {
  deviceCheck.milliseconds = 50
})

async function start() {
  const phone = await walletPhone(cards, { host: { [plugin]: webView } })
  return {
    ...phone,
    // Finds the field and the button by their labels, so it must follow the texts of the sheet.
    // The code needs three digits, as the button is disabled below that.
    typeCode: async (code: string) => {
      await page.getByRole('textbox', { name: 'Mã CCV' }).fill(code)
      await page.getByRole('button', { name: 'Tiếp tục' }).click()
    },
    /** The bank's page has come to an address. */
    arrive: async (url: string) => {
      // The page must be open before it can report an address. Exactly one launch is expected: a
      // second would make this wait fail.
      await vi.waitFor(() => expect(phone.host.callsOf('webview:launch')).toHaveLength(1))
      await phone.host.call(plugin, 'webview:onState', { type: 'abortLoad', url })
    },
  }
}

/**
 * The least that `checkDevice` reads: a form with this id, whose action must have the gateway's
 * origin, and one field to carry over.
 */
const form = (action: string) =>
  `<form id="PASetupForm" action="${action}"><input name="JWT" value="1"></form>`

test('only the gateway can say how a device looks, and only it is asked', async () => {
  // A made-up event can bear any origin, which a real `postMessage` from this page couldn't.
  const tell = (origin: string, Status: boolean) =>
    dispatchEvent(new MessageEvent('message', { origin, data: JSON.stringify({ Status }) }))
  // Stays undefined until the check ends, so that "not yet" differs from false.
  let isGood: boolean | undefined
  const checked = checkDevice(form(`${cardGateway()}/collect`)).then((answer) => {
    isGood = answer
  })
  tell('https://elsewhere.example', false)
  // Gives the `then` above a turn to run. Without it the next line would pass even if the
  // stranger's message had ended the check.
  await new Promise((resolve) => setTimeout(resolve))
  expect(isGood).toBeUndefined()
  tell(cardGateway(), true)
  await checked
  expect(isGood).toBe(true)
  expect(document.querySelector('iframe[name^=device-check]')).toBeNull()
  // A form that goes elsewhere is turned down before a frame is made, so this false comes without
  // any message.
  expect(await checkDevice(form('https://elsewhere.example/collect'))).toBe(false)
})

test("a top-up goes on at the card's bank, and ends as the service says", async () => {
  const { typeCode, arrive, requests } = await start()
  const end = topUpByCard({ cardOneClickId: 9, amount: 200_000 }, flow)
  await typeCode('111')
  // The first code ends in a dialog; once that is closed, the sheet takes another code.
  await page.getByRole('button', { name: 'Đóng', exact: true }).last().click()
  await typeCode('123')
  // The address speaks of a failure, yet a success is expected below: the service's word counts,
  // not the address.
  await arrive('https://services.tirsel.example/cybersource/C1/fail/topup/result?message=Sai')
  expect(await end).toMatchObject({ status: 'success', transactionId: expect.stringMatching(/^C/) })
  // Two codes were typed, but just one enrolment may go out.
  expect(requests.filter(({ url }) => url.endsWith('cybersource/check-enroll'))).toHaveLength(1)
})

// A row holds a name, the answer to the enrolment and the fields that the end must have.
// `toMatchObject` lets further fields pass, so the second row pins the transaction id alone.
test.each([
  [
    'a refusal that ends it',
    () => walletRefusal(44, 'Thẻ hết hạn'),
    { status: 'failure', message: 'Thẻ hết hạn' },
  ],
  ['a success without a challenge', () => walletAnswer({ TransactionId: 'T5' }), { transactionId: 'T5' }],
  ['no answer', () => HttpResponse.error(), { status: 'unknown' }],
])('a top-up ends with %s', async (_, answer, end) => {
  const { typeCode, add } = await start()
  add(http.post('*/topup/cybersource/check-enroll', answer as () => Response))
  const topup = topUpByCard({ cardOneClickId: 9, amount: 200_000 }, flow)
  await typeCode('123')
  expect(await topup).toMatchObject(end)
})

const newCard = { holder: 'MAI', number: '4111111111111111', month: '09', year: '2031', code: '123' }

test('a card that its bank accepts without a word is linked', async () => {
  const { add } = await start()
  add(http.post('*/cbs-payer/check-enroll', () => walletAnswer()))
  expect(await linkCard(newCard, () => false)).toEqual({ isDebitCard: false })
})

test('who has turned back while the device was looked at links nothing, and sees no page of the bank', async () => {
  const { requests, host } = await start()
  let isLeft = false
  const linked = linkCard(newCard, () => isLeft)
  // The frame exists only while the device is being checked, so seeing it proves that the setup is
  // over and the first `isLeft` has passed. The flag then turns before the second one is asked.
  await vi.waitFor(() => expect(document.querySelector('iframe[name^=device-check]')).not.toBeNull())
  isLeft = true
  expect(await linked).toBeUndefined()
  // The setup request may have gone out; what must be absent is the enrolment, which does the
  // linking.
  expect(requests.filter(({ url }) => url.includes('check-enroll'))).toEqual([])
  expect(host.callsOf('webview:launch')).toEqual([])
})

test('a new card is linked once its bank has recognised the holder, on the page that came with the refusal', async () => {
  const { arrive, host } = await start()
  const linked = linkCard(newCard, () => false)
  await arrive('https://services.tirsel.example/cybersource/x/success/tokenization/result')
  // Here `isDebitCard` comes from the data of the refusal, or is false where that doesn't tell.
  expect(await linked).toEqual({ isDebitCard: false })
  expect(host.callsOf('webview:launch')).toMatchObject([
    { data: expect.stringContaining('bank.example/3ds') },
  ])
})
