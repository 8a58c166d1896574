import { Domain } from '@/common/services/domain'
import { getLatitude, getLongitude } from '@/common/session/local-location-manager'
import { createClient } from '@/platform/http/client'
import { decimalText } from '@/platform/json/text-form'

/** The client of the storefront's services. They know the buyer by nothing but the place. */
export const storefrontClient = createClient({
  base: Domain.SHOP_HOME_URL,
  headers: () => ({ 'Content-Type': 'application/json', Accept: 'application/json' }),
  timeout: 10_000,
})

/** Where the buyer wants the goods, as a query tells it: "0.0" when nobody knows. Asked for anew for each request. */
export const placeQuery = () => ({
  buyer_long: decimalText(getLongitude()),
  buyer_lat: decimalText(getLatitude()),
})
