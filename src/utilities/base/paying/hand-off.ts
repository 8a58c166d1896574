import { payInTirsel } from '@/common/payment/open-tirsel'
import type { PaymentMethod } from '@/common/payment/payment-method'
import { TirselResult } from '@/common/payment/tirsel-result'
import { type Transaction, TransferData } from '@/common/payment/transaction'
import { Domain } from '@/common/services/domain'
import { payingUser } from '@/common/session/goods-authorization'
import { paymentMomo, paymentZaloPay } from '@/platform/device/partner-wallets'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import type { Route } from '@/platform/navigation/route'
import type { PaidOrder } from './paid-order'

/**
 * `ended` well or not: the server knows. `left`: the buyer came back without paying. `unknown`: the other application
 * didn't open, or told nothing.
 */
export type PaymentEnd = { kind: 'ended'; told: PaymentWord } | { kind: 'left' | 'unknown' }

/** What the other application told, which the server wants to hear. */
export type PaymentWord = Pick<PaidOrder, 'zToken' | 'walletResult'>

/** Lets the buyer pay an order where their method says, and waits until they are back on the page. */
export async function handOff(
  order: Transaction,
  method: PaymentMethod | undefined,
  page: Route,
): Promise<PaymentEnd> {
  const ask = async () => {
    switch (method?.type) {
      case 'ZaloPay': {
        const { zpTranstoken } = await paymentZaloPay(order.transToken ?? '', String(order.appId ?? ''))
        return endOfZaloPay(zpTranstoken)
      }
      case 'Momoa2a':
        return endOfMomo(await paymentMomo(order.url ?? ''))
      default: {
        const answer = await payInTirsel({
          merchant_token: (await payingUser()).tirselMerchantToken ?? '',
          deep_link: `${Domain.WEB_URL()}tirsel/purchase_with_wallet?ref=checkout&version=4.5`,
          ...(order.transferData && TransferData.write(order.transferData)),
        })
        return answer.ok ? endOfTirsel(answer.value) : ({ kind: 'unknown' } as const)
      }
    }
  }
  const end = await answerOrSilence(ask(), page)
  // ZaloPay may keep its answer to itself: the order's result tells all the same.
  return end ?? (method?.type === 'ZaloPay' ? { kind: 'ended', told: {} } : { kind: 'unknown' })
}

export const endOfZaloPay = (zToken: string): PaymentEnd => ({ kind: 'ended', told: { zToken } })

/** Reads the link by which MoMo leads back. */
export function endOfMomo(link: string): PaymentEnd {
  if (!link) return { kind: 'unknown' }
  const query = new URLSearchParams(link.slice(link.indexOf('?') + 1))
  const walletResult = TirselResult.read({
    order_id: query.get('orderId') ?? '',
    error_code: query.get('resultCode') ?? '',
    error_message: query.get('message') ?? 'Thanh Toán thất bại',
    payment_method: 'momoa2a',
  })
  return { kind: 'ended', told: { walletResult } }
}

/**
 * The wallet's codes 1 and 0 end the payment, well or not, and 480 says that it isn't decided yet. With any other the
 * buyer has turned back.
 */
export const endOfTirsel = (walletResult: TirselResult): PaymentEnd =>
  ['0', '1', '480'].includes(String(walletResult.errorCode))
    ? { kind: 'ended', told: { walletResult } }
    : { kind: 'left' }
