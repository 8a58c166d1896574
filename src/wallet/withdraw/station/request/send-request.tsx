/*
 * Carries a withdrawal from its creation to a known or unknown end. `createRequest` yields an id,
 * `confirmRequest` uses that id with a code, and `fetchRequestReport` then asks for the outcome.
 * Both ways of confirming, with a typed code and without, run through the same `confirm`, which
 * wraps `confirmWith` in `flow.sending`. Undefined is returned where there is no end to show.
 */
import { codeOf, mayHaveHappened } from '../../../base/client/open-answer'
import { askToConfirm } from '../../../base/confirm/ask-to-confirm'
import { type CodeAnswer, codeAnswer } from '../../../base/confirm/code-answer'
import { showAlert } from '../../../base/kit/show-alert'
import { tellFailure } from '../../../base/kit/tell-failure'
import { hiddenNumber } from '../../../base/linked-banks/bank-texts'
import { endOf } from '../../../base/results/money-end'
import type { MoneyFlow } from '../../../base/results/sent-money'
import type { Slip } from '../history/transaction'
import { partner } from '../partner'
import { stationColors } from '../station-colors'
import { confirmRequest, createRequest, fetchRequestReport, resendRequestCode } from './request-api'
import type { RequestEnd, WithdrawalRequest } from './withdrawal-request'

/** Asks for money, after a code by SMS where the service wants one. Nothing comes when none was asked for. */
export async function sendRequest(
  request: WithdrawalRequest,
  fee: number,
  flow: MoneyFlow<RequestEnd>,
): Promise<RequestEnd | undefined> {
  const created = await createRequest(request)
  // Checked before the failure is looked at, so no alert appears once the flow has been left.
  if (flow.isLeft()) return undefined
  if (!created.ok) return void (await tellFailure(created.failure, { tag: '(42)' }))
  const { id, needsCode } = created.value
  // `createRequest` turns a missing number into an empty id, and without an id there is nothing to
  // confirm.
  if (!id) return void (await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại! (42)' }))

  const confirm = (code: string) => {
    // Built anew on each try, so its `at` is the moment of that try. The end given along is
    // 'unknown', since nothing is known of the outcome before the call.
    const slip = slipOf(request, id, fee)
    return flow.sending({ ...endOf('unknown', id), slip }, () => confirmWith(code, request, slip))
  }
  // The confirming call takes a code in any case, so a fixed one is sent where none is wanted.
  if (!needsCode) {
    const answer = await confirm('000000')
    if ('end' in answer) return answer.end
    if (answer.error) await showAlert({ message: answer.error })
    return undefined
  }
  return askToConfirm({
    by: 'code',
    title: 'Xác thực OTP',
    message: (
      <>
        Mã đã được gửi đến SĐT <b>{partner.state.phone}</b>
      </>
    ),
    look: 'boxes',
    isSent: true,
    wait: 180,
    className: stationColors,
    sendCode: () => resendRequestCode(id),
    confirm,
  })
}

async function confirmWith(
  code: string,
  request: WithdrawalRequest,
  slip: Slip,
): Promise<CodeAnswer<RequestEnd>> {
  const end = (status: RequestEnd['status'], message = '', at = slip.at) => ({
    end: { ...endOf(status, slip.id, message), slip: { ...slip, at } },
  })
  const answer = await confirmRequest(request, slip.id, code)
  if (answer.ok) {
    // The report is asked for from the moment of acceptance, not from when the slip was made.
    const report = await fetchRequestReport(slip.id, Date.now())
    // It was accepted: without a word about it, it is on its way.
    return report.ok ? end(report.value.status, report.value.message, report.value.at) : end('unknown')
  }
  const { failure } = answer
  // Comes before the refusals are sorted: if the money may have moved, the end has to stay unknown
  // rather than invite another try.
  if (mayHaveHappened(failure)) return end('unknown')
  // These codes end the request as failed, with the service's message. Other failures go to
  // `codeAnswer` and bring no end.
  if (failure.kind === 'refused' && noTriesLeft.includes(codeOf(failure)))
    return end('failure', failure.message)
  return codeAnswer<never>(answer)
}

/**
 * Kept as text, as they are compared with what `codeOf` returns.
 */
const noTriesLeft = ['96', '1104']

const slipOf = ({ account, amount }: WithdrawalRequest, id: string, fee: number): Slip => ({
  ...{ id, amount, fee },
  bankName: account.bankName ?? '',
  accountNumber: hiddenNumber(account, partner.state.phone),
  holder: account.bankAccountName ?? '',
  at: Date.now(),
})
