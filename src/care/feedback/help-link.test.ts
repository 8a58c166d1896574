/*
 * Pins down where a link leads within the help centre and which address is finally opened. Foreign
 * hosts and unreadable text must come out as 'none' or undefined, not as an error.
 */
import { expect, test } from 'vitest'
import { helpAddress, readHelpLink } from './help-link'

// The second link holds both "chat" and "requests/new": the form has to win.
test.each([
  ['https://help.zorvo.example/hc/requests/new?sr=buyer', { kind: 'feedback' }],
  ['https://help.zorvo.example/chat/requests/new', { kind: 'feedback' }],
  ['https://help.zorvo.example/hc/chat/123', { kind: 'chat', shopId: 123 }],
  ['https://help.zorvo.example/chat/abc', { kind: 'chat', shopId: undefined }],
  ['https://help.zorvo.example/hc/vi', { kind: 'page' }],
  ['https://zorvo.example/requests/new', { kind: 'none' }],
  ['không phải địa chỉ', { kind: 'none' }],
  ['', { kind: 'none' }],
])('%s leads to %o', (link, target) => {
  expect(readHelpLink(link)).toEqual(target)
})

// A closing slash goes before the marks are added, and a mark that is there already is set again,
// not doubled.
test.each([
  ['https://help.zorvo.example/hc/', 'https://help.zorvo.example/hc?is_app=1&is_chat=1'],
  ['https://help.zorvo.example/hc?a=b&is_app=1', 'https://help.zorvo.example/hc?a=b&is_app=1&is_chat=1'],
  ['https://help.evilzorvo.example/hc', undefined],
  ['javascript:alert(1)//zorvo.example', undefined],
])('%s opens as %s', (link, address) => {
  expect(helpAddress(link)).toBe(address)
})
