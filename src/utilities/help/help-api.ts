import { OrderHistory } from '@/common/payment/order-history'
import { goodsClient } from '@/common/services/goods-client'
import { tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import { maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const HelpConfig = record({
  supportPhoneNumber: maybe.text(),
  appBanner: maybe.text(),
})

/** A question with its answer, which lies elsewhere. */
export const Article = record({ id: maybe.int(), title: maybe.text(), htmlUrl: maybe.text() })
export type Article = Of<typeof Article>

/** A service of the utilities that there are questions about. */
export const Topic = record({ id: maybe.text(), name: maybe.text(), icon: maybe.text() })
export type Topic = Of<typeof Topic>

export const fetchHelpConfig = () => goodsClient.get('rqm/v5/config', { as: HelpConfig })

/** The questions about one service, or those that are asked most. */
export const fetchArticles = (topic = '') =>
  goodsClient.get('rqm/v5/request/articles', {
    query: { category: topic },
    as: or(strict.rows(Article), []),
  })

export const fetchTopics = () =>
  goodsClient.get('rqm/v5/request/categories', { as: or(strict.rows(Topic), []) })

/** The buyer's last orders of all services. */
export async function fetchLastOrders() {
  const Authorization = tirselUserTokenForApiDomain(await payingUser())
  if (!Authorization) return missingToken('Tirsel user')
  return goodsClient.post(
    'sales/v2.1/orders/history/',
    { status: 'all', page: 1, perPage: 10 },
    { as: OrderHistory, isReading: true, headers: { Authorization } },
  )
}
