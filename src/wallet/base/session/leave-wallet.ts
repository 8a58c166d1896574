import { channel, type HostAnswer } from '@/platform/host/host'
import { closing, leaveBy } from '@/platform/host/native-methods'
import { drawBelowStatusBar } from '../client/wallet-bridge'
import { balanceOf } from './wallet-profile'
import { walletSession } from './wallet-session'

declare module '@/platform/host/contract' {
  interface HostCalls {
    /**
     * First: takes the wallet away. The answer belongs to who opened it: a payment's result with texts, or only
     * `error_code` 2 when the buyer turned back.
     */
    '/channel/main actionCloseScreen'(argument: [WalletAnswer | { error_code: number }]): void
    /** First: takes the wallet away, and tells what the buyer has now. */
    '/channel/tirsel actionCloseScreen'(argument: {
      updateAmountWallet: boolean
      availableAmount: number | null
      linkingWaletSuccess: boolean
    }): void
  }
}

/** What whoever opened the wallet reads when it closes; the code "1" means that all went well, "2" cancelled. */
export interface WalletAnswer {
  merchant_token?: string
  /** As the shop had it: a number or a text. */
  order_id?: unknown
  transaction_id?: string
  error_code: string | number
  error_message?: string
  card_one_click_id?: string
  error_sub_code?: string
  payment_type?: string
  /** Of a withdrawal for which the app had opened the wallet. */
  pay_withdraw_id?: number
}

/** Closes the wallet with an answer for the screen that opened it. */
export async function answerHost(answer: WalletAnswer): Promise<void> {
  // Never held back for a quick tap before it: the shop waits for this.
  closing.send()
  drawBelowStatusBar(false)
  const message = answer.error_message || (answer.error_code === '2' ? 'Cancel' : '')
  await channel('/channel/main').call('actionCloseScreen', [{ ...answer, error_message: message }])
}

/** Closes the wallet from the arrow of its first page. */
export const cancelWallet = (): Promise<void> =>
  leave(() => channel('/channel/main').call('actionCloseScreen', [{ error_code: 2 }]))

/** Closes the wallet by the phone's way back, and hands over the balance. */
export const leaveWallet = (): Promise<void> =>
  leave(() => {
    const { profile } = walletSession.state
    const balance = balanceOf(profile)
    return channel('/channel/tirsel').call('actionCloseScreen', {
      updateAmountWallet: balance !== undefined,
      availableAmount: balance ?? null,
      linkingWaletSuccess: profile?.linked ?? false,
    })
  })

const leave = (call: () => Promise<HostAnswer>): Promise<void> =>
  leaveBy(() => {
    drawBelowStatusBar(false)
    return call()
  })
