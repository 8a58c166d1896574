import { channel } from '@/platform/host/host'
import type { JsonObject } from '@/platform/json/json-object'
import { TirselResult } from './tirsel-result'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /** First: opens the e-wallet, and answers when the buyer comes back. The code 1 means paid. */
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
  const answer = await channel('/channel/router').call('actionGoToTirsel', [{ params }])
  return TirselResult.read(answer.ok ? answer.value : undefined)
}
