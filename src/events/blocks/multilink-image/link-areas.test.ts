import { expect, test } from 'vitest'
import { areasOf, LinkArea } from './link-areas'

const half = (left: string) => ({ top: '0%', left, width: '50%', height: '100%' })

test.each([
  ['a single link takes the whole picture', [{ top: 'abc' }], [{ inset: 0 }]],
  ['several lie where their styles say', [half('0%'), half('50.5%')], [half('0%'), half('50.5%')]],
  ['one that cannot be placed ends the list', [half('0%'), { top: '0%' }, half('50%')], [half('0%')]],
  ['so does one without a style', [undefined, half('0%')], []],
])('%s', (_, styles, places) => {
  const links = styles.map((style, index) => LinkArea.read({ url: String(index), style }))
  expect(areasOf(links).map(({ place }) => place)).toEqual(places)
})
