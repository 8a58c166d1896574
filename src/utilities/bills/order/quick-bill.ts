import { payingUser } from '@/common/session/goods-authorization'
import type { Category } from '../../base/catalogue/category'
import type { Checkout } from '../../base/frame/checkout'
import { canBePaid, findBills } from '../found-bills'
import { trackBillPage, trackCheck, trackOrder } from '../track-bills'
import { billCheckout } from './bill-checkout'

/** The bills of a link that pays at once, if there is something to pay. Otherwise the buyer finds the form. */
export async function quickBill(link: URL, category: Category): Promise<Checkout | undefined> {
  const text = (name: string) => link.searchParams.get(name) ?? ''
  const [kind, customerId, productId, providerId] = [
    category.id ?? '',
    text('mkh'),
    text('product'),
    text('ncc'),
  ]
  if (text('ttn') !== 'true' || !customerId) return undefined
  if ((await payingUser()).userStatus !== 'Linked') return undefined
  const answer = await findBills({ kind, customerId, productId, providerId })
  if (!answer.ok || !canBePaid(answer.value)) return undefined
  const found = answer.value
  // Of packages and parts the buyer has to choose first.
  if (found.isPrepaid) return undefined

  const order = {
    category: { ...category, checkoutVersion: category.checkoutVersion ?? 'v3' },
    provider: { providerId, productId, providerName: '' },
    customerId,
    found,
    isQuick: true,
  }
  trackBillPage(kind, link, true)
  trackCheck({ kind, customerId, found, isQuick: true })
  trackOrder(order)
  return billCheckout(order)
}
