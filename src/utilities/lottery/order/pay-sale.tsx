import { goodsFailureText } from '@/common/services/goods-client'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { loadCategories } from '../../base/catalogue/categories-api'
import type { Category } from '../../base/catalogue/category'
import { backTo } from '../../base/frame/back-to'
import { confirm } from '../../base/frame/checkout'
import { PageView } from '../../base/utility-pages'
import { lotteryCheckout } from './lottery-checkout'
import type { SaleOrder } from './sale-order'

interface Origin {
  /** Loaded when it is absent. */
  category?: Category | undefined
  codeProduct?: string | undefined
  /** Gives way to the order. Without it, or when the buyer has left it, the order is laid on what they see. */
  page?: Route
}

/** Lets the buyer pay for the tickets that the partner holds for them. */
export async function paySale(
  sale: SaleOrder | 'unreadable',
  { category: known, codeProduct, page }: Origin = {},
): Promise<void> {
  if (sale === 'unreadable') return tellUnreadable()
  const category = known ?? (await loadCategory())
  if (!category) return
  const checkout = lotteryCheckout(sale, category, codeProduct)
  if (page && rootNavigator.isOpen(page))
    await backTo('tien-ich', <PageView page="confirmPayment" args={{ checkout }} />)
  else await confirm(checkout)
}

async function tellUnreadable(): Promise<void> {
  await showBilvoDialog({
    title: cannotPay,
    content: 'Không đọc được đơn hàng từ trang bán vé. Bạn vui lòng thử lại.',
    singleButtonBuilder: { buttonText: 'Đồng ý' },
  })
}

/** The tickets aren't given up for a failed request. */
async function loadCategory(): Promise<Category | undefined> {
  const loaded = await withSpinner(loadCategories())
  const category = loaded.ok ? loaded.value.find(({ id }) => id === 'lottery') : undefined
  if (category) return category
  const answer = await showBilvoDialog({
    title: cannotPay,
    content: loaded.ok ? 'Đã có lỗi xảy ra. Bạn vui lòng thử lại!' : goodsFailureText(loaded.failure),
    leftButtonBuilder: { buttonText: 'Thử lại' },
    rightButtonBuilder: { buttonText: 'Đóng' },
  })
  return answer === 'left' ? loadCategory() : undefined
}

const cannotPay = 'Chưa thể thanh toán vé số'
