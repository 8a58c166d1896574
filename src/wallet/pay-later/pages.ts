import type { PageEntries } from '../base/wallet-pages'
import type { EmployeeProof } from './employee-sign-in'
import type { Company } from './pay-later-api'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** The buyer's pay-later account, or the way to one. */
    grelby_paylater_register: { arguments: object; result: undefined }
    /** True when an account may have been opened. */
    grelby_paylater_company: { arguments: object; result: boolean }
    /** True when the limit may have changed. */
    grelby_paylater_limit: { arguments: LimitToChoose; result: boolean }
    grelby_paylater_statements: { arguments: { company: Company | undefined }; result: undefined }
  }
}

export interface LimitToChoose {
  company: Company
  /** For a new account: that the buyer works there. */
  proof?: EmployeeProof
  /** The present limit of an account. */
  present?: number | undefined
}

export default {
  grelby_paylater_register: { load: () => import('./pay-later-page') },
  grelby_paylater_company: { load: () => import('./company-page') },
  grelby_paylater_limit: { load: () => import('./limit-page') },
  grelby_paylater_statements: { load: () => import('./statements-page') },
} satisfies PageEntries
