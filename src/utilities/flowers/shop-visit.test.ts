import { expect, test } from 'vitest'
import { ShopVisit } from './shop-visit'

const site = 'https://hoa.example'

test('goes back page by page, but not into the link that led to the first', () => {
  const visit = new ShopVisit('https://link.example/hoa')
  visit.reach(`${site}/love`)
  visit.arrive(`${site}/love`)
  visit.reach(`${site}/rose`)
  visit.arrive(`${site}/rose`)
  expect(visit.goBack()).toBe(true)
  visit.arrive(`${site}/love`)
  visit.arrive(`${site}/tulip`)
  expect([visit.goBack(), visit.goBack()]).toEqual([true, false])
})
