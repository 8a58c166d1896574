/*
 * Takes a withdrawal from its set-up to its end. `startWithdrawal` gives an id and the kind of
 * proof that is wanted, `askToConfirm` collects the proof, and one of two finishers sends it,
 * depending on `isDirect`. A finisher answers with an `end` when the matter is closed, and without
 * one when the user may try again. The `Slip` is made before the question and carried into the
 * end.
 */
import type { Result } from '@/platform/result/result'
import { codeOf, mayHaveHappened, type WalletFailure } from '../base/client/open-answer'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import { type CodeAnswer, codeAnswer } from '../base/confirm/code-answer'
import { checkPin, offerNewPassword } from '../base/confirm/login-password'
import { digestOfPassword } from '../base/confirm/transaction-password'
import { showAlert } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import { hiddenNumber } from '../base/linked-banks/bank-texts'
import { endOf, type MoneyEnd, moneyEnd } from '../base/results/money-end'
import type { MoneyFlow } from '../base/results/sent-money'
import { walletSession } from '../base/session/wallet-session'
import { fetchReport } from './end/fetch-report'
import type { Slip, WithdrawalEnd } from './end/withdrawal-end'
import {
  finishDirectWithdrawal,
  finishWithdrawal,
  type Proof,
  sendWithdrawalCode,
  startWithdrawal,
} from './withdraw-api'
import { isDirect, type Withdrawal } from './withdrawal'

/** What the services call the ways to confirm. */
const kinds = new Map([
  [1, 'code'],
  [2, 'password'],
  [12, 'transactionPin'],
  [4, 'pin'],
] as const)
type Kind = NonNullable<ReturnType<typeof kinds.get>>

/** Sets a withdrawal up and lets the user confirm it, which moves the money. Nothing comes when none was moved. */
export async function confirmWithdrawal(
  withdrawal: Withdrawal,
  fee: number,
  flow: MoneyFlow<WithdrawalEnd>,
): Promise<WithdrawalEnd | undefined> {
  const started = await startWithdrawal(withdrawal)
  // The user may have left during the request; then neither a message nor a question may come up.
  if (flow.isLeft()) return undefined
  if (!started.ok) return void (await tellFailure(started.failure, { tag: '(42)' }))
  const { id, kind } = started.value
  // The map's type admits only its own keys, hence the cast. An unknown number gives undefined and
  // is caught below.
  const by = (kinds as ReadonlyMap<number, Kind>).get(kind)
  if (!by || !id) return void (await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thử lại! (44)' }))

  const slip = slipOf(withdrawal, id, fee)
  const finish = isDirect(withdrawal.account) ? finishDirectly : finishByService
  return askToConfirm({
    by,
    button: 'Rút tiền',
    ...(by === 'code' &&
      isDirect(withdrawal.account) && { sendCode: () => sendWithdrawalCode(withdrawal, id) }),
    async confirm(typed, isClosed) {
      // A PIN for a direct account is checked by itself first. Only an answer with an `end` lets
      // the withdrawal go out; another one goes back to the question.
      if (by === 'pin' && isDirect(withdrawal.account)) {
        const checked = await checkPin(typed)
        if (isClosed()) return {}
        if (!('end' in checked)) return checked
      }
      return flow.sending(unheard(slip), () => finish(withdrawal, slip, by, typed))
    },
  })
}

async function finishDirectly(
  withdrawal: Withdrawal,
  slip: Slip,
  by: Kind,
  typed: string,
): Promise<CodeAnswer<WithdrawalEnd>> {
  const answer = await finishDirectWithdrawal(withdrawal, slip.transactionId, proofOf(by, typed))
  // These codes allow another try. Other failures go through `moneyEnd`.
  if (!answer.ok && wrongDirectly.includes(codeOf(answer.failure))) return wrong(answer)
  return ended(moneyEnd(answer, slip.transactionId), slip, answer)
}

const wrongDirectly = ['43', '44', '95', '100']

/**
 * A PIN travels in `otp` just as a code does, and only `confirmationType` tells them apart. Of the
 * two in `password`, the transaction PIN goes as typed, the other as a digest.
 */
function proofOf(by: Kind, typed: string): Proof {
  if (by === 'code') return { confirmationType: 1, otp: typed, password: null }
  if (by === 'pin') return { confirmationType: 3, otp: typed, password: null }
  return by === 'password'
    ? { confirmationType: 2, otp: null, password: digestOfPassword(typed) }
    : { confirmationType: 12, otp: null, password: typed }
}

async function finishByService(
  withdrawal: Withdrawal,
  slip: Slip,
  by: Kind,
  typed: string,
): Promise<CodeAnswer<WithdrawalEnd>> {
  const id = slip.transactionId
  const answer = await finishWithdrawal(withdrawal, id, by === 'password' ? digestOfPassword(typed) : typed)
  if (answer.ok) {
    const accepted = unheard(slip)
    // Waits until two seconds after the `at` of this end before asking.
    const report = await fetchReport(accepted)
    // It was accepted: without a word about it, it is on its way.
    if (!report.ok) return { end: accepted }
    const { status, message, errorCode } = report.value
    return { end: { ...accepted, status, message, errorCode, report: report.value } }
  }
  const { failure } = answer
  if (codeOf(failure) === wrongPin) {
    // Not awaited: the question gets its empty answer at once. Only a refusal has a message to
    // pass on.
    void offerNewPassword(failure.kind === 'refused' ? failure.message : '')
    return {}
  }
  // If the money may have moved, another try could withdraw it twice, so that has to end the
  // matter just as used-up tries do.
  const isOver = mayHaveHappened(failure) || noTriesLeft.includes(codeOf(failure))
  return isOver ? ended(moneyEnd(answer, id), slip, answer) : wrong(answer)
}

const wrongPin = '1102'
const noTriesLeft = ['96', '1104']

/** Another try, with a word about the last one. */
const wrong = (answer: Result<unknown, WalletFailure>) => codeAnswer(answer) as Promise<CodeAnswer<never>>

function ended(
  answer: CodeAnswer<MoneyEnd>,
  slip: Slip,
  sent: Result<unknown, WalletFailure>,
): CodeAnswer<WithdrawalEnd> {
  if (!('end' in answer)) return answer
  // Success gives 1 and the code '96' gives 96. A code that isn't a number, or is 0, gives 334.
  const errorCode = sent.ok ? 1 : Number(codeOf(sent.failure)) || noAnswer
  return { end: { ...answer.end, slip, errorCode } }
}

/**
 * Serves both for a request without an answer and for an accepted withdrawal whose report can't be
 * fetched.
 */
const unheard = (slip: Slip): WithdrawalEnd => ({
  ...endOf('unknown', slip.transactionId),
  slip,
  errorCode: noAnswer,
})

/** What the app is told where the service told nothing. */
const noAnswer = 334

/**
 * Holds what the later pages show, so that they don't need the account itself.
 */
const slipOf = ({ account, amount }: Withdrawal, transactionId: string, fee: number): Slip => ({
  transactionId,
  amount,
  fee,
  bankName: account.bankName ?? '',
  accountNumber: hiddenNumber(account, walletSession.state.phone),
  accountId: account.bankListID ?? 0,
  isDirect: isDirect(account),
})
