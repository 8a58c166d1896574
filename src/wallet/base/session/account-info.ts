import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Dates come as "dd-MM-yyyy HH:mm:ss". */
const PersonalInfo = record({
  fullName: strict.text(),
  email: strict.text(),
  birthDay: strict.text(),
  /** Of the identity card or the passport. */
  passportNo: strict.text(),
  passportCreateDate: strict.text(),
  passportPlace: strict.text(),
  address: strict.text(),
})

const BusinessInfo = record({
  name: strict.text(),
  createDate: strict.text(),
  /** Of the licence. */
  passportNo: strict.text(),
  passportCreateDate: strict.text(),
  passportPlace: strict.text(),
  taxCode: strict.text(),
  address: strict.text(),
})

const AccountState = record({
  accountId: strict.int(),
  status: strict.text(),
  createDate: strict.text(),
  /** 1 for a person, 2 for a firm. */
  accountType: strict.int(),
  /** 0 while it is being looked at, 1 verified; anything else isn't. */
  isAuthentication: strict.int(),
  statusID: strict.int(),
  /** Another account type only asks for a new verification. */
  isChangeAccountType: strict.bool(),
  /** The names may still be changed. */
  isVerifyAccount: strict.bool(),
  isBankLink: strict.bool(),
  /** The password for transactions is set. */
  isActivePwd2: strict.bool(),
  kycLevel: strict.int(),
  descriptionLock: strict.text(),
  statusEkycC06: strict.int(),
})

/** Who the wallet's user is, how far that is verified, and whether the account is locked. */
export const AccountInfo = record({
  /** For a firm, who represents it. */
  personalInfo: strict.one(PersonalInfo),
  businessInfo: strict.one(BusinessInfo),
  moreInfo: strict.one(AccountState),
  /** Verified by the wallet's own application rather than by a form. */
  isEkyc: strict.bool('IsEKYC'),
})
export type AccountInfo = Of<typeof AccountInfo>

export const isFirm = (info: AccountInfo | undefined): boolean => info?.moreInfo?.accountType === 2

/** Whether the account may be used; so it is as long as nothing else was said. */
export const isActive = (info: AccountInfo | undefined): boolean => (info?.moreInfo?.statusID ?? 1) === 1

/** The name that the account bears. */
export const nameOf = ({ moreInfo, personalInfo, businessInfo }: AccountInfo): string =>
  (moreInfo?.accountType === 1 ? personalInfo?.fullName : businessInfo?.name) ?? ''

export type Verification = 'verified' | 'inReview' | 'notVerified'

export function verificationOf(info: AccountInfo | undefined): Verification {
  const state = info?.moreInfo?.isAuthentication
  return state === 1 ? 'verified' : state === 0 ? 'inReview' : 'notVerified'
}

export type AccountStatus =
  'active' | 'registering' | 'stopped' | 'blockedByTirsel' | 'blockedByDadira' | 'unknown'

export function statusOf(info: AccountInfo | undefined): AccountStatus {
  return statuses.get(info?.moreInfo?.statusID ?? 6) ?? 'unknown'
}

const statuses = new Map<number, AccountStatus>([
  [0, 'stopped'],
  [1, 'active'],
  [2, 'blockedByTirsel'],
  [3, 'registering'],
  [4, 'registering'],
  [5, 'registering'],
  [7, 'blockedByDadira'],
  [8, 'blockedByDadira'],
])
