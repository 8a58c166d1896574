import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Dates come as "dd-MM-yyyy HH:mm:ss". */
const PersonalInfo = record({
  fullName: maybe.text(),
  email: maybe.text(),
  birthDay: maybe.text(),
  /** Of the identity card or the passport. */
  passportNo: maybe.text(),
  passportCreateDate: maybe.text(),
  passportPlace: maybe.text(),
  address: maybe.text(),
})

const BusinessInfo = record({
  name: maybe.text(),
  createDate: maybe.text(),
  /** Of the licence. */
  passportNo: maybe.text(),
  passportCreateDate: maybe.text(),
  passportPlace: maybe.text(),
  taxCode: maybe.text(),
  address: maybe.text(),
})

const AccountState = record({
  accountId: maybe.int(),
  status: maybe.text(),
  createDate: maybe.text(),
  /** 1 for a person, 2 for a firm. */
  accountType: maybe.int(),
  /** 0 while it is being looked at, 1 verified; anything else isn't. */
  isAuthentication: maybe.int(),
  statusID: maybe.int(),
  /** Another account type only asks for a new verification. */
  isChangeAccountType: maybe.bool(),
  /** The names may still be changed. */
  isVerifyAccount: maybe.bool(),
  isBankLink: maybe.bool(),
  /** The password for transactions is set. */
  isActivePwd2: maybe.bool(),
  /** Money may go into the wallets that people have at the grocery. */
  canTopupGrelby: maybe.bool(),
  kycLevel: maybe.int(),
  descriptionLock: maybe.text(),
  statusEkycC06: maybe.int(),
})

/** Who the wallet's user is, how far that is verified, and whether the account is locked. */
export const AccountInfo = record({
  /** For a firm, who represents it. */
  personalInfo: maybe.one(PersonalInfo),
  businessInfo: maybe.one(BusinessInfo),
  moreInfo: maybe.one(AccountState),
  /** Verified by the wallet's own application rather than by a form. */
  isEkyc: maybe.bool('IsEKYC'),
})
export type AccountInfo = Of<typeof AccountInfo>

export const isFirm = (info: AccountInfo | undefined): boolean => info?.moreInfo?.accountType === 2

/** Whether the account may be used; so it is as long as nothing else was said. */
export const isActive = (info: AccountInfo | undefined): boolean => (info?.moreInfo?.statusID ?? 1) === 1

/** The name that the account bears. */
export const nameOf = ({ moreInfo, personalInfo, businessInfo }: AccountInfo): string =>
  (moreInfo?.accountType === 1 ? personalInfo?.fullName : businessInfo?.name) ?? ''

export type Verification = 'verified' | 'inReview' | 'notVerified'

/** Nothing as long as the account's state isn't known: nobody is called unverified for that. */
export function verificationOf(info: AccountInfo | undefined): Verification | undefined {
  if (!info?.moreInfo) return undefined
  const state = info.moreInfo.isAuthentication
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
