import { expect, test } from 'vitest'
import { readBrandLink } from './read-brand-link'

const inner = encodeURIComponent('https://zorvo.example/thuong-hieu/danh-muc/12')
const data = encodeURIComponent('{"target_url":"https://zorvo.example/thuong-hieu/danh-muc/12"}')

test.for([
  ['thuong-hieu', '', 0],
  ['thuong-hieu/abc/def', 'abc', 0],
  ['thuong-hieu/danh-muc', '', 0],
  ['thuong-hieu/danh-muc/12', '', 12],
  ['thuong-hieu/danh-muc/-3', '', 0],
  ['thuong-hieu/danh-muc/moi', '', 0],
  ['thuong-hieu/danh-muc/12/thuong-hieu/xyz', '', 12],
  ['thuong-hieu/abc/danh-muc/12', '', 12],
  [`thuong-hieu/abc?target_url=${inner}`, '', 12],
  [`thuong-hieu/abc?al_applink_data=${data}`, '', 12],
  ['thuong-hieu/abc?al_applink_data=%7Bno', 'abc', 0],
] as const)('%s leads to the brand "%s", or to category %i', ([path, brandKey, categoryId]) => {
  expect(readBrandLink(`https://zorvo.example/${path}`)).toEqual({ brandKey, categoryId })
})
