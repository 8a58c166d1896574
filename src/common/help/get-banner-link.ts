import { parseAddress } from '@/platform/navigation/address'
import type { SuggestBannerModel } from './suggest-banner-model'

/** The address that opens a banner's rules: their article, which carries the banner in its query. */
export function getBannerLink({ link = '', deeplink, ...banner }: SuggestBannerModel): string | undefined {
  const address = parseAddress(link)
  if (!address?.host) return undefined
  const carried = {
    appBanner: banner.appBanner,
    webBanner: banner.webBanner,
    deepLink: link,
    actionLink: deeplink,
    actionText: banner.actionText,
    path: 'goi-y-cho-ban',
  }
  for (const [name, value] of Object.entries(carried)) {
    if (value !== undefined) address.searchParams.set(name, value)
  }
  return address.href
}
