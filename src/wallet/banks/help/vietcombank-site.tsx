/*
 * Shows the bank's site as a page over the wallet and waits until it closes. The result is true
 * only when the user taps the header to check the link, and then the wallet returns to a page
 * where the change can be seen.
 */
import { rootNavigator } from '@/platform/navigation/navigator'
import { useClose } from '@/platform/navigation/use-route'
import { setting } from '@/platform/settings/setting'
import { BankPage } from '../../base/kit/bank-page'
import { WaitingDots } from '../../base/kit/loading-marks'
import { goHome, openPage } from '../../base/wallet-pages'

/** Opens Vietcombank's own site, where accounts are linked and taken off. Only the list then tells what became of it. */
export async function openVietcombank(purpose: 'link' | 'unlink'): Promise<void> {
  const wantsList = await rootNavigator.push<boolean>(<VietcombankSite purpose={purpose} />)
  if (!wantsList) return
  // After linking, the pages for paying and withdrawing count too, so a user who came from
  // 'withdraw' returns there. After unlinking only the list of banks will do.
  const list = ['bank_linking', ...(purpose === 'link' ? ['billing_payment_source', 'withdraw'] : [])]
  // Pages without a name count as '', which is never in the list.
  const isBelow = rootNavigator.state.some(({ name = '' }) => list.includes(name))
  if (isBelow) rootNavigator.popUntil(({ name = '' }) => list.includes(name))
  else {
    // None of those pages is open, so the list is opened fresh on top of home.
    goHome()
    void openPage('bank_linking')
  }
}

function VietcombankSite({ purpose }: { purpose: 'link' | 'unlink' }) {
  // Leaving through onEnd closes without a value, which openVietcombank takes as a wish to stay
  // where the user was.
  const close = useClose<boolean>()
  const done = purpose === 'link' ? 'liên kết' : 'hủy kết'
  return (
    <BankPage
      title={purpose === 'link' ? 'Liên kết Vietcombank' : 'Xóa liên kết Vietcombank'}
      url={setting('vietcombank.site', 'https://vietcombank.example/login')}
      quit={{ message: 'Bạn có chắc muốn ngưng thực hiện giao dịch này không?' }}
      onEnd={() => close()}
      header={
        <button
          type="button"
          onClick={() => close(true)}
          className="h-60 w-full bg-[#e7e9ed] px-12 text-left text-14"
        >
          Sau khi bạn {done} thành công tại website Vietcombank vui lòng{' '}
          <span className="text-wallet">ấn vào đây</span> để kiểm tra
        </button>
      }
    >
      <WaitingDots />
    </BankPage>
  )
}
