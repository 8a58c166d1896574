import type { JsonObject } from '@/platform/json/json-object'
import { parseWhole } from '@/platform/json/readers'
import type { Common, Description } from './payment-sources'
import { type Bank, SavedCard } from './saved-card'

export type PaymentMethodType =
  /** The balance of the firm's own e-wallet. */
  | 'Tirsel'
  | 'ZaloPay'
  | 'Momo'
  /** MoMo, paid in its own application. */
  | 'Momoa2a'
  /** An ATM card that is linked to the e-wallet. */
  | 'LinkedBank'
  | 'Atm'
  | 'Credit'
  /** Any other wallet, known by its `paymentType`. */
  | 'EWallet'

/** The balances of the e-wallet, in đồng. */
export interface WalletInfo {
  totalAmount?: number | undefined
  mainAmount?: number | undefined
  cashbackAmount?: number | undefined
  cashBackExpiredTime?: number | undefined
}

interface Details {
  imageUrl?: string | undefined
  title?: string | undefined
  description?: string | undefined
  savedCard?: SavedCard | undefined
  bank?: Bank | undefined
  wallet?: WalletInfo | undefined
  paymentMethodId?: string | undefined
  /** Of the category of goods; "v3" names cards differently. */
  checkoutVersion?: string | undefined
  /** The server's code for the method, sent when the payment is made. */
  paymentMethodForPutPayProcess?: number | undefined
  common?: Common | undefined
  /** Goes back to the server as it came. */
  dataPack?: JsonObject | undefined
  listDescriptions?: readonly Description[] | undefined
}

/** How the buyer has chosen to pay for an order of the utilities. */
export interface PaymentMethod extends Details {
  type: PaymentMethodType
  /** The code of an `EWallet`, empty for all others; an order may lack it. */
  paymentType: string | undefined
  /** A packaged picture, for want of an address. */
  imagePath?: string | undefined
  /** Of the e-wallet only; all others have a `bank`. */
  bankId?: number | undefined
  listDescriptions: readonly Description[]
}

type Partner = Omit<Details, 'bank' | 'imageUrl' | 'savedCard' | 'wallet' | 'checkoutVersion' | 'description'>
type PartnerWithCard = Partner & Pick<Details, 'savedCard'>
type Card = Omit<Details, 'wallet'>

export const PaymentMethod = {
  tirsel: (bankId: number, details: Partner & Pick<Details, 'imageUrl' | 'wallet'> = {}) =>
    make('Tirsel', { ...details, bankId, imagePath: 'assets/checkout/v_tirsel.png' }),

  zaloPay: (bank: Bank, imageUrl: string | undefined, details: Partner = {}) =>
    make('ZaloPay', { ...details, bank, imageUrl }),

  momoa2a: (bank: Bank, imageUrl: string | undefined, details: Partner = {}) =>
    make('Momoa2a', { ...details, bank, imageUrl }),

  momo: (bank: Bank, imageUrl: string | undefined, details: PartnerWithCard = {}) =>
    make('Momo', { ...details, bank, imageUrl }),

  eWallet: (
    bank: Bank,
    imageUrl: string | undefined,
    paymentType: string | undefined,
    details: PartnerWithCard = {},
  ) => make('EWallet', { ...details, bank, imageUrl, paymentType }),

  atm: (
    bank: Bank,
    imageUrl: string | undefined,
    title: string | undefined,
    details: Omit<Card, 'bank' | 'imageUrl' | 'title'> = {},
  ) => make('Atm', { ...details, bank, imageUrl, title }),

  linkedBank: (details: Card = {}) => make('LinkedBank', details),

  credit: (details: Omit<Card, 'bank' | 'title' | 'checkoutVersion'> = {}) =>
    make('Credit', {
      ...details,
      title: 'Thẻ tín dụng, thẻ ghi nợ',
      imagePath: details.imageUrl === undefined ? 'assets/checkout/visa_master.png' : undefined,
    }),

  /** The method of an earlier order, to buy the same again. */
  ofOrder(order: PaidOrder | undefined): PaymentMethod {
    const { paymentType, bankId, bankName, providerImage } = order ?? {}
    const partner = { logo: providerImage, bankId }
    switch (paymentType) {
      case 'ViQelt':
        return PaymentMethod.tirsel(bankId ?? 0)
      case 'ZALOPAY':
        return PaymentMethod.zaloPay(partner, providerImage)
      case 'MomoA2a':
        return PaymentMethod.momoa2a(partner, providerImage)
      case 'ATM':
        return PaymentMethod.atm({ bankId, shortName: bankName }, '', `Thẻ ATM ${bankName ?? ''}`.trim())
      case 'Credit/Debit':
        return PaymentMethod.credit()
      case 'Momo':
        return PaymentMethod.momo(partner, providerImage)
      default:
        return PaymentMethod.eWallet(partner, providerImage, paymentType)
    }
  },

  /** Banks count as equal only when they are the same object: a row that was loaded anew is another choice. */
  same: (one: PaymentMethod, other: PaymentMethod): boolean =>
    one === other ||
    (one.type === other.type &&
      one.imageUrl === other.imageUrl &&
      one.imagePath === other.imagePath &&
      one.title === other.title &&
      one.description === other.description &&
      one.bank === other.bank &&
      sameCard(one.savedCard, other.savedCard)),
}

/** What an order tells of its payment. */
interface PaidOrder {
  paymentType?: string | undefined
  bankId?: number | undefined
  bankName?: string | undefined
  providerImage?: string | undefined
}

/** What the payment services call the method; a linked bank has a name only in checkout "v3". */
export function getPaymentSourceType(method: PaymentMethod): string | undefined {
  const { type, savedCard, checkoutVersion, paymentType } = method
  switch (type) {
    case 'Tirsel':
      return 'wallet'
    case 'ZaloPay':
      return 'zalopay'
    case 'Momo':
      return 'momo'
    case 'Momoa2a':
      return 'momoa2a'
    case 'LinkedBank':
      return checkoutVersion === 'v3' ? 'atm_linked' : ''
    case 'Atm':
      return savedCard && checkoutVersion !== 'v3' ? 'atm_linked' : 'atm'
    case 'Credit':
      return savedCard ? 'token' : 'credit_card'
    case 'EWallet':
      return paymentType
  }
}

/** The bank id that payments and events carry. */
export function getBankId({ type, bank, bankId, savedCard }: PaymentMethod): number | undefined {
  switch (type) {
    case 'Tirsel':
      return bankId ?? 0
    case 'Atm':
    case 'LinkedBank':
      return savedCard ? parseWhole(savedCard.bankId ?? '') : bank?.bankId
    case 'Credit':
      return savedCard ? parseWhole(savedCard.bankId ?? '') : newCreditCardBankId
    case 'ZaloPay':
    case 'Momo':
      return bank?.bankId
    case 'Momoa2a':
    case 'EWallet':
      return bank?.bankId ?? 0
  }
}

// Stands for every credit card whose bank isn't known yet.
const newCreditCardBankId = 67

const make = (type: PaymentMethodType, details: Partial<PaymentMethod>): PaymentMethod => ({
  paymentType: '',
  ...details,
  type,
  listDescriptions: details.listDescriptions ?? [],
})

const sameCard = (one: SavedCard | undefined, other: SavedCard | undefined): boolean =>
  one && other ? SavedCard.same(one, other) : one === other
