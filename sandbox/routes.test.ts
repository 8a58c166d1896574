/*
 * Checks the texts that the sandbox sends to open the module. Payloads are made by `payloadOf` for
 * a signed-in buyer, or written by hand, then go through `routeText` or `withLink`, and the
 * results are compared as plain text or parsed again.
 */
import { expect, test } from 'vitest'
import { parseJson } from '@/platform/json/json'
import { buyer, hostState } from './host-state'
import { brokenRoutes, hostRoutes, payloadOf, routeText, withLink } from './routes'

const signedIn = { ...hostState.state, user: buyer, environment: 'staging' as const }
/**
 * Looks through both lists and fails with the missing name, so a renamed route is easy to spot.
 */
const routeNamed = (name: string) => {
  const route = [...hostRoutes, ...brokenRoutes].find((other) => other.name === name)
  if (!route) throw new Error(name)
  return route
}

test('the user is an object in the checkout, and JSON inside a text everywhere else', () => {
  const members = hostRoutes.map((route) => {
    const text = routeText(route, payloadOf(route, signedIn))
    expect(text.startsWith(route.start)).toBe(true)
    const { userInfo } = parseJson(text.slice(route.start.length)) as { userInfo?: unknown }
    return [route.name, typeof userInfo === 'string' ? parseJson(userInfo) : userInfo, typeof userInfo]
  })
  const withUser = members.filter(([, user]) => user !== undefined)
  // Of the 13 host routes, `lending` and `event` carry no user. A new route with a user changes
  // this count.
  expect(withUser).toHaveLength(11)
  for (const [name, user, kind] of withUser) {
    const { start } = routeNamed(String(name))
    expect([name, user, kind]).toEqual([name, buyer, start === 'checkout/' ? 'object' : 'string'])
  }
})

test('an edited payload goes out as it was written', () => {
  const tirsel = routeNamed('tirsel')
  // The broken `userInfo` is a text already, so it isn't wrapped again. The order number is beyond
  // what a JavaScript number holds exactly, so its digits show whether parsing and writing keep
  // them.
  expect(routeText(tirsel, '{ "userInfo": "{broken", "order": 12345678901234567890 }')).toBe(
    'tirsel*{"userInfo":"{broken","order":12345678901234567890}',
  )
  expect(routeText(tirsel, 'not JSON')).toBe('tirsel*not JSON')
  expect(routeText(routeNamed('bare-wallet'), '')).toBe('tirsel')
})

test('another deep link leaves the rest of an edited payload as it was written', () => {
  const payload = (link: string) => `{ "order": 12345678901234567890, "deeplink": ${link}, "half`
  // The payload is cut off, so the link must be found without parsing. `/$1` would turn into a
  // matched group if it were used as a replacement pattern.
  expect(withLink(routeNamed('tirsel'), payload('"a \\"quoted\\" one"'), '/$1')).toBe(payload('"/$1"'))
})
