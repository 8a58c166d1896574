import { launchUrl } from '@/platform/device/launch-url'
import { appInFront } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'
import { showAlert } from '../kit/show-alert'
import { hasApp } from '../launch/ask-wallet-app'

/**
 * Opens a link in Techcombank's application, and waits until the user comes back from it; false when it can't be opened,
 * of which the user has been told. What they did there only the service knows.
 */
export async function visitBankApp(link: string): Promise<boolean> {
  const visit = comingBack()
  if (link && (await hasApp(bankApp())) && (await launchUrl(link))) return visit.isBack
  visit.stop()
  await showAlert({
    message:
      'Không thể mở ứng dụng ngân hàng Techcombank. Bạn vui lòng kiểm trả lại cài đặt ứng dụng ngân hàng trong thiết bị.',
  })
  return false
}

const bankApp = () => setting('banks.techcombankApp', 'techcombank')

function comingBack() {
  let stop = () => {}
  const isBack = new Promise<true>((resolve) => {
    stop = appInFront.subscribe((isInFront) => {
      if (!isInFront) return
      stop()
      resolve(true)
    })
  })
  return { isBack, stop }
}
