/*
 * Pays an order by card in a fixed order: set up the card, check the device with the form from
 * that setup, then pay with the transaction data that came with it. The code comes from the buyer
 * when the order asks for one; otherwise payment starts by itself behind a loading mark. The
 * outcome is either a page of the bank, handed to `onPage`, or an answer that `settle` or `refuse`
 * deals with.
 */
import { isJsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import { checkDevice } from '../../base/card-check/check-device'
import type { CodeAnswer } from '../../base/confirm/code-answer'
import { CodeStep } from '../../base/confirm/code-step'
import { WalletLoading } from '../../base/kit/loading-marks'
import { readTransaction } from '../../base/launch/read-launch'
import { confirmations } from '../order'
import type { Payment } from '../payment'
import { nextPage, payByCard, setUpCard } from '../payment-api'
import { PaymentFrame } from '../payment-frame'
import { refuse, settle } from '../settle'
import { useStart } from '../use-start'
import type { PageToOpen } from './partner-page'
import { TirselMark } from './tirsel-mark'

interface ConfirmByCardProps {
  payment: Payment
  /** The card's bank wants to ask the holder. */
  onPage: (page: PageToOpen) => void
}

/** Pays by an international card. The buyer types the code on its back, if the order wants that. */
export function ConfirmByCard({ payment, onPage }: ConfirmByCardProps) {
  const asksForCode = payment.order.confirmationType === confirmations.cardCode
  // Serves both paths: CodeStep calls it with the typed code, `useStart` with a fixed one. An
  // `end` means that this step is finished, with a page to open or with nothing.
  const pay = async (code: string): Promise<CodeAnswer<PageToOpen | undefined>> => {
    const setup = await setUpCard(payment, code)
    // `isLast` is true when no code is asked for, as there is then no field in which the buyer
    // could try again.
    if (!setup.ok) return refuse(payment, setup.failure, { isLast: !asksForCode })
    const { form, transactionData } = setup.value
    // A failed device check stops here, before `payByCard` is called.
    if (!(await checkDevice(form)))
      return refuse(payment, { code: 64, message: 'Xác thực thông tin thất bại' })
    // Who has left meanwhile doesn't pay.
    if (payment.isOver) return { end: undefined }
    const answer = await payByCard(payment, transactionData)
    const page = nextPage(answer)
    // HTML in the answer means that the bank's page comes first, so the payment isn't settled yet.
    return page?.html ? { end: { html: page.html } } : settle(payment, answer, { isLast: !asksForCode })
  }
  // `page` is undefined when the buyer left during the device check; nothing opens then.
  const end = (page: PageToOpen | undefined) => page && onPage(page)
  useStart(async () => {
    // With a code field on the page, CodeStep starts the payment, and going on here would pay
    // without the buyer's code.
    if (asksForCode) return
    const answer = await pay('000')
    if ('end' in answer) end(answer.end)
  })
  return (
    <PaymentFrame payment={payment} isStill={!asksForCode}>
      {asksForCode ? (
        <div className="pt-32 text-center">
          <TirselMark />
          <h2 className="mt-24 font-bold text-16">Nhập mã bảo mật CVV</h2>
          <CodeStep confirm={pay} onEnd={end} length={3} isHidden>
            Bạn đang thanh toán bằng thẻ tín dụng/thẻ ghi nợ{cardOf(payment)}. Vui lòng nhập mã CVV của thẻ.
          </CodeStep>
        </div>
      ) : (
        <WalletLoading />
      )}
    </PaymentFrame>
  )
}

/** The card that the order is to be paid with, in brackets. */
function cardOf({ data: transactionData, transactionId, merchantToken }: Payment): string {
  const { CardInfo: card } = readTransaction({ transactionData, transactionId, merchantToken })
  // Without card details the sentence simply goes on with no brackets.
  return isJsonObject(card) ? ` ( ${readText(card.CardName)}${readText(card.CardNumber)} )` : ''
}
