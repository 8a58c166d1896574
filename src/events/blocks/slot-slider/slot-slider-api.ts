import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { createEventClient, dataWhen, servicePath } from '../../base/services/event-client'
import { keepAnswer } from '../../base/services/kept-answers'

/** A product with its prices as texts, without their "đ". */
export const SlotProduct = record({
  name: text(),
  image: text(),
  finalPrice: text('final_price'),
  price: text(),
  monthlyPrice: text('installment_price'),
  voucherText: text('voucher_text'),
  buttonText: text('button_text'),
  link: text('url_key'),
})
export type SlotProduct = Of<typeof SlotProduct>

/** Products that one voucher is for. */
export const SlotGroup = record({
  code: text(),
  /** How much it takes off. The card itself says "Giảm ngay". */
  discount: { ...text('text'), read: (value) => text().read(value).replaceAll('Giảm ngay', '') },
  /** When it can be had. */
  period: text(),
  link: text('url'),
  products: list(SlotProduct),
})
export type SlotGroup = Of<typeof SlotGroup>

/** The address's own parameters aren't sent. */
export function fetchSlotGroups(link: string) {
  const [path = ''] = servicePath(link).split('?')
  return keepAnswer([path], () => client.get(path, { as: list(SlotGroup) }))
}

const client = createEventClient({ open: dataWhen('status', 1) })
