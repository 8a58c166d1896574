/*
 * Runs the payment method page in a browser against a stubbed server and host. Each test opens the
 * page through one helper, acts as the buyer would, and checks what the opened page hands back, or
 * where the way leads if it isn't awaited. Single server answers are replaced to force the rarer
 * cases: a failed load, an empty list, a bank to suggest and a refused top-up. Requests and host
 * calls serve as further evidence.
 */
import { HttpResponse, http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { button, openPaymentScreen, topPage } from 'sandbox/testing/open-payment-screen'
import { orderGoods } from 'sandbox/testing/order-goods'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { openPage } from '@/grocery/base/grocery-pages'
import { PaymentInfo, PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import { eventsAt } from '@/grocery/base/tracking/events-at'
import type { PaymentMethodArguments } from './payment-method-bloc'

const listAddress = '*/checkout/get-payment-methods-by-card'
const openMethods = (changes: Partial<PaymentMethodArguments> = {}) => {
  // Every key that the page expects is named, with undefined for what the checkout would bring. A
  // test passes only what matters to it.
  const args: PaymentMethodArguments = {
    ...{ stationCode: 'HN0042', regionId: 1, totalInfo: undefined, tirselInfo: undefined },
    paymentInfo: undefined,
    ...changes,
  }
  return openPage('ogPaymentMethod', args)
}

test('a list that can’t be loaded is asked for again, without a way into the e-wallet', async () => {
  const { host, add } = await openPaymentScreen()
  // Fails a single time, so the retry below reaches the usual answer.
  add(http.post(listAddress, () => HttpResponse.error(), { once: true }))
  const chosen = openMethods()
  await expect.element(page.getByText('Không tải được dữ liệu')).toBeVisible()
  // After a failure the list is just as empty as for a buyer without methods, but must not send
  // them off to link one.
  expect(host.callsOf('actionGoToTirsel')).toEqual([])
  await button('Thử lại').click()
  await button('ZaloPay').click()
  expect(await chosen).toMatchObject({ currentPaymentMethod: { paymentType: 6, isSelected: true } })
})

test('a buyer without any method links one, which is chosen at once', async () => {
  const card = { payment_type: 4, payment_title: 'Thẻ mới', is_selected: true }
  const { host, bodies } = await openPaymentScreen({
    host: {
      '/channel/router': {
        actionGoToTirsel: { error_code: '1', card_one_click_id: '77', payment_type: '4' },
      },
    },
    answers: [
      http.post(listAddress, async ({ request }) => {
        // The first request carries card id 0 and gets an empty list. After linking, the id "77"
        // from the host is sent as a number, and only that request gets the new card.
        const isNew = (await request.text()).includes('"card_one_click_id":77')
        return ogAnswer({ show_payment_methods: isNew ? [card] : [], icon_payment_methods: [] })
      }),
    ],
  })
  // The test taps nothing: an empty list has to open the e-wallet by itself, and the linked card
  // has to close the page.
  expect(await openMethods()).toMatchObject({ currentPaymentMethod: { paymentTitle: 'Thẻ mới' } })
  expect(host.callsOf('actionGoToTirsel')).toMatchObject([
    [{ params: { merchant_token: '', deep_link: expect.stringContaining('/tirsel/tirsel_link?ref=og') } }],
  ])
  // One request for the opening and one after linking.
  expect(bodies('get-payment-methods-by-card')).toHaveLength(2)
  const added = (await eventsAt(host)).find(([, name]) => name === 'og_checkout_payment_add_new')
  expect(added?.[2]).toMatchObject({ status: 'pass', payment_method: 'Thẻ mới' })
})

test('from an order’s result the choice leads on to the repayment', async () => {
  await openPaymentScreen()
  const { orderNumber } = await orderGoods()
  // Not awaited, because the test follows the way on to the repayment page instead of an answer.
  void openMethods({ orderNumber })
  await button('ZaloPay').click()
  await topPage('ogRepayment')
  await expect.element(page.getByText('ZaloPay')).toBeVisible()
})

test('VNPay without a bank suggests one, once', async () => {
  groceryShared.isShowVnPaySuggestion.update(true)
  // Both entries have this type. The first has no banks, so tapping it goes through the
  // suggestion; the second brings the bank and the text of the dialog.
  const vnPay = { payment_type: 260, payment_title: 'VNPay QR' }
  const bank = { bank_id: 5, bank_code: 'SEN', andr_packid: 'sen' }
  await openPaymentScreen({
    host: { '/channel/og': { actionCheckAppInstalled: ['sen'] } },
    answers: [
      http.post(listAddress, () =>
        ogAnswer({
          show_payment_methods: [
            vnPay,
            {
              ...vnPay,
              payment_title: 'Ngân hàng',
              supported_banks: [bank],
              vnpay_popup: { title: 'Nhanh hơn' },
            },
          ],
        }),
      ),
    ],
  })
  const first = openMethods()
  // The bank shows up only after the host has named its package, so waiting for it makes sure that
  // there is something to suggest.
  await expect.element(button('SEN')).toBeVisible()
  await button('VNPay QR').click()
  const popup = page.getByRole('dialog', { name: 'Nhanh hơn' })
  await popup.getByRole('radio', { name: 'SEN' }).click()
  await popup.getByRole('button', { name: 'Xác nhận' }).click()
  // The title is that of the second entry although the first was tapped, since the bank belongs
  // there.
  expect(await first).toMatchObject({ currentPaymentMethod: { bankId: 5, paymentTitle: 'Ngân hàng' } })

  const second = openMethods()
  // The first page is still on its way out.
  await button('VNPay QR').last().click()
  // This opening starts without a bank as well, so the same tap could bring the dialog again. An
  // answer with bank id 0 shows that the tap alone was enough.
  expect(await second).toMatchObject({ currentPaymentMethod: { bankId: 0 } })
})

test('a wallet without enough money says why it can’t be filled at home', async () => {
  const { add } = await openPaymentScreen()
  const refusal = { is_validate_error: true, title: 'Khu vực của bạn chưa hỗ trợ' }
  add(http.post('*/grelby-wallet/top-up', () => ogAnswer(refusal)))
  // Handed in as the method already chosen, so the wallet starts out as the current one for a
  // total of 264,000.
  const currentPaymentMethod = PaymentMethodEntity.make({ paymentType: 3, paymentMethod: 15 })
  void openMethods({
    paymentInfo: PaymentInfo.make({ currentPaymentMethod }),
    totalInfo: { subTotal: 0, grandTotal: 264_000, labelGrandTotal: '', extraGrandTotal: 0, totalDetail: [] },
  })
  // The wallet itself can't be tapped; the way on is the button for adding money.
  await expect.element(button('Ví Grelby')).toBeDisabled()
  await button('Nạp thêm').click()
  await page.getByRole('button', { name: 'Nạp tại nhà' }).click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('Khu vực của bạn chưa hỗ trợ')
  await page.getByRole('alert').getByRole('button', { name: 'Đóng' }).click()
  // Closing must clear the refusal from the state, not just hide it until the next change.
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
})
