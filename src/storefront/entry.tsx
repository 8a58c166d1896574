import { parseAddress } from '@/platform/navigation/address'
import { PageView } from './base/storefront-pages'

/** The shops near the buyer. The link may name the category that is shown first. */
export default function Storefront({ deepLink }: { deepLink: string }) {
  const category = parseAddress(deepLink)?.searchParams.get('nganh-hang') ?? ''
  return <PageView page="detectLocation" args={{ category }} />
}
