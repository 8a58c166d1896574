/*
 * Checks which page and arguments each form of a returns link leads to, including links that lead
 * nowhere and the empty link.
 */
import { expect, test } from 'vitest'
import { readClaimLink } from './read-claim-link'

/**
 * Expected when order_type contains "og": the grocery form, which also gets a purpose.
 */
const create = { purpose: 'create', orderNumber: '456', orderType: 'og' }

test.each([
  ['tra-hang-hoan-tien/danh-sach', 'claims', {}],
  ['x/tra-hang-hoan-tien/danh-sach', 'claims', {}],
  ['tra-hang-hoan-tien/dang-xu-ly/12', 'claimDetail', { id: 12, orderNumber: '' }],
  ['tra-hang-hoan-tien/dang-xu-ly/1?order_number=456', 'claimDetail', { id: 1, orderNumber: '456' }],
  ['tra-hang-hoan-tien/gui-yeu-cau/456', 'claimForm', { orderNumber: '456', orderType: '' }],
  ['tra-hang-hoan-tien/gui-yeu-cau/456?order_type=og', 'groceryClaimForm', create],
  ['tra-hang-hoan-tien/gui-yeu-cau/', undefined, {}],
  ['tra-hang-hoan-tien/dang-xu-ly/abc', undefined, {}],
  ['tra-hang-hoan-tien', undefined, {}],
  ['dang-xu-ly/12', undefined, {}],
])('%s opens %s', (path, page, args) => {
  // For rows without a page the expectation is undefined itself, so their empty args play no part.
  expect(readClaimLink(`https://zorvo.example/${path}`)).toEqual(page && { page, args })
})

test('without a link, the claims are shown', () => {
  expect(readClaimLink('')).toEqual({ page: 'claims', args: {} })
})
