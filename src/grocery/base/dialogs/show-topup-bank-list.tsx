/*
 * Lists banks in a tall sheet, four to a row, and opens the tapped bank's app by its deep link.
 * The heading and the hint stay in place while the grid scrolls. A tap doesn't close the sheet, so
 * the buyer finds the list again on coming back from the bank.
 */
import { launchUrl } from '@/platform/device/launch-url'
import { GroceryPicture } from '../ui/grocery-picture'
import { SheetHeading } from '../ui/sheet-heading'
import { showOGBottomSheet } from '../ui/show-og-bottom-sheet'
import { showSnackBar } from '../ui/show-snack-bar'

interface TopupBank {
  /**
   * Also the key of its list item, so no two banks in one list may share a name.
   */
  bankName: string
  /** The address of its sign. */
  image: string
  /** Opens its app; empty when it has none. */
  deepLink: string
}

/** Shows the banks from which the grocery's wallet can be topped up; a tap opens the bank's app. */
export const showTopupBankList = (banks: readonly TopupBank[]) =>
  showOGBottomSheet(<ListTopupGrelbyWalletBank banks={banks} />, {
    label: 'Danh sách ngân hàng',
    radius: 10,
  })

const ListTopupGrelbyWalletBank = ({ banks }: { banks: readonly TopupBank[] }) => (
  <section className="flex h-[95dvh] min-h-0 flex-col pt-4">
    <SheetHeading title="Danh sách ngân hàng" showBottomBorder />
    <p className="shrink-0 p-16 text-body">
      Hỗ trợ chuyển khoản đến ngân hàng thụ hưởng VPBank bởi tất cả các ngân hàng.
    </p>
    <ul className="grid min-h-0 grid-cols-4 content-start justify-items-center overflow-y-auto overscroll-contain">
      {banks.map((bank) => (
        <li key={bank.bankName}>
          <button
            type="button"
            onClick={() => launchDeeplink(bank)}
            className="flex size-80 flex-col items-center justify-center gap-4"
          >
            <GroceryPicture url={bank.image} width={50} height={50} />
            <span className="w-full truncate text-center text-10">{bank.bankName}</span>
          </button>
        </li>
      ))}
    </ul>
  </section>
)

/**
 * An empty link is never launched; the buyer gets an error message in the snack bar instead.
 */
function launchDeeplink({ deepLink }: TopupBank): void {
  // The result of the launch isn't awaited, so the message below depends on the link being empty
  // and not on whether the app really opened.
  if (deepLink) void launchUrl(deepLink)
  else
    showSnackBar({
      type: 'error',
      message: 'Có vẻ ứng dụng chưa được cài đặt hoặc đã mở thành công trước đó, vui lòng kiểm tra lại.',
    })
}
