import { nested } from '@/grocery/base/goods/product-fields'
import { int, list, maybe, object, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RFGameActionEntity } from '../game-records'

/** What an invited friend did. Its texts are HTML. */
export const RFGameActivityEntity = record({
  icon: text(),
  title: text(),
  description: text(),
  status: nested(
    record({
      label: text(),
      backgroundColor: text('background_color'),
      action: nested(RFGameActionEntity),
    }),
  ),
  /** By it the friend is reminded; others can't be. */
  zorvoId: text('zorvo_id'),
})
export type RFGameActivityEntity = Of<typeof RFGameActivityEntity>

/** Activities under one heading, which may go on with the next page. */
const RFGameHistoryEntity = record({ title: text(), activities: list(nested(RFGameActivityEntity)) })

export const RFGameEmptyHistoryEntity = record({
  title: text(),
  /** HTML. */
  description: text(),
  action: nested(RFGameActionEntity),
})
export type RFGameEmptyHistoryEntity = Of<typeof RFGameEmptyHistoryEntity>

export const GameHistoryPage = record({
  /** Counted from 0. */
  page: int(),
  /** Not above `page` when there is none. */
  nextPage: or(maybe.int('next_page'), -1),
  histories: list(nested(RFGameHistoryEntity)),
  emptyHistory: nested(RFGameEmptyHistoryEntity, 'empty_history'),
  tracking: object(),
})
