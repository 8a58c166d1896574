import { mapResult } from '@/platform/result/result'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { codeOf, mayHaveHappened } from '../base/client/open-answer'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import { codeAnswer } from '../base/confirm/code-answer'
import { askUser, showAlert } from '../base/kit/show-alert'
import { useRequest } from '../base/kit/use-request'
import { isFirm } from '../base/session/account-info'
import { refreshAccount } from '../base/session/session-api'
import { verifyIdentity } from '../base/session/verify-identity'
import { walletSession } from '../base/session/wallet-session'
import { replacePage } from '../base/wallet-pages'
import { personBefore } from './person-before'
import { type AccountType, changeType, sendTypeCode } from './type-change-api'

const title = 'Chuyển đổi loại tài khoản'

/**
 * Makes the account a firm's or a person's, after a code by SMS; then who that is has to be verified anew. While banks are
 * linked to it, that can't be: the way leads to them instead.
 */
export function useTypeChange(to: AccountType) {
  const { isLoading, send } = useRequest()

  const change = useOneAtATime(async () => {
    const { account, phone } = walletSession.state
    if (!account?.moreInfo?.isChangeAccountType) {
      const message = 'Việc chuyển đổi yêu cầu bạn phải xoá hết các tài khoản ngân hàng đang liên kết'
      if (await askUser({ title, message, yes: 'Đồng ý', no: 'Hủy bỏ' })) void replacePage('bank_linking')
      return
    }
    const message = 'Việc chuyển đổi yêu cầu bạn phải chứng thực lại thông tin tài khoản'
    if (!(await askUser({ title, message, yes: 'Chuyển đổi', no: 'Hủy bỏ' }))) return

    const sent = await send(() => sendTypeCode(to))
    if (!sent?.ok) return
    let { transactionId = '' } = sent.value
    const end = await askToConfirm<{ refusal?: string }>({
      by: 'code',
      phone,
      isSent: true,
      wait: 60,
      async sendCode() {
        return mapResult(await sendTypeCode(to), (next) => {
          transactionId = next.transactionId ?? ''
        })
      },
      async confirm(otp) {
        const answer = await changeType(to, otp, transactionId)
        if (!answer.ok && noTriesLeft.includes(codeOf(answer.failure)))
          return { end: { refusal: answer.failure.kind === 'refused' ? answer.failure.message : '' } }
        if (!answer.ok && mayHaveHappened(answer.failure)) {
          // The code may have been taken, and only the answer lost.
          const found = await refreshAccount()
          if (found.ok && isFirm(found.value) === (to === 'firm')) return { end: {} }
        }
        return codeAnswer(mapResult(answer, () => ({})))
      },
    })
    if (!end) return
    if (end.refusal !== undefined) return showAlert({ message: end.refusal })
    if (to === 'firm') personBefore.update(account.personalInfo)
    // The form depends on what may be changed now.
    await send(refreshAccount, { isTold: () => true })
    // The change has ended; the form has the same way back.
    void verifyIdentity(to === 'firm')
  })
  return { isLoading, change }
}

/** After these refusals no other code is taken. */
const noTriesLeft = ['3', '14', '15', '43', '44', '45', '46']
