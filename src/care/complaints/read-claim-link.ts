import { parseWhole } from '@/platform/json/readers'
import { parseAddress } from '@/platform/navigation/address'
import type { PageCall } from '../base/care-pages'

/** The page that a link of the returns site leads to, wherever the site has it. Without a link that is the list. */
export function readClaimLink(link: string): PageCall | undefined {
  if (link.trim() === '') return { page: 'claims', args: {} }
  const address = parseAddress(link)
  const segments = address?.pathname.split('/').map(decodeSegment) ?? []
  const place = segments.indexOf('tra-hang-hoan-tien')
  if (!address || place < 0) return undefined
  const [kind, target = ''] = segments.slice(place + 1)
  const parameter = (name: string) => address.searchParams.get(name) ?? ''
  switch (kind) {
    case 'danh-sach':
      return { page: 'claims', args: {} }
    case 'dang-xu-ly': {
      const id = parseWhole(target)
      return id === undefined
        ? undefined
        : { page: 'claimDetail', args: { id, orderNumber: parameter('order_number') } }
    }
    case 'gui-yeu-cau':
      return target === '' ? undefined : claimForm(target, parameter('order_type'))
    default:
      return undefined
  }
}

/** Grocery claims have a form of their own. */
function claimForm(orderNumber: string, orderType: string): PageCall {
  return orderType.includes('og')
    ? { page: 'groceryClaimForm', args: { purpose: 'create', orderNumber, orderType } }
    : { page: 'claimForm', args: { orderNumber, orderType } }
}

function decodeSegment(segment: string): string {
  try {
    return decodeURIComponent(segment)
  } catch {
    return segment
  }
}
