import { joinAddress } from '@/platform/http/address'
import { baseAddress } from '@/platform/settings/environment'
import { openBankPage, walletWeb } from './bank-page'

/** An article of the wallet's help pages, by its path: "/ho-tro/lien-ket-agribank". */
export const openHelpArticle = (path: string) =>
  openBankPage({ title: 'Hướng dẫn', url: joinAddress(helpSite(), path) })

/** Where the holder of the account can correct their data. */
export const openAccountSite = () =>
  openBankPage({ title: 'Tài khoản', url: joinAddress(walletWeb(), '/Business/Account/Info') })

const helpSite = baseAddress('addresses.walletHelp', 'https://help.{env}tirsel.example')
