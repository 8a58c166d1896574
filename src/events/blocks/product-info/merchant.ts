import { bool, int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { createEventClient, dataWhen, servicePath } from '../../base/services/event-client'

/** Who sells a product. */
export const Merchant = record({
  name: text(),
  logo: text('shop_logo'),
  warehouse: text('shop_warehouse'),
  url: text('shop_url'),
  /** Good shops have 3 and more. */
  level: int('shop_level'),
  onlineStatus: text('online_status'),
  isDevaRore: bool('is_deva_rore'),
})
export type Merchant = Of<typeof Merchant>

export const fetchMerchant = (url: string) => client.get(servicePath(url), { as: Merchant })

const client = createEventClient({ open: dataWhen('status', 1) })
