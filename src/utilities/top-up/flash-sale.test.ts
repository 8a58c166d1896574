import { HttpResponse, http } from 'msw'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { UserInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { FlashSaleItem, refusalOf } from './flash-sale-api'
import { FlashSaleBloc, inOrder, itemsOnSale } from './flash-sale-bloc'

const product = (provider: string, flash_sale_price: number) => ({ provider, flash_sale_price })
const products = [
  product('Mobifone', 20_000),
  product('Viettel', 50_000),
  product('viettel', 10_000),
  product('Vinaphone', 10_000),
  product('Khác', 1000),
]

test('products come operator by operator, the cheapest first, those of the chosen one before all', () => {
  const named = (provider?: string) =>
    inOrder(products.map(FlashSaleItem.read), provider).map(
      (item) => `${item.provider} ${(item.flashSalePrice ?? 0) / 1000}`,
    )
  expect(named()).toEqual(['viettel 10', 'Viettel 50', 'Mobifone 20', 'Vinaphone 10'])
  expect(named('VinaPhone')).toEqual(['Vinaphone 10', 'viettel 10', 'Viettel 50', 'Mobifone 20'])
})

test('the prices of a sale hold until it ends; hidden or failed sales have none', async () => {
  const data: Record<string, unknown> = { layout: {}, product_list: products, remain_time: 60 }
  const answer = { status: 1, data }
  answerWith(http.get('*/promotions/flashsale', () => HttpResponse.json(answer)))
  const bloc = new FlashSaleBloc('topup')
  const count = async () => {
    await bloc.load()
    return itemsOnSale(bloc.state).length
  }
  expect(await count()).toBe(5)
  data.is_display_flash_sale = false
  expect(await count()).toBe(0)
  data.is_display_flash_sale = true
  answer.status = 0
  expect(await count()).toBe(0)
  answer.status = 1
  expect(await count()).toBe(5)
  bloc.end()
  expect(await count()).toBe(0)
})

test('a purchase at the price of the sale is checked first', async () => {
  session.user.update(UserInfo.make({ userId: '1', accessToken: 'mai', qeltId: 'q7' }))
  const flash_sale_error = { error_message: 'Bạn đã mua sản phẩm này', is_available: false }
  const { requests } = answerWith(
    http.post('*/validate-buying', () => HttpResponse.json({ data: { flash_sale_error } })),
  )
  expect(await refusalOf(12)).toBe('Bạn đã mua sản phẩm này')
  expect(requests[0]).toMatchObject({
    headers: { authorization: 'mai' },
    body: { customer_id: 'q7', is_buying_fs_product: true, product_alias_id: 12 },
  })
  flash_sale_error.is_available = true
  expect(await refusalOf(12)).toBeUndefined()
})
