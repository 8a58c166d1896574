import { HttpResponse, http } from 'msw'
import { ogAnswer, ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { openTirsel } from '@/common/payment/open-tirsel'
import { paymentZaloPay } from '@/common/payment/partner-wallets'
import { endOfPayment } from '@/common/payment/tirsel-result'
import { isPaidByZaloPay } from '@/common/payment/zalo-pay-payment'
import { DeviceInfo, InstallationAppsInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { fetchCheckoutResult } from './fetch-checkout-result'
import { fetchPaymentMethodFromCard } from './payment-methods-by-card'
import { PaymentMethodEntity } from './payment-records'
import { getRepaymentInfo, saveOrderRepayment } from './repayment'
import { SavedOrder } from './saved-order'
import { payByTirsel, tirselPaymentData } from './tirsel-payment'

beforeEach(() => {
  session.device.update(DeviceInfo.make({ deviceId: 'phone' }))
  session.installedApps.update(undefined)
})

const saved = SavedOrder.read({
  order_number: '240518093',
  tirsel_token: 7781,
  payment_id: 'P-1',
  payment_data: 'data',
  payment_url: 'form',
  deep_link: 'zorvo://đơn-hàng',
})

test('the e-wallet gets the order, and its result request the same in ASCII', async () => {
  const host = fakeHost({ '/channel/router': { actionGoToTirsel: { error_code: '1' } } })
  const { requests } = answerWith(
    http.get('*/api/v1/checkout/success/*', () => ogAnswer({ tracking_info: { voucher_code: 'TUOI20' } })),
  )
  const tirselParams = tirselPaymentData(saved)
  expect(endOfPayment(await openTirsel(tirselParams))).toBe('paid')
  expect(host.callsOf('actionGoToTirsel')).toEqual([
    [
      {
        params: {
          device_id: 'phone',
          merchant_token: '7781',
          TransactionId: 'P-1',
          TransactionData: 'data',
          FormData: 'form',
          deep_link: 'zorvo://đơn-hàng',
        },
      },
    ],
  ])

  const request = { orderNumber: '../cart', code: 200, tirselParams }
  expect(await fetchCheckoutResult(request)).toMatchObject({
    value: { trackingInfo: { voucherCode: 'TUOI20' } },
  })
  expect(await fetchCheckoutResult(request, { isRepayment: true })).toMatchObject({
    value: { trackingInfo: undefined },
  })
  const { url = '', headers } = requests[0] ?? {}
  expect(url).toMatch(/\/api\/v1\/checkout\/success\/..%2Fcart\?code=200&message=&version=8$/)
  expect(headers?.['tirsel-param']).toContain('zorvo://\\u0111\\u01a1n-h\\u00e0ng')
  expect(JSON.parse(headers?.['tirsel-param'] ?? '')).toEqual(tirselParams)
})

test.each([
  [{ zpPaymentStatus: 'SUCCESS', errorCode: '1' }, true],
  [{ zpPaymentStatus: 'success ' }, false],
  [{ errorCode: '-49' }, false],
  [undefined, false],
])('ZaloPay’s answer %j: paid is %s', async (answer, isPaid) => {
  const host = fakeHost(answer && { '/channel/zalopay': { paymentZaloPay: answer } })
  expect(isPaidByZaloPay(await paymentZaloPay('P-1', '2554'))).toBe(isPaid)
  expect(host.callsOf('paymentZaloPay')).toEqual([[{ transaction_token: 'P-1', app_id: '2554' }]])
})

const refuse = () => {
  throw new Error('The wallet doesn’t open')
}
test.each([
  ['is paid', () => ({ error_code: '1' }), { code: 200, isUndecided: false }],
  ['was called off', () => ({ error_code: '2' }), { code: 2, isUndecided: false }],
  ['has failed', () => ({ error_code: '0', error_message: 'Hết hạn' }), { code: 0, isUndecided: false }],
  ['isn’t decided yet', () => ({ error_code: '480' }), { code: 480, isUndecided: true }],
  ['has no word of its end', () => null, { code: undefined, isUndecided: true }],
  ['may not have begun', refuse, { code: undefined, isUndecided: true }],
  ['is for an app without the wallet', undefined, { code: undefined, isUndecided: false }],
])('a payment in the e-wallet that %s', async (_, actionGoToTirsel, end) => {
  fakeHost(actionGoToTirsel && { '/channel/router': { actionGoToTirsel } })
  expect(await payByTirsel({})).toMatchObject(end)
})

test('the methods are asked for with the codes of the present one', async () => {
  fakeHost()
  const { requests } = answerWith(
    http.post('*/api/v1/checkout/get-payment-methods-by-card', () =>
      ogAnswer({ show_payment_methods: [{ payment_type: '3', supported_banks: [{ bank_id: '4' }] }] }),
    ),
  )
  const currentPaymentMethod = PaymentMethodEntity.make({ paymentType: 3, paymentTitle: 'Ví' })
  const answer = await fetchPaymentMethodFromCard(
    { cardOneClickId: 0, grandTotal: 118_000, currentPaymentMethod },
    { isLoadData: true },
  )
  expect(answer).toMatchObject({ value: { showPaymentMethods: [{ vnpayBanks: [{ bankId: 4 }] }] } })
  await fetchPaymentMethodFromCard({ cardOneClickId: 12 })
  expect(requests.map(({ body }) => body)).toEqual([
    expect.objectContaining({
      grand_total: 118_000,
      is_change_payment_method: true,
      is_installed_zalo_app: true,
      current_payment_method: expect.objectContaining({ payment_type: 3, card: 0, payment_title: null }),
    }),
    expect.not.objectContaining({ is_change_payment_method: true }),
  ])
})

test('another payment is prepared with what is on the phone now', async () => {
  fakeHost({ '/channel/zalopay': { detectInstallZaloFamily: { installationType: 'zalopay' } } })
  session.installedApps.update(InstallationAppsInfo.make())
  const { requests } = answerWith(
    http.post('*/api/v1/checkout/repayment/save-order', () => ogAnswer({ order_number: '93' })),
  )
  expect(await saveOrderRepayment({ orderNumber: '93' })).toMatchObject({ value: { orderNumber: '93' } })
  expect(session.installedApps.state?.zaloAppIsInstalled).toBe('ZALOPAY')
  expect(requests[0]?.body).toMatchObject({
    order_number: '93',
    current_payment_method: { bank_name: null, card: null, bank_id: 0 },
  })
})

test.each([
  ['a result', () => fetchCheckoutResult({ orderNumber: '93' })],
  ['an unpaid order', () => getRepaymentInfo('93')],
  ['a list of methods', () => fetchPaymentMethodFromCard({ cardOneClickId: 0 })],
])('neither a refusal nor an error is %s', async (_, ask) => {
  fakeHost()
  for (const answer of [() => ogRefusal('Không tìm thấy'), () => HttpResponse.json({}, { status: 502 })]) {
    answerWith(http.all('*', answer))
    expect(await ask()).toMatchObject({ ok: false })
  }
})
