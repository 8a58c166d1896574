import { createCipheriv } from 'node:crypto'
import { expect, test } from 'vitest'
import { fromBase64, textFromBase64, toBase64 } from '../format/base64'
import { encryptCbc, seal, unseal } from './aes'
import { md5, sha1, sha256 } from './digest'

// RFC 1321, RFC 3174 and FIPS 180-2; the Vietnamese one by another implementation.
test('digests a text', () => {
  expect(md5('message digest')).toBe('f96b697d7cb7938d525a2f31aaf161d0')
  expect(sha1('abc')).toBe('a9993e364706816aba3e25717850c26c9cd0d89d')
  expect(sha256('abc')).toBe('ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad')
  expect(sha256('Phở')).toBe('47f31a2f89b3c6df6cba90dab073dffd628789eb982f41f65c0b10b9c97a8fab')
})

test.each([16, 24, 32])('encrypts with a key of %d bytes as other implementations do', (length) => {
  const key = 'k3y-of-the-card-service-0123456789'.slice(0, length)
  const vector = Uint8Array.from({ length: 16 }, (_, index) => index)
  // A whole number of blocks gets a block of padding.
  for (const text of ['{"name":"NGUYỄN THỊ MAI"}', '0123456789abcdef', '']) {
    const cipher = createCipheriv(`aes-${length * 8}-cbc`, key, vector)
    const expected = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]).toString('base64')
    expect(encryptCbc(text, key, vector)).toBe(expected)
  }
})

test('a sealed text opens with its own key only, and not when it was changed', () => {
  const key = '0123456789abcdef'
  const sealed = seal('Chị Hằng', key)
  expect(seal('Chị Hằng', key)).not.toBe(sealed)
  expect(unseal(sealed, key)).toBe('Chị Hằng')
  expect(unseal(sealed, key.toUpperCase())).toBeUndefined()
  const changed = fromBase64(sealed)
  changed.set([(changed.at(-1) ?? 0) ^ 1], changed.length - 1)
  expect([toBase64(changed), 'không', ''].map((text) => unseal(text, key))).toEqual([
    undefined,
    undefined,
    undefined,
  ])
  expect(() => seal('a', 'too short')).toThrow()
  expect(textFromBase64('UGjhu58=')).toBe('Phở')
})
