import { nested } from '@/grocery/base/goods/product-fields'
import { int, list, maybe, object, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RFGameAction } from '../game-records'

/** What an invited friend did. Its texts are HTML. */
export const RFGameActivity = record({
  icon: text(),
  title: text(),
  description: text(),
  status: nested(
    record({
      label: text(),
      backgroundColor: text('background_color'),
      action: nested(RFGameAction),
    }),
  ),
  /** By it the friend is reminded; others can't be. */
  zorvoId: text('zorvo_id'),
})
export type RFGameActivity = Of<typeof RFGameActivity>

/** Activities under one heading, which may go on with the next page. */
const RFGameHistory = record({ title: text(), activities: list(nested(RFGameActivity)) })

export const RFGameEmptyHistoryEntity = record({
  title: text(),
  /** HTML. */
  description: text(),
  action: nested(RFGameAction),
})
export type RFGameEmptyHistoryEntity = Of<typeof RFGameEmptyHistoryEntity>

export const GameHistoryPage = record({
  /** Counted from 0. */
  page: int(),
  /** Not above `page` when there is none. */
  nextPage: or(maybe.int('next_page'), -1),
  histories: list(nested(RFGameHistory)),
  emptyHistory: nested(RFGameEmptyHistoryEntity, 'empty_history'),
  tracking: object(),
})
