import { launchUrl } from '@/platform/device/launch-url'
import { appInFront } from '@/platform/navigation/use-route'
import { fetchTopupResult } from '../base/card-check/top-up-by-card'
import { mayHaveHappened } from '../base/client/open-answer'
import { askToConfirm } from '../base/confirm/ask-to-confirm'
import { openBankPage, wayBack } from '../base/kit/bank-page'
import { showAlert } from '../base/kit/show-alert'
import { tellFailure } from '../base/kit/tell-failure'
import { type MoneyEnd, moneyEnd } from '../base/results/money-end'
import { walletSession } from '../base/session/wallet-session'
import { finishTopup, sendTopupCode, startTopup, type Topup } from './top-up-api'

/**
 * Tops the wallet up from a linked bank, and lets the user confirm it as the bank wants it: by a code, on the bank's page
 * or in its application. Nothing comes when the user turned away before any money moved.
 */
export async function topUpByBank(topup: Topup): Promise<MoneyEnd | undefined> {
  const started = await startTopup(topup)
  if (!started.ok) {
    // Some banks pay at once, so that silence may hide a top-up.
    if (mayHaveHappened(started.failure)) return { status: 'unknown', transactionId: '', message: '' }
    return void (await tellFailure(started.failure))
  }
  const { transactionId = '', redirectUrl = '', state = '', message = '', ...asked } = started.value
  if (state.includes('9999')) return { status: 'success', transactionId, message }
  if (state.includes('739')) return { status: 'unknown', transactionId, message }
  if (redirectUrl) return confirmAtBank(redirectUrl, transactionId)

  return askToConfirm({
    by: 'code',
    phone: walletSession.state.phone,
    // The bank has sent the first one by itself.
    isSent: true,
    sendCode: () => sendTopupCode(topup, transactionId),
    confirm: async (otp) =>
      moneyEnd(await finishTopup(topup, { ...asked, transactionId, otp }), transactionId),
  })
}

/** What the user has done there isn't to be seen from here: the service knows. */
async function confirmAtBank(url: string, transactionId: string): Promise<MoneyEnd | undefined> {
  const isPage = /^https?:/i.test(url)
  const isDone = isPage ? await showPage(url) : await visitApp(url)
  if (isDone === undefined) return undefined
  const status = await fetchTopupResult(transactionId)
  return isDone || status !== 'failure' ? { status, transactionId, message: '' } : undefined
}

/** Whether the bank's page was followed to its end. */
async function showPage(url: string): Promise<boolean> {
  const quit = { message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' }
  return (await openBankPage({ title: 'Xác thực nạp tiền', url, stopAt: wayBack, quit })) !== undefined
}

/** Waits until the user comes back from the bank's application; nothing when that can't be opened. */
async function visitApp(url: string): Promise<true | undefined> {
  const isBack = comingBack()
  if (await launchUrl(url)) return isBack
  return void (await showAlert({
    message:
      'Không thể mở ứng dụng ngân hàng Techcombank. Bạn vui lòng kiểm trả lại cài đặt ứng dụng ngân hàng trong thiết bị.',
  }))
}

const comingBack = () =>
  new Promise<true>((resolve) => {
    const stop = appInFront.subscribe((isInFront) => {
      if (!isInFront) return
      stop()
      resolve(true)
    })
  })
