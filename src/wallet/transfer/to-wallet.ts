/*
 * Carries out transfers between Tirsel wallets. `send` starts the transfer, and the kind that
 * comes back chooses the dialog: password, PIN or code. All three end in the same `confirm`, which
 * sends a proof together with the transfer's id.
 */
import { formatCurrencyD } from '@/platform/format/money'
import { mapResult } from '@/platform/result/result'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import { checkPin } from '../base/confirm/login-password'
import { digestOfPassword } from '../base/confirm/transaction-password'
import { showAlert } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import { endOf, moneyEnd } from '../base/results/money-end'
import { walletSession } from '../base/session/wallet-session'
import { confirmTransfer, fetchTransferFee, sendTransferCode, startTransfer } from './transfer-api'
import type { TransferWay } from './transfer-way'

/** From one Tirsel wallet to another. */
export const toWallet: TransferWay = {
  async fetchTerms({ amount }) {
    const rows = [{ label: 'Số tiền', value: formatCurrencyD(amount) }]
    // The receiver gets the whole amount; the fee isn't taken out of it.
    return mapResult(await fetchTransferFee(amount), (fee) => ({ fee, rows, received: amount }))
  },

  async send({ receiver, amount, message }, flow) {
    const started = await startTransfer({ receiverId: receiver.accountId, amount, message })
    if (flow.isLeft()) return undefined
    if (!started.ok) return void (await tellFailure(started.failure))
    const { id = '', kind } = started.value
    if (!id) return void (await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại' }))

    // Takes whichever proof the dialog yields: the digest of a password, the PIN as typed, or the
    // code.
    const confirm = (proof: string) =>
      flow.sending(endOf('unknown', id), async () =>
        moneyEnd(await confirmTransfer(receiver.accountId, id, proof), id),
      )
    if (kind === 2)
      return askToConfirm({ by: 'password', confirm: (password) => confirm(digestOfPassword(password)) })
    if (kind === 3)
      return askToConfirm({
        by: 'pin',
        // The PIN is checked on its own first, and a check without an `end` goes back to the
        // dialog before any transfer is confirmed.
        async confirm(pin, isClosed) {
          const checked = await checkPin(pin)
          // Closing the dialog during the check has to stop the transfer here, or the money would
          // move after the buyer backed out.
          if (isClosed()) return {}
          return 'end' in checked ? confirm(pin) : checked
        },
      })
    // Takes kind 1 and also any value other than 2 and 3.
    return askToConfirm({
      by: 'code',
      phone: walletSession.state.phone,
      sendCode: () => sendTransferCode(id),
      confirm,
    })
  },
}
