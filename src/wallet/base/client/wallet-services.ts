import { Domain } from '@/common/services/domain'
import { baseAddress, flavor } from '@/platform/settings/environment'

/** The services behind the wallet, by their base addresses in the present environment. */
export const walletServices = {
  /** Money in and out, linked banks, notifications. */
  mobile: () => mobileAddress('v1'),
  mobileV2: () => mobileAddress('v2'),
  mobileV3: () => mobileAddress('v3'),
  /** Who the user is: sign-in, profile, trusted devices. */
  id: Domain.TIRSEL_ID_URL,
  /** Payments, cards, partner wallets, pay-later, transfers to other wallets. */
  services: () => `${Domain.TIRSEL_SERVICES_URL().replace(/\/$/, '')}/public`,
  transactions: baseAddress('addresses.walletTransactions', 'https://transactions.{env}tirsel.example'),
  /** Passwords, withdrawals and bank accounts of the newer screens. */
  open: baseAddress('addresses.walletOpen', 'https://open.{env}tirsel.example'),
  /** The wallets in which those who run pickup stations collect their rewards. */
  station: baseAddress('addresses.stationWallet', 'https://station-wallet.{env}tirsel.example'),
  /** Gives the shop's buyers their tokens for the wallet. */
  openId: baseAddress('addresses.walletOpenId', 'https://openid.{env}tirsel.example', { pilot: 'test' }),
  /** Bills, vouchers, orders of digital goods. */
  goods: baseAddress('addresses.digitalGoods', 'https://digital.{env}zorvo.example/', { pilot: 'staging' }),
  cashback: baseAddress('addresses.cashback', 'https://cashback.{env}zorvo.example'),
}
export type WalletService = keyof typeof walletServices

function mobileAddress(version: string): string {
  const folder =
    { staging: '', pilot: '/tirselmobileapi-pilot' }[flavor.state as string] ?? '/tirselmobileapi'
  return `${mobileHost()}${folder}/${version}`
}

const mobileHost = baseAddress('addresses.walletMobileApi', 'https://mapi.{env}tirsel.example')
