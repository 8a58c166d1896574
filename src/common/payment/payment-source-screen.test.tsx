/*
 * Renders the payment screen inside a real navigator, with host and server faked, and works it
 * through its buttons as a buyer would. Each test calls open, which starts from a plain page and
 * pushes the screen. What the screen closes with is then awaited as the buyer's choice. The wallet
 * and card tokens in the assertions come from the shared sandbox answers, so changing those can
 * break these tests.
 */
import { HttpResponse, http } from 'msw'
import answers from 'sandbox/answers/utilities/payment'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { fakeHost } from '@/platform/host/fake-host'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import { PaymentSourceScreen } from './payment-source-screen'

beforeEach(() =>
  finalUser.update((state) => ({
    ...state,
    user: { userStatus: 'Linked', tirselMerchantToken: 'merchant' },
  })),
)

async function open(amount: number) {
  // Navigator state is shared by the tests, so each one starts again from a single page that lies
  // beneath the pushed screen.
  rootNavigator.restart(<p>Trang</p>)
  const screen = await render(
    <div className="relative h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
  const choice = rootNavigator.push(<PaymentSourceScreen amount={amount} category="topup" />)
  // The choice is wrapped in an object on purpose: an async function that returned the bare
  // promise would not resolve until the screen had closed, and no test could click anything.
  return { screen, choice }
}

test('the buyer chooses among what can pay the amount', async () => {
  fakeHost({ '/channel/zalopay': { detectInstallZaloFamily: { installationType: 'ZALOPAY' } } })
  answerWith(...answers)
  const { screen, choice } = await open(900_000)
  // The amount decides here: at 900,000 the wallet cannot be chosen, while the retry test finds it
  // enabled at 50,000.
  await expect.element(screen.getByRole('button', { name: 'Ví Tirsel' })).toBeDisabled()
  await expect.element(screen.getByRole('button', { name: 'MoMo' })).toBeDisabled()
  // The faked host speaks of ZaloPay alone, so MoMo keeps its initial state of not installed and
  // its row says what to do.
  await expect.element(screen.getByText('Vui lòng cài đặt Momo để thanh toán.')).toBeVisible()
  await expect.element(screen.getByRole('button', { name: 'ZaloPay' })).toBeEnabled()

  await screen.getByRole('button', { name: '4242' }).click()
  // The row has become a PaymentMethod by now, with the row's token as the card's id and its bank
  // number as text.
  expect(await choice).toMatchObject({
    kind: 'method',
    method: {
      type: 'Credit',
      savedCard: { id: 'card-4242', bankId: '67', cardNumber: '•••• •••• •••• 4242', passCVN: true },
      paymentMethodForPutPayProcess: 3,
      dataPack: { source: 'token' },
    },
  })
})

test('a failed load says why and offers to try again', async () => {
  fakeHost()
  const { add } = answerWith(
    http.get('*', () => HttpResponse.json({ error: { status: 0, message: 'Đang bảo trì' } })),
  )
  const { screen } = await open(50_000)
  await expect.element(screen.getByText('Đang bảo trì')).toBeVisible()
  // Must come before the click, since the retry sends its request at once.
  add(...answers)
  await screen.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(screen.getByRole('button', { name: 'Ví Tirsel' })).toBeEnabled()
})

test('a card added in the e-wallet is taken at once, unless it cannot pay', async () => {
  // The first card succeeds in the e-wallet but is missing from the reloaded list, so the screen
  // stays open and the button can be used again.
  const add = vi.fn(() => ({ error_code: '1', card_one_click_id: 'unknown' }))
  fakeHost({ '/channel/router': { actionGoToTirsel: add } })
  answerWith(...answers)
  const { screen, choice } = await open(50_000)
  const button = screen.getByRole('button', { name: 'Thêm nguồn tiền' })
  await button.click()
  // The click resolves without waiting for the handler's asynchronous work, so the call to the
  // host has to be polled for.
  await vi.waitFor(() => expect(add).toHaveBeenCalledTimes(1))
  expect(add).toHaveBeenCalledWith([
    {
      params: {
        merchant_token: 'merchant',
        deep_link: 'https://zorvo.example/tirsel/tirsel_link?ref=vexo',
      },
    },
  ])
  add.mockReturnValue({ error_code: '1', card_one_click_id: 'linked-1881' })
  await button.click()
  // This card is in the list and not disabled, so the screen closes with the e-wallet's result
  // rather than with a method.
  expect(await choice).toMatchObject({ kind: 'added', result: { cardOneClickId: 'linked-1881' } })
})
