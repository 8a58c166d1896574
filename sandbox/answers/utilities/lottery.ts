/*
 * Plays the lottery service: its configuration, number statistics, a held ticket and the check of
 * a ticket against the results. It also supplies ticket data for a fresh purchase and for an older
 * order, both made by `ticketsOf` on top of the same `held` ticket that the reservation request
 * returns. Nothing is stored between requests, so the same question gets the same answer.
 */
import { HttpResponse, http } from 'msw'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'

const good = (data: unknown) => HttpResponse.json({ error: { status: 1 }, data })

/**
 * Both configuration paths return this same object.
 */
const config = {
  popupDetail: {
    title: 'Thể lệ mua hộ vé số',
    content:
      '<p>Bạn phải từ 18 tuổi trở lên. Vé đã đặt không hủy được.</p><a href="https://help.zorvo.example/vi/articles/115001-tuan-le-nap-tien">Xem thể lệ đầy đủ</a>',
  },
  deepLink: 'https://mobilott.example/mua-ve',
  cbId: 'CB7',
  loginBanner: { appUrl: emoji('four-leaf-clover', { width: 300 }) },
  linkBanner: { appUrl: emoji('money-bag', { width: 300 }) },
}

const held = {
  supplier: 'Mobilott',
  ticketDetail: { drawNumber: 1187, productName: 'Mega 6/45' },
}

/**
 * The rate falls by half a point per place: from 16.5, '07' has 16.5, '19' has 16 and '42', the
 * sixth, has 14. The list must therefore be given in order of falling rate. Numbers are text,
 * which keeps the leading zero of '07'.
 */
const rates = (numbers: readonly string[], first: number) =>
  numbers.map((number, place) => ({ number, rate: first - place * 0.5 }))

const north = {
  title: 'Kết quả xổ số Miền Bắc',
  specialCode: ['12XL', '7XL', '4XL'],
  specialPrize: ['48215'],
  firstPrize: ['90317'],
  secondPrize: ['11842', '63590'],
  thirdPrize: ['20418', '55172', '83906', '41127', '70963', '38254'],
  fourthPrize: ['1846', '7302', '9915', '4480'],
  fifthPrize: ['6127', '3390', '8154', '2076', '5541', '9283'],
  sixthPrize: ['402', '817', '365'],
  seventhPrize: ['19', '74', '52', '88'],
}

/** Its special prize is still to be drawn. */
const south = {
  title: 'Kết quả xổ số kiến thiết',
  firstPrize: ['60417'],
  secondPrize: ['92835'],
  thirdPrize: ['17204', '88391'],
  eighthPrize: ['46'],
}

export default [
  http.get('*/lotte/v1/user/defaultConfigs', () => good(config)),
  http.get('*/lotte/v1/user/configs', () => good(config)),
  http.get('*/lotte/v1/reservations/lottery_config', () =>
    good({
      popularTitle: 'Các số xuất hiện nhiều nhất',
      rareTitle: 'Các số ít xuất hiện',
      provices: [
        { code: 'MB', name: 'Miền Bắc', type: 10 },
        { code: 'HCM', name: 'TP. Hồ Chí Minh', type: 1 },
        { code: 'DN', name: 'Đà Nẵng', type: 2 },
        { code: 'CT', name: 'Cần Thơ', type: 1 },
      ],
      winners: [
        { phone: '090***4567', prize: '1.200.000đ' },
        { phone: '098***1122', prize: '10.000.000đ' },
      ],
      popularNumbers: rates(['07', '19', '24', '31', '38', '42'], 16.5),
      rareNumbers: rates(['03', '11', '45'], 4.5),
    }),
  ),
  http.get('*/lotte/v1/reservations/ticket/:bill/:order', () => good(held)),
  http.post('*/lotte/v1/reservations/get_result', async ({ request }) => {
    // `proviceType` is spelled as the request sends it, and matches the `type` of the provinces in
    // the configuration above.
    const { proviceType, code } = readMap(await request.json())
    // One ticket wins: type 10 as a number, with the code of the special prize in `north`. The
    // code is written out here, so a change to that prize must be made in both places.
    const hasWon = proviceType === 10 && code === '48215'
    // Each type other than 10 gets the southern table, which has no special prize. The `image` key
    // exists only on a win; a loss spreads `false`, which adds nothing.
    return good({
      result: proviceType === 10 ? north : south,
      win: hasWon,
      popupDetail: {
        title: hasWon ? 'Chúc mừng bạn!' : 'Chúc bạn may mắn lần sau',
        content: hasWon ? 'Vé của bạn trúng giải đặc biệt.' : 'Vé của bạn chưa trúng giải.',
        btnText: 'Đã hiểu',
        ...(hasWon && { image: emoji('party-popper', { width: 600, height: 400, background: '#FEF2F2' }) }),
      },
    })
  }),
]

/** What an order of tickets tells of them; nothing for others. */
export function goods(url: string, { billcode, partnerOrderId }: JsonObject): JsonObject {
  // For other paths the empty object leaves an order unchanged when spread into it.
  if (!url.includes('/lotte/v1/reservations/')) return {}
  // The payment id is the same for each purchase; the bill code and partner order id from the body
  // are what tell two purchases apart.
  return {
    category: 'lottery',
    categoryName: 'Mua hộ xổ số',
    productName: 'Vé Mega 6/45',
    paymentId: '700002048',
    metadata: ticketsOf(readText(billcode), readText(partnerOrderId)),
  }
}

/**
 * Must stand above `lotteryOrder`, which calls it while the module loads. `goods` may stand before
 * it because it runs later.
 */
const ticketsOf = (billcode: string, partnerOrderId: string): JsonObject => ({
  ...held,
  billcode,
  partnerOrderId,
  payment: { transactionId: 'T-2048' },
  text: 'Thành công',
  color: '#55BA78',
  background: '#EAF6EE',
  link: 'https://mobilott.example/lich-su',
})

/** One that was paid some days ago. */
export const lotteryOrder: JsonObject = {
  productName: 'Vé Mega 6/45',
  amount: '22.000đ',
  serviceFee: '+ 2.000đ',
  metadata: ticketsOf('BC/0099', 'ML-0099'),
}
