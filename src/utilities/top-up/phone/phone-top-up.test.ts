import { HttpResponse, http } from 'msw'
import catalogue from 'sandbox/answers/utilities/catalogue'
import payment from 'sandbox/answers/utilities/payment'
import prices from 'sandbox/answers/utilities/top-up'
import { answerWith } from 'sandbox/testing/answer-with'
import { beforeEach, expect, test, vi } from 'vitest'
import { Order } from '@/common/payment/order'
import { finalUser } from '@/common/session/final-user'
import { LinkedTirselProfile } from '@/common/session/tirsel-profile'
import { Category } from '../../base/catalogue/category'
import { credited, homeWith } from '../order/telco-order'
import { typedNumber } from './phone-numbers'
import { PhoneTopUp } from './phone-top-up'

beforeEach(() => beBuyer(undefined))

/** Nobody, or somebody whose own number is this one. */
function beBuyer(phoneNumber: string | undefined, defaultTelco = ''): void {
  const wallet = LinkedTirselProfile.read({ linked: true, profile: { phoneNumber, defaultTelco } })
  const linked = { userStatus: 'Linked', wallet, tirselUserToken: 'wallet' } as const
  const user = phoneNumber ? linked : ({ userStatus: 'NotLoggedIn' } as const)
  finalUser.update({ id: 'OK', user, loadingCompletely: true })
}

const sent = () => answerWith(...catalogue, ...payment, ...prices)

async function open(query = '', id = 'topup') {
  const topUp = new PhoneTopUp(Category.make({ id }), new URL(`https://zorvo.example/tien-ich/x?${query}`))
  await topUp.load()
  await vi.waitFor(() => expect(id === 'topup' && !topUp.sale.state.sale).toBe(false))
  return topUp
}

const chosen = ({ choice: { provider, offer } }: PhoneTopUp) => [provider?.id, offer?.productId]

test.each([
  ['09', undefined, false, ''],
  ['098', 'viettel', false, ''],
  ['0987654321', 'viettel', true, ''],
  ['+84 912-345-678', 'vinaphone', true, ''],
  ['012', undefined, false, ''],
  ['01231234567', 'vinaphone', true, ''],
  ['0111', undefined, false, 'Nhà mạng này không được hỗ trợ'],
  ['0001234567', undefined, false, 'Nhà mạng này không được hỗ trợ'],
  // It isn't cut to the number of somebody else.
  ['09876543219', 'viettel', false, 'Số điện thoại không hợp lệ'],
  ['012312345678', 'vinaphone', false, 'Số điện thoại không hợp lệ'],
])('the number %s belongs to %s', async (typed, id, isComplete, numberError) => {
  sent()
  const topUp = await open()
  topUp.setNumber(typed)
  const { provider, ...choice } = topUp.choice
  expect([provider?.id, choice.isComplete, choice.numberError]).toEqual([id, isComplete, numberError])
  expect(choice.offers !== undefined).toBe(isComplete)
})

test('a whole number takes no further digit where it is typed, and any other in its place', () => {
  const typed = (text: string) => typedNumber(text, '0987654321')
  expect(
    ['09876543219', '09587654321', '098765432', '+84 912 345 678', '0987654321, 0912345678'].map(typed),
  ).toEqual(['0987654321', '0987654321', '098765432', '0912345678', '09876543210912345678'])
})

test('a link of the sale chooses its offer; another operator’s number takes the same price there', async () => {
  sent()
  const topUp = await open('sdt=0987654321&gia=50000&source_block_id=flash-sale')
  expect(chosen(topUp)).toEqual(['viettel', 'Viettel-50000'])
  topUp.setNumber('0903123456', 'Dì Sáu')
  expect(topUp.order()).toMatchObject({
    phone: '0903123456',
    receiverName: 'Dì Sáu',
    provider: { id: 'mobifone' },
    offer: { productId: 'mobifone-50' },
  })

  // What the link brought doesn't come back.
  await topUp.load()
  expect(topUp.state.number).toBe('0903123456')
  topUp.setNumber('098765432')
  expect(topUp.order()).toBeUndefined()
  expect(topUp.choice.numberError).toBe('Số điện thoại không hợp lệ')
})

test('an order of the sale is there again, at the operator that its number has moved to', async () => {
  sent()
  const order = { category: { id: 'topup' }, provider: 'viettel', product: 'Viettel-50000', price: 50_000 }
  const link = (phone?: string) => homeWith({ ...order, phone }).split('?')[1]
  beBuyer('0912345678', 'viettel')
  const failed = await open(link('0912345678'))
  expect(failed.order()).toMatchObject({
    phone: '0912345678',
    offer: { productId: 'Viettel-50000', saleId: 0 },
  })

  // The buyer's own number may be the one that has got its credit.
  const paid = await open(link())
  expect(paid.state.number).toBe('')
  paid.setNumber('0987654321')
  expect(chosen(paid)).toEqual(['viettel', 'Viettel-50000'])
})

