/*
 * Plays a ZaloPay payment: it opens the other app, waits until nothing is opened over the phone
 * any more, and then answers with success and the token it was sent.
 */
import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'
import { openNatively, phoneScreen } from '../host-state'

/** The buyer pays a few seconds after coming back, if the order isn't cancelled before. */
async function pay(argument: unknown) {
  const { transaction_token } = mapIn(argument)
  openNatively('ZaloPay', transaction_token)
  await new Promise<void>((resolve) => {
    const stop = phoneScreen.subscribe(({ opened }) => {
      if (opened) return
      stop()
      resolve()
    })
  })
  // The six seconds count from the buyer's return, not from the opening, however long the buyer
  // stays away.
  await new Promise((resolve) => setTimeout(resolve, 6000))
  return { zpTranstoken: transaction_token, zpPaymentStatus: 'success', errorCode: '1' }
}

export default {
  [setting('channels.zaloPay', '/channel/zalopay')]: {
    detectInstallZaloFamily: { installationType: 'BOTH' },
    paymentZaloPay: pay,
  },
} satisfies HostAnswers
