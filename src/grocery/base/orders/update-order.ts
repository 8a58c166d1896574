import { round } from '@/platform/format/number'
import { segment } from '@/platform/http/address'
import { bool, list, text } from '@/platform/json/fields'
import { parseReal } from '@/platform/json/readers'
import { type Codec, type Of, record } from '@/platform/json/record'
import { GroceryEnvelope, wholeGroceryClient } from '../core/grocery-client'
import { ErrorEntity } from '../dialogs/error-entity'
import { nested } from '../goods/product-fields'
import { CustomerNote } from '../receiver/customer-note'
import { OrderStation } from './order-station'

/** What is to change in an order that exists; what is left out or empty stays. */
export interface UpdateOrderParams {
  orderNumber: string
  receiveName?: string
  receivePhone?: string
  stationCode?: string
  deliveryTimestamp?: string
  /** For a saving package, which comes in parts. */
  deliveryTimestampList?: readonly number[]
  /** The buyer agrees to what the server has asked. */
  confirmUpdate?: boolean
  customerNote?: CustomerNote | undefined
}

const UpdatedOrder = record({
  customerInfo: nested(
    record({
      fullName: text('full_name'),
      phone: text(),
      updatable: bool(),
      updatableMessage: text('updatable_message'),
    }),
    'customer_info',
  ),
  stationInfo: nested(OrderStation, 'station_info'),
  customerNote: nested(CustomerNote, 'customer_note'),
  subTitleOrderStatus: text('sub_title_order_status'),
  /** The server refuses the change, or wants it confirmed. */
  isError: bool('is_error'),
  errorMessageTitle: text('error_message_title'),
  errorMessageContent: text('error_message_content'),
  errors: list(nested(ErrorEntity)),
})
export type UpdateOrderEntity = Of<typeof UpdatedOrder>

/** Changes an order's receiver, station, days or note. A refusal is an answer, too: it tells why. */
export const updateOrder = (params: UpdateOrderParams) =>
  wholeGroceryClient.post(`/order/update/${segment(params.orderNumber)}`, updateOrderBody(params), {
    as: UpdateOrderEntity,
  })

const UpdateOrderEntity: Codec<UpdateOrderEntity> = {
  read(answer) {
    const { code, message, data } = GroceryEnvelope.read(answer)
    const order = UpdatedOrder.read(data)
    if (code === 1) return order
    return { ...order, isError: true, errorMessageContent: order.errorMessageContent || message }
  },
  write: () => undefined,
}

const updateOrderBody = ({
  deliveryTimestamp,
  deliveryTimestampList,
  customerNote,
  ...order
}: UpdateOrderParams) => ({
  order_number: order.orderNumber,
  ...(order.receiveName && { receive_name: order.receiveName }),
  ...(order.receivePhone && { receive_phone: order.receivePhone }),
  ...(order.stationCode && { station_code: order.stationCode }),
  ...(deliveryTimestamp && { delivery_timestamp: round(parseReal(deliveryTimestamp) ?? 0) }),
  ...(deliveryTimestampList?.length && { delivery_timestamp_list: deliveryTimestampList }),
  confirm_update: order.confirmUpdate ?? false,
  ...(customerNote && { customer_note: CustomerNote.write(customerNote) }),
})
