/*
 * Plays a game of collecting words, in which pieces can be given away and a full set traded for a
 * special gift. The handlers share the module's pieces list: give-word and union replace it, and
 * info reads it on each request, so a change shows in the next info answer and lasts while the
 * module stays loaded.
 */
import { HttpResponse, http } from 'msw'
import { readMap, readText } from '@/platform/json/readers'
import { emoji } from '../../pictures'

/** The rows of the sentence are mixed, as the server may send them. */
const letters = [
  { id: 11, text: 'MUA', row: 1, prize: 'Voucher 10K' },
  { id: 21, text: 'ZORVO', row: 2, prize: 'Voucher 50K' },
  { id: 12, text: 'SẮM', row: 1, prize: 'Voucher 20K' },
  { id: 22, text: 'LÀ', row: 2, prize: 'Freeship' },
  { id: 13, text: 'VUI', row: 1, prize: 'Voucher 30K' },
  { id: 23, text: 'MÊ', row: 2, prize: 'Voucher 100K' },
]
const specialGift = { id: 99, text: 'SỐ', row: 3 }

let next = 1
/**
 * next rises once per piece, so equal ids still get different numbers: the first two are 110001
 * and 110002. The increment runs before updated_at reads next, which makes each piece an hour
 * newer than the one before.
 */
const pieceOf = (id: number) => ({
  id,
  number: `${id}${String(next++).padStart(4, '0')}`,
  updated_at: 1_609_232_400 + next * 3600,
})
let pieces = [11, 11, 12, 13, 21, 22, 23, 23, 23, 99].map(pieceOf)

const answer = (data: unknown, message = '') => HttpResponse.json({ status: 1, data, message })
const refusal = (message: string) => HttpResponse.json({ status: 0, message })

/** Whoever has a number that ends in 0000 isn't known. A gift, a set or a number is gone once it has been given. */
export default [
  http.get('*/lucky-wheel/info/', () =>
    answer({
      info: {
        title: 'Nhiệm vụ hôm nay của bạn',
        total_turned: 12,
        last_turn: 3,
        collection: { id: 7, special_gift: specialGift, collection: letters, collection_list: pieces },
      },
    }),
  ),
  http.get('*/lucky-wheel/customer/missions', () =>
    answer([
      mission('Chia sẻ <b>chữ</b> cho bạn bè', 'handshake', { key: 'share_quotation', total: 3, current: 1 }),
      mission('Mua một đơn từ 99K', 'basket', { key: 'order', total: 1, current: 0 }),
      mission('Xem Flash Sale', 'fire', { key: 'flash_sale', total: 1, current: 1 }),
    ]),
  ),
  http.post('*/lucky-wheel/customer/give-word', async ({ request }) => {
    const { gen_id, receiver_phone } = readMap(await request.json())
    if (readText(receiver_phone).endsWith('0000')) return refusal('Người nhận chưa có tài khoản Zorvo')
    const given = pieces.find(({ number }) => number === gen_id)
    if (!given) return refusal('Bạn không còn chữ này')
    pieces = pieces.filter((piece) => piece !== given)
    return answer(null, 'Tặng chữ thành công!')
  }),
  http.post('*/lucky-wheel/customer/collection/union', () => {
    // Takes the first piece for each letter, or undefined where one is missing. Removal goes by
    // object, so spare copies stay: the ten starting pieces become 11, 23, 23, 99 and a new 99.
    const set = letters.map(({ id }) => pieces.find((piece) => piece.id === id))
    if (set.includes(undefined)) return refusal('Bạn chưa đủ bộ chữ')
    pieces = [...pieces.filter((piece) => !set.includes(piece)), pieceOf(specialGift.id)]
    return answer(null, 'Đổi số đặc biệt thành công!')
  }),
]

/**
 * This const can stand below the handlers because they call it when a request arrives, after the
 * module has run.
 */
const mission = (title: string, picture: string, more: object) => ({
  title,
  description: 'Lượt quay được cộng trong ngày, sau khi nhiệm vụ hoàn thành.',
  icon: emoji(picture, { width: 64 }),
  link: 'https://zorvo.example/flash-sale',
  ...more,
})
