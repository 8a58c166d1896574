/*
 * Turns a row of the server's list into the `PaymentMethod` that the checkout works with. It
 * gathers the parts that several methods share, then lets the row's type pick the constructor and
 * decide whether a card, the balances or the checkout version go along.
 */
import { PaymentMethod, type WalletInfo } from './payment-method'
import type { Common, PaymentMethods } from './payment-sources'

/**
 * Without a `checkoutVersion`, `getPaymentSourceType` later names a linked bank '' instead of
 * `atm_linked`.
 */
interface ListSettings {
  common?: Common | undefined
  checkoutVersion?: string | undefined
}

/** The payment method behind a row of the server's list. */
export function paymentMethodOf(row: PaymentMethods, { common, checkoutVersion }: ListSettings = {}) {
  const { type, title, icon, bankId, cardToken, info, paymentMethodId } = row
  const details = {
    title,
    common,
    paymentMethodId,
    paymentMethodForPutPayProcess: row.paymentMethod,
    dataPack: row.dataPack,
    listDescriptions: row.metadata?.description,
  }
  // Takes the first line only; the full list travels in `details`.
  const description = row.metadata?.description?.[0]?.message
  const bank = { logo: icon, bankId }
  const card = {
    bankId: bankId?.toString(),
    id: cardToken,
    minAmount: whole(info?.minAmount),
    maxAmount: whole(info?.maxAmount),
    paymentMethodId,
  }
  const passCVN = row.status?.passCVN

  // An unknown or absent type ends in `default`, where it is kept as `paymentType`, so a new
  // wallet goes through under its own code.
  switch (type) {
    case 'zalopay':
      return PaymentMethod.zaloPay(bank, icon, details)
    case 'momoa2a':
      return PaymentMethod.momoa2a(bank, icon, details)
    case 'wallet':
      return PaymentMethod.tirsel(bankId ?? 0, { ...details, imageUrl: icon, wallet: balancesOf(info) })
    case 'atm_linked': {
      const savedCard = { ...card, passCVN }
      return PaymentMethod.linkedBank({
        ...details,
        bank,
        imageUrl: icon,
        description,
        checkoutVersion,
        savedCard,
      })
    }
    case 'atm': {
      const savedCard = { ...card, passCVN }
      return PaymentMethod.atm(bank, icon, title, { ...details, description, checkoutVersion, savedCard })
    }
    // The title doubles as card number, because `PaymentMethod.credit` puts a fixed title in its
    // place.
    case 'credit_card':
    case 'token': {
      const savedCard = { ...card, cardNumber: title, passCVN }
      return PaymentMethod.credit({ ...details, imageUrl: icon, description, savedCard })
    }
    case 'momo':
      return PaymentMethod.momo(bank, icon, { ...details, savedCard: { ...card, cardNumber: title } })
    default:
      return PaymentMethod.eWallet(bank, icon, type, {
        ...details,
        savedCard: { ...card, cardNumber: title },
      })
  }
}

/**
 * Absent amounts stay undefined, which keeps an unknown balance apart from one of 0.
 */
const balancesOf = (info: PaymentMethods['info']): WalletInfo => ({
  totalAmount: whole(info?.totalAmount),
  mainAmount: whole(info?.mainAmount),
  cashbackAmount: whole(info?.cashbackAmount),
  cashBackExpiredTime: whole(info?.cashBackExpiredTime),
})

/**
 * Cuts towards zero, so 10500.9 becomes 10500; the check keeps undefined from turning into NaN.
 */
const whole = (value: number | undefined) => (value === undefined ? undefined : Math.trunc(value))
