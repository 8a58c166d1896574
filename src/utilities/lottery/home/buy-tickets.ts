/*
 * Takes a buyer from the tap on the buy button to the sale of tickets, stopping at the first step
 * that fails. The user's status comes first, then the sale's configuration, the rules and finally
 * `sellTickets`. The result doesn't tell whether tickets were bought: false asks the caller for
 * the sign-in prompt, and true means that there is nothing to prompt for, even after an error or a
 * refusal.
 */
import { goodsFailureText } from '@/common/services/goods-client'
import { userFailureText } from '@/common/session/check-and-do'
import { payingUser } from '@/common/session/goods-authorization'
import { trackingCategoryView } from '@/common/tracking/digital-goods/net-core-tracking'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { showBilvoDialogTitleContent } from '@/common/ui/dialog/show-bilvo-dialog-title-content'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { showToast } from '@/common/ui/toast/show-toast'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { router } from '@/platform/navigation/router'
import { preferences } from '@/platform/storage/preferences'
import type { Category } from '../../base/catalogue/category'
import { getBuyerConfig, type SaleConfig } from '../lottery-api'
import { sellTickets } from '../order/sell-tickets'

interface Visit {
  category: Category
  link: URL
  /** The page that gives way to the order. */
  route: Route
}

/** Leads the buyer by the rules and the partner's page to the payment; false when they have to sign in or link first. */
export async function buyTickets({ category, link, route }: Visit): Promise<boolean> {
  const { userStatus } = await withSpinner(payingUser())
  if (userStatus === 'NotLoggedIn' || userStatus === 'NotLinked') return false
  // Any status left over here is a failure to learn who the user is. Signing in wouldn't help, so
  // it gets a toast and true.
  if (userStatus !== 'Linked') {
    showToast(userFailureText, { status: 'error' })
    return true
  }
  const answer = await withSpinner(getBuyerConfig())
  if (!answer.ok) {
    showToast(goodsFailureText(answer.failure), { status: 'error' })
    return true
  }
  trackVisit(category, link)
  // The page may have been left while the requests ran. Testing that first keeps the rules from
  // popping up over another page.
  if (!rootNavigator.isOpen(route) || !(await acceptsRules(answer.value))) return true
  const { saleLink, codeProduct } = answer.value
  await sellTickets(saleLink, { category, codeProduct, page: route })
  return true
}

async function acceptsRules({ rules }: SaleConfig): Promise<boolean> {
  if (preferences.flag(knowsRules)) return true
  // Both are set by the dialog's callbacks and read after it has closed. A dialog closed by other
  // means than the primary button leaves `isAccepted` false.
  let isAccepted = false
  let isLastTime = false
  await showBilvoDialogTitleContent({
    title: rules?.title ?? 'Thông báo',
    content: rules?.content,
    isHtml: true,
    highlightClassName: 'text-info',
    onLinkTap: (address) => void router.show(address),
    onAskAgainChanged: (isChecked) => {
      isLastTime = isChecked
    },
    secondaryButtonText: 'Đóng',
    primaryButtonText: 'Tiếp tục',
    onPrimaryButton: (close) => {
      isAccepted = true
      close()
    },
  })
  // The tick counts only together with acceptance: a buyer who ticks the box but closes the dialog
  // is asked again next time.
  if (isAccepted && isLastTime) preferences.set(knowsRules, true)
  return isAccepted
}

/**
 * The key under which the choice is stored on the device; with another key, buyers who had opted
 * out would see the rules again.
 */
const knowsRules = 'EL_LOTTE_DONT_ASK_AGAIN'

/**
 * The source is the `ref` parameter of the link: `?ref=home` gives 'home', and a link without it
 * gives an empty string.
 */
function trackVisit({ id = 'lottery', link }: Category, { href, searchParams }: URL): void {
  const source = searchParams.get('ref') ?? ''
  logEvent('digital_category_screen', { action: 'load', source, category: id, url: href })
  trackingCategoryView({ id, ...(link && { link }) }, source)
}
