import { obtainPathAfterTarget, parseAddress } from '@/platform/navigation/address'
import { setting } from '@/platform/settings/setting'

/**
 * The help-centre article that a link leads to; a text that is no link is an id itself. Nothing for other links, such
 * as those to a phone number.
 */
export function readArticleId(value: string): string | undefined {
  if (value.trim() === '') return undefined
  const link = parseAddress(value)
  if (!link || (link.protocol === relative && link.host === '')) return value
  if (!isHostOf(link, zorvoHelpHost) && !isHostOf(link, tirselHelpHost)) return undefined
  return obtainPathAfterTarget(value, 'articles')?.split('-')[0]
}

/** Whether a link leads to a help-centre article. */
export const isZenDeskUrl = (link: string) => !!parseAddress(link)?.host && readArticleId(link) !== undefined

/** Whether an article belongs to the marketplace's help centre, not to the wallet's. */
export function isZorvoZendesk(value: string): boolean {
  const link = parseAddress(value)
  return link !== undefined && isHostOf(link, zorvoHelpHost)
}

const zorvoHelpHost = setting('helpHosts.marketplace', 'help.zorvo.example')
const tirselHelpHost = setting('helpHosts.wallet', 'help.tirsel.example')

const isHostOf = ({ hostname }: URL, host: string) => hostname === host || hostname.endsWith(`.${host}`)

// What addresses without a scheme are read with.
const relative = 'relative:'
