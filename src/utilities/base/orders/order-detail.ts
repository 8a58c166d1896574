/*
 * Describes the JSON of an order after payment, with its delivery steps, its notice and its
 * decoration. Reading goes from the outer record into the nested ones, and the types are derived
 * from those records. Some fields have a fallback, such as 0 for `invitedTicket`, so pages needn't
 * handle their absence. The metadata has a reader of its own, since its content depends on what
 * was sold.
 */
import { readOnly } from '@/platform/json/field-kinds'
import { list, maybe, or, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { Background, type Metadata, readMetadata } from './order-metadata'

/** A step on the way from payment to delivery. */
export const OrderStep = record({ title: text(), color: text(), status: text() })
export type OrderStep = Of<typeof OrderStep>

const Button = record({ text: maybe.text(), id: maybe.text(), href: maybe.text() })

/** A notice that the server shows with an order. */
export const InfoBottomSheet = record({
  image: maybe.text(),
  title: maybe.text(),
  content: maybe.text(),
  buttons: list(Button, 'buttonTxt'),
})
export type InfoBottomSheet = Of<typeof InfoBottomSheet>

/** What has become of an order after its payment. */
export const OrderDetail = record({
  id: maybe.text('_id'),
  category: maybe.text(),
  categoryName: maybe.text(),
  providerName: maybe.text(),
  status: maybe.text(),
  provider: maybe.text(),
  product: maybe.text(),
  phoneNumber: maybe.text(),
  quantities: maybe.int(),
  pricePerItem: maybe.real(),
  priceAfterPromo: maybe.real(),
  promoRate: maybe.real(),
  createdAt: maybe.text(),
  paymentId: maybe.text(),
  serviceId: maybe.text(),
  orderStatus: maybe.text(),
  paymentStatus: maybe.text(),
  paymentType: maybe.text(),
  bankId: maybe.int(),
  title: maybe.text(),
  message: maybe.text(),
  oneClickId: maybe.text(),
  background: maybe.one(Background),
  totalAmount: maybe.real(),
  deeplinkOrderDetail: maybe.text(),
  phoneSupport: maybe.text(),
  steps: list(OrderStep, 'messages'),
  redirectLink: maybe.text(),
  /** In seconds; the order is asked for again while `maxReloadCount` is above 0. */
  reloadInterval: maybe.int(),
  maxReloadCount: maybe.int(),
  messagePopup: maybe.text('message_popup'),
  cashbackCode: maybe.text(),
  sodo1kShowCBPopup: maybe.int(),
  showInviteBlock: or(maybe.bool(), false),
  inviteId: maybe.text(),
  inviteZendeskLink: maybe.text(),
  invitedTicket: or(maybe.int(), 0),
  infoBottomSheet: maybe.one(InfoBottomSheet),
  showBottomSheet: or(maybe.bool(), false),
  metadata: readOnly({
    // Metadata that is a list, a text or null gives undefined, and the rest of the order is still
    // read. An object goes through `readMetadata`, which also keeps it whole under `details`.
    read: (value): Metadata | undefined => (isJsonObject(value) ? readMetadata(value) : undefined),
    // Nothing of the metadata is written back, whatever was read.
    write: () => undefined,
  }),
})
export type OrderDetail = Of<typeof OrderDetail>
