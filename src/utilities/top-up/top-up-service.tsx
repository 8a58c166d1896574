import type { Service, TabProps } from '../base/frame/services'
import { trackGoodsPurchase } from '../base/paying/track-goods-purchase'
import { CardTab } from './cards/card-tab'
import { BoughtCodes } from './order/bought-codes'
import { quickOrder } from './order/quick-order'
import { credited, homeWith, isOfCards } from './order/telco-order'
import { PhoneTab } from './phone/phone-tab'

export default {
  Tab: (props: TabProps) => (isOfCards(props.category) ? <CardTab {...props} /> : <PhoneTab {...props} />),
  async open(link, category) {
    const checkout = category && (await quickOrder(link, category))
    return checkout && { checkout }
  },
  ResultInfo: BoughtCodes,
  onStatus(order) {
    trackGoodsPurchase(order)
    if (order.status === 'success' && order.category === 'topup') credited.send(order.phoneNumber ?? '')
  },
  placeAgain: ({ category: id, status, provider, product, pricePerItem, quantities, phoneNumber }) =>
    homeWith({
      category: { id },
      provider,
      product,
      price: pricePerItem,
      quantity: quantities,
      phone: status === 'success' ? undefined : phoneNumber,
    }),
} satisfies Service
