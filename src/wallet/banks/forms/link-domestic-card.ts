/*
 * Sends the card once, opens the form that comes back as a page of the bank, and then asks the
 * wallet whether the card is linked. The lookup by bank and card number is what settles the
 * result, both after the page and after a request whose outcome is open. No path here sends the
 * card a second time.
 */
import { strict } from '@/platform/json/fields'
import { record } from '@/platform/json/record'
import { readPage } from '../../base/card-check/card-fields'
import { mayHaveHappened } from '../../base/client/open-answer'
import { clientIp } from '../../base/client/wallet-bridge'
import { walletClient } from '../../base/client/wallet-client'
import { payOnBankPage, wayBack } from '../../base/kit/bank-page'
import { showAlert } from '../../base/kit/show-alert'
import type { Send } from '../../base/kit/use-request'
import { walletSession } from '../../base/session/wallet-session'
import { type BankCard, isCardLinked } from '../link-api'
import { LinkFlow, linkedWith } from '../link-flow'

/** Links an ATM card. Its bank takes a small amount for a while, so that this is sent once. */
export async function linkDomesticCard(
  { bankId, name }: { bankId: number; name: string },
  card: BankCard,
  send: Send,
): Promise<void> {
  const flow = new LinkFlow()
  const started = await send(() => startLink(bankId, card), {
    // Names the same failures that the branches under `!started.ok` handle, so the two must change
    // together.
    isTold: (failure) => failure.kind === 'refused' || (mayHaveHappened(failure) && failure.kind !== 'empty'),
  })
  if (!started) return
  // Shared by the open request and the page, so that both end by the same lookup and the same
  // texts.
  const findOut = async () => flow.endByLookup(await isCardLinked(bankId, card.number), linkedWith(name))
  if (!started.ok) {
    const { failure } = started
    if (failure.kind === 'refused') await showAlert({ message: failure.message, button: 'Thực hiện lại' })
    else if (mayHaveHappened(failure) && failure.kind !== 'empty') await findOut()
    return
  }
  // Besides `wayBack`, a path such as `/napas/pay-result` stops the page, but not when it stands
  // in the query. A user who leaves early, with no `url` and nothing at work, gets a result only
  // if the card turns out to be linked.
  const { url, isAtWork } = await payOnBankPage({
    title: 'Xác thực thẻ',
    html: readPage(started.value.form),
    stopAt: `${wayBack}|^[^?#]*/napas/[^?#]*result`,
    quit: { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' },
  })
  // The page's own end proves nothing, and who leaves it may have confirmed before.
  if (url !== undefined || isAtWork || (await isCardLinked(bankId, card.number))) await findOut()
}

const startLink = async (BankId: number, { holder, number, date }: BankCard) => {
  // The service takes month and year apart: '03/15' is sent as '03' and '15'.
  const [month = '', year = ''] = date.split('/')
  return walletClient('services').post(
    '/api/mobile/link/napas-checkout-linkbank',
    {
      AccountID: walletSession.state.accountId,
      BankId,
      CardHolderName: holder,
      CardNumber: number,
      CardMonth: month,
      CardYear: year,
      ClientIP: await clientIp(),
      ClientPlatform: 'mobileapp',
    },
    { as: record({ form: strict.text('FormData') }) },
  )
}
