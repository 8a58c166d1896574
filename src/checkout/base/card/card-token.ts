import type { TokenInfo } from '@/common/payment/marketplace-payment-groups'
import { whileBuyerStays } from '@/common/session/buyer'
import { encryptCbc } from '@/platform/crypto/aes'
import { createClient, type HttpFailure } from '@/platform/http/client'
import { int, maybe, text } from '@/platform/json/fields'
import { writeJson } from '@/platform/json/json'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { fail, type Result } from '@/platform/result/result'
import { baseAddress } from '@/platform/settings/environment'
import { setting } from '@/platform/settings/setting'
import type { CustomerData } from '../checkout-model'
import { digitsOf, type TypedCard } from './card-rules'

/** What the e-wallet knows a card by; services are told of the card by this alone. */
export const CardToken = record({
  /** 0 when all went well, 5 when another wallet account holds the card. */
  errorCode: maybe.int('ErrorCode'),
  errorDescription: text('ErrorDescription'),
  mask: text('CardMask'),
  id: int('CardOneClickID'),
  bankId: int('BankId'),
  expireDate: int('ExpireDate'),
  hash: text('CardHash'),
})
export type CardToken = Of<typeof CardToken>

export interface CardRequest {
  card: TypedCard
  /** Whether the e-wallet keeps the card after this payment. */
  isSaved: boolean
  customer: CustomerData
  token: TokenInfo
}

/** Hands a card to the e-wallet's token service, which alone can read it. */
export async function createCardToken(request: CardRequest): Promise<Result<CardToken, HttpFailure>> {
  const { randomString, hashKey, tirselToken } = request.token
  // The service sends the key with the order; there is none for a buyer who can't pay by card.
  if (![16, 24, 32].includes(new TextEncoder().encode(randomString).length)) return fail({ kind: 'empty' })
  const HashData = encryptCbc(writeJson(cardOf(request)), randomString, vector())
  return cardClient.post(
    setting('checkout.cardTokenPath', 'api/card/create-token'),
    { HashData, HashKey: hashKey },
    { headers: { Authorization: tirselToken }, as: CardToken },
  )
}

const cardClient = createClient({
  base: baseAddress('addresses.cardTokens', 'https://card-token.{env}tirsel.example'),
  timeout: 300_000,
  around: whileBuyerStays,
})

/** The same for every request, as the service expects: 16 bytes in hexadecimal digits. */
const vector = () =>
  Uint8Array.from(setting('checkout.cardVector', '00'.repeat(16)).match(/../g) ?? [], (byte) =>
    Number.parseInt(byte, 16),
  )

function cardOf({ card, isSaved, customer, token }: CardRequest): JsonObject {
  const { customer: buyer, client, addresses } = customer
  const [address] = addresses
  const street = address?.street ?? ''
  const [month = '', year = ''] = card.expiry.split('/')
  return {
    MerchantId: token.merchantId,
    AccountMerchantId: token.accountMerchantId,
    CardNumber: digitsOf(card.number),
    CardName: card.name,
    ExpirationMonth: month,
    ExpirationYear: `20${year}`,
    BillAddress: {
      CustomerId: token.customerId,
      Email: buyer.email,
      FirstName: buyer.firstName,
      LastName: buyer.lastName,
      // The service takes 60 characters, and counts differently.
      Street1: street.length > 60 ? street.slice(0, 59) : street,
      District: address?.district ?? '',
      City: address?.city ?? '',
      Country: 'Vn',
      PhoneNumber: buyer.telephone,
      IpAddress: client.ip,
    },
    IsSave: isSaved,
    Ip: client.ip,
  }
}
