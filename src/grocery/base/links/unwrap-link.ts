import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { isOwnHost } from '@/platform/navigation/address'
import { setting } from '@/platform/settings/setting'
import { addressOf, decode, isReferralLink, queryOf } from './grocery-link'

/** Links that come through Facebook or Messenger carry ours inside. What leads elsewhere stays wrapped. */
export function unwrapLink(text: string): string {
  const inner = innerLink(text)
  const target = inner === undefined ? undefined : addressOf(inner)
  return inner && target && (isOwnHost(target.hostname) || isReferralLink(target.hostname)) ? inner : text
}

function innerLink(text: string): string | undefined {
  const link = addressOf(text)
  const { target_url, al_applink_data } = link ? queryOf(link) : {}
  if (target_url !== undefined) return isContainShortLink(target_url) ? undefined : target_url
  if (al_applink_data === undefined) return undefined
  const data = decodeAlApplinkDataUrl(al_applink_data)
  const target = isContainShortLink(data) ? undefined : tryParseJson(data)
  return isJsonObject(target) && typeof target.target_url === 'string' ? target.target_url : undefined
}

/** Short links lead through a page that knows the way: they can't be opened here. */
const isContainShortLink = (link: string) => shortLinkDomains.some((domain) => link.includes(domain))

/** Some senders escape the JSON twice; inside it, only its own marks are given back. */
const decodeAlApplinkDataUrl = (text: string) =>
  text.replace(/%(7B|22|3A|5C|2F|2C|7D)/g, (mark) => (mark === '%5C' ? '' : decode(mark)))

const shortLinkDomains = setting('grocery.shortLinkDomains', ['page.link.example', 'link.grelby.example'])
