/*
 * Lets a sample shop sell one product through the wallet. It loads the goods, asks the wallet for
 * the buyer's linked cards, and places an order whose result is what the wallet is opened with for
 * payment. Account, phone and token come from the wallet session, so they are as good as the
 * session is at the moment of the call. Expected failures come back as a Result with a text to
 * show.
 */
import { session } from '@/common/session/session'
import { sha256 } from '@/platform/crypto/digest'
import { DateTime } from '@/platform/format/date-time'
import { strict } from '@/platform/json/fields'
import type { JsonObject } from '@/platform/json/json-object'
import { type Of, record } from '@/platform/json/record'
import { fail, ok, type Result } from '@/platform/result/result'
import { flavor } from '@/platform/settings/environment'
import { setting } from '@/platform/settings/setting'
import { clientIp, deviceId } from '@/wallet/base/client/wallet-bridge'
import { walletClient } from '@/wallet/base/client/wallet-client'
import { balanceOf } from '@/wallet/base/session/wallet-profile'
import { walletSession } from '@/wallet/base/session/wallet-session'

/**
 * Sent as it is within the order's Products, so the field names are those of the service.
 */
export interface Product {
  Name: string
  Quantity: number
  Sku: string
  /** In đồng. */
  UnitPrice: number
  Image: string
}

/**
 * Tells which field of the answer each property is read from. The wallets in fetchWays leave out
 * some of them, such as cardMask, so users of a Way have to cope with missing ones.
 */
const Way = record({
  method: strict.int('PaymentMethod'),
  bankId: strict.int('BankId'),
  bankImage: strict.text('BankImage'),
  isWallet: strict.int('IsWallet'),
  walletName: strict.text('WalletName'),
  walletImage: strict.text('WalletImageUrl'),
  cardId: strict.int('CardOneClickId'),
  cardMask: strict.text('CardMask'),
})
/** A linked card or a wallet to pay with. */
export type Way = Of<typeof Way>

/** The goods are a file of their own, which may not come. */
export async function fetchProducts(): Promise<Result<readonly Product[], string>> {
  // A file that fails to load becomes an empty list, and so ends in the same failure as a file
  // without goods.
  const products = await import('./products').then(
    (file) => file.products,
    () => [],
  )
  return products.length > 0 ? ok(products) : fail('Có lỗi load sản phẩm.')
}

/** The buyer's cards, and the wallets that everyone can pay with. */
export async function fetchWays(): Promise<Result<readonly Way[], string>> {
  const { accountId = 0, profile } = walletSession.state
  const answer = await walletClient('services', { mayBeEmpty: true }).post(
    '/api/mobile/link/get-token-v2',
    { accountId, amount: balanceOf(profile) ?? 0 },
    { as: record({ cards: strict.rows(Way, 'CardOneClicks') }) },
  )
  if (!answer.ok)
    return fail(answer.failure.kind === 'refused' ? answer.failure.message : answer.failure.kind)
  // What the three wallets below have in common.
  const wallet = { bankId: 0, isWallet: 1 }
  // Cards come first, without those that have the cardId 0, then the three wallets, which are
  // there even if the answer holds no cards. If the request itself fails, no wallets are offered
  // either.
  return ok([
    ...(answer.value.cards ?? []).filter(({ cardId }) => cardId !== 0),
    {
      ...wallet,
      method: 5,
      walletName: 'Tirsel',
      walletImage: '/Contents/Imgs/icon/tirsel_icon.png',
      cardId: accountId,
    },
    { ...wallet, method: 18, walletName: 'Quilo', walletImage: setting('demoShop.quiloLogo', ''), cardId: 0 },
    {
      ...wallet,
      method: 19,
      walletName: 'Ví Grelby',
      walletImage: setting('demoShop.grelbyLogo', ''),
      cardId: accountId,
    },
  ])
}

