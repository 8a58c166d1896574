import { HttpResponse, http } from 'msw'
import { ogRefusal } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test } from 'vitest'
import { DeviceInfo, InstallationAppsInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { fakeHost } from '@/platform/host/fake-host'
import { entriesOf, type JsonObject } from '@/platform/json/json-object'
import { readMap } from '@/platform/json/readers'
import { listBuyAGetBSelected, savedRewards, syncListBuyAGetBWithData } from '../cart/saved-rewards'
import { updateHeader } from '../core/chosen-station'
import { type CheckoutInfoEntity, copyCheckoutInfo, withDeliveryTime } from './checkout-info-entity'
import type { GetCheckoutInfoParams } from './checkout-request'
import { StationInfoEntity } from './delivery-records'
import { getCheckoutInfo } from './get-checkout-info'
import recorded from './recorded-checkout.json?raw'
import { VoucherInfo } from './voucher-records'

const path = 'https://grocery.zorvo.example/api/v2/checkout/info'

beforeEach(() => {
  fakeHost({
    '/channel/main': { actionDetectAppInstalled: '1' },
    '/channel/og': { getTrackingOrderSource: { cookie_order_source: '1.utmcsr=zorvo' } },
  })
  session.device.update(DeviceInfo.make({ trackId: 'track' }))
  session.installedApps.update(undefined)
  updateHeader({ isForceUpdateStationInfo: true })
  syncListBuyAGetBWithData([], [])
})

const answers = () =>
  answerWith(
    http.post(path, () => new HttpResponse(recorded, { headers: { 'content-type': 'application/json' } })),
  )

async function checkout(params: GetCheckoutInfoParams = { isFirstLoad: true }): Promise<CheckoutInfoEntity> {
  const answer = await getCheckoutInfo(params)
  if (!answer.ok) throw new Error(answer.failure.kind)
  return answer.value
}

/** The body of the request that follows the recorded answer. */
async function nextBody(
  more: Omit<GetCheckoutInfoParams, 'checkoutInfo'> = {},
  change = (info: CheckoutInfoEntity) => info,
): Promise<JsonObject> {
  const { requests } = answers()
  await checkout({ ...more, checkoutInfo: change(await checkout()) })
  return readMap(requests.at(-1)?.body)
}

test('the answer is read as it stands, sections in its order', async () => {
  answers()
  const info = await checkout()
  expect(info).toMatchObject({
    productHashes: ['h-700', 'h-12'],
    totalInfo: { subTotal: 150_000, grandTotal: 118_000 },
    deliveryProductsSections: [
      { key: '20', products: [{ id: '700', price: 75_000, finalPrice: 59_000, quantity: 2 }] },
      { key: '3', products: [{ id: '12', quantity: 0, isReward: true }], sectionError: { type: 'warning' } },
    ],
    deliveryInfo: { carriers: [{ isD2d: false }, { isD2d: true, addressIdSelected: 5501 }] },
    customer: { customerId: '81', isFirstOrder: 'true' },
    voucherInfo: { promotionVoucher: { voucherValue: 20_000, expiredAt: undefined } },
    glimroInfoEntity: { glimroUse: 120, useGlimroAmount: 12_000, glimroMax: 300 },
    ignoreInvalidProduct: 2,
    infoMessages: [{ snackBarType: 'warning' }],
    shippingInfo: undefined,
    headerInfo: undefined,
  })
  expect(savedRewards.state.configs).toEqual([{ config_id: 'c-1', rate: 5 }])
  expect(listBuyAGetBSelected()).toEqual([77])
})

test('the next request brings the whole checkout back', async () => {
  const body = await nextBody({ glimroDiscount: 12_000, listRewardSelected: [77], addressId: 'unused' })
  const method = {
    is_new_section_payment: null,
    message_detail_popup: null,
    message_top_up: null,
    amount_missing: null,
    section_title: null,
    pop_up_message_top_up: null,
    supported_banks: null,
  }
  expect(body).toEqual({
    product_hashes: ['h-700', 'h-12'],
    current_payment_method: {
      ...method,
      bank_name: '',
      card: 0,
      card_id: 9,
      encrypt_card_info: 'opaque',
      error_message: '',
      is_disable: false,
      is_linked: true,
      is_selected: true,
      logo: '',
      payment_method: 15,
      payment_title: 'Ví Tirsel',
      payment_type: 3,
      sub_title: '',
      bank_id: 4,
    },
    old_payment_method: {
      ...method,
      bank_name: '',
      card: 0,
      card_id: 0,
      encrypt_card_info: '',
      error_message: '',
      is_disable: false,
      is_linked: false,
      is_selected: false,
      logo: '',
      payment_method: 2,
      payment_title: 'Tiền mặt',
      payment_type: 0,
      sub_title: '',
      bank_id: 0,
    },
    req_customer_info: {
      receiver_id: 'r-1',
      full_name: 'Nguyễn Thị Mai',
      telephone: '0901234567',
      full_name_for_station: 'Mai',
      telephone_for_station: '0901234567',
    },
    current_voucher: {
      promotion_voucher: {
        voucher_code: 'TUOI20',
        voucher_type: 'zorvo_og',
        voucher_text: 'Giảm 20K',
        voucher_text_color: null,
        voucher_value: 20_000,
        voucher_campaign_code: 'C9',
        expired_at: 0,
        suggested_message: '',
        error_message: '',
        is_hidden: false,
      },
    },
    is_installed_zalo_app: true,
    ignore_invalid_product: -1,
    is_first_load_checkout: false,
    zorvo_platform: 'android',
    cookie_order_source: '1.utmcsr=zorvo',
    track_id: 'track',
    req_station_code: 'HN42',
    req_address_id: 0,
    is_without_payment_methods: true,
    req_list_carrier: {
      station: {
        delivery_timestamp_selected: 1_716_080_401,
        address_id_selected: 0,
        station_code: 'HN42',
        is_selected: true,
      },
      d2d: {
        delivery_timestamp_selected: 1_716_084_000,
        address_id_selected: 5501,
        station_code: 'HN7',
        is_selected: false,
      },
    },
    is_from_repurchase: false,
    req_station_delivery_timestamp: 1_716_080_401,
    req_delivery_products: {
      '20': {
        delivery_timestamp_selected: 1_716_080_401,
        products: [
          {
            product_id: '700',
            product_name: 'Xoài cát',
            product_image: 'https://img.example/xoai.png',
            hash: 'h-700',
            buy_limit: 0,
            price: 75_000,
            final_price: 59_000,
            qty: 2,
            product_url: '/xoai',
            weight: 0,
            category_id: 0,
            is_reward: false,
            is_promotion_product: false,
            reward_type: 0,
            promotion_info: {
              buy_limit: 5,
              buy_limit_remain: 1,
              end_at: 1_716_200_000,
              label_image: '',
              promotion_id: 33,
              promotion_label: null,
              slot_id: 's1',
              start_at: 1_716_000_000,
              subsidy_amount: 16_000,
              subsidy_code: 'SUB',
            },
          },
        ],
      },
      '3': {
        delivery_timestamp_selected: 0,
        products: [
          {
            product_id: '12',
            product_name: 'Chanh',
            product_image: '',
            hash: 'h-12',
            buy_limit: 0,
            price: 0,
            final_price: 0,
            qty: 0,
            product_url: '',
            weight: 0,
            category_id: 0,
            is_reward: true,
            is_promotion_product: false,
            reward_type: 0,
          },
        ],
      },
    },
    list_reward_selected: [77],
    list_reward_unreceived: null,
    is_auto_rewards: true,
    promotion_product_selected: null,
    req_package: null,
    is_package: false,
    buy_a_give_b: [{ campaign_id: 77, product_ids: ['12'] }],
    is_from_onboarding: false,
    customer_note: { note: 'Gọi trước', is_reuse: true, note_hint: '', updatable: true, note_tooltip: '' },
    req_glimro_amount: 12_000,
    is_support_quilo: true,
    is_installed_quilo: true,
    is_support_google_pay: false,
    configs: [{ config_id: 'c-1', rate: 5 }],
  })
  expect(entriesOf(readMap(body.req_delivery_products)).map(([key]) => key)).toEqual(['20', '3'])
})

test('the first request holds only what the page was opened with', async () => {
  const { requests } = answers()
  await checkout({
    isFirstLoad: true,
    sourcePageId: 'og_cart',
    buyAGiveB: [],
    checkoutInfo: { productHashes: ['h-1'], stationInfo: StationInfoEntity.make({ stationCode: 'HN42' }) },
  })
  expect(requests[0]?.body).toMatchObject({
    product_hashes: ['h-1'],
    current_payment_method: {},
    old_payment_method: {},
    req_customer_info: {},
    current_voucher: {},
    req_list_carrier: {},
    req_delivery_products: {},
    req_station_code: '',
    req_station_delivery_timestamp: 0,
    is_installed_zalo_app: false,
    is_auto_rewards: false,
    buy_a_give_b: [],
    cookie_order_source: '',
    track_id: '',
  })
  for (const key of ['customer_note', 'is_from_repurchase', 'action'])
    expect(requests[0]?.body).not.toHaveProperty(key)
})

const emptied = VoucherInfo.make({ promotionVoucher: { voucherCode: '' } })
const onlyCarrier = (index: number) => (info: CheckoutInfoEntity) =>
  copyCheckoutInfo(info, {
    deliveryInfo: info.deliveryInfo && {
      ...info.deliveryInfo,
      carriers: info.deliveryInfo.carriers.slice(index, index + 1),
    },
  })

test.each<[string, GetCheckoutInfoParams, (info: CheckoutInfoEntity) => CheckoutInfoEntity, object]>([
  [
    'another carrier takes the place of the selected one',
    { isChangeReqCarrier: true, addressId: '5501', stationCode: 'HN7', deliveryTimestamp: '1716084000.4' },
    (info) => info,
    { req_station_code: 'HN7', req_address_id: 5501, req_station_delivery_timestamp: 1_716_084_000 },
  ],
  [
    'a change that names no station keeps the present one',
    { isChangeReqCarrier: true },
    (info) => info,
    { req_station_code: 'HN42', req_address_id: 0, req_station_delivery_timestamp: 1_716_080_401 },
  ],
  [
    'the only carrier keeps its kind',
    {},
    onlyCarrier(1),
    { req_list_carrier: { d2d: expect.objectContaining({ station_code: 'HN7' }) }, req_station_code: '' },
  ],
  [
    'a voucher without its code is taken off',
    {},
    (info) => ({ ...info, voucherInfo: emptied }),
    { current_voucher: {} },
  ],
  [
    'choices of the buyer hold before those of the answer',
    { buyAGiveB: [{ campaignId: 77, productIds: [] }] },
    (info) => copyCheckoutInfo(info, { action: 'reload', customer: undefined }),
    { buy_a_give_b: [{ campaign_id: 77, product_ids: [] }], action: 'reload' },
  ],
])('%s', async (_, params, change, expected) => {
  expect(await nextBody(params, change)).toMatchObject(expected)
})

test('a chosen day goes out with one request and is forgotten when that fails', async () => {
  const { add } = answers()
  const shown = await checkout()
  const [first] = shown.deliveryProductsSections ?? []
  const [, tuesday] = first?.deliveryTimes ?? []
  if (!first || !tuesday) throw new Error('The recorded answer has no second day')
  const days: unknown[] = []
  add(
    http.post(path, async ({ request }) => {
      const { req_delivery_products } = readMap(await request.json())
      days.push(readMap(readMap(req_delivery_products)['20']).delivery_timestamp_selected)
      return HttpResponse.error()
    }),
  )
  await getCheckoutInfo({ checkoutInfo: withDeliveryTime(shown, first, tuesday) })
  await getCheckoutInfo({ checkoutInfo: shown })
  expect(days).toEqual([1_716_166_800, 1_716_080_401])
})

test.each([
  ['a bad gateway', () => HttpResponse.text('<html>', { status: 502 }), 'status'],
  ['no such address', () => HttpResponse.json({}, { status: 404 }), 'status'],
  ['a refusal', () => ogRefusal('Phiên mua hàng đã hết hạn'), 'refused'],
  ['a success without data', () => HttpResponse.json({ code: 1, status: '1', data: [] }), 'refused'],
  ['an empty answer', () => new HttpResponse(''), 'empty'],
  ['no answer at all', () => HttpResponse.error(), 'unreachable'],
])('%s is no checkout', async (_, answer, kind) => {
  syncListBuyAGetBWithData([], ['kept'])
  answerWith(http.post(path, answer))
  expect(await getCheckoutInfo({ isFirstLoad: true })).toMatchObject({ ok: false, failure: { kind } })
  expect(savedRewards.state.configs).toEqual(['kept'])
})

test('a "no" that brings a checkout is read: it tells what is wrong', async () => {
  const data = { is_error: '1', errors: [{ type: 'popup', message: 'Hết hàng' }] }
  answerWith(http.post(path, () => ogRefusal('', data)))
  expect(await checkout()).toMatchObject({ isError: true, errors: [{ type: 'popup', message: 'Hết hàng' }] })
})

test('the request goes to the chosen station, else to that of the order', async () => {
  const { requests } = answers()
  session.installedApps.update(InstallationAppsInfo.make({ zaloAppIsInstalled: 'NONE' }))
  const checkoutInfo = await checkout()
  await checkout({ checkoutInfo })
  updateHeader({ stationCode: 'HN1' })
  await checkout({ checkoutInfo })
  expect(requests.map(({ headers }) => headers['station-code'])).toEqual([undefined, 'HN42', 'HN1'])
  expect(requests[1]?.body).toMatchObject({ is_installed_zalo_app: false })
})
