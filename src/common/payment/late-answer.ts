import { ZaloPayCallback } from '@/common/payment/partner-wallets'
import { type UnclaimedAnswer, unclaimedAnswers } from '@/platform/host/host'
import { readText } from '@/platform/json/readers'
import { TirselResult } from './tirsel-result'

/** What a wing makes of the word of each application that takes payments. */
interface Ends<E> {
  zaloPay: (callback: ZaloPayCallback) => E
  /** MoMo tells it in the link by which it leads back. */
  momo?: (link: string) => E
  tirsel: (result: TirselResult) => E
}

/**
 * How a payment ended that was begun before the module was loaded anew. Nothing when the answer belongs to another kind
 * of call; whether it belongs to this very payment is for the wing to say.
 */
export function endOfLateAnswer<E>({ method, answer }: UnclaimedAnswer, ends: Ends<E>): E | undefined {
  const value = answer.ok ? answer.value : undefined
  if (method === 'paymentZaloPay') return ends.zaloPay(ZaloPayCallback.read(value))
  if (method === 'paymentMomo') return ends.momo?.(readText(value))
  return method === 'actionGoToTirsel' ? ends.tirsel(TirselResult.read(value)) : undefined
}

/** Waits for the first answer of which `endOf` makes something. */
export const firstLateEnd = <E>(endOf: (answer: UnclaimedAnswer) => E | undefined): Promise<E> =>
  new Promise((resolve) => {
    unclaimedAnswers.listen((answer) => {
      const end = endOf(answer)
      if (end) resolve(end)
    })
  })
