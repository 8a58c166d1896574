import { textFromBase64 } from '@/platform/format/base64'
import { tryParseJson } from '@/platform/json/json'
import { isJsonObject, type JsonObject } from '@/platform/json/json-object'
import { readBool, readText } from '@/platform/json/readers'
import { flavor } from '@/platform/settings/environment'
import type { WalletLaunch, WalletPayment } from '../session/wallet-launch'

/** What the app's route tells the wallet. */
export interface WalletRoute {
  token: string
  deepLink: string
  parameters?: JsonObject | undefined
}

/** Reads where the app wants to go. What can't be read leads to the home. */
export function readLaunch({ deepLink: link, parameters = {} }: WalletRoute): WalletLaunch {
  const deepLink = link || readText(parameters.deep_link)
  const avatar = readText(parameters.avatar_grelby_paylater)
  const launch = {
    deepLink,
    ...readLink(deepLink),
    avatarUrl: avatar.includes('icon_user_default') ? '' : avatar,
  }
  const payment = {
    transactionId: readText(parameters.TransactionId),
    transactionData: readText(parameters.TransactionData),
    merchantToken: readText(parameters.merchant_token),
    isRepayment: readBool(parameters.is_repayment),
  }
  const isPayment =
    launch.entryPage === paymentPage || readTransaction(payment).PaymentMethod === bankTransfer
  return isPayment ? { ...launch, entryPage: paymentPage, payment } : launch
}

/** The order behind a payment; empty when there is none, or none that can be read. */
export function readTransaction(payment: WalletPayment | undefined): JsonObject {
  try {
    const content = tryParseJson(textFromBase64(payment?.transactionData ?? ''))
    return isJsonObject(content) ? content : {}
  } catch {
    return {}
  }
}

/** Whether a page lets testers sign in themselves. Nobody gets there in production. */
export const isForTesters = (page: string): boolean =>
  flavor.state !== 'production' && (page === 'login' || page === 'zorvoLoginView')

/** Pays an order that a shop has made already. */
const paymentPage = 'authorized'
const bankTransfer = 26

function readLink(link: string): Pick<WalletLaunch, 'entryPage' | 'coBrandAppId'> {
  const [, place = ''] = link.split('/tirsel/')
  const [path = '', query = ''] = place.split('?')
  const name = path.replace(/\/$/, '')
  if (isForTesters(name)) return { entryPage: name, coBrandAppId: '' }
  if (name !== 'cobrand') return { entryPage: pages.get(name) ?? '', coBrandAppId: '' }
  // The names differ from bank to bank; the first value tells the bank, the second the application.
  const [bank = '', coBrandAppId = ''] = query.split('&').map((pair) => pair.split('=')[1])
  return { entryPage: bank.includes('9') ? 'vietinbank_cobrand' : '', coBrandAppId }
}

/** The pages that links lead to, by what follows "/tirsel/". */
const pages = new Map([
  ['list-linked-bank-acc', 'bank_linking'],
  ['bankLink', 'bank_linking'],
  ['stand_alone_linked', 'bank_linking'],
  ['tirsel_link', 'bank_linking'],
  ['link_wallet', 'bank_linking'],
  ['create-wallet-link', 'aia_create_wallet_link'],
  ['linkWallet', 'aia_create_wallet_link'],
  ['kyc', 'kyc_personal_screen'],
  ['kyc_ent', 'kyc_enterprise_screen'],
  ['ekyc', 'ekyc'],
  ['purchase_with_wallet', paymentPage],
  ['app_to_app_purchase', paymentPage],
  ['stand_alone_topup', 'topup'],
  ['stand_alone_withdraw', 'withdraw'],
  ['stand_alone_transfer', 'transfer'],
  ['stand_alone_info', 'kyc_info_screen'],
  ['grelby_paylater', 'grelby_paylater_register'],
])
