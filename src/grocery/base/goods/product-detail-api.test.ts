/*
 * Sends product and suggestion requests to a mocked server that answers each with an empty object,
 * then compares the requested addresses with the expected ones, first decoded and then raw.
 */
import { http } from 'msw'
import { ogAnswer } from 'sandbox/answers/grocery/core'
import { answerWith } from 'sandbox/testing/answer-with'
import { expect, test } from 'vitest'
import { fetchProductDetail, fetchSuggestProduct } from './product-detail-api'

test('ids and texts of others stay what they are in an address', async () => {
  const { requests } = answerWith(http.get('*', () => ogAnswer({})))
  await fetchProductDetail({ productId: '../cart?x=1', regionId: ' 7 ' })
  await fetchProductDetail({ productId: '12', urlParams: 'a=1&b=2' })
  await fetchSuggestProduct({ pageId: 'og_product_detail' })
  await fetchSuggestProduct({ pageId: 'p', tagName: 'canh & kho', params: 'ids[]=1&ids[]=2' })
  expect(requests.map(({ url }) => decodeURIComponent(url.split('/api/v1')[1] ?? ''))).toEqual([
    '/product/../cart?x=1/detail?region_id=7',
    '/product/12/detail?url_params=a=1&b=2',
    '/product/suggest/list?tag_name=&page_id=og_product_detail',
    '/product/suggest/list?tag_name=canh+&+kho&page_id=p&ids[]=1&ids[]=2',
  ])
  // Decoding hides whether a `/`, `?` or `&` was escaped, so the raw address is checked too: this
  // id must stay one path segment.
  expect(requests[0]?.url).toContain('/product/..%2Fcart%3Fx%3D1/detail')
  expect(requests[3]?.url).toContain('tag_name=canh+%26+kho&')
})
