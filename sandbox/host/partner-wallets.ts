import { setting } from '@/platform/settings/setting'
import { type HostAnswers, mapIn } from '../host-port'
import { openNatively, phoneScreen } from '../host-state'

/** The buyer pays a few seconds after coming back, if the order isn't cancelled before. */
async function payByZaloPay(argument: unknown) {
  const { transaction_token } = mapIn(argument)
  openNatively('ZaloPay', transaction_token)
  await buyerIsBack()
  await new Promise((resolve) => setTimeout(resolve, 6000))
  return { zpTranstoken: transaction_token, zpPaymentStatus: 'success', errorCode: '1' }
}

async function payByMomo(argument: unknown) {
  openNatively('MoMo', mapIn(argument).url)
  await buyerIsBack()
  return 'https://m.zorvo.example/tien-ich?orderId=MM0001&resultCode=1&message=Successful.'
}

const buyerIsBack = () =>
  new Promise<void>((resolve) => {
    const stop = phoneScreen.subscribe(({ opened }) => {
      if (opened) return
      stop()
      resolve()
    })
  })

export default {
  [setting('channels.zaloPay', '/channel/zalopay')]: {
    detectInstallZaloFamily: { installationType: 'BOTH' },
    paymentZaloPay: payByZaloPay,
  },
  [setting('channels.momo', '/channel/momo')]: {
    detectInstallMomo: true,
    paymentMomo: payByMomo,
  },
} satisfies HostAnswers
