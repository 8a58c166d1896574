import type { ReactNode } from 'react'
import { initDeviceInfo } from '@/common/services/goods-headers'
import { deepLinkBloc, isQuickPaymentFromProfile } from '@/common/session/deep-link-bloc'
import { parseAddress } from '@/platform/navigation/address'
import type { PageRequest } from '@/platform/navigation/router'
import { featureStarter } from '@/platform/navigation/start-features'
import { after } from '@/platform/time/timer'
import { linkTo } from './base/frame/addresses'
import { OnHome } from './base/frame/on-home'
import { pageAt } from './base/frame/page-at'

void initDeviceInfo()

const startFeatures = featureStarter(
  import.meta.glob<() => void>('/src/utilities/**/start.ts', { import: 'default' }),
)

/** The page for an address by which the buyer comes; nothing for one that isn't the utilities' own. */
export function pageFor({ url }: PageRequest): ReactNode | undefined {
  const address = url?.trim() || linkTo('tien-ich/')
  const page = pageAt(address)
  if (!page) return undefined
  deepLinkBloc.init(address)
  // The first screen needs the phone for itself.
  after(1000, () => void startFeatures())
  return standsOnHome(address) ? <OnHome>{page}</OnHome> : page
}

/** Whether the buyer is to find the utilities' home behind the page, wherever they come from. */
function standsOnHome(address: string): boolean {
  const from = parseAddress(address)?.searchParams.get('ref') ?? ''
  return thankYouPages.includes(from) || isQuickPaymentFromProfile(address)
}

const thankYouPages = ['pbu-thankyou-uudaicuatoi', 'pbu-thankyou-goiychoban']
