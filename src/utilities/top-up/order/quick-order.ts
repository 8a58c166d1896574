/*
 * Turns a link into a finished checkout without the buyer choosing anything. The link's own flags
 * and number are checked first, then the user, then the price list, and the first check that fails
 * gives undefined. Tracking starts only once the offer is found, so a refused link reports nothing
 * from here.
 */
import { payingUser } from '@/common/session/goods-authorization'
import type { Category } from '../../base/catalogue/category'
import type { Checkout } from '../../base/frame/checkout'
import { providerNamed } from '../../base/price-list/price-list'
import { fetchPriceList } from '../../base/price-list/price-list-api'
import { wishesIn } from '../link-wishes'
import { isOldNumber, isWhole } from '../phone/phone-numbers'
import { trackChoice, trackOrder, trackPage } from '../track-telco'
import { telcoCheckout } from './telco-checkout'
import type { TelcoOrder } from './telco-order'

/**
 * The order of a link that pays at once, as long as the price list still has it at the price that the link tells.
 * Otherwise the buyer chooses for themselves.
 */
export async function quickOrder(link: URL, category: Category): Promise<Checkout | undefined> {
  const query = link.searchParams
  if (query.get('ttn') !== 'true' || query.get('hh') === 'true') return undefined
  const { phone, provider: name, wish } = wishesIn(link, category)
  const isForPhone = category.id === 'topup'
  // Credit needs a whole number of today's kind: 01231234567 has its full eleven digits but is
  // old, so it is refused. Of the other categories only scratch-card passes.
  if (isForPhone ? !phone || isOldNumber(phone) || !isWhole(phone) : category.id !== 'scratch-card')
    return undefined
  const { userStatus, wallet } = await payingUser()
  if (userStatus !== 'Linked') return undefined

  const answer = await fetchPriceList(category.id ?? '')
  const provider = answer.ok ? providerNamed(answer.value.providers, name) : undefined
  // Product and price must both match, so a price that has changed since the link was made finds
  // no offer.
  const offer = provider?.products.find(
    (one) => one.productId === query.get('product') && one.price === wish?.price && !one.isSoldOut,
  )
  if (!provider || !offer) return undefined
  const { phoneNumber = '', displayName = '' } = wallet?.profile ?? {}
  const order: TelcoOrder = {
    category,
    provider,
    offer,
    isQuick: true,
    ...(isForPhone
      ? { phone: phone ?? '', receiverName: 'Số ngoài danh bạ' }
      : { phone: phoneNumber, receiverName: displayName, quantity: 1 }),
  }
  trackPage(category, link, order)
  trackChoice(order)
  trackOrder(order)
  return telcoCheckout(order)
}
