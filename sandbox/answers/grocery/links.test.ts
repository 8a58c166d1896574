import { expect, test } from 'vitest'
import { AppConfigEntity } from '@/grocery/core/app-config'
import { destinationOf } from '@/grocery/core/links/link-destination'
import { parseOGLink } from '@/grocery/core/links/og-link'

const sources = Object.entries(
  import.meta.glob<string>(['./*.ts', '!./*.test.ts'], { eager: true, query: '?raw', import: 'default' }),
)

test('every link of the sample answers leads to a page, not to another home', () => {
  const config = AppConfigEntity.read({ deeplinks_map_views: { 'tin-tuc': 'webview' } })
  const links = sources.flatMap(([file, source]) =>
    [...source.matchAll(/(?:\/grelby|\$\{site\})(\/[\w-]+(?:\/[\w-]+|\/\$\{.*?\})?)/g)].map(([, path]) => ({
      file,
      path,
    })),
  )
  expect(links.length).toBeGreaterThan(20)
  const lost = links.filter(
    ({ path }) => destinationOf(parseOGLink(`/grelby${path}`), { from: 'wing', config }).kind === 'unknown',
  )
  expect(lost).toEqual([])
})
