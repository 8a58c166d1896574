/*
 * Shows the card in a real browser, on a page of the root navigator, and follows a code from the
 * tap to the request and back to `onCodeChanged`. `Confirm` plays the page that owns the payment;
 * its buttons change the method or the price, as the effects of the card expect. The navigator is
 * needed because sheets open on it and because leaving the page is what puts a code back on hold.
 */
import { HttpResponse, http } from 'msw'
import { useState } from 'react'
import answers from 'sandbox/answers/common/redeem'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { finalUser } from '@/common/session/final-user'
import { UserInfo } from '@/common/session/host-records'
import { rootNavigator } from '@/platform/navigation/navigator'
import { NavigatorView } from '@/platform/navigation/navigator-view'
import type { RedeemPayment } from './redeem-api'
import { redeemPayment } from './redeem-payment'
import { RedeemPrompt } from './redeem-prompt'

const codeChanged = vi.fn()

beforeEach(async () => {
  const merchantUser = UserInfo.make({ userId: 'mai', accessToken: 'mai' })
  const user = { userStatus: 'Linked' as const, merchantUser, tirselUserToken: 'u' }
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
  // The code goes first and the mock after it, so a call that clearing may cause isn't counted in
  // the next test.
  redeemPayment.clear()
  codeChanged.mockClear()
  // A page beneath, so that `Confirm` can be pushed and popped.
  rootNavigator.restart(<p>Vé xe</p>)
  await render(
    <div className="h-812">
      <NavigatorView navigator={rootNavigator} />
    </div>,
  )
})

function Confirm() {
  // No method yet, so the card must not redeem anything. Each button spreads the payment and
  // changes one field, keeping the method when the price changes and the other way round.
  const [payment, setPayment] = useState<RedeemPayment>({ totalAmount: 250_000 })
  return (
    <>
      {['wallet', 'credit'].map((paymentMethod) => (
        <button key={paymentMethod} type="button" onClick={() => setPayment({ ...payment, paymentMethod })}>
          {paymentMethod}
        </button>
      ))}
      {Object.entries({ two: 500_000, three: 750_000 }).map(([pieces, netAmount]) => (
        <button key={pieces} type="button" onClick={() => setPayment({ ...payment, netAmount })}>
          {pieces}
        </button>
      ))}
      <RedeemPrompt category="bus-ticket" payment={payment} onCodeChanged={codeChanged} />
    </>
  )
}

test('a held code is redeemed for each method, and held again only when its page is left', async () => {
  const { requests } = answerWith(...answers)
  redeemPayment.hold({ couponCode: 'giam20k' })
  void rootNavigator.push(<Confirm />)
  await expect.element(page.getByText('Mã ưu đãi', { exact: true })).toBeVisible()
  // A held code waits until the payment has a method.
  expect(requests).toEqual([])

  await page.getByText('wallet').click()
  await expect.element(page.getByText('Giảm 20.000đ vào đơn hàng này')).toBeVisible()
  await page.getByText('credit').click()
  // One call on mounting, for the held code that doesn't count yet, and one for each of the two
  // answers. The 'Loading' states between them aren't reported.
  await vi.waitFor(() => expect(codeChanged).toHaveBeenCalledTimes(3))
  expect(codeChanged.mock.calls.map(([code]) => code?.voucherType)).toEqual([
    undefined,
    'discount_voucher',
    'discount_voucher',
  ])
  const methods = requests.map(({ body }) => (body as RedeemPayment).paymentMethod)
  expect(methods).toEqual(['wallet', 'credit'])

  // A page on top and gone again: the route of `Confirm` has not ended, so the code stays
  // redeemed. Only the second `pop` ends it.
  const covering = rootNavigator.push(<p>Chọn nguồn tiền</p>)
  rootNavigator.pop()
  await covering
  expect(redeemPayment.state.id).toBe('Success')
  rootNavigator.pop()
  await vi.waitFor(() => expect(redeemPayment.state).toMatchObject({ id: 'HoldingCode', voucherValue: 0 }))
})

test('a code counts for the goods as they are: other ones are asked about anew, and a lost answer once more', async () => {
  const { requests, add } = answerWith(...answers)
  redeemPayment.hold({ couponCode: 'giam20k' })
  void rootNavigator.push(<Confirm />)
  // A price without a method asks nothing, but it is remembered: the first request already carries
  // 500 000.
  await page.getByText('two').click()
  expect(requests).toEqual([])
  await page.getByText('wallet').click()
  await expect.element(page.getByText('Giảm 20.000đ vào đơn hàng này')).toBeVisible()

  // Fails a single request; the one after it gets the usual answer again.
  add(http.post('*/actions/redeem', () => HttpResponse.error(), { once: true }))
  await page.getByText('three').click()
  await page.getByRole('button', { name: 'Thử lại' }).click()
  await expect.element(page.getByText('Giảm 20.000đ vào đơn hàng này')).toBeVisible()
  // The new price was asked about twice: the lost request, then the retry with the same payment.
  expect(requests.map(({ body }) => (body as RedeemPayment).netAmount)).toEqual([500_000, 750_000, 750_000])
})

test('the sheet’s cross gives back the code, its list and its field others, and "back" none', async () => {
  answerWith(...answers)
  void rootNavigator.push(<Confirm />)
  // The label of the chip holds the code in capitals, however it was typed: "hetluot" is found as
  // "HETLUOT".
  const chip = (code: string) => page.getByRole('button', { name: `Đổi mã ${code}` })
  const field = page.getByPlaceholder('Nhập mã ưu đãi')
  await page.getByText('Chọn/nhập mã').click()
  await expect.element(page.getByRole('button', { name: 'Dùng mã' })).toBeDisabled()
  await userEvent.fill(field, 'hetluot')
  await page.getByRole('button', { name: 'Dùng mã' }).click()
  await expect.element(page.getByText('Mã đã hết lượt sử dụng.')).toBeVisible()

  await chip('HETLUOT').click()
  // The sheet is opened with the code in capitals, so the field shows it that way too.
  await expect.element(field).toHaveValue('HETLUOT')
  // The cross hands back HETLUOT, which is applied once more and refused again, so its chip is
  // there for the next tap.
  await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click()
  await chip('HETLUOT').click()
  // Codes of other services aren't offered.
  await expect.element(page.getByText('Hoàn 10% tối đa 50K đơn từ 100K')).toBeVisible()
  // Looked up at once, without waiting; that works because the ticket expected above shows that
  // the list has loaded.
  expect(page.getByText('Freeship').elements()).toEqual([])
  await page.getByText('Chi tiết').first().click()
  await page.getByRole('button', { name: 'Áp dụng' }).click()
  await expect.element(page.getByText('+10.000đ')).toBeVisible()
  expect(codeChanged).toHaveBeenLastCalledWith(
    expect.objectContaining({ couponCode: 'CB_HOAN10', amount: 10_000 }),
  )

  await chip('CB_HOAN10').click()
  await expect.element(field).toBeVisible()
  // Closes the sheet with no result, which `apply` takes as "no code": the cashback code is
  // released and the card is back at its first row.
  rootNavigator.back()
  await expect.element(page.getByText('Chọn/nhập mã')).toBeVisible()
  expect(codeChanged).toHaveBeenLastCalledWith(undefined)
})
