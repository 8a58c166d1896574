/*
 * Opens the partner's application and takes the buyer's return for a payment, so neither wallet
 * ever reports a failure.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { buyerIsBack, openNatively } from '../host-state'

/** The buyer pays a few seconds after coming back, if the order isn't cancelled before. */
async function payByZaloPay([{ transaction_token }]: [{ transaction_token: string }]) {
  openNatively('ZaloPay', transaction_token)
  await buyerIsBack()
  // These six seconds leave time to cancel the order between the return and the success.
  await new Promise((resolve) => setTimeout(resolve, 6000))
  return { zpTranstoken: transaction_token, zpPaymentStatus: 'success', errorCode: '1' }
}

/**
 * The outcome is an address with the result in its query, where ZaloPay's is an object that
 * repeats the token.
 */
async function payByMomo([{ url }]: [{ url: string }]) {
  openNatively('MoMo', url)
  await buyerIsBack()
  return 'https://m.zorvo.example/tien-ich?orderId=MM0001&resultCode=1&message=Successful.'
}

export default {
  '/channel/zalopay': {
    detectInstallZaloFamily: { installationType: 'BOTH' },
    paymentZaloPay: payByZaloPay,
  },
  '/channel/momo': {
    detectInstallMomo: true,
    paymentMomo: payByMomo,
  },
} satisfies HostAnswers
