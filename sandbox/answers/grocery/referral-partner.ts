/*
 * Answers for a partner who earns commission on the orders of invited buyers: settings, station,
 * invited users, commissions and monthly rewards. The rows are generated once, when the module
 * loads, by arithmetic on their index, so they look varied yet keep their order, and their dates
 * count back from that moment. The list handlers cut a page out of such an array and send the full
 * count beside it.
 */
import { HttpResponse, http } from 'msw'
import { DateTime } from '@/platform/format/date-time'
import type { JsonObject } from '@/platform/json/json-object'
import { emoji } from '../../pictures'

/* A partner who invites buyers. The reward "khong-co" is one that the service doesn't know. */

const answer = (results: unknown, total = 0) =>
  HttpResponse.json({
    status: '200',
    code: '',
    message: '',
    data: { results, pagination: { totalRecords: String(total), pageSize: '10', currentPage: '1' } },
  })

const names = ['Trần Thu Lan', 'Nguyễn Văn Hùng', 'Lê Thảo', 'Phạm Đức Minh', 'Vũ Bích Ngọc', 'Đỗ Hạnh']
const faces = ['woman', 'man', 'girl', 'boy', 'old-woman']
/**
 * Names repeat after six rows and faces after five. Rows 2, 6, 10 and so on have no avatar, which
 * shows how a list looks without one.
 */
const person = (at: number) => ({
  fullName: names[at % names.length],
  avatar: at % 4 === 2 ? '' : emoji(faces[at % faces.length] ?? 'woman', { background: '#FFE9D6' }),
})

const users = Array.from({ length: 23 }, (_, at) => ({
  id: `user-${at}`,
  ...person(at),
  referredAt: DateTime.now()
    .minus({ days: at * 4 + 1 })
    .toString(),
  totalCommissionAmount: String((at % 5) * 12_500),
}))

const statuses = ['1', '4', '2', '3', '4', '5', '4']
/**
 * The date is kept beside the order as a DateTime, because the filter needs its month and year
 * while the answer carries only text. Orders lie two days apart, the newest first, so row 60 is
 * 120 days old and the list spans several months.
 */
const orders = Array.from({ length: 61 }, (_, at) => {
  const date = DateTime.now().minus({ days: at * 2 })
  return {
    date,
    order: {
      orderId: String(260_700_900 - at),
      ...person(at),
      orderDate: date.toString(),
      commissionAmount: String(4000 + (at % 6) * 3500),
      status: statuses[at % statuses.length],
      orderAmount: String(120_000 + (at % 9) * 35_000),
    },
  }
})

const rewards = Array.from({ length: 14 }, (_, at) => {
  // The first row is last month. The month number can fall to zero or below: in March, row 3 asks
  // for month -1, so this leans on `DateTime.local` to carry that into November of the year
  // before.
  const { month, year } = DateTime.local(DateTime.now().year, DateTime.now().month - at - 1)
  return {
    id: at === 3 ? '' : `reward-${at}`,
    status: at === 0 ? '1' : at === 4 ? '3' : '2',
    totalTransaction: at === 3 ? '0' : String(380_000 + ((at * 7) % 5) * 215_000),
    period: `${month}/${year}`,
  }
})

/**
 * Pages count from 1: page 2 of size 10 ends at 20 and holds rows 10 to 19. A page past the end,
 * or a missing page number, gives an empty list.
 */
const pageOf = (request: Request, all: readonly JsonObject[]) => {
  const query = new URL(request.url).searchParams
  const size = Number(query.get('pageSize'))
  const end = Number(query.get('page')) * size
  return all.slice(end - size, end)
}

export default [
  http.get('*/api/v1/configurations', () =>
    answer({
      commissionPercent: '5',
      grelbyLegateZendesk: 'https://help.zorvo.example/vi/articles/115003-moi-ban-di-cho',
      referralGuidelineZendesk: 'https://help.zorvo.example/vi/articles/115003-moi-ban-di-cho',
      referralLink: 'https://ref.grelby.example/r',
      shareTemplate: 'Đi chợ Grelby cùng mình nhé! Nhập mã [referral_code] hoặc mở [share_link]',
      ZMAId: '2468013579',
      // This partner goes by the phone number of the station.
      referralCode: '',
    }),
  ),
  http.get('*/api/Station/info', () => answer({ name: 'Trạm Láng Hạ', phone: '0912345678' })),
  http.get('*/api/v1/referred-users', ({ request }) => answer(pageOf(request, users), users.length)),
  http.get('*/api/v1/commissions', ({ request }) => {
    const query = new URL(request.url).searchParams
    // A filter that isn't sent lets everything through. The values are compared as text, so March
    // has to be asked for as "3", since "03" would match nothing.
    const isWanted = (name: string, value: unknown) => !query.has(name) || query.get(name) === String(value)
    const found = orders
      .filter(
        ({ date, order }) =>
          isWanted('month', date.month) && isWanted('year', date.year) && isWanted('status', order.status),
      )
      .map(({ order }) => order)
    // The totals are fixed and don't follow the filters; only the list does, and the record count
    // below, which is taken before paging.
    const results = {
      totalCommission: '1284',
      totalCommissionAmount: '3275500',
      updatedAt: DateTime.now().toString(),
      orderHistories: pageOf(request, found),
    }
    return answer(results, found.length)
  }),
  http.get('*/api/v1/rewards', ({ request }) => answer(pageOf(request, rewards), rewards.length)),
  http.get('*/api/v1/rewards/:id', ({ params }) => {
    const reward = rewards.find(({ id }) => id === params.id)
    // An unknown id leaves `results` undefined, and JSON drops it from the answer. The fixed sums
    // agree with one another: 5% of 8,450,000 is 422,500, and the tax is a tenth of that.
    return answer(
      reward && {
        ...reward,
        totalCommission: '23',
        totalOrderAmount: '8450000',
        commissionFormula: '5%',
        totalCommissionAmount: '422500',
        taxAmount: '42250',
        receivePhoneNumber: '0912345678',
        confirmationText: 'Tiền được chuyển vào ví trước <b>ngày 10</b> của tháng sau.',
      },
    )
  }),
  http.get('*/api/v1/rewards/:id/commissions', ({ request }) => {
    // Whatever the reward, these are the 23 newest orders, as many as `totalCommission` states in
    // the reward's details.
    const earned = orders.slice(0, 23).map(({ order }) => order)
    return answer(pageOf(request, earned), earned.length)
  }),
]
