import type { Service, TabProps } from '../base/frame/services'
import type { OrderDetail } from '../base/orders/order-detail'
import { trackGoodsPurchase } from '../base/paying/track-goods-purchase'
import { CardTab } from './cards/card-tab'
import { BoughtCodes } from './order/bought-codes'
import { quickOrder } from './order/quick-order'
import { isOfCards } from './order/telco-order'
import { PhoneTab } from './phone/phone-tab'

export default {
  Tab: (props: TabProps) => (isOfCards(props.category) ? <CardTab {...props} /> : <PhoneTab {...props} />),
  async open(link, category) {
    const checkout = category && (await quickOrder(link, category))
    return checkout && { checkout }
  },
  ResultInfo: BoughtCodes,
  onStatus(order) {
    if (order.status === 'success') trackGoodsPurchase(order)
  },
  buyAgain: placeToBuyAgain,
} satisfies Service

/** The same once more; a number that has got its credit isn't put in again. */
function placeToBuyAgain(order: OrderDetail): string {
  const { category, status, provider = '', pricePerItem, quantities, phoneNumber = '', product = '' } = order
  const gia = pricePerItem === undefined ? '' : String(Math.trunc(pricePerItem))
  const to = (path: string, query: Record<string, string>) => `tien-ich/${path}?${new URLSearchParams(query)}`
  if (category === 'data-card') return 'tien-ich/the-du-lieu'
  if (category === 'scratch-card') return to('the-cao', { ncc: provider, gia, sl: String(quantities ?? '') })
  const sdt = status === 'success' ? '' : phoneNumber
  return to(category === 'topup-data' ? 'nap-data' : 'nap-tien', { gia, sdt, ncc: provider, sp: product })
}
