/*
 * Guards the links of the sample data against the real link parser. The first test reads the
 * sources beside it as plain text and collects the paths in them, without running any handler; the
 * second takes the list of links that the sandbox offers.
 */
import { expect, test } from 'vitest'
import { AppConfig } from '@/grocery/base/core/app-config'
import { parseGroceryLink } from '@/grocery/base/links/grocery-link'
import { destinationOf } from '@/grocery/base/links/link-destination'
import known from '../../links/grocery'

const sources = Object.entries(
  import.meta.glob<string>(['./*.ts', '!./*.test.ts'], { eager: true, query: '?raw', import: 'default' }),
)

test('every link of the sample answers leads to a page, not to another home', () => {
  const config = AppConfig.read({ deeplinks_map_views: { 'tin-tuc': 'webview' } })
  const links = sources.flatMap(([file, source]) =>
    [...source.matchAll(/(?:\/grelby|\$\{site\})(\/[\w-]+(?:\/[\w-]+|\/\$\{.*?\})?)/g)].map(([, path]) => ({
      file,
      path,
    })),
  )
  // Without this check a glob or pattern that finds nothing would leave an empty list, and the
  // test would pass without having looked at a single link.
  expect(links.length).toBeGreaterThan(20)
  const lost = links.filter(
    ({ path }) =>
      destinationOf(parseGroceryLink(`/grelby${path}`), { from: 'wing', config }).kind === 'unknown',
  )
  expect(lost).toEqual([])
})

test('every link that the sandbox offers leads to a page when the host opens it', () => {
  const lost = Object.entries(known.links).filter(
    ([, link]) => destinationOf(parseGroceryLink(link), { from: 'host', config: undefined }).kind !== 'page',
  )
  expect(lost).toEqual([])
})
