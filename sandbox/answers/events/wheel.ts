/*
 * Plays the server of both prize wheels: the state of the wheel and its time slot, the spin, and
 * the lists of winners. The same handlers are built for each service around its entry in wheels. A
 * spin changes turns and won in that entry, and the next detail request reports the new numbers,
 * while the two wheels never touch each other's.
 */
import { HttpResponse, http } from 'msw'

/** What the sales' wheel has, clockwise from the top. */
const saleSectors = [
  ['50', 'Giảm 50K', 50_000],
  ['0', 'May mắn lần sau', 0],
  ['20', 'Giảm 20K', 20_000],
  ['100', 'Giảm 100K', 100_000],
  ['10', 'Giảm 10K', 10_000],
  ['00', 'Chúc may mắn', 0],
  ['30', 'Giảm 30K', 30_000],
  ['200', 'Giảm 200K', 200_000],
].map(([id, name, value]) => ({ id, name, value, image: '' }))

/**
 * Worked out once at loading and given to all the missions sectors, also to those that win
 * nothing. A sector with a voucher_end_date of its own would keep it, because the sector is spread
 * last.
 */
const inTwoDays = Math.floor(Date.now() / 1000) + 2 * 86_400
const missionsSectors = [
  { id: 'v1', name: 'Giảm 50K', value: 50_000, type: 'VOUCHER_ZORVO', min_order: 199_000, voucher_type: 2 },
  { id: 'm', name: 'Trượt rồi', value: 0, type: 'REWARD_MISSING' },
  { id: 't', name: '1 vé quay số', value: 0, type: 'TICKET' },
  { id: 'c1', name: 'Hoàn 10K', value: 10_000, type: 'VOUCHER_CASHBACK_VEXO' },
  {
    id: 'l',
    name: 'Chữ Z',
    value: 0,
    type: 'COLLECTION',
    collection_item: { id: 1, text: 'Z', number: 'Z-204518' },
  },
  { id: 'v2', name: 'Giảm 20K', value: 20_000, type: 'VOUCHER_MOMO', min_order: 99_000, voucher_type: 1 },
  { id: 'm2', name: 'Chúc may mắn', value: 0, type: 'REWARD_MISSING' },
  { id: 'c2', name: 'Mã tiện ích', value: 0, type: 'VOUCHER_CASHBACK_VEXO' },
].map((sector) => ({ voucher_end_date: inTwoDays, ...sector }))

const wheels = {
  'lucky-sale': { sectors: saleSectors, turns: 12, won: 0 },
  'lucky-wheel': { sectors: missionsSectors, turns: 12, won: 0 },
}

/** Both wheels in one slot of two hours. Each spin wins the next prize in turn. */
export default Object.entries(wheels).flatMap(([service, wheel]) => [
  http.get(`*/${service}/wheel/detail`, () => {
    const now = Math.floor(Date.now() / 1000)
    // The next multiple of 7200 seconds. At now = 10_000 the slot runs from 7200 to 14_400 with
    // 4400 seconds left, and its id is 2. Exactly on a boundary the new slot has begun, so the
    // time left is never 0.
    const end = (Math.floor(now / 7200) + 1) * 7200
    return HttpResponse.json({
      status: 1,
      data: {
        meta: {
          total: wheel.sectors.length,
          current_slot_id: end / 7200,
          current_time_remain: end - now,
          current_start_at: end - 7200,
          current_end_at: end,
          next_slot_id: end / 7200 + 1,
          next_time_remain: end - now,
          next_start_at: end,
          next_end_at: end + 7200,
          refresh_list_just_won: 5,
          config: {
            last_turn: wheel.turns,
            total_reward_won: wheel.won,
            is_checkin: false,
            link_checkin: 'https://zorvo.example/diem-danh',
          },
        },
        list: wheel.sectors,
      },
    })
  }),
  http.post(`*/${service}/wheel/reward/winning`, () => {
    if (wheel.turns === 0) return HttpResponse.json({ status: 0, message: 'Bạn đã hết lượt quay' })
    // Has to be read before won goes up. The 12 turns go once round the 8 sectors and then over
    // the first four again, misses included, so the outcome of a spin can be foreseen.
    const prize = wheel.sectors[wheel.won % wheel.sectors.length]
    wheel.turns--
    wheel.won++
    return HttpResponse.json({ status: 1, data: prize })
  }),
  http.post(`*/${service}/wheel/reward/redeem-winning`, () => HttpResponse.json({ status: 1 })),
  ...['list-just-won', 'list-winning', 'top-winner'].map((list) =>
    http.get(`*/${service}/wheel/${list}`, () => HttpResponse.json({ status: 1, data: winners })),
  ),
])

const winners = [
  { fullname: 'Nguyễn Thị Mai', reward_name: 'Giảm 50K', reward_value: 50_000, is_me: false },
  { fullname: 'Trần Văn Hùng', reward_name: 'Giảm 200K', reward_value: 200_000, is_me: false },
  { fullname: 'Lê Hoàng Anh', reward_name: 'Giảm 20K', reward_value: 20_000, is_me: false },
]
