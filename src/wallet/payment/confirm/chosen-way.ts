import { textFromBase64, toBase64 } from '@/platform/format/base64'

/**
 * The order with another way to confirm it. All else stays as the shop's server wrote it, to the letter: numbers with
 * their zeros, and members that this version doesn't know.
 */
export const withConfirmation = (data: string, type: number): string =>
  toBase64(textFromBase64(data).replace(/("ConfirmationType"\s*:\s*)-?\d+/, `$1${type}`))
