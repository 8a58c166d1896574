/*
 * Shows a partner the wallets topped up for others: a history with filters and pages, the details
 * of one top-up, and a phone book. The history joins invented older entries with those of this
 * visit, which allTopUps fetches by calling the handlers of wallet-online directly. Nothing about
 * their state is kept here except when each was first seen. The phone book is separate and shrinks
 * as numbers are removed.
 */
import { getResponse, http } from 'msw'
import { DateTime } from '@/platform/format/date-time'
import type { JsonObject } from '@/platform/json/json-object'
import { readMap, readText } from '@/platform/json/readers'
import { icon } from '../../pictures'
import { ogAnswer, ogRefusal } from './core'
import online from './wallet-online'

/**
 * Takes a boolean too, because removing a phone answers with just true or false.
 */
const results = (content: JsonObject | boolean) => ogAnswer({ results: content })

const people: readonly [name: string, phone: string][] = [
  ['Nguyễn Thị Lan', '0912000111'],
  ['Trần Văn Nam', '0903222333'],
  ['Đỗ Minh Châu', '0988444555'],
  ['Lê Hoàng Phúc', '0936666777'],
  ['Phạm Thuỳ Dương', '0977888999'],
  ['Bếp cô Hạnh', '0865123456'],
]

/**
 * Replaced as a whole when a phone is removed, hence let.
 */
let phoneBook: readonly JsonObject[] = people.map(([name, phone], index) => ({
  buyer_zorvo_id: String(200_400 + index),
  buyer_name: name,
  buyer_phone: phone,
}))

const amounts = [100_000, 50_000, 500_000, 200_000, 300_000, 1_000_000]

interface TopUp {
  code: string
  time: DateTime
  name: string
  phone: string
  amount: string
  /**
   * The same values that wallet-online gives: '3' for paid, '1' for not paid and '2' for the first
   * request.
   */
  status: string
}

/** A top-up every few days, over three months. */
const earlier = Array.from({ length: 27 }, (_, index): TopUp => {
  // There are as many people as amounts, so a person always comes with the same amount: entry 1
  // takes amounts[5], 1,000,000, and so does entry 7. Entries 4, 11, 18 and 25 have failed. Times
  // run backwards, so the newest comes first.
  const [name, phone] = people[index % people.length] ?? ['', '']
  return {
    code: `LS${index + 1}`,
    time: DateTime.now().minus({ hours: 20 + index * 79, minutes: index * 13 }),
    name,
    phone,
    amount: String(amounts[(index * 5) % amounts.length]),
    status: index % 7 === 4 ? '1' : '3',
  }
})

/** When this visit's top-ups were first seen, by their code. */
const times = new Map<string, DateTime>()

/** Those of this visit come first; the service that made them knows how they stand. */
async function allTopUps(): Promise<readonly TopUp[]> {
  const made: TopUp[] = []
  // Asks for NV1, NV2 and so on until an answer has no status, which is how an unknown code shows.
  // This is the only way out, so it relies on the codes having no gaps.
  for (;;) {
    const code = `NV${made.length + 1}`
    const address = `https://zorvo.example/grelby-wallet/transaction-detail-status?order_code=${code}`
    const answer = readMap(await (await getResponse(online, new Request(address)))?.json())
    const found = readMap(readMap(answer.data).results)
    // They were collected oldest first; reversing them puts the newest on top, in line with the
    // earlier ones.
    if (!found.status) return [...made.reverse(), ...earlier]
    // The service doesn't tell when a top-up was made. Keeping the first sighting gives it the
    // same date, and so the same transaction_id, in every later list.
    const time = times.get(code) ?? DateTime.now()
    times.set(code, time)
    made.push({
      code,
      time,
      name: readText(found.buyer_name),
      phone: readText(found.phone_number),
      amount: readText(found.top_up_amount),
      status: readText(found.status),
    })
  }
}

const written = ({ code, time, phone, amount, status }: TopUp): JsonObject => ({
  transaction_id: `GW${time.format('yyyyMMdd')}${code}`,
  transaction_status: status,
  transaction_date: String(Math.floor(time.epoch / 1000)),
  buyer_phone_number: phone,
  order_code: code,
  total_amount: amount,
  group_date: `Tháng ${time.format('MM/yyyy')}`,
})

/** The wallets that a buyer has topped up for others, and whom they keep for it. */
export default [
  http.get('*/grelby-wallet/transaction-history', async ({ request }) => {
    const asked = new URL(request.url).searchParams
    // A filter that isn't in the request falls back to the value itself and so matches. The
    // comparison is between texts: month=3 finds March, month=03 doesn't.
    const matches = (key: string, value: string | number) => (asked.get(key) ?? `${value}`) === `${value}`
    const found = (await allTopUps()).filter(
      ({ time, status }) =>
        matches('month', time.month) && matches('year', time.year) && matches('transaction_status', status),
    )
    // Pages count from 1 and hold ten: page 2 has end 20 and shows entries 10 to 19. Without a
    // page, end is 0 and the list is empty, though total still counts everything found.
    const end = Number(asked.get('page')) * 10
    return results({
      top_up_transactions: found.slice(end - 10, end).map(written),
      total: String(found.length),
    })
  }),

  http.get('*/grelby-wallet/transaction-detail', async ({ request }) => {
    const asked = new URL(request.url).searchParams.get('order_code')
    // Searches the same joined list as the history, so a code from either source works.
    const found = (await allTopUps()).find(({ code }) => code === asked)
    if (!found) return ogRefusal('Không tìm thấy giao dịch.')
    return results({
      ...written(found),
      buyer_name: found.name,
      top_up_amount: found.amount,
      top_up_fee: '0',
      payment_type_name: 'Ví Tirsel',
      payment_logo: icon('wallet', { color: '#EE2624', width: 48 }),
      commission_amount: String(Number(found.amount) / 100),
      is_partner: '1',
    })
  }),

  http.get('*/grelby-wallet/station-phone-book', () => results({ phone_book: phoneBook })),
  http.put<{ phone: string }>('*/grelby-wallet/remove-buyer-phone/:phone', ({ params }) => {
    const others = phoneBook.filter(({ buyer_phone }) => buyer_phone !== params.phone)
    // A shorter list means the number was there; removing it a second time answers false.
    const isRemoved = others.length < phoneBook.length
    phoneBook = others
    return results(isRemoved)
  }),

  http.get('*/partner-user/info', () =>
    results({
      user_name: 'Phạm Quốc Bảo',
      phone: '0901234567',
      company_name: 'Tạp hoá Bảo Ngân',
      full_address: '214 Kim Mã, Phường Kim Mã, Quận Ba Đình, Hà Nội',
    }),
  ),
]
