import { expect, test } from 'vitest'
import { siteFor } from './game-card-site'

const order = 'ncc=garena&gia=50000&sl=2&ref=android&source=android'

test.each([
  ['https://the-game.zorvo.example/lien-quan?utm=a&gia=1', `https://the-game.zorvo.example/lien-quan?utm=a&`],
  ['https://zorvo.example/tien-ich/the-game?ncc=zing', 'https://the-game.zorvo.example/?'],
  ['https://the-game.zorvo.example.evil.example/the-game', 'https://the-game.zorvo.example/?'],
])('who came by %s pays on the firm’s own site', (link, site) => {
  const address = siteFor(new URL(link), { provider: 'garena', price: 50_000, quantity: 2 })
  const sorted = (url: string) => [...new URL(url).searchParams].toSorted().join()
  expect(address.startsWith(site.split('?')[0] ?? '')).toBe(true)
  expect(sorted(address)).toBe(sorted(site + order))
})
