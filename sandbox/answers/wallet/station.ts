/*
 * Answers the requests of a pickup station's wallet with msw handlers, from figures held in
 * memory. The handlers share `station`: linking a bank adds to its accounts, and a withdrawal is
 * first put into its requests, then confirmed by its number, after which an inquiry can ask for
 * it. Balance and requested sum change at the confirmation, not when the withdrawal is set up. The
 * history is a fixed list made once at load, so confirmed withdrawals do not show up in it.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { icon } from '../../pictures'
import { bankNames, logoOf } from './bank-catalogue'
import { walletAnswer, walletRefusal } from './core'
import { linkOf } from './linked-banks'
import { bodyOf, refuseCode, wrongCode } from './sign-in'

const dayLength = 86_400_000

/** The wallet of who runs the sample station. */
export const station = {
  balance: 2_450_000,
  requested: 300_000,
  accounts: [linkOf(15, 0), linkOf(4, 0)],
  /** Those that were set up, by their numbers; confirmed ones know since when. */
  requests: new Map<number, { amount: number; bankListID: unknown; sentAt?: number }>(),
}

/**
 * The stationType numbers are those of the history rows, which get-history compares with the
 * StationType asked for. The first entry has none.
 */
export const historyTypes = [
  { stationTitle: 'Tất cả' },
  {
    ...{ stationType: -1, stationTitle: 'Thưởng', stationTitleSub: 'Thưởng giao hàng' },
    icon: icon('gift', { color: '#55ba78' }),
  },
  {
    ...{ stationType: -4, stationTitle: 'Rút tiền', stationTitleSub: 'Rút tiền về ngân hàng' },
    icon: icon('bank', { color: '#0f62fe' }),
  },
]

/** Every day a reward, every fourth day a withdrawal as well. */
const history: readonly JsonObject[] = Array.from({ length: 46 }, (_, index) => {
  // True for index 3, 7, 11 and so on. The status then goes by index % 3: index 3 gets 3, 7 gets 1
  // and 11 gets 5, and the withdrawals with status 1 are the ones that tell an expected day.
  const isWithdrawal = index % 4 === 3
  // Rows lie 19.2 hours apart, newest first, so one UTC day can hold two: index 4 falls at 21:42
  // and index 5 at 02:30 of the same day.
  const createdDate = new Date(Date.UTC(2026, 10, 28, 2, 30) - index * 0.8 * dayLength).toISOString()
  return {
    ...{ transactionID: 7000 - index, createdDate, bankName: null },
    ...(isWithdrawal
      ? {
          ...{ stationType: -4, transactionType: 4, status: [3, 1, 5][index % 3], amount: -250_000 },
          ...{ stationDescription: 'VPBank **** 1015', chargeAmount: 0, approvedTime: createdDate },
          ...{ bankName: 'VPBank', bankAccountNo: '970400000001015', bankAccountName: 'NGUYEN THI MAI' },
          detailMessage:
            index % 3 === 1 ? 'Dự kiến nhận tiền chậm nhất ngày 05/12/2026' : 'Số tài khoản không đúng',
        }
      : {
          ...{ stationType: -1, transactionType: 1, status: 1, amount: 15_000 + 1000 * index },
          stationDescription: `Đơn hàng ${48_200 + index}`,
        }),
  }
})

/**
 * withdraw.ts answers some of the same paths at any host. msw takes the first handler that
 * answers, so where both lists are in use, this one has to come first.
 */
const at = (path: string) => `https://station-wallet.*/api/mobile/${path}`

/**
 * The wallet of a pickup station. 50.000đ go without a code; for 444.000đ the last answer is lost on the way. Vietnam's
 * banks know the owner by the name in capitals.
 */
