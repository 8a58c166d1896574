import { parseAddress } from '@/platform/navigation/address'

/** What the buyer shares of a page: its address as the site writes it, with their pickup station. */
export function shareAddress(url: string, stationCode = ''): string {
  const address = parseAddress(url.toLowerCase())
  if (!address) return url
  if (stationCode) address.searchParams.set('station', stationCode)
  address.protocol = 'http:'
  address.hash = ''
  return address.href
}
