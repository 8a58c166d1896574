import { parseWhole } from '@/platform/json/readers'
import { isOwnHost, parseAddress } from '@/platform/navigation/address'
import { careApp } from '../base/care-app'

/** Where a link leads: to the feedback form, a page of the help centre, a chat, or nowhere in this wing. */
export type HelpLink =
  | { kind: 'feedback' | 'page' | 'none' }
  /** Without a shop there is nobody to write to. */
  | { kind: 'chat'; shopId: number | undefined }

export function readHelpLink(link: string): HelpLink {
  const address = parseAddress(link)
  if (!address?.host) return { kind: 'none' }
  // The stations' app has no other way to show a page.
  if (!address.host.startsWith('help')) return { kind: careApp === 'station' ? 'page' : 'none' }
  const { pathname } = address
  if (pathname.includes('requests/new')) return { kind: 'feedback' }
  if (!pathname.includes('chat')) return { kind: 'page' }
  return { kind: 'chat', shopId: parseWhole(pathname.split('/').findLast((part) => part !== '') ?? '') }
}

/** The address as the help centre wants it from the module; nothing for a site that isn't the firm's. */
export function helpAddress(link: string): string | undefined {
  const address = parseAddress(link.replace(/\/$/, ''))
  if (!address || !/^https?:$/.test(address.protocol) || !isOwnHost(address.hostname)) return undefined
  for (const mark of ['is_app', 'is_chat']) address.searchParams.set(mark, '1')
  return address.href
}

/** Whether the phone itself follows a link: a call, a mail, a message. */
export const isForPhone = (link: string): boolean => /^(tel|mailto|sms):/i.test(link.trim())
