import { payInTirsel } from '@/common/payment/open-tirsel'
import { paymentMomo, paymentZaloPay, type ZaloPayCallback } from '@/common/payment/partner-wallets'
import type { PaymentMethod } from '@/common/payment/payment-method'
import { endOfPayment, TirselResult } from '@/common/payment/tirsel-result'
import { type Transaction, TransferData } from '@/common/payment/transaction'
import { isPaidByZaloPay } from '@/common/payment/zalo-pay-payment'
import { Domain } from '@/common/services/domain'
import { payingUser } from '@/common/session/goods-authorization'
import { readText } from '@/platform/json/readers'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import type { Route } from '@/platform/navigation/route'

/**
 * `ended` well or not: the server knows. `left`: the buyer came back without paying. `unknown`: the other application
 * didn't open, or told nothing. `later` brings what is told after the buyer has been back for a while.
 */
export type HandOffEnd =
  | { kind: 'ended'; told: PaymentWord; later?: Promise<HandOffEnd> }
  | { kind: 'left' }
  | { kind: 'unknown'; later?: Promise<HandOffEnd> }

/** What the other application told, which the server wants to hear. */
export interface PaymentWord {
  /** What ZaloPay calls the payment. */
  zToken?: string
  /** What the e-wallet told at its end. */
  walletResult?: TirselResult
  /** The application says itself that nothing was paid. Otherwise a service that calls it failed may do so too early. */
  isUnpaid?: boolean | undefined
}

/** Lets the buyer pay an order where their method says, and waits until they are back on the page. */
export async function handOff(
  order: Transaction,
  method: PaymentMethod | undefined,
  page: Route,
): Promise<HandOffEnd> {
  const ask = async (): Promise<HandOffEnd> => {
    switch (method?.type) {
      case 'ZaloPay':
        return endOfZaloPay(await paymentZaloPay(order.transToken ?? '', String(order.appId ?? '')))
      case 'Momoa2a':
        return endOfMomo(await paymentMomo(order.url ?? ''))
      default: {
        const answer = await payInTirsel({
          merchant_token: (await payingUser()).tirselMerchantToken ?? '',
          deep_link: `${Domain.WEB_URL()}tirsel/purchase_with_wallet?ref=checkout&version=4.5`,
          ...(order.transferData && TransferData.write(order.transferData)),
        })
        return answer.ok ? endOfTirsel(answer.value) : { kind: 'unknown' }
      }
    }
  }
  const answer = ask()
  const end = await answerOrSilence(answer, page)
  if (end) return end
  // ZaloPay may keep its answer to itself: the order's result tells all the same.
  return method?.type === 'ZaloPay'
    ? { kind: 'ended', told: {}, later: answer }
    : { kind: 'unknown', later: answer }
}

/** One that couldn't be opened tells nothing. */
export function endOfZaloPay(callback: ZaloPayCallback): HandOffEnd {
  const { zpTranstoken, zpPaymentStatus } = callback
  const isUnpaid = zpPaymentStatus !== '' && !isPaidByZaloPay(callback)
  return { kind: 'ended', told: { zToken: zpTranstoken, isUnpaid } }
}

/** Reads the link by which MoMo leads back. No code of its is known to say that nothing was paid. */
export function endOfMomo(link: string): HandOffEnd {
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
 * buyer has turned back; without one nobody knows.
 */
export function endOfTirsel(walletResult: TirselResult): HandOffEnd {
  const code = readText(walletResult.errorCode)
  if (code === '') return { kind: 'unknown' }
  const isUnpaid = endOfPayment(walletResult) === 'unpaid'
  return isUnpaid && code !== '0' ? { kind: 'left' } : { kind: 'ended', told: { walletResult, isUnpaid } }
}

/** What a late answer names a payment by. The e-wallet knows each; the others tell nothing of theirs but who they are. */
export const nameOf = ({ transferData }: Transaction, method: PaymentMethod | undefined): string =>
  method?.type === 'ZaloPay' || method?.type === 'Momoa2a' ? method.type : (transferData?.transactionId ?? '')
