import { removeAccents } from '@/platform/format/search-text'
import { type WalletSession, walletSession } from '../../base/session/wallet-session'

/** Whether it is the number of an identity card, old or new, or of a passport. */
export const isIdentityNumber = (text: string): boolean => /^([A-Z]\d{7}|\d{9}|\d{12})$/.test(text.trim())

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

/** The user's name as banks write it. */
export const nameOnCard = (name = walletSession.state.fullName ?? ''): string =>
  removeAccents(name.toUpperCase())
