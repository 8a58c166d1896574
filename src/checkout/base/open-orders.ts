import { underWay } from '@/common/payment/under-way'
import { CheckoutInfo } from '@/common/session/host-records'
import { session } from '@/common/session/session'
import { oneOf, text } from '@/platform/json/fields'
import { writeJson } from '@/platform/json/json'
import { type Of, record } from '@/platform/json/record'

const OpenOrder = record({
  /** What the app had opened the checkout with. */
  goods: text(),
  /** Empty as long as nobody knows whether there is an order. */
  orderNumber: text('order_number'),
  /** Whether the buyer knows it: `shown` as long as it may be on the screen, `left` once they have gone on from it. */
  result: oneOf(['unseen', 'shown', 'left'], undefined, 'unseen'),
})

/**
 * Orders whose end the buyer may not know. The phone may end the module, and the app opens the next one with the same
 * goods: they aren't to be ordered twice.
 */
const orders = underWay('checkout/orders', OpenOrder)

/** Keeps in mind that there may be an order for the present goods. */
export const beginOrder = () => orders.begin({ goods: presentGoods(), orderNumber: '', result: 'unseen' })

/** What has been ordered with the present goods, the newest first. */
export const ordersOfGoods = () => orders.open(({ goods }) => goods === presentGoods())

/** An order by its number, however the app has opened the module. */
export const openOrder = (orderNumber: string) =>
  orders.open((order) => orderNumber !== '' && order.orderNumber === orderNumber)[0]

/** The order is to be paid now: it stays in mind for as long as an order that was just placed. */
export function renewOrder(orderNumber: string): void {
  const known = openOrder(orderNumber)
  known?.settle()
  orders.begin({ goods: known?.what.goods ?? presentGoods(), orderNumber, result: 'unseen' })
}

export const noteResult = (orderNumber: string, result: Of<typeof OpenOrder>['result']): void =>
  openOrder(orderNumber)?.add({ result })

/** Vouchers, and where the buyer comes from, may differ when the same goods are opened again. */
function presentGoods(): string {
  const { shopId, itemHash, groupBuyHash, incrementId, productHashes } =
    session.checkout.state ?? CheckoutInfo.make()
  return writeJson([shopId, itemHash, groupBuyHash, incrementId, ...[...productHashes].sort()])
}
