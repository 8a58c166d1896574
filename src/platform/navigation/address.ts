import { setting } from '../settings/setting'

/** The address, if the text is one. */
export function parseAddress(text: string): URL | undefined {
  try {
    return new URL(text.trim(), 'relative:/')
  } catch {
    return undefined
  }
}

/** Whether a host is one of the firm's own: equal to a configured domain or below it. */
export function isOwnHost(host: string): boolean {
  return ownDomains.some((domain) => host === domain || host.endsWith(`.${domain}`))
}

/** Whether a page may know who the buyer is: only the firm's own, over a connection that nobody can change. */
export const isOwnPage = ({ protocol, hostname, port }: URL): boolean =>
  protocol === 'https:' && port === '' && isOwnHost(hostname)

/**
 * Whether a link may be opened, or handed to the app, which opens it in our name. Other applications have schemes of
 * their own, so only those are refused that carry script or a page, read the phone's files, or start any part of any
 * application. What readers of addresses understand differently is refused as well.
 */
export function mayOpen(link: string): boolean {
  const address = parseAddress(link)
  if (!address || refusedSchemes.includes(address.protocol) || ambiguous.test(link.trim())) return false
  // "//host" takes the scheme of whoever opens it.
  if (address.protocol === 'relative:') return address.host === ''
  // A name before the host passes one site off as another.
  return !/^https?:$/.test(address.protocol) || address.username + address.password === ''
}

const refusedSchemes = [
  ...['javascript:', 'vbscript:', 'data:', 'blob:', 'about:', 'view-source:'],
  ...['file:', 'filesystem:', 'content:', 'intent:', 'android-app:'],
]

// Browsers drop line breaks and take "\\" for "/"; others don't.
const ambiguous = /[\\\p{Cc}]/u

const ownDomains = setting('ownDomains', ['zorvo.example', 'tirsel.example'])

/** The first path segment of an address; nothing when there is none. */
export function getFirstPath(address: string): string | undefined {
  return segmentsOf(address)[0]
}

/** The path segment that follows the given one. */
export function obtainPathAfterTarget(address: string, target: string): string | undefined {
  const segments = segmentsOf(address)
  const index = segments.indexOf(target)
  return index < 0 ? undefined : segments[index + 1]
}

/** The address without its path. */
export function getHost(address: string): string {
  const url = parseAddress(address)
  return url ? `${url.protocol}//${url.host}${url.search}${url.hash}` : ''
}

function segmentsOf(address: string): string[] {
  if (address.trim() === '') return []
  const path = parseAddress(address)?.pathname ?? ''
  return path
    .split('/')
    .filter((part) => part !== '')
    .map((part) => {
      try {
        return decodeURIComponent(part)
      } catch {
        return part
      }
    })
}