export default [
  http.post(at('account/get-info'), () =>
    walletAnswer({
      ...{ accountID: 880_100, mobile: '0901234567', fullName: 'Nguyễn Thị Mai' },
      ...{ availableBalance: station.balance, totalAmountWithdrawRequest: station.requested },
      expectDateWithdraw: new Date(Date.now() + 7 * dayLength).toISOString(),
    }),
  ),
  http.post(at('transaction/get-history'), async ({ request }) => {
    const { Page, PageSize, StationType, StartDate, EndDate } = await bodyOf(request)
    // Page counts from 1: page 3 with 20 rows starts at 40 and brings the last 6 of all 46.
    const from = (Number(Page) - 1) * Number(PageSize)
    const found = history.filter(({ stationType, createdDate }) => {
      const day = String(createdDate).slice(0, 10)
      // Days in the form yyyy-mm-dd sort as text. Without a StartDate the EndDate is ignored, too.
      const isInDays = !StartDate || (day >= String(StartDate) && day <= String(EndDate))
      return isInDays && (StationType === null || stationType === StationType)
    })
    // The total counts what the filter found, before the page is cut out.
    return walletAnswer({ total: found.length, data: found.slice(from, from + Number(PageSize)) })
  }),

  http.post(at('banklink/get-banklink'), () => walletAnswer(station.accounts)),
  http.post(at('banklink/get-banks'), () =>
    walletAnswer({
      AtmBank: [17, 15, 21, 8, 4].map((bankId) => ({
        ...{ bankId, bankName: bankNames.get(bankId), imageUrl: logoOf(bankId) },
      })),
    }),
  ),
  http.post(at('banklink/add-link-bank'), async ({ request }) => {
    const { BankID, AcctNo, AcctName } = await bodyOf(request)
    if (AcctName !== 'NGUYEN THI MAI') return walletRefusal(10001, 'Tên chủ tài khoản không khớp')
    // The first bank linked after the two at the start gets 9102. It stands after the spread
    // below, so that it wins over a bankListID from linkOf.
    const bankListID = 9100 + station.accounts.length
    station.accounts.push({ ...linkOf(Number(BankID), 0, String(AcctNo)), bankListID })
    return walletAnswer({ statusCode: 200 })
  }),
  http.post(at('banklink/update-name'), () => walletAnswer({ fullName: 'NGUYEN THI MAI' })),

  http.post(at('withdraw/get-fee'), async ({ request }) => {
    const { Amount } = await bodyOf(request)
    return walletAnswer({ amountFee: Number(Amount) < 100_000 ? 0 : 5500 })
  }),
  http.post(at('withdraw/create'), async ({ request }) => {
    const { Amount, BankListID } = await bodyOf(request)
    // Numbers run 8000, 8001 and on; they stay unique as long as requests are not removed from the
    // map.
    const payWithdrawID = 8000 + station.requests.size
    station.requests.set(payWithdrawID, { amount: Number(Amount), bankListID: BankListID })
    return walletAnswer({ payWithdrawID, confirmationType: Amount === 50_000 ? -1 : 1 })
  }),
  http.post(at('withdraw/resend-otp'), () => walletAnswer()),
  http.post(at('withdraw/confirm'), async ({ request }) => {
    const { PayWithdrawID, VerifyCode } = await bodyOf(request)
    const sent = station.requests.get(Number(PayWithdrawID))
    // A second confirmation is refused like an unknown number, so that the balance is not reduced
    // twice.
    if (!sent || sent.sentAt) return walletRefusal(30, 'Giao dịch không tồn tại')
    // A wrong code leaves the request open for another try.
    if (VerifyCode === wrongCode && sent.amount !== 50_000) return refuseCode()
    if (sent.amount > station.balance) return walletRefusal(1104, 'Số dư không đủ')
    sent.sentAt = Date.now()
    station.balance -= sent.amount
    station.requested += sent.amount
    // The sums are booked before the answer is lost: 444.000đ bring the balance from 2.450.000đ to
    // 2.006.000đ, and an inquiry then tells "pending".
    return sent.amount === 444_000 ? HttpResponse.error() : walletAnswer({})
  }),
  http.post(at('withdraw/inquiry'), async ({ request }) => {
    const { PayWithdrawID } = await bodyOf(request)
    const sent = station.requests.get(Number(PayWithdrawID))
    return walletAnswer(
      sent?.sentAt
        ? { errorCode: 1, statusType: 'pending', errorMessage: 'Dự kiến nhận tiền chậm nhất ngày 07/01/2027' }
        : { errorCode: 5, statusType: 'failed', errorMessage: 'Yêu cầu chưa được xác nhận' },
    )
  }),
]
