import { Domain } from '@/common/services/domain'
import { withSpinner } from '@/common/ui/state/with-spinner'
import type { GroceryRefusal } from '@/grocery/base/core/grocery-client'
import type { Earlier, Lost } from '@/grocery/base/core/lost-and-found'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { showConfirmDialog } from '@/grocery/base/dialogs/show-confirm-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import { payByTirsel } from '@/grocery/base/orders/tirsel-payment'
import { formatCurrencyD } from '@/platform/format/money'
import type { HttpFailure } from '@/platform/http/client'
import { tryParseJson } from '@/platform/json/json'
import { readInt, readMap } from '@/platform/json/readers'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { rootNavigator } from '@/platform/navigation/navigator'
import { awaitedTopups } from './create-topup'
import {
  arrived,
  getTransactionDetailStatus,
  type RequestPaymentInfo,
  type TransactionInfo,
  topupFailureText,
} from './online-api'
import type { TopupEnd } from './topup-status-page'

/** Lets the e-wallet pay it, where that is still to be done. */
export async function payTopup(transaction: TransactionInfo, merchantToken: string): Promise<TopupEnd> {
  const { orderCode, transactionId } = transaction
  if (isPaidAlready(transaction)) return { orderCode, told: { code: 200 } }
  if (transactionId === '') return { orderCode }
  const page = rootNavigator.top
  const paying = awaitedTopups.during({ orderCode, paymentId: transactionId }, () =>
    payByTirsel({
      TransactionId: transactionId,
      TransactionData: transaction.transactionData,
      FormData: transaction.formData,
      deep_link: transaction.deepLink || `${Domain.WEB_URL()}tirsel/purchase_with_wallet?ref=og&version=4.5`,
      merchant_token: merchantToken,
    }),
  )
  return { orderCode, told: await answerOrSilence(paying, page) }
}

/** Whether an order can go on with the money. Where the service doesn't tell, the e-wallet's word is enough. */
export async function isInWallet({ orderCode, told }: TopupEnd): Promise<boolean> {
  if (told?.code !== 200) return false
  const answer = await getTransactionDetailStatus(orderCode)
  return !answer.ok || answer.value.status === arrived
}

/** Some sources of money need no step in the e-wallet. */
function isPaidAlready({ transactionData }: TransactionInfo): boolean {
  try {
    return readInt(readMap(tryParseJson(atob(transactionData))).PaymentAuthenType) === 1
  } catch {
    return false
  }
}

export const tellFailure = (failure: HttpFailure | GroceryRefusal) =>
  showConfirmDialog({ title: 'Thông báo', description: topupFailureText(failure), buttonText: 'OK' })

/** Why nothing was made, as far as anybody knows; true when the buyer wants it all the same. */
export async function isWantedAfter(
  failure: HttpFailure | GroceryRefusal | Lost | Earlier,
  { account, amount }: RequestPaymentInfo,
): Promise<boolean> {
  if (failure.kind === 'earlier') return isWantedBeside(failure, topupText(amount, account.name))
  if (failure.kind === 'lost') await sayUnknown()
  // Cancelled: another buyer is here now.
  else if (failure.kind !== 'cancelled') await tellFailure(failure)
  return false
}

/** One without a number was for the same amount and receiver. */
async function isWantedBeside({ number: orderCode, settle }: Earlier, wanted: string): Promise<boolean> {
  const made = orderCode ? await withSpinner(getTransactionDetailStatus(orderCode)) : undefined
  const earlier = made?.ok ? topupText(readInt(made.value.topUpAmount), made.value.buyerName) : 'tiền'
  const choice = await showActionDialog({
    title: orderCode ? 'Giao dịch trước đã được tạo' : 'Nạp tiền lại?',
    message: orderCode
      ? `Giao dịch nạp ${earlier} trước đó của bạn đã được tạo. Bạn vẫn muốn nạp thêm lần này?`
      : `Lần nạp ${wanted} trước đó có thể đã thành công. Nếu nạp lại, bạn có thể trả tiền hai lần.`,
    labelNegative: 'Xem giao dịch',
    labelPositive: orderCode ? 'Nạp thêm' : 'Nạp lại',
  })
  if (choice === 'positive') settle()
  if (choice === 'negative')
    void (orderCode
      ? openPage('GrelbyWalletOrderDetail', { orderCode })
      : openPage('GrelbyWalletTopupHistory'))
  return choice === 'positive'
}

const topupText = (amount: number, receiver: string) => `${formatCurrencyD(amount)} cho ${receiver.trim()}`

export async function sayUnknown(): Promise<void> {
  const choice = await showActionDialog({
    title: 'Chưa nhận được phản hồi',
    message: 'Giao dịch có thể đã được tạo. Bạn kiểm tra lịch sử nạp tiền trước khi nạp lần nữa nhé.',
    labelNegative: 'Đóng',
    labelPositive: 'Xem lịch sử',
    barrierDismissible: false,
  })
  if (choice === 'positive') await openPage('GrelbyWalletTopupHistory')
}
