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
import { type BasePayment, bankInfoParams, bankInfoParamsV4 } from './payment-body'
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
export const makeTransactionBaseV4 = (path: string, body: JsonObject, payment: BasePayment | undefined) =>
  send(`${path}/pay_process`, { ...body, ...bankInfoParamsV4(payment), totalAmount: payment?.amount })

/** The same in the older checkout, which takes payments by the e-wallet at one path and all others at another. */
export function makeTransactionV1(path: string, body: JsonObject, payment: BasePayment | undefined) {
  const [account, source] =
    payment?.paymentMethod?.type === 'Tirsel' ? ['wallet', {}] : ['bank', bankInfoParams(payment)]
  return send(`${path}/${account}_account`, { ...body, ...source }, tirselTokenForApiDomain)
}

async function send(
  path: string,
  body: JsonObject,
  authorization = tirselUserTokenForApiDomain,
): Promise<Result<Transaction, HttpFailure | Refusal | PriceChange>> {
  const user = await payingUser()
  if (!tirselTokenForApiDomain(user)) return missingToken('Tirsel')
  const answer = await wholeGoodsClient.post(path, body, {
    as: MakeTransactionResponse,
    timeout: 120_000,
    headers: {
      Authorization: authorization(user),
      'merchant-token': eitherToken(user),
      'zorvo-authorization': zorvoToken(user),
      authdata: zorvoToken(user),
    },
  })
  return answer.ok ? outcomeOf(answer.value) : answer
}

/** It names neither an order nor where it is paid. */
const isEmpty = ({ orderId, transferData, transToken, url }: Transaction): boolean =>
  !(orderId || transferData || transToken || url)

function outcomeOf(answer: MakeTransactionResponse) {
  const { error, data, dataError, errorCode } = answer
  if (error?.status === 1) {
    if (data && !isEmpty(data)) return ok(data)
    return fail({ kind: 'unreadable' as const, error: new TypeError('The transaction is missing') })
  }
  const code = error?.errorCode ?? data?.errorCode
  const message = error?.message ?? ''
  if (errorCode === '02')
    return fail({ kind: 'priceChanged' as const, code: code ?? '02', message, dataError })
  return fail({ kind: 'refused' as const, code: code ?? '', message, answer })
}
