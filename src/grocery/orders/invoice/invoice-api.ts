import { groceryClient } from '@/grocery/base/core/grocery-client'
import { MessageEntity } from '@/grocery/base/core/message-entity'
import { segment } from '@/platform/http/address'
import { bool, list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Something that the invoice needs to know. */
export const InvoiceFieldEntity = record({
  /** Its name in the request. */
  key: text('name'),
  /** "number", "email" or "text_area"; a line of text else. */
  inputType: text('type'),
  title: text('label'),
  hint: text('placeholder'),
  errorText: text('error'),
  /** Is found in every good value. */
  regex: text(),
  value: text(),
})
export type InvoiceFieldEntity = Of<typeof InvoiceFieldEntity>

export const Invoice = record({
  message: one(MessageEntity),
  /** HTML. */
  note: text(),
  fields: list(InvoiceFieldEntity),
  /** The invoice can still be asked for. */
  editable: bool(),
})
export type Invoice = Of<typeof Invoice>

/** What to tell the buyer who has asked for an invoice. */
const InvoicePopup = record({
  image: text(),
  title: text(),
  description: text(),
  button: one(record({ text: text(), type: text() })),
})

const pathOf = (orderNumber: string) => `/order/${segment(orderNumber)}/invoice`

export const fetchInvoice = (orderNumber: string) => groceryClient.get(pathOf(orderNumber), { as: Invoice })

export const issueInvoice = (orderNumber: string, values: Readonly<Record<string, string>>) =>
  groceryClient.put(pathOf(orderNumber), values, { as: record({ popup: one(InvoicePopup) }) })
