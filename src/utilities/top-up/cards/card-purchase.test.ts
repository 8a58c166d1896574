import catalogue from 'sandbox/answers/utilities/catalogue'
import payment from 'sandbox/answers/utilities/payment'
import prices from 'sandbox/answers/utilities/top-up'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test, vi } from 'vitest'
import { Order } from '@/common/payment/order'
import { finalUser } from '@/common/session/final-user'
import { Category } from '../../base/catalogue/category'
import { CardPurchase } from './card-purchase'

async function open(query: string) {
  finalUser.update({ id: 'OK', user: { userStatus: 'NotLoggedIn' }, loadingCompletely: true })
  answerWith(...catalogue, ...payment, ...prices)
  const category = Category.make({ id: 'scratch-card' })
  const purchase = new CardPurchase(category, new URL(`https://zorvo.example/tien-ich/the-cao?${query}`))
  await purchase.load()
  await vi.waitFor(() => expect(purchase.sale.state.sale).toBeDefined())
  return purchase
}

const summary = ({ choice: { provider, offer, quantity } }: CardPurchase) => [
  provider?.id,
  offer?.productId,
  quantity,
]

test.each([
  ['ncc=Viettel&gia=50000&sl=3', ['viettel', 'viettel-50', 3]],
  ['ncc=viettel&gia=50000&sl=0', ['viettel', 'viettel-50', 1]],
  ['ncc=viettel&gia=50000&sl=35', ['viettel', 'viettel-50', 20]],
  ['ncc=viettel&gia=50000&sl=2.5', ['viettel', 'viettel-50', 1]],
  ['ncc=viettel&gia=500000&sl=3', ['viettel', undefined, 1]],
  ['ncc=viettel&gia=50000&sl=3&categoryId=data-card', [undefined, undefined, 1]],
  ['ncc=viettel&gia=50000&sl=3&source_block_id=flash-sale', ['viettel', 'Viettel-50000', 1]],
])('the link %s chooses %s', async (query, chosen) => {
  expect(summary(await open(query))).toEqual(chosen)
})

test('another operator starts over; an earlier order brings at least one card', async () => {
  const purchase = await open('ncc=viettel&gia=50000&sl=3')
  const [, mobifone] = purchase.catalogue.state.providers
  if (mobifone) purchase.chooseProvider(mobifone)
  expect(summary(purchase)).toEqual(['mobifone', undefined, 1])
  expect(purchase.order()).toBeUndefined()
  expect(purchase.choice.priceError).toBe('Vui lòng chọn mệnh giá')

  purchase.repeat(Order.make({ id: 'R1', provider: 'viettel', product: 'viettel-20' }))
  expect(purchase.order()).toMatchObject({ offer: { productId: 'viettel-20' }, quantity: 1 })
})
