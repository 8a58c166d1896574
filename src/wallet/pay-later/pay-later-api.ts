import { maybe, or, strict } from '@/platform/json/fields'
import { writeJson } from '@/platform/json/json'
import { type Of, record } from '@/platform/json/record'
import { mapResult, type Result } from '@/platform/result/result'
import type { WalletFailure } from '../base/client/open-answer'
import { clientIp } from '../base/client/wallet-bridge'
import { walletClient } from '../base/client/wallet-client'
import { fetchPayLaterAccount, type PayLaterAccount } from '../base/pay-later-account'
import { walletSession } from '../base/session/wallet-session'
import type { EmployeeProof } from './employee-sign-in'

/** An employer whose staff may pay later. Dates are local days. */
const Company = record({
  id: strict.int('ID'),
  name: maybe.text('Name'),
  code: strict.text('Code'),
  logo: maybe.text('ImageUrl'),
  /** 1 for most. */
  status: strict.int('Status'),
  /** The lowest limit, which new accounts are offered. */
  defaultLimit: strict.real('DefaultCreditAmount'),
  maxLimit: strict.real('MaxCreditAmount'),
  statementDate: maybe.text('StatementDate'),
  /** Between these lie the months that have statements. */
  minDate: maybe.text('MinDate'),
  maxDate: maybe.text('MaxDate'),
})
export type Company = Of<typeof Company>

/** A movement of the credit, also as a line of a statement. */
const Movement = record({
  type: strict.int('Type'),
  orderCode: maybe.text('OrderCode'),
  description: maybe.text('Description'),
  createdDate: maybe.text('CreatedDate'),
  amount: strict.real('Amount'),
  /** 1 for money that came in. */
  direction: strict.int('TransactionType'),
})
export type Movement = Of<typeof Movement>

const StatementMonth = record({
  /** "202209" */
  month: strict.text('Month'),
  spent: strict.real('TotalAmount'),
  lines: or(strict.rows(Movement, 'Items'), []),
})
export type StatementMonth = Of<typeof StatementMonth>

const client = () => walletClient('services')
const accountId = () => walletSession.state.accountId

export async function fetchCompanies() {
  const answer = await client().post(
    '/api/mobile/grelby-credit/company/get',
    { AccountId: accountId(), CompanyCode: null, Ip: await clientIp() },
    { as: Companies },
  )
  return mapResult(answer, ({ companies }) => companies)
}

const companyList = strict.rows(Company)
/** They come as a bare list. */
const Companies = {
  read: (value: unknown) => ({ companies: companyList.read(value) ?? [] }),
  write: ({ companies }: { companies: readonly Company[] }) => companyList.write(companies),
}

export interface PayLater {
  account: PayLaterAccount
  /** Unknown while the companies can't be had. */
  employer: Company | undefined
}

/** The buyer's account with the employer behind it; nothing when they have none. */
export async function fetchPayLater(): Promise<Result<PayLater | undefined, WalletFailure>> {
  const [account, companies] = await Promise.all([fetchPayLaterAccount(), fetchCompanies()])
  return mapResult(account, (found) => {
    if (!found) return undefined
    const employer = companies.ok ? companies.value.find(({ id }) => id === found.companyId) : undefined
    return { account: found, employer }
  })
}

export const fetchMovements = (page: number) =>
  client().post(
    '/api/mobile/grelby-credit/transaction/search',
    { AccountID: accountId(), StartDate: null, EndDate: null, PageSize: 10, Page: page },
    { as: record({ movements: or(strict.rows(Movement, 'Data'), []) }) },
  )

export const statementsPerPage = 10

/** The month that is given as "202209", or all of them. */
export const fetchStatements = (page: number, month: string) =>
  client().post(
    '/api/mobile/grelby-credit/history-statement',
    {
      accountID: accountId(),
      pageSize: statementsPerPage,
      pageIndex: page,
      searchMonth: month || null,
    },
    { as: record({ months: or(strict.rows(StatementMonth, 'Groups'), []) }) },
  )

/** Tells apart what has no number of its own: only what is the same in every member came twice. */
export const contentOf = (value: Movement | StatementMonth): string => writeJson(value)

export const verifyEmployee = ({ idToken, accessToken }: EmployeeProof, { code }: Company) =>
  client().post('/api/mobile/grelby-credit/verify-token', {
    AccountID: accountId(),
    IdToken: idToken,
    AccessToken: accessToken,
    CompanyCode: code,
  })

export const openAccount = (amount: number, { code }: Company, proof: EmployeeProof) =>
  client().post('/api/mobile/grelby-credit/account', {
    AccountID: accountId(),
    Amount: amount,
    Mobile: walletSession.state.phone,
    CompanyCode: code,
    Email: proof.email,
    AccessToken: proof.accessToken,
    IdToken: proof.idToken,
    RegFrom: 'Mobile',
  })

export const changeLimit = (amount: number, { code }: Company) =>
  client().post('/api/mobile/grelby-credit/add-amount-limit', {
    AccountID: accountId(),
    Amount: amount,
    Mobile: walletSession.state.phone,
    CompanyCode: code,
  })
