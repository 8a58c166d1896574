import { wholeGoodsClient } from '@/common/services/goods-client'
import {
  eitherToken,
  tirselTokenForApiDomain,
  tirselUserTokenForApiDomain,
  zorvoToken,
} from '@/common/session/final-user'
import { missingToken, payingUser } from '@/common/session/goods-authorization'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import type { JsonObject } from '@/platform/json/json-object'
import { fail, ok, type Result } from '@/platform/result/result'
import { type BasePayment, bankInfoParamsV4 } from './payment-body'
import { type DataError, MakeTransactionResponse, type Transaction } from './transaction'

/** The order costs something else by now; the buyer may agree to the new prices and pay again. */
export interface PriceChange {
  kind: 'priceChanged'
  code: string
  message: string
  dataError: DataError | undefined
}

/**
 * Prepares a payment at the service whose path is given. After a failure of the network the server may have prepared it
 * all the same, so nothing is sent twice by itself.
 */
export async function makeTransactionBaseV4(
  path: string,
  body: JsonObject,
  payment: BasePayment | undefined,
): Promise<Result<Transaction, HttpFailure | Refusal | PriceChange>> {
  const user = await payingUser()
  if (!tirselTokenForApiDomain(user)) return missingToken('Tirsel')
  const answer = await wholeGoodsClient.post(
    `${path}/pay_process`,
    { ...body, ...bankInfoParamsV4(payment), totalAmount: payment?.amount },
    {
      as: MakeTransactionResponse,
      timeout: 120_000,
      headers: {
        Authorization: tirselUserTokenForApiDomain(user),
        'merchant-token': eitherToken(user),
        'zorvo-authorization': zorvoToken(user),
        authdata: zorvoToken(user),
      },
    },
  )
  return answer.ok ? outcomeOf(answer.value) : answer
}

function outcomeOf(answer: MakeTransactionResponse) {
  const { error, data, dataError, errorCode } = answer
  if (error?.status === 1) {
    if (data) return ok(data)
    return fail({ kind: 'unreadable' as const, error: new TypeError('The transaction is missing') })
  }
  const code = error?.errorCode ?? data?.errorCode
  const message = error?.message ?? ''
  if (errorCode === '02')
    return fail({ kind: 'priceChanged' as const, code: code ?? '02', message, dataError })
  return fail({ kind: 'refused' as const, code: code ?? '', message, answer })
}