/** Makes an order for one product at the wallet, and answers what the wallet is opened with to have it paid. */
export async function placeOrder(product: Product, way: Way): Promise<Result<JsonObject, string>> {
  // Stops before anything is sent.
  if (flavor.state === 'production' || flavor.state === 'pilot')
    return fail('The demo shop sells only in the environments test and staging')
  const merchantId = setting('demoShop.merchantId', 10_000_001)
  const merchantAccountId = setting('demoShop.accountId', 1_000_000_001)
  const { accountId, phone, merchantToken = '' } = walletSession.state
  // Made once, because the order and the signature have to carry the same code.
  const code = `TEST${DateTime.now()}`
  // An empty answer falls back as well, not just a missing one.
  const Ip = (await clientIp()) || '127.0.0.1'
  // The order has to be that of SignFields below, and the values those of the request; the last
  // one is signed but not named there. A space goes before each value and a missing one leaves
  // just its space, so the defaults begin as " 10000001 1000000001 TEST". Change this list and
  // SignFields together.
  const signed = [
    merchantId,
    merchantAccountId,
    'TEST',
    code,
    accountId,
    Ip,
    setting('demoShop.securePass', ''),
  ]

  const answer = await walletClient('services', { whole: true }).post(
    '/api/v2/checkout/set-transaction',
    {
      OrderInfo: {
        OrderCode: code,
        TransactionInfo: 'TEST',
        BuyerNote: '',
        Products: [product],
        TotalAmount: product.UnitPrice,
        MerchantCateID: '',
        MCC: 0,
        OrderDate: '2021-03-10 10:00',
      },
      SellerInfo: {
        MerchantId: merchantId,
        AccountId: merchantAccountId,
        ReturnUrl: setting('demoShop.returnUrl', 'https://shop.example/result'),
      },
      BuyerInfo: {
        BillingAccountId: accountId,
        BillingMobile: phone,
        ...addressOf('Billing'),
        BillToCustomerID: Number(session.user.state?.userId),
        ...addressOf('Shipping'),
        ShippingPhone: phone,
      },
      PaymentInfo: {
        PaymentMethod: way.method,
        BankId: way.bankId,
        CardOneClickId: way.cardId,
        InstalmentInfo: { IsInstalment: false, InstalmentFee: 0, InstalmentMonth: 0, InstalmentRate: '' },
        Environment: 'mobileapp',
      },
      Ip,
      DeviceId: deviceId(),
      SignFields:
        'SellerInfo.MerchantId,SellerInfo.AccountId,OrderInfo.TransactionInfo,OrderInfo.OrderCode,BuyerInfo.BillingAccountId,Ip',
      Signature: sha256(signed.map((value) => ` ${value ?? ''}`).join('')),
    },
    { as: PlacedOrder },
  )
  // A refusal brings its own message, other failures just their kind.
  if (!answer.ok)
    return fail(answer.failure.kind === 'refused' ? answer.failure.message : answer.failure.kind)
  const { errorCode, errorDescription = '', transactionId, transactionData } = answer.value
  // The call can succeed and still bring an error. A missing errorCode counts as one, too, since
  // it is not 0. Without a description the number is shown, as in "Error 5".
  if (errorCode !== 0) return fail(errorDescription || `Error ${errorCode}`)
  // The names are part of what the wallet is opened with; merchant_token is there even if the
  // session has none.
  return ok({
    TransactionId: transactionId,
    TransactionData: transactionData,
    merchant_token: merchantToken,
  })
}

/**
 * Stands below its use, which works because placeOrder runs after the whole module has loaded.
 */
const PlacedOrder = record({
  errorCode: strict.int('ErrorCode'),
  errorDescription: strict.text('ErrorDescription'),
  transactionId: strict.text('TransactionId'),
  transactionData: strict.text('TransactionData'),
})

/**
 * Puts the kind before each key, so 'Billing' gives BillingName, BillingEmail and so on. Both
 * addresses of an order are thus the same sample person.
 */
const addressOf = (kind: 'Billing' | 'Shipping') => ({
  [`${kind}Name`]: 'Nguyễn Văn Mẫu',
  [`${kind}Email`]: 'mau@example.com',
  [`${kind}Address`]: '1 Đường Mẫu',
  [`${kind}District`]: 'Quận 10',
  [`${kind}City`]: 'Hồ Chí Minh',
  [`${kind}Country`]: 'VN',
})
