import { tryParseJson } from '@/platform/json/json'
import { isJsonObject } from '@/platform/json/json-object'
import { setting } from '@/platform/settings/setting'
import { addressOf, decode, queryOf } from './grocery-link'

/** Links that come through Facebook or Messenger carry ours inside. */
export function unwrapLink(text: string): string {
  const link = addressOf(text)
  const { target_url, al_applink_data } = link ? queryOf(link) : {}
  if (target_url !== undefined) return isContainShortLink(target_url) ? text : target_url
  if (al_applink_data === undefined) return text
  const data = decodeAlApplinkDataUrl(al_applink_data)
  const target = isContainShortLink(data) ? undefined : tryParseJson(data)
  if (!isJsonObject(target)) return text
  const { target_url: inner = '' } = target
  return typeof inner === 'string' ? inner : text
}

/** Short links lead through a page that knows the way: they can't be opened here. */
const isContainShortLink = (link: string) => shortLinkDomains.some((domain) => link.includes(domain))

/** Some senders escape the JSON twice; inside it, only its own marks are given back. */
const decodeAlApplinkDataUrl = (text: string) =>
  text.replace(/%(7B|22|3A|5C|2F|2C|7D)/g, (mark) => (mark === '%5C' ? '' : decode(mark)))

const shortLinkDomains = setting('grocery.shortLinkDomains', ['page.link.example', 'link.grelby.example'])
