import { openPage } from '@/grocery/base/grocery-pages'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Notice } from '../core/notices'
import { showSnackBar } from '../ui/show-snack-bar'
import { checkVoucherSaving } from './check-voucher-saving'
import type { VoucherCampaignEntity, VoucherCampaignSection } from './voucher-campaign-section'

interface Saving {
  /** Seconds since the campaign was loaded. */
  elapsed: number
  onSaved: () => void
}

/** Saves a voucher for the buyer, or tells why that can't be done. */
export async function saveVoucher(
  section: VoucherCampaignSection,
  voucher: VoucherCampaignEntity,
  { elapsed, onSaved }: Saving,
): Promise<void> {
  const check = checkVoucherSaving(section, voucher, elapsed)
  if (!check.isAble) {
    const { title, message } = check.notice
    return title || message ? tell({ type: 'warning', title, message }) : undefined
  }
  // The buyer may have tapped twice while this file was on its way.
  if (rootNavigator.top?.name === 'ogVoucherSaving') return
  const saving = await openPage('ogVoucherSaving', { voucherInfo: voucher })
  if (!saving) return
  if (saving === 'voucher_saving_failed')
    return tell({ type: 'error', message: 'Đã có lỗi xảy ra vui lòng thử lại' })
  const { isSuccess, title, message } = saving
  if (isSuccess) onSaved()
  tell({ type: isSuccess ? 'success' : 'error', title, message })
}

/** Above the page's payment bar. */
const tell = (notice: Notice) => showSnackBar({ ...notice, bottomPadding: 58 })
