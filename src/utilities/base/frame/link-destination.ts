/*
 * Turns an address into the page call that would show it, or undefined when nothing here matches.
 * The address is first made a whole URL, then tried in a fixed order: a service that claims the
 * link, the first word of its path, and last the help centre. Links to a service found by path go
 * through one more step, which rewrites old bill paths to the present one.
 */
import { isZenDeskUrl } from '@/common/help/read-article-id'
import { Domain } from '@/common/services/domain'
import { isValid } from '@/platform/format/text'
import { parseAddress } from '@/platform/navigation/address'
import type { PageCall } from '../utility-pages'
import { ownerOf } from './services'

/** The page that an address leads to, if the wing has it. Asking opens nothing. */
export function linkDestination(address: string): PageCall | undefined {
  const link = wholeLink(address)
  if (!link) return undefined
  const owner = ownerOf(link)
  if (owner) return { page: 'serviceHome', args: { path: owner.paths[0], link: link.href } }

  // Empty parts are dropped, so "/tien-ich//ve-xe/" gives "tien-ich" and "ve-xe".
  const [first, second] = link.pathname.split('/').filter(Boolean).map(decoded)
  if (first === 'tien-ich')
    return second && isValid(second) ? service(second, link) : { page: 'utilitiesHome', args: {} }
  if (first === 'don-hang-tien-ich') {
    if (second) return { page: 'orderDetail', args: { orderId: second } }
    const tab = link.searchParams.get('categoryId')
    return { page: 'orderHistory', args: tab ? { tab } : {} }
  }
  // Tested on the address as it came, not on the completed link.
  if (!isZenDeskUrl(address)) return undefined
  return link.searchParams.get('path') === 'goi-y-cho-ban'
    ? { page: 'promotionRules', args: { banner: bannerIn(link) } }
    : { page: 'helpArticle', args: { link: address } }
}

/**
 * "hoa-don-nuoc-hcm" starts with "hoa-don-nuoc", so it becomes /tien-ich/thanh-toan-hoa-don with
 * lhd=water-bill; a path that is no bill passes through unchanged.
 */
function service(path: string, link: URL): PageCall {
  const kind = oldBills.find(([start]) => path.startsWith(start))?.[1]
  if (kind === undefined && path !== bills) return { page: 'serviceHome', args: { path, link: link.href } }
  // A copy, so that the caller's link keeps its path and query.
  const current = new URL(link)
  current.pathname = `/tien-ich/${bills}`
  // A kind named by the old path replaces an lhd in the query; the present path gets electric-bill
  // only if it has none.
  if (kind || !link.searchParams.has('lhd')) current.searchParams.set('lhd', kind ?? 'electric-bill')
  return { page: 'serviceHome', args: { path: bills, link: current.href } }
}

const bills = 'thanh-toan-hoa-don'

/** Old links name the kind of a bill by their path, and others by nothing at all. */
const oldBills = [
  ['hoa-don-dien', 'electric-bill'],
  ['hoa-don-nuoc', 'water-bill'],
  ['hoa-don-internet', 'internet-bill'],
] as const

/** A promotion travels in the query of the article that holds its rules. */
function bannerIn({ searchParams }: URL) {
  const text = (name: string) => searchParams.get(name) ?? undefined
  return {
    appBanner: text('appBanner'),
    webBanner: text('webBanner'),
    link: text('deepLink'),
    deeplink: text('actionLink'),
    actionText: text('actionText'),
  }
}

function wholeLink(address: string): URL | undefined {
  const link = parseAddress(address)
  // An address without a host is put on the web domain, with the first character of its path cut
  // off before joining.
  return link?.host === '' ? parseAddress(`${Domain.WEB_URL()}${link.pathname.slice(1)}${link.search}`) : link
}

function decoded(part: string): string {
  try {
    // Throws on a broken escape such as "100%"; the part is then used undecoded.
    return decodeURIComponent(part)
  } catch {
    return part
  }
}
