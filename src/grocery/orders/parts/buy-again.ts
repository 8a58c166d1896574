import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { Repurchase } from '@/grocery/base/orders/repurchase'
import { trackBuyAgainFail } from '@/grocery/base/tracking/profile-events'

interface BoughtAgain {
  orderNumber: string
  answer: Repurchase
  /** The page that the buyer comes from. */
  ref: string
}

/** Goes on to the checkout with the products of an order, or says why that isn't possible. */
export async function buyAgain({ orderNumber, answer, ref }: BoughtAgain): Promise<void> {
  if (!answer.isError) {
    void openPage('ogCheckout', { isRepurchase: true, orderNumber, ref })
    return
  }
  const { errorMessageTitle: title, errorMessageContent: message } = answer
  const choice = await showActionDialog({
    title,
    message,
    labelPositive: 'Khám phá',
    labelNegative: 'Bỏ qua',
  })
  if (!choice) return
  trackBuyAgainFail({ keyword: message, action: choice === 'positive' ? 'explore' : 'dismiss' })
  if (choice === 'positive') void goToUrl(groceryAddresses.WEB_HOME_URL())
}
