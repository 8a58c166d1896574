/*
 * Starts the link of an account or a card and takes the user through the one way of confirming it
 * that the bank's answer calls for: a typed code, the bank's application, or a page of the bank.
 * One LinkFlow is handed to whichever way is taken and shows how it ended. A code is settled by
 * the answer to it, unless that answer leaves the outcome open. For a page or an application the
 * link is looked up with `isBankLinked` before success is shown.
 */
import { pause } from '@/platform/time/timer'
import { mayHaveHappened } from '../../base/client/open-answer'
import { askToConfirm } from '../../base/confirm/ask-to-confirm'
import { type CodeAnswer, codeAnswer } from '../../base/confirm/code-answer'
import { openBankPage } from '../../base/kit/bank-page'
import { showAlert } from '../../base/kit/show-alert'
import type { Send } from '../../base/kit/use-request'
import { visitBankApp } from '../../base/linked-banks/visit-bank-app'
import { walletSession } from '../../base/session/wallet-session'
import { banks } from '../bank-ids'
import {
  type BankCard,
  finishAccountLink,
  isBankLinked,
  type StartedPartnerLink,
  startAccountLink,
} from '../link-api'
import { LinkFlow, linkedWith } from '../link-flow'

interface BankToLink {
  bankId: number
  name: string
}

/** Links an account or a card, which its bank confirms by a code, on a page or in its application. */
export async function linkAccount(
  bank: BankToLink,
  card: BankCard,
  nation: string,
  send: Send,
): Promise<void> {
  const flow = new LinkFlow()
  const started = await send(() => startAccountLink(bank.bankId, card, nation))
  if (!started?.ok) return
  const { isCodeSent, redirectUrl, deepLink } = started.value
  // The order of these cases matters: a sent code comes before any address, and Techcombank goes
  // to its application even when `redirectUrl` is filled. For other banks an empty `redirectUrl`
  // gives way to `deepLink`.
  if (isCodeSent) return confirmByCode(bank, started.value, flow)
  const isApp = bank.bankId === banks.techcombank
  const address = redirectUrl || deepLink || ''
  if (isApp) return confirmInApp(bank, address, flow)
  if (address) return confirmOnPage(bank, address, flow)
  await showAlert({ message: 'Đã có lỗi xảy ra. Vui lòng thực hiện lại.' })
}

async function confirmByCode(
  { bankId, name }: BankToLink,
  { id = '' }: StartedPartnerLink,
  flow: LinkFlow,
): Promise<void> {
  const end = await askToConfirm({
    by: 'code',
    length: bankId === banks.mbBank ? 8 : 6,
    phone: walletSession.state.phone,
    confirm: async (code): Promise<CodeAnswer<'linked' | 'unknown'>> => {
      const answer = await finishAccountLink(bankId, id, code)
      if (answer.ok) return { end: 'linked' }
      // A request that may have gone through must not be answered by asking for another code, so
      // it ends as 'unknown' and is looked up below.
      return mayHaveHappened(answer.failure) ? { end: 'unknown' } : codeAnswer<'linked'>(answer)
    },
  })
  if (end === 'linked') await flow.linked(linkedWith(name))
  else if (end) await flow.endByLookup(await isBankLinked(bankId), linkedWith(name))
}

/** How its page ended proves nothing. */
async function confirmOnPage({ bankId, name }: BankToLink, url: string, flow: LinkFlow): Promise<void> {
  // `[^?#]*` keeps the match within the part before the query: `/link-result?x=1` stops the page,
  // `/pay?next=/link-result` does not.
  const end = await openBankPage({
    title: `Liên kết ${name}`,
    url,
    stopAt: '^[^?#]*(result_tpbank|/link-result|Business/Account/Bank)',
    quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
  })
  const isLinked = await isBankLinked(bankId)
  // Only a user who left the page and has no link sees nothing more.
  if (isLinked || end !== undefined) await flow.endByLookup(isLinked, linkedWith(name))
}

async function confirmInApp({ bankId, name }: BankToLink, link: string, flow: LinkFlow): Promise<void> {
  if (!(await visitBankApp(link))) return
  if (!(await isLinkedSoon(bankId))) {
    await showAlert({
      message:
        'Bạn cần xác nhận yêu cầu từ ứng dụng Techcombank. Trường hợp đã xác nhận, vui lòng chờ trong giây lát.',
    })
    // Second and last lookup, made after the alert is closed, which gives the user time to
    // confirm. If it finds nothing, the link is shown as pending, not as failed.
    if (!(await isLinkedSoon(bankId))) return flow.showPending()
  }
  await flow.linked(linkedWith(name))
}

/** The bank needs a moment to tell the wallet. */
async function isLinkedSoon(bankId: number): Promise<boolean> {
  await pause(500)
  // A lookup without an answer counts as not linked yet.
  return (await isBankLinked(bankId)) ?? false
}
