/*
 * Plays a pay-later credit: its companies, the account, its transactions and its monthly
 * statements. `payLater` is the state that is shared and changed; opening an account or setting a
 * limit writes to it, and `account` reads it afresh for each answer. Transactions and statements
 * are generated once when the module loads, and are then only cut into pages that count from 1.
 */
import { http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { buyer } from '../../host-state'
import { icon } from '../../pictures'
import { walletAnswer, walletRefusal } from './core'
import { bodyOf } from './sign-in'

/** The buyer's pay-later account; with the status 0 it is locked, with 2 closed. */
export const payLater = { isOpen: true, status: 1, limit: 1_500_000 }

/** A credit for the grocery that the buyer's employer backs. */
export default [
  http.post('*/grelby-credit/company/get', () => walletAnswer(companies)),
  http.post('*/grelby-credit/get-account', () =>
    payLater.isOpen ? walletAnswer(account()) : walletRefusal(531, 'Tài khoản không tồn tại'),
  ),
  http.post('*/grelby-credit/verify-token', () => walletAnswer()),
  http.post('*/grelby-credit/account', async ({ request }) => {
    const { Amount } = await bodyOf(request)
    // Changes the exported object in place, so modules that import it see the opened account.
    Object.assign(payLater, { isOpen: true, status: 1, limit: Amount })
    return walletAnswer()
  }),
  http.post('*/grelby-credit/add-amount-limit', async ({ request }) => {
    // Replaces the limit and doesn't add to it: an Amount of 2,000,000 makes the limit 2,000,000.
    payLater.limit = Number((await bodyOf(request)).Amount)
    return walletAnswer()
  }),
  http.post('*/grelby-credit/transaction/search', async ({ request }) => {
    const { Page, PageSize } = await bodyOf(request)
    // With 26 transactions and a size of 10, page 3 is slice(20, 30) and holds 6.
    const [page, size] = [Number(Page), Number(PageSize)]
    return walletAnswer({
      ...{ Total: transactions.length, PageSize: size, Page: page },
      Data: transactions.slice((page - 1) * size, page * size),
    })
  }),
  http.post('*/grelby-credit/history-statement', async ({ request }) => {
    const { pageIndex, pageSize, searchMonth } = await bodyOf(request)
    const [page, size] = [Number(pageIndex), Number(pageSize)]
    // Filtered before paging, so pages count within the result. The month must be text without a
    // dash, such as 202511; without one, every month is kept.
    const wanted = statements.filter(({ Month }) => !searchMonth || Month === searchMonth)
    return walletAnswer({
      ...{ PageSize: size, PageIndex: page },
      Groups: wanted.slice((page - 1) * size, page * size),
    })
  }),
]

/**
 * Only the id, name and picture differ between companies; the code follows from the id, as C1 from
 * 1.
 */
const company = (ID: number, Name: string, sign: string) => ({
  ...{ ID, Name, Code: `C${ID}`, Status: 1, ImageUrl: icon(sign, { color: '#0058DA', width: 120 }) },
  ...{ DefaultCreditAmount: 500_000, MaxCreditAmount: 3_000_000, StatementDate: '2025-12-25' },
  ...{ MinDate: '2024-10-01', MaxDate: '2025-11-30' },
})
const companies = [company(1, 'Zorvo', 'buildings'), company(2, 'Grelby', 'storefront')]

/**
 * A function, so that a changed limit or status shows. The debt is fixed: a limit of 1,500,000
 * leaves 1,080,000 available.
 */
const account = (): JsonObject => ({
  ...{ FullName: buyer.full_name, AccountID: 500600, Status: payLater.status },
  ...{ CompanyID: 1, CompanyName: 'Công ty Zorvo', CompanyCode: 'C1' },
  ...{ CreditBalance: payLater.limit, DebitBalance: 420_000, AvailableBalance: payLater.limit - 420_000 },
})

/**
 * One a day, going back from 10 December 2025; place 10 asks for day 0, which Date.UTC turns into
 * 30 November. Amounts vary without chance, from 85,000 to at most 134,000: place 2 gives 74 % 50
 * = 24, so 109,000.
 */
const transactions = Array.from({ length: 26 }, (_, place) => ({
  TransactionID: 900 - place,
  OrderCode: `GR${5200 - place}`,
  Type: [2, 2, 3, 6][place % 4],
  TransactionType: place % 4 < 2 ? 2 : 1,
  Amount: 85_000 + ((place * 37) % 50) * 1000,
  CreatedDate: new Date(Date.UTC(2025, 11, 10 - place, 3, 20)).toISOString().slice(0, 19),
}))

/** Fourteen months, the newest first. */
const statements = Array.from({ length: 14 }, (_, place) => {
  // Month 10 is November, and negative months roll into the year before: place 13 gives -3,
  // October 2024. Both steps are in UTC, so no time zone can shift the first day into another
  // month.
  const month = new Date(Date.UTC(2025, 10 - place, 1)).toISOString().slice(0, 7)
  // Only the second order grows: place 2 has 98,000 and a total of 280,000.
  const orders = [182_000, 96_000 + place * 1000]
  return {
    Month: month.replace('-', ''),
    TotalAmount: orders.reduce((sum, amount) => sum + amount, 0),
    Items: orders.map((Amount, at) => ({
      ...{ ID: place * 10 + at, Amount, TransactionType: 2 },
      Description: `Thanh toán đơn hàng GR${4000 - place * 10 - at}`,
      CreatedDate: `${month}-${12 + at * 5}T18:05:00`,
    })),
  }
})
