import { Domain } from '@/common/services/domain'
import { formFields } from '@/common/services/shell-client'
import type { JsonObject } from '@/platform/json/json-object'
import { textForm } from '@/platform/json/text-form'
import { parseAddress } from '@/platform/navigation/address'
import type { EventProduct } from '../../base/products/event-product'

/** The flash sale, with a product at its top. */
export const flashSaleLink = ({ id }: EventProduct, parameters: JsonObject): string =>
  `${Domain.WEB_URL()}flash-sale?${formFields({ fromitem: id, ...placeIn(parameters) })}`

/** The daily sale, with a product at its top. */
export const dailySaleLink = ({ id }: EventProduct, parameters: JsonObject): string =>
  `${Domain.WEB_URL()}su-kien/deal-soc-moi-ngay?${formFields({ fromItem: id, ...placeIn(parameters) })}`

/** The sale's page that a block names, with the block's products at its top. */
export function landingLink(url: string, products: readonly EventProduct[], parameters: JsonObject): string {
  const address = parseAddress(url)
  if (!address || url.trim() === '') return ''
  if (products.length > 0) address.searchParams.set('fromItem', products.map(({ id }) => id).join(','))
  if (Object.keys(parameters).length > 0)
    for (const [name, value] of Object.entries(placeIn(parameters)))
      address.searchParams.set(name, textForm(value))
  return address.href
}

/** The sales' pages read the text "null" as absent. */
const placeIn = ({ slotId = null, category_group_id = null }: JsonObject) => ({ slotId, category_group_id })
