import { ErrorMessage } from '@/common/services/error-message'
import { wholeGoodsClient } from '@/common/services/goods-client'
import { tirselTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { list, maybe, text } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { Provider } from './price-list'

interface PriceList {
  providers: readonly Provider[]
  /** Stands where the buyer chooses how many. */
  warning: string
}

const PriceListAnswer = record({
  error: maybe.one(ErrorMessage),
  data: list(Provider),
  warning: text('warningtext'),
})

/** What a category sells. Prices depend on who asks. Only packs of data come in groups. */
export async function fetchPriceList(category: string): Promise<Result<PriceList, HttpFailure | Refusal>> {
  const Authorization = tirselTokenForApiDomain(await payingUser())
  const answer = await wholeGoodsClient.get('payment/1.1/product/price', {
    query: { category, type: category === 'topup-data' ? 'group' : 'tree' },
    headers: { Authorization },
    as: PriceListAnswer,
  })
  if (!answer.ok) return answer
  const { error, data, warning } = answer.value
  if (error?.status === 1) return ok({ providers: data, warning })
  return fail({
    kind: 'refused',
    code: error?.errorCode ?? '',
    message: error?.message ?? '',
    answer: answer.value,
  })
}
