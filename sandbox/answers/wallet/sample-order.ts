import { toBase64 } from '@/platform/format/base64'
import { writeJson } from '@/platform/json/json'
import type { JsonObject } from '@/platform/json/json-object'
import { buyer } from '../../host-state'
import { walletUser } from './session'

/** A shop's token at the wallet: it tells whose it is. */
export const sampleMerchantToken = `e30.${toBase64(writeJson({ sig: 's', userId: 1, merchantId: 7 }))}.signature`

/** An order as shops hand it to the wallet. `ConfirmationType` 1 asks for a code by SMS. */
export const sampleOrder = (order: JsonObject = {}): JsonObject => ({
  PayCheckOutID: 7001,
  TotalAmount: 259_000,
  AccountId: walletUser.accountId,
  OrderInfoID: 'OI-240601',
  OrderCode: 'DH240601',
  MerchantId: 7,
  AccountMerchantId: 70,
  PaymentMethod: 5,
  PaymentMethodTitle: 'Ví Tirsel',
  OtpNumber: 6,
  ConfirmationType: 1,
  ...order,
  ProfileBuyer: {
    StatusID: 1,
    AccountType: 1,
    FullName: buyer.full_name,
    Phone: buyer.phone,
    AccountId: String(walletUser.accountId),
    PasswordLevel2Status: 1,
    SoftOTPStatus: 1,
    ...(order.ProfileBuyer as object),
  },
})

/** The same as shops get it, to hand on. */
export const transactionData = (order?: JsonObject): string => toBase64(writeJson(sampleOrder(order)))

/** What an app opens the wallet with to have an order paid. */
export const paymentParameters = (order: JsonObject = {}): JsonObject => ({
  TransactionId: `T${order.OrderCode ?? 'DH240601'}`,
  TransactionData: transactionData(order),
  merchant_token: sampleMerchantToken,
})

export const paymentLink = 'https://zorvo.example/tirsel/purchase_with_wallet?ref=sandbox&version=4.5'
