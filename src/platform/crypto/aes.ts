import { cbc, gcm } from '@noble/ciphers/aes.js'
import { managedNonce, utf8ToBytes } from '@noble/ciphers/utils.js'
import { fromBase64, toBase64 } from '../format/base64'

/*
 * AES with keys of 16, 24 or 32 bytes, given as texts; another length throws. What comes out is Base64.
 */

/**
 * CBC with PKCS#7 padding, for services that read this form. It hides a text but doesn't protect it from changes: use
 * `seal` where this side reads it again.
 */
export function encryptCbc(text: string, key: string, vector: Uint8Array): string {
  return toBase64(cbc(utf8ToBytes(key), vector).encrypt(utf8ToBytes(text)))
}

/** Seals a text that is kept on the phone; the same text looks different each time. */
export function seal(text: string, key: string): string {
  return toBase64(sealing(utf8ToBytes(key)).encrypt(utf8ToBytes(text)))
}

/** The sealed text; undefined when it was sealed with another key, or changed since. */
export function unseal(sealed: string, key: string): string | undefined {
  const cipher = sealing(utf8ToBytes(key))
  try {
    return new TextDecoder().decode(cipher.decrypt(fromBase64(sealed)))
  } catch {
    return undefined
  }
}

const sealing = managedNonce(gcm)
