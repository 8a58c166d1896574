/*
 * Links a card in two steps, a start that yields a transaction and a code that finishes it. When
 * the start is refused because the card isn't registered for online payment, the user can register
 * it first, which takes a transaction and a code of its own. Registration doesn't link the card:
 * its success page offers a button that runs the whole link again with the same card. Both codes
 * are asked for by `askForCode`, and the kind of `End` it gives selects what is shown.
 */
import { codeOf, mayHaveHappened, type WalletFailure } from '../../base/client/open-answer'
import { askToConfirm } from '../../base/confirm/ask-to-confirm'
import { type CodeAnswer, codeAnswer } from '../../base/confirm/code-answer'
import { hidePhone } from '../../base/confirm/hidden-phone'
import { askUser } from '../../base/kit/show-alert'
import { tellFailure } from '../../base/kit/tell-failure'
import type { Send } from '../../base/kit/use-request'
import { walletSession } from '../../base/session/wallet-session'
import { replacePage } from '../../base/wallet-pages'
import { banks } from '../bank-ids'
import {
  type BankCard,
  finishBankLink,
  isCardLinked,
  registerVietinBank,
  startBankLink,
  verifyVietinBank,
} from '../link-api'
import { LinkFlow, linkedWith } from '../link-flow'

/** Links a card of VietinBank's, and offers to register it first where the bank wants that. */
export async function linkVietinBank(card: BankCard, send: Send): Promise<void> {
  const flow = new LinkFlow()
  const started = await send(() => startBankLink(banks.vietinBank, card))
  if (!started) return
  if (started.ok) return confirmLink(card, started.value.transactionId, flow)
  // Only this refusal leads on to registration; after any other failure there is nothing to offer.
  if (codeOf(started.failure) !== notRegistered) return

  const wants = await askUser({
    title: 'Đăng ký dịch vụ\nthanh toán trực tuyến',
    message:
      'Thẻ của bạn chưa đăng ký dịch vụ thanh toán trực tuyến ngân hàng. Bạn có muốn đăng ký dịch vụ thanh toán trực tuyến không?',
    yes: 'Đăng ký',
  })
  if (!wants) return
  const registration = await send(() => registerVietinBank(card))
  if (registration?.ok) await confirmRegistration(card, registration.value.transactionId, flow)
}

const notRegistered = '51'

/**
 * The two words are settled ends. A WalletFailure stands for an open one and is kept whole, so
 * that `confirmRegistration` can still tell it.
 */
type End = 'done' | 'failed' | WalletFailure

async function confirmLink(card: BankCard, transactionId = '', flow: LinkFlow): Promise<void> {
  const end = await askForCode(async (code): Promise<CodeAnswer<End>> => {
    const answer = await finishBankLink(banks.vietinBank, card, transactionId, code)
    if (answer.ok) return { end: 'done' }
    // The open outcome is sorted out first, since the link may already exist and another code
    // could not settle that. Then '43', '44' and '45' end the attempt, and only the remaining
    // refusals go to `codeAnswer`.
    if (mayHaveHappened(answer.failure)) return { end: answer.failure }
    return over.includes(codeOf(answer.failure)) ? { end: 'failed' } : codeAnswer<End>(answer)
  })
  const linked = linkedWith('Vietinbank')
  // Without an `end` nothing is shown. An open end is looked up by card number, not by bank, so
  // another linked card of the same bank doesn't count.
  if (end === 'done') await flow.linked(linked)
  else if (end === 'failed') flow.showFailure()
  else if (end) await flow.endByLookup(await isCardLinked(banks.vietinBank, card.number), linked)
}

/** The bank takes no other code for this link. */
const over = ['43', '44', '45']

async function confirmRegistration(card: BankCard, transactionId = '', flow: LinkFlow): Promise<void> {
  const end = await askForCode(async (code): Promise<CodeAnswer<End>> => {
    const answer = await verifyVietinBank(transactionId, code)
    if (answer.ok) return { end: 'done' }
    // Unlike in `confirmLink`, no refusal is passed to `codeAnswer`: each one ends the asking as
    // 'failed', and a new try begins on the form page.
    return { end: mayHaveHappened(answer.failure) ? answer.failure : 'failed' }
  })
  if (end === 'done')
    flow.show({
      status: 'success',
      title: 'Đăng ký thành công!',
      message: 'Bạn vừa đăng ký thành công dịch vụ thanh toán trực tuyến tại Vietinbank',
      main: { label: 'Liên kết tài khoản', onTap: (send) => void linkVietinBank(card, send) },
    })
  else if (end === 'failed')
    flow.show({
      status: 'failure',
      title: 'Đăng ký thất bại!',
      message: 'Đã có lỗi xảy ra trong quá trình đăng ký dịch vụ\nthanh toán trực tuyến tại Vietinbank',
      main: { label: 'Thực hiện lại', onTap: () => void replacePage('link_vietinbank') },
    })
  // The next start of the link tells whether the card is registered now.
  else if (end) await tellFailure(end)
}

/**
 * The comma in `<T,>` is needed in a .tsx file, where a bare `<T>` would be read as the start of
 * an element.
 */
const askForCode = <T,>(confirm: (code: string) => Promise<CodeAnswer<T>>) =>
  askToConfirm({
    by: 'code',
    confirm,
    message: (
      <>
        Vui lòng nhập mã xác nhận (OTP) 6 ký tự được ngân hàng Vietinbank gửi đến số điện thoại{' '}
        {hidePhone(walletSession.state.phone ?? '')}
      </>
    ),
  })
