import { readOnly } from '@/platform/json/field-kinds'
import { list, maybe, or, strict, text } from '@/platform/json/fields'
import { isJsonObject } from '@/platform/json/json-object'
import { type Field, type Of, type RecordOf, record } from '@/platform/json/record'
import { Background, type Metadata, readMetadata } from './order-metadata'

/** A step on the way from payment to delivery. */
export const OrderStep = record({ title: text(), color: text(), status: text() })
export type OrderStep = Of<typeof OrderStep>

const Button = record({ text: strict.text(), id: strict.text(), href: strict.text() })

/** A notice that the server shows with an order. */
export const InfoBottomSheet = record({
  image: strict.text(),
  title: strict.text(),
  content: strict.text(),
  buttons: or(strict.list(Button, 'buttonTxt'), []),
})
export type InfoBottomSheet = Of<typeof InfoBottomSheet>

const Members = record({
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
  background: strict.one(Background),
  totalAmount: maybe.real(),
  deeplinkOrderDetail: maybe.text(),
  phoneSupport: maybe.text(),
  steps: list(OrderStep, 'messages'),
  redirectLink: strict.text(),
  /** In seconds; the order is asked for again while `maxReloadCount` is above 0. */
  reloadInterval: strict.int(),
  maxReloadCount: strict.int(),
  messagePopup: strict.text('message_popup'),
  cashbackCode: maybe.text(),
  sodo1kShowCBPopup: strict.int(),
  showInviteBlock: or(strict.bool(), false),
  inviteId: strict.text(),
  inviteZendeskLink: strict.text(),
  invitedTicket: or(strict.int(), 0),
  infoBottomSheet: strict.one(InfoBottomSheet),
  showBottomSheet: or(strict.bool(), false),
})

/** What has become of an order after its payment. */
export type OrderDetail = Of<typeof Members> & { readonly metadata?: Metadata | undefined }

/** Reads the orders of one category, each of which tells its goods in its own way. */
export const orderDetailOf = (categoryId: string | undefined): RecordOf<OrderDetail> =>
  record({ ...Members.fields, metadata: metadataOf(categoryId) })

const metadataOf = (categoryId: string | undefined): Field<Metadata | undefined> =>
  readOnly({
    read: (value) => (isJsonObject(value) ? readMetadata(value, categoryId) : undefined),
    write: () => undefined,
  })
