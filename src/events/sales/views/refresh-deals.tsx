import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { showToast } from '@/common/ui/toast/show-toast'
import type { SaleLanding } from '../sale-landing'

/** Lets the buyer pull a list of deals down, to load it and the sale's slots anew. */
export function RefreshDeals({ landing }: { landing: SaleLanding }) {
  const refresh = async () => {
    if (!(await landing.refresh()))
      showToast('Không tải được dữ liệu. Bạn vui lòng thử lại', { status: 'warning' })
  }
  return <RefreshIndicator onRefresh={refresh} />
}
