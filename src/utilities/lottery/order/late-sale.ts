import { goodsFailureText } from '@/common/services/goods-client'
import { showToast } from '@/common/ui/toast/show-toast'
import { loadCategories } from '../../base/catalogue/categories-api'
import { confirm } from '../../base/frame/checkout'
import { firstPage } from '../../base/paying/late-payment'
import { lotteryCheckout } from './lottery-checkout'
import type { SaleOrder } from './sale-order'

/** Lets the buyer pay for tickets that they chose before the module was loaded anew. */
export async function confirmLateSale(sale: SaleOrder): Promise<void> {
  await firstPage()
  const answer = await loadCategories()
  if (!answer.ok) return showToast(goodsFailureText(answer.failure), { status: 'error' })
  const category = answer.value.find(({ id }) => id === 'lottery')
  if (category) await confirm(lotteryCheckout(sale, category))
}
