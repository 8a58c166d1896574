/*
 * Plugs gas and water deliveries into the shared utility frame. The functions pass an order, or
 * the delivery read out of it, on to a view, to purchase tracking or to a link for ordering again.
 */
import type { Service } from '../base/frame/services'
import { trackGoodsPurchase, wholeText } from '../base/paying/track-goods-purchase'
import { wishQuery } from './home/delivery-wish'
import { HomeTab } from './home/home-tab'
import { BoughtDelivery, DeliverySupport, deliveryIn } from './order/delivery-facts'
import { DeliveryTicket } from './order/delivery-ticket'
import { sortOf } from './sort'

export default {
  Tab: HomeTab,
  ResultInfo: BoughtDelivery,
  SupportInfo: ({ order }) => <DeliverySupport delivery={deliveryIn(order)} />,
  onStatus(order) {
    const [product] = deliveryIn(order).products
    const prqt = wholeText(order.quantities ?? 1)
    trackGoodsPurchase(order, { item_name: product?.name, prid: product?.sku, prqt })
  },
  placeAgain(order) {
    const { hasQuantity, path } = sortOf(order.category)
    // A sort without quantities gets no link, so undefined tells the caller there is no address to
    // go to.
    return hasQuantity ? `tien-ich/${path}?${wishQuery(deliveryIn(order))}` : undefined
  },
  ticketOf: (order) => <DeliveryTicket order={order} />,
} satisfies Service
