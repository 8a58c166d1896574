import { Domain } from '@/common/services/domain'
import { baseAddress } from '@/platform/settings/environment'

/** The grocery's addresses in the present environment. */
export const groceryAddresses = {
  /** The site alone: servers tell some paths from here. */
  OG_SITE_URL: Domain.OG_SITE_URL,
  OG_URL: () => `${Domain.OG_SITE_URL()}/api/v1`,
  OG_URL_V2: () => `${Domain.OG_SITE_URL()}/api/v2`,
  /** The marketplace's own services. */
  OG_BAPI_URL: baseAddress('addresses.groceryMarketplace', 'https://{env}zorvo.example/bapi', {
    pilot: 'production',
  }),
  /** Where the grocery lives on the web; relative links start from here. */
  WEB_HOME_URL: () => `${Domain.WEB_URL().replace(/\/+$/, '')}/grelby`,
}
