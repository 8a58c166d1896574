/*
 * Describes the wallet's bank pages in two halves that share their names: types merged into the
 * common `Pages` interface, and a table of loaders. The types fix what a page must be given and
 * what it hands back; the table tells which module holds it. The modules come through dynamic
 * `import()`, so a page's code is fetched when its `load` is called, not when this table is. A new
 * page needs an entry in both halves, under the same name.
 */
import type { LinkedBank } from '../base/linked-banks/linked-banks'
import type { PageEntries } from '../base/wallet-pages'
import type { BankSettings } from './choice/bank-settings'
import type { BankToLink } from './forms/account-page'
import type { LinkResult } from './link-result-page'

/**
 * Module augmentation adds these members to an interface that is declared elsewhere. The path must
 * lead to the same module that `PageEntries` is imported from, or the names would land in a
 * separate interface.
 */
declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** All that is linked. */
    bank_linking: { arguments: object; result: undefined }
    /** Proves that an account is the user's, by the small amount that it was sent. */
    verify_bank_link: { arguments: { bank: LinkedBank }; result: undefined }
    /**
     * `object` names no field, so an empty object is enough to open such a page.
     */
    choose_bank: { arguments: object; result: undefined }
    /** Links a bank that has been chosen already. */
    link_bank: { arguments: { bankId: number }; result: undefined }
    link_vietinbank: { arguments: object; result: undefined }
    link_sacombank: { arguments: object; result: undefined }
    /**
     * Takes the same `BankToLink` as the domestic card page below, so one value can open either of
     * them.
     */
    link_bank_account: { arguments: BankToLink; result: undefined }
    link_domestic_card: { arguments: BankToLink; result: undefined }
    link_international_card: { arguments: { cardId: number; settings: BankSettings }; result: undefined }
    link_by_number: { arguments: object; result: undefined }
    /** True when the wallet may be linked now. */
    link_smartpay: { arguments: object; result: boolean }
    /**
     * The result itself is the arguments here, not wrapped in a field as `bank` is for
     * `verify_bank_link`.
     */
    bank_link_result: { arguments: LinkResult; result: undefined }
    /** For banks that link on pages of their own. */
    direct_bank_link: { arguments: { bankId: number }; result: undefined }
    agribank_link: { arguments: object; result: undefined }
    vietcombank_remove_help: { arguments: object; result: undefined }
    vietinbank_cobrand: { arguments: object; result: undefined }
  }
}

/**
 * `satisfies` checks the table against `PageEntries` but keeps its exact keys and the type of each
 * import, which a plain annotation would widen.
 */
export default {
  bank_linking: { load: () => import('./linked/bank-linking-page') },
  verify_bank_link: { load: () => import('./linked/verify-link-page') },
  choose_bank: { load: () => import('./choice/choose-bank-page') },
  link_bank: { load: () => import('./choice/link-bank-page') },
  link_vietinbank: { load: () => import('./forms/vietinbank-page') },
  link_sacombank: { load: () => import('./forms/sacombank-page') },
  link_bank_account: { load: () => import('./forms/account-page') },
  link_domestic_card: { load: () => import('./forms/domestic-card-page') },
  link_international_card: { load: () => import('./forms/international-card-page') },
  link_by_number: { load: () => import('./forms/by-number-page') },
  link_smartpay: { load: () => import('./linked/smartpay-page') },
  bank_link_result: { load: () => import('./link-result-page') },
  direct_bank_link: { load: () => import('./help/direct-link-page') },
  agribank_link: { load: () => import('./help/agribank-page') },
  vietcombank_remove_help: { load: () => import('./help/vietcombank-removal-page') },
  vietinbank_cobrand: { load: () => import('./cobrand-page') },
} satisfies PageEntries
