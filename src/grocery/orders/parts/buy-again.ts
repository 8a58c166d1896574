import type { RepurchaseEntity } from '@/grocery/checkout/data/repurchase'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { OGConfig } from '@/grocery/core/og-config'
import { goToPage } from '@/grocery/core/og-router'
import { trackBuyAgainFail } from '@/grocery/core/tracking/profile-events'
import { showActionDialog } from '@/grocery/shared/dialogs/show-action-dialog'

interface BoughtAgain {
  orderNumber: string
  answer: RepurchaseEntity
  /** The page that the buyer comes from. */
  ref: string
}

/** Goes on to the checkout with the products of an order, or says why that isn't possible. */
export async function buyAgain({ orderNumber, answer, ref }: BoughtAgain): Promise<void> {
  if (!answer.isError) {
    void goToPage('ogCheckout', { isRepurchase: true, orderNumber, ref })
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
  if (choice === 'positive') void goToUrl(OGConfig.WEB_HOME_URL())
}