test('a number that has got its credit goes, and what it got stays chosen', async () => {
  sent()
  const [topUp, data] = [
    await open('sdt=0987654321&gia=50000'),
    await open('sdt=0987654321&gia=120000', 'topup-data'),
  ]
  credited.send('0901234567')
  expect(topUp.state.number).toBe('0987654321')
  credited.send('0987654321')
  expect([topUp, data].map(({ state }) => state.number)).toEqual(['', '0987654321'])
  topUp.setNumber('0981111111')
  expect(chosen(topUp)).toEqual(['viettel', 'viettel-50'])
})

test('when the sale ends, its offer is gone for every number', async () => {
  sent()
  const topUp = await open('sdt=0987654321&gia=50000&source_block_id=flash-sale')
  topUp.sale.end()
  expect(topUp.choice.offer).toBeUndefined()
  topUp.setNumber('0912345678')
  expect(topUp.choice.offers?.some(({ saleId }) => saleId !== undefined)).toBe(false)
})

test.each([
  ['is sold out', { price: 50_000, outOfStock: true }],
  ['has no price any more', { price: null }],
])('what %s is no longer chosen', async (_, now) => {
  const { add } = sent()
  const topUp = await open('sdt=0987654321')
  for (const offer of topUp.choice.offers ?? [])
    if (offer.productId === 'viettel-50') topUp.chooseOffer(offer)
  expect(chosen(topUp)).toEqual(['viettel', 'viettel-50'])
  const products = [{ productId: 'viettel-50', ...now }]
  const data = [{ providerId: 'viettel', name: 'Viettel', products }]
  add(http.get('*/product/price', () => HttpResponse.json({ error: { status: 1 }, data })))
  await topUp.load()
  expect(topUp.order()).toBeUndefined()
  expect(topUp.choice.priceError).toBe('Vui lòng chọn mệnh giá')
})

test('the buyer’s own number comes by itself with its operator, and goes when they sign out', async () => {
  sent()
  beBuyer('0901234567', 'viettel')
  const topUp = await open('gia=20000')
  expect(topUp.state.number).toBe('0901234567')
  expect(chosen(topUp)).toEqual(['viettel', 'viettel-20'])
  // Only this number has moved to another operator.
  topUp.setNumber('0901234568')
  expect(chosen(topUp)).toEqual(['mobifone', 'mobifone-20'])
  beBuyer(undefined)
  await topUp.load()
  expect(topUp.state.number).toBe('0901234568')

  beBuyer('0901234567')
  const other = await open()
  beBuyer(undefined)
  await other.load()
  expect(other.state.number).toBe('')
})

test('a product of the sale isn’t for a number of another operator', async () => {
  sent()
  const topUp = await open()
  const [viettel, mobifone] = ['Viettel', 'Mobifone'].map((name) =>
    topUp.sale.state.sale?.productList.find(({ provider }) => provider === name),
  )
  if (!viettel || !mobifone) throw new Error('The sample sale has changed')
  expect(topUp.chooseOnSale(mobifone)).toBe(true)
  expect(chosen(topUp)).toEqual(['mobifone', 'Mobifone-100000'])
  topUp.setNumber('0987654321')
  const before = chosen(topUp)
  expect(topUp.chooseOnSale(mobifone)).toBe(false)
  expect(chosen(topUp)).toEqual(before)
  expect(topUp.chooseOnSale(viettel)).toBe(true)
  expect(chosen(topUp)).toEqual(['viettel', viettel.productCode])
})

test('an order is repeated as long as its product is sold', async () => {
  sent()
  const topUp = await open()
  const order = { phoneNumber: '0901234567', provider: 'viettel', id: 'R1' }
  topUp.repeat(Order.make({ ...order, product: 'viettel-100' }))
  expect(topUp.order()).toMatchObject({ phone: '0901234567', provider: { id: 'viettel' } })
  topUp.repeat(Order.make({ ...order, product: 'viettel-500' }))
  expect(topUp.order()).toBeUndefined()
  expect(topUp.choice.priceError).toBe('Mệnh giá đang tạm hết. Vui lòng chọn mệnh giá khác.')
})

test('a phone that has moved to another operator stays there by its new number', async () => {
  sent()
  const topUp = await open('sdt=01231234567&gia=20000')
  const viettel = topUp.catalogue.state.providers.find(({ id }) => id === 'viettel')
  if (viettel) topUp.chooseProvider(viettel)
  topUp.convertNumber('0831234567')
  expect(topUp.order()).toMatchObject({ phone: '0831234567', offer: { productId: 'viettel-20' } })
})

test('packs of data differ from operator to operator, and old numbers get none', async () => {
  sent()
  const topUp = await open('sdt=0987654321&gia=120000', 'topup-data')
  expect(chosen(topUp)).toEqual(['viettel', 'viettel-V120'])
  topUp.setNumber('0912345678')
  expect(chosen(topUp)).toEqual(['vinaphone', undefined])
  topUp.setNumber('01231234567')
  expect(topUp.choice.offers).toBeUndefined()
  expect(topUp.order()).toBeUndefined()
})

test('a list that fails at first can be had later', async () => {
  const { add } = sent()
  add(http.get('*/product/price', () => HttpResponse.error(), { once: true }))
  const topUp = await open('sdt=0987654321')
  expect(topUp.catalogue.state.status).toBe('failed')
  await topUp.load()
  expect(topUp.catalogue.state.status).toBe('loaded')
})
