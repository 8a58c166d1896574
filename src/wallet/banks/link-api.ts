import { strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { setting } from '@/platform/settings/setting'
import { clientIp } from '../base/client/wallet-bridge'
import { walletClient } from '../base/client/wallet-client'
import { fetchLinkedBanks } from '../base/linked-banks/linked-banks'
import { walletSession } from '../base/session/wallet-session'
import { banks } from './bank-ids'
import { fetchPaymentSources } from './linked/payment-sources'

/** What is typed of a bank card or an account. */
export interface BankCard {
  holder: string
  number: string
  /** "MM/YY", empty for accounts. */
  date: string
  /** Of the identity card or the passport. */
  identity: string
}

/*
 * Links that the bank confirms to the wallet's own service: VietinBank, BIDV and Sacombank.
 */

const StartedLink = record({
  /** The bank's page on which the link goes on. */
  url: strict.text(),
  /** What the code from the bank belongs to. */
  transactionId: strict.text(),
})

const noCard: BankCard = { holder: '', number: '', date: '', identity: '' }

export const startBankLink = (bankID: number, { holder, number, date, identity } = noCard) =>
  walletClient('mobile').post(
    '/bankLink/init',
    {
      bankAccountName: holder,
      bankAccountNumber: number,
      bankID,
      cmt: identity,
      cardIssueDate: date.replace('/', ''),
      logID: '',
    },
    { as: StartedLink },
  )

export const finishBankLink = (bankID: number, card: BankCard, requestID: string, otp: string) =>
  walletClient('mobile', { renews: 'expired' }).post('/bankLink/finish', {
    bankAccountName: card.holder,
    bankAccountNumber: card.number,
    bankID,
    cmt: card.identity,
    otp,
    requestID,
  })

/** Succeeds when the bank knows of the link. */
export const checkBankLink = (bankID: number) => walletClient('mobile').post('/bankLink/check', { bankID })

/** Registers a card for the bank's payments online, without which it can't be linked. */
export const registerVietinBank = ({ holder, number, date, identity }: BankCard) =>
  walletClient('mobile').post(
    '/payment/viettin/register',
    {
      card_name: holder,
      card_number: number,
      social_id: identity,
      card_issue_date: date.replace('/', ''),
      log_id: '',
    },
    { as: StartedLink },
  )

export const verifyVietinBank = (verify_trans_id: string, otp: string) =>
  walletClient('mobile', { renews: 'expired' }).post('/payment/viettin/verify', {
    log_id: '',
    otp,
    verify_trans_id,
  })

/** The page on which Sacombank links a card, in Base64 for addresses. */
export const startSacombankLink = (fullName: string, cmt: string) =>
  walletClient('mobile').post(
    '/bankLink/init',
    {
      bankID: banks.sacombank,
      cmt,
      fullName,
      gender: setting('sacombank.gender', ''),
      address: setting('sacombank.address', ''),
      district: setting('sacombank.district', ''),
      city: setting('sacombank.city', ''),
      country: setting('sacombank.country', ''),
      email: setting('sacombank.email', ''),
    },
    { as: record({ content: strict.text() }) },
  )

/*
 * Links that go through the wallet's partners: accounts of the other banks, and other wallets.
 */

const StartedPartnerLink = record({
  form: strict.text('FormData'),
  /** A page of the partner's. */
  redirectUrl: strict.text('RedirectURL'),
  /** A link into its application, or a page all the same. */
  deepLink: strict.text('Deeplink'),
  /** Goes to the app along with that. */
  token: strict.text('BindingToken'),
  isCodeSent: strict.bool('IsSendOTP'),
  id: strict.text('ID'),
})
export type StartedPartnerLink = Of<typeof StartedPartnerLink>

const partnerLink = (step: 'init' | 'finish', body: object) =>
  // Only the end of a link carries a code.
  walletClient('services', { renews: step === 'init' ? 'always' : 'expired' }).post(
    `/api/mobile/link/${step}-link-account`,
    { AccountId: walletSession.state.accountId, ...body },
  )

export async function startAccountLink(BankId: number, card: BankCard, NationId: string) {
  const answer = await partnerLink('init', {
    BankId,
    AccountName: card.holder,
    CardNumber: card.number,
    SocialId: card.identity,
    NationId,
    IP: await clientIp(),
    SourceType: 'mobileapp',
    CardIssueDate: card.date.replace('/', ''),
  })
  return mapResult(answer, (data) => StartedPartnerLink.read(data ?? {}))
}

export const finishAccountLink = (BankId: number, id: string, OTP: string) =>
  partnerLink('finish', { RequestId: id, CardOneClickID: id, OTP, BankId })

export async function startWalletLink(WalletId: number) {
  const answer = await partnerLink('init', {
    ReturnUrl: setting('partnerWallets.returnUrl', 'https://zorvo.example/tirsel/link_wallet'),
    WalletId,
    Mobile: walletSession.state.phone,
    IP: await clientIp(),
  })
  return mapResult(answer, (data) => StartedPartnerLink.read(data ?? {}))
}

/** Whose SmartPay wallet it is. */
export interface SmartPayHolder {
  AccountName: string
  SocialId: string
  Mobile: string
}

/** Its "form" is the number of the request that the code confirms. */
export async function startSmartPayLink(WalletId: number, holder: SmartPayHolder) {
  const answer = await partnerLink('init', { WalletId, ...holder })
  return mapResult(answer, (data) => StartedPartnerLink.read(data ?? {}))
}

export const finishSmartPayLink = (
  WalletId: number,
  holder: SmartPayHolder,
  RequestId: string,
  OTP: string,
) => partnerLink('finish', { WalletId, RequestId, OTP, ...holder })

/*
 * Whether a link is there, for when nobody has told.
 */

/** By the end of the card's number; nothing when it can't be found out. */
export async function isCardLinked(bankId: number, number: string): Promise<boolean | undefined> {
  const answer = await fetchLinkedBanks('all')
  if (!answer.ok) return undefined
  return answer.value.some(
    ({ bankID, bankAccountNo = '' }) => bankID === bankId && bankAccountNo.slice(-4) === number.slice(-4),
  )
}

/** For banks that link one account each. */
export async function isBankLinked(id: number): Promise<boolean | undefined> {
  const answer = await fetchPaymentSources()
  return answer.ok ? answer.value.some(({ bankId, isLinked }) => bankId === id && isLinked === 1) : undefined
}
