import { list, maybe, or } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A letter of the sentence, a piece of it that the buyer holds, the special gift, or a number won with it. */
export const Letter = record({
  /** Pieces have the id of their letter. */
  id: maybe.int(),
  text: maybe.text(),
  prize: maybe.text(),
  /** A piece's own number. */
  number: maybe.text(),
  /** When the buyer got it, in seconds since 1970. */
  updatedAt: maybe.int('updated_at'),
  row: or(maybe.int(), 1),
  imgActive: or(maybe.text('img_active'), ''),
  imgInactive: or(maybe.text('img_inactive'), ''),
})
export type Letter = Of<typeof Letter>

/** The sentence that buyers put together, and what they hold of it. */
export const LetterCollection = record({
  id: maybe.int(),
  /** The number that a complete sentence is exchanged for. */
  specialGift: maybe.one(Letter, 'special_gift'),
  letters: list(Letter, 'collection'),
  /** What the buyer holds: letters and special numbers alike. */
  pieces: list(Letter, 'collection_list'),
  bgActive: or(maybe.text('bg_active'), 'fef2f2'),
  bgInactive: or(maybe.text('bg_inactive'), 'f2f3f4'),
  title: or(maybe.text(), 'Sưu tập chữ thành câu hoàn chỉnh để đổi số đặc biệt từ Zorvo nhé!'),
  header: or(maybe.text(), 'Số đặc biệt'),
  description: or(
    maybe.text(),
    'Bạn được đổi 1 số đặc biệt khi ghép đủ 1 bộ chữ. Số đặc biệt dùng để dự thưởng xe Honda Vision vào 30/12/2020. Càng nhiều số đặc biệt, cơ hội trúng càng cao!',
  ),
  changeButton: or(maybe.text('change_btn'), 'Đổi số đặc biệt'),
  headerNormal: or(maybe.text('header_normal'), 'Các chữ đang có'),
  descriptionNormal: or(
    maybe.text('description_normal'),
    'Bạn có thể tặng chữ và nhận chữ từ bạn bè. Cùng chơi để tìm chữ thật nhanh nhé!',
  ),
  emptyNormal: or(maybe.text('empty_normal'), 'Bạn chưa có chữ để ghép.'),
  headerSpecial: or(maybe.text('header_special'), 'Số đặc biệt đang có'),
  descriptionSpecial: or(
    maybe.text('description_special'),
    'Số đặc biệt trúng thưởng sẽ được công bố trong Livestream ứng dụng Zorvo vào 20h ngày 30/12/2020.',
  ),
  emptySpecial: or(maybe.text('empty_special'), 'Bạn chưa có số đặc biệt.'),
  popupRewardDescription: or(
    maybe.text('popup_reward_description'),
    'Bạn tích được 1 điểm thưởng khi thực hiện một lượt quay. Điểm thưởng càng nhiều, bạn nhận voucher mua hàng trị giá càng cao.',
  ),
})
export type LetterCollection = Of<typeof LetterCollection>

/** The pieces that the buyer holds of a letter, or the numbers won with the special gift. */
export const piecesOf = ({ pieces }: LetterCollection, letter: Letter): readonly Letter[] =>
  pieces.filter(({ id }) => id === letter.id)
