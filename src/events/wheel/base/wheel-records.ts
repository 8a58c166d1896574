import { bool, int, list, maybe, strict, text } from '@/platform/json/fields'
import { type Codec, type Field, type Of, record } from '@/platform/json/record'
import { Letter } from './letters'
import type { WheelKind } from './wheel-kind'

/** A sector of a wheel, and what it brings. The sale's wheel knows only the first four members. */
export const Prize = record({
  id: maybe.text(),
  name: maybe.text(),
  /** An amount of money. */
  value: maybe.int(),
  image: maybe.text(),
  type: maybe.text(),
  minOrder: int('min_order'),
  /** 1 holds on one day, 2 until a day. */
  voucherType: maybe.int('voucher_type'),
  /** In seconds since 1970. */
  voucherEndAt: int('voucher_end_date'),
  /** HTML; blank where the wheel has its own words. */
  title: text(),
  description: text(),
  textColor: text('text_color'),
  letter: maybe.one(Letter, 'collection_item'),
  link: text(),
  icon: text(),
})
export type Prize = Of<typeof Prize>

/** Sectors that win nothing, which servers also name as the result of a spin. */
export const isBlank = (wheel: WheelKind, { value, type }: Prize): boolean =>
  wheel === 'sale' ? value === 0 : type === 'REWARD_MISSING'

/** What the buyer has in the game. */
const Player = record({
  turns: maybe.int('last_turn'),
  prizeCount: maybe.int('total_reward_won'),
  /** Whether they have been to the day's check-in, which brings turns. */
  isCheckedIn: bool('is_checkin'),
  checkInLink: maybe.text('link_checkin'),
  biggestPrize: maybe.one(Prize, 'biggest_reward_won'),
})

/** The time slots in which the wheel can be played; ids of 0 mean that there is none. Moments in seconds since 1970. */
const Schedule = record({
  /** 0 when the programme is over. The wheel has as many sectors as `prizes`. */
  total: maybe.int(),
  slotId: maybe.int('current_slot_id'),
  secondsLeft: int('current_time_remain'),
  startAt: maybe.int('current_start_at'),
  endAt: maybe.int('current_end_at'),
  nextSlotId: maybe.int('next_slot_id'),
  secondsToNext: int('next_time_remain'),
  nextStartAt: maybe.int('next_start_at'),
  nextEndAt: maybe.int('next_end_at'),
  /** How often the sale's wheel asks who has won. */
  winnersPause: maybe.int('refresh_list_just_won'),
  player: maybe.one(Player, 'config'),
})

const needed = <T>(field: Field<T | undefined>): Codec<T> & Field<T> => ({
  ...field,
  read(value) {
    const found = field.read(value)
    if (found === undefined) throw new TypeError('it is missing')
    return found
  },
})

export const Wheel = record({
  meta: needed(strict.one(Schedule)),
  /** Clockwise from the top. */
  prizes: list(Prize, 'list'),
})
export type Wheel = Of<typeof Wheel>

export const Winner = record({
  fullName: text('fullname'),
  rewardName: text('reward_name'),
  value: maybe.int('reward_value'),
  isMe: maybe.bool('is_me'),
  type: maybe.text('reward_type'),
})
export type Winner = Of<typeof Winner>
