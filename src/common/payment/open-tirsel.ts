import { channel, type HostFailure } from '@/platform/host/host'
import type { JsonObject } from '@/platform/json/json-object'
import { ok, type Result } from '@/platform/result/result'
import { TirselResult } from './tirsel-result'
import { keepUnderWay } from './under-way'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** First: opens the e-wallet with all of `params`, and answers when the buyer comes back. The code 1 means paid. */
    '/channel/router actionGoToTirsel'(argument: [{ params: JsonObject }]): {
      error_code?: string | number
      error_message?: string
      error_sub_code?: string
      merchant_token?: string
      order_id?: string
      transaction_id?: string
      payment_method?: string
      payment_type?: string | number
      card_one_click_id?: string | number
    } | null
  }
}

/** Opens the e-wallet and waits until the buyer comes back. */
export async function openTirsel(params: JsonObject): Promise<TirselResult> {
  const answer = await payInTirsel(params)
  return answer.ok ? answer.value : TirselResult.read(undefined)
}

/** The same where a wallet that couldn't be opened is told from one that the buyer left. */
export async function payInTirsel(params: JsonObject): Promise<Result<TirselResult, HostFailure>> {
  const answer = await keepUnderWay(channel('/channel/router').call('actionGoToTirsel', [{ params }]))
  return answer.ok ? ok(TirselResult.read(answer.value)) : answer
}
