import { md5 as md5Of, sha1 as sha1Of } from '@noble/hashes/legacy.js'
import { sha256 as sha256Of } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

/*
 * Digests of a text's UTF-8, as lower-case hexadecimal digits. Services sign with them; a phone that opens the module
 * over plain http has none of its own.
 */

/** For names and cache keys only: other texts with the same digest are easily made. */
export const md5 = (text: string): string => bytesToHex(md5Of(utf8ToBytes(text)))

/** For the services that still ask for it. */
export const sha1 = (text: string): string => bytesToHex(sha1Of(utf8ToBytes(text)))

export const sha256 = (text: string): string => bytesToHex(sha256Of(utf8ToBytes(text)))
