import { type WalletSession, walletSession } from '../../base/session/wallet-session'

/**
 * Whether it is the number of an identity card, old or new, or of a passport. What the wallet knows already is one, too,
 * though it looks different: a firm's licence, or a foreigner's passport.
 */
export function isIdentityNumber(text: string): boolean {
  const number = text.trim()
  if (/^([A-Z]\d{7}|\d{9}|\d{12})$/.test(number)) return true
  return number !== '' && number === knownIdentity(walletSession.state)
}

export function faultInIdentity(text: string): string | undefined {
  if (text === '' || isIdentityNumber(text)) return undefined
  return /^[a-zA-Z]/.test(text) ? 'Sai định dạng hộ chiếu' : 'Sai định dạng chứng minh nhân dân'
}

/** Passports begin with a letter, and are shorter. */
export const identityLength = (text: string): number => (/^\D/.test(text) ? 8 : 12)

/** The number that the wallet has verified, or is looking at; else empty. */
export function knownIdentity({ account }: WalletSession): string {
  const { isAuthentication, accountType } = account?.moreInfo ?? {}
  if (isAuthentication !== 0 && isAuthentication !== 1) return ''
  if (accountType === 1) return account?.personalInfo?.passportNo?.trim() ?? ''
  return accountType === 2 ? (account?.businessInfo?.passportNo?.trim() ?? '') : ''
}
